const DAY = 86_400_000;

/** A moment some days from now (before now when negative), as the services write it. */
export function inDays(days: number): string {
  return new Date(Date.now() + days * DAY).toISOString();
}

/** The same as people in the Philippines read it: "Dec 26, 2025". */
export function dayInWords(days: number): string {
  return new Date(Date.now() + days * DAY).toLocaleDateString('en-US', {
    dateStyle: 'medium',
    timeZone: 'Asia/Manila',
  });
}
