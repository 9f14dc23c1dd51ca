/**
 * A native module that knows the given members. Any other one is a function or class that does nothing, so that a
 * package which only reports to the phone, or asks for nothing that matters here, needs no words of its own.
 */
export function standIn(name: string, known: object = {}): object {
  const others: Record<string, unknown> = {};
  return new Proxy(known, {
    get(_, member) {
      if (member in known) return Reflect.get(known, member);
      // Whoever waits for the module itself must not take it for a promise.
      if (typeof member === 'symbol' || member === 'then') return;
      others[member] ??= function () {
        unanswered.add(`${name}.${member}`);
        // Modules in C++ answer at once, the others take their time.
        if (!new.target && !name.endsWith('Cxx')) return Promise.resolve();
      };
      return others[member];
    },
    has: () => true,
  });
}

/** The members that did nothing: the first place to look when something on the phone goes wrong. */
export const unanswered = new Set<string>();
