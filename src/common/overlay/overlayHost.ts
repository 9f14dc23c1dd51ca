/**
 * Which processing overlay is on screen. Screens ask for one while their request runs; the host at the root
 * draws a single one, so it lies above every screen, also when the asking screen is covered by another.
 */
interface Request {
  label: string;
}

let requests: readonly Request[] = [];
const listeners = new Set<() => void>();

function change(next: readonly Request[]) {
  requests = next;
  for (const listener of listeners) listener();
}

/** Shows the overlay until the returned function is called. */
export function showProcessing(label: string): () => void {
  const request = { label };
  change([...requests, request]);
  return () => change(requests.filter((other) => other !== request));
}

/** The label of the newest request; undefined while nothing runs. */
export const processingLabel = () => requests.at(-1)?.label;

export function onProcessingChange(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}
