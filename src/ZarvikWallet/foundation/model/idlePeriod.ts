const USUAL_MINUTES = 5;

/** After how long without a touch the wallet locks, in milliseconds. The service sets it; "0" locks at once. */
export function idlePeriod(logoutSessionMinutes?: string): number {
  const minutes = logoutSessionMinutes?.trim() ? Number(logoutSessionMinutes) : USUAL_MINUTES;
  return (Number.isFinite(minutes) ? minutes : USUAL_MINUTES) * 60_000;
}
