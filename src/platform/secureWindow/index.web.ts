/** Does nothing: a web page can't prevent screenshots. */
export async function setSecureWindow(_enabled: boolean): Promise<void> {}
