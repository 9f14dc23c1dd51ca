const forgetters = new Set<() => void>();
let signOuts = 0;

/** For a module that keeps something of the signed-in person in a variable of its own: called at every sign-out. */
export function atSignOut(forget: () => void) {
  forgetters.add(forget);
}

export function forgetPerson() {
  signOuts += 1;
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
