const forgetters = new Set<() => void>();
let signOuts = 0;
let expiry: Promise<void> | undefined;
let leaveExpired = async () => {};

/**
 * For a module that keeps something of the signed-in person in a variable of its own: called at every sign-out, until
 * what this gives is called.
 */
export function atSignOut(forget: () => void): () => void {
  forgetters.add(forget);
  return () => void forgetters.delete(forget);
}

export function forgetPerson() {
  signOuts += 1;
  expiry = undefined;
  for (const forget of forgetters) forget();
}

/**
 * The outcome of `work`, unless somebody signs out meanwhile: then it neither succeeds nor fails, so that no code
 * that waits for it goes on in the next person's name.
 */
export function withinSession<Result>(work: Promise<Result>): Promise<Result> {
  const began = signOuts;
  return new Promise((resolve, reject) => {
    work.then(
      (result) => began === signOuts && resolve(result),
      (fault) => began === signOuts && reject(fault),
    );
  });
}

/** Sets what tells the person that their session has expired, and takes them to the login. */
export function whenSessionExpires(leave: () => Promise<void>) {
  leaveExpired = leave;
}

/** For whoever learns that the server has forgotten the session: told once, however many learn it. */
export function sessionHasExpired(): Promise<void> {
  expiry ??= leaveExpired();
  return withinSession(expiry);
}

/** From the moment in which the person is told until they have signed out: nothing else is worth telling them. */
export const isSessionExpired = () => expiry !== undefined;
