import { openAlert, openPrompt, openZarvikAlert } from './requests';

const dialogs = [openAlert, openPrompt, openZarvikAlert];

function drop() {
  for (const dialog of dialogs) {
    const request = dialog.get();
    if (request && !request.isAboutMoney) dialog.set(null);
  }
}

/**
 * Closes the root's dialogs without an answer, and each new one too, until the returned function is called. Messages
 * about money stay.
 */
export function dropDialogs(): () => void {
  drop();
  const ends = dialogs.map(({ subscribe }) => subscribe(drop));
  return () => {
    for (const end of ends) end();
  };
}
