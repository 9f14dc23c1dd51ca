const due = new Map<number, () => void>();

const isAway = () => document.visibilityState === 'hidden';

/** Holds the app's timers back while another app is in front, as phones do. Those that are due fire on the return. */
export function holdTimers() {
  for (const name of ['setTimeout', 'setInterval'] as const) {
    const start = window[name] as (work: (...args: unknown[]) => void, ...rest: unknown[]) => number;
    const hold: typeof start = (work, ...rest) => {
      const id = start((...args) => (isAway() ? due.set(id, () => work(...args)) : work(...args)), ...rest);
      return id;
    };
    Object.assign(window, { [name]: hold });
  }
  for (const name of ['clearTimeout', 'clearInterval'] as const) {
    const stop = window[name];
    const forget = (id: number) => {
      due.delete(id);
      stop(id);
    };
    Object.assign(window, { [name]: forget });
  }
}

function fireDue() {
  for (const [id, work] of due) {
    due.delete(id);
    work();
  }
}

let say: (state: 'active' | 'inactive' | 'background') => void;

/** Tells the app when it leaves the front and comes back. On an iPhone, the timers are faster than the news of that. */
export function watchAppState(tell: typeof say) {
  say = tell;
  document.addEventListener('visibilitychange', () => {
    if (isAway()) {
      if (PHONE === 'ios') say('inactive');
      return say('background');
    }
    if (PHONE === 'ios') fireDue();
    say('active');
    fireDue();
  });
}

/** Asks a question of the phone's own. Android pauses the app meanwhile, an iPhone doesn't. */
export async function behindQuestion<Answer>(ask: () => Answer | Promise<Answer>): Promise<Answer> {
  const cover = (isCovered: boolean) => {
    if (PHONE === 'android') window.zarvikDevice!.setInBackground(isCovered);
    else say(isCovered ? 'inactive' : 'active');
  };
  cover(true);
  try {
    return await ask();
  } finally {
    cover(false);
  }
}
