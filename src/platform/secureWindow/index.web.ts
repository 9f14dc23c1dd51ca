/** A page can't keep itself out of screenshots. */
export async function setSecureWindow(_on: boolean): Promise<void> {}
