export type BackPressHandler = () => boolean | null | undefined;

const handlers: BackPressHandler[] = [];

export function addBackHandler(handler: BackPressHandler): () => void {
  if (!handlers.includes(handler)) handlers.push(handler);
  return () => {
    const index = handlers.indexOf(handler);
    if (index >= 0) handlers.splice(index, 1);
  };
}

/** Calls the newest handler first, until one returns true. */
export function runBackHandlers(): boolean {
  return handlers
    .slice()
    .reverse()
    .some((handler) => handler() === true);
}
