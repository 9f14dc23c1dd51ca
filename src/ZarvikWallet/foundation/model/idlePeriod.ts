const USUAL_MINUTES = 5;

/** How long a wallet screen may stand untouched, in milliseconds, by the service's setting; "0" is no time at all. */
export function idlePeriod(logoutSessionMinutes?: string): number {
  const minutes = logoutSessionMinutes?.trim() ? Number(logoutSessionMinutes) : USUAL_MINUTES;
  return (Number.isFinite(minutes) ? minutes : USUAL_MINUTES) * 60_000;
}
