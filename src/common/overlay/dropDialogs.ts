import { openAlert, openPrompt, openZarvikAlert } from './requests';

const dialogs = [openAlert, openPrompt, openZarvikAlert];

function drop() {
  for (const dialog of dialogs) {
    const request = dialog.get();
    if (request && !request.isAboutMoney) dialog.set(null);
  }
}

/** Closes the root's dialogs without an answer, also those still to come, until what this gives is called. News of money stays. */
export function dropDialogs(): () => void {
  drop();
  const ends = dialogs.map(({ subscribe }) => subscribe(drop));
  return () => {
    for (const end of ends) end();
  };
}
