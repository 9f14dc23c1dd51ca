import { openedWith } from '@/platform/browserDevice';
import { KEEPS_EARLY_LINK, OPENS_LINK_ONCE } from '../../scripts/link-rules.mjs';

const Intent = Object.assign((data = '') => ({ data, flags: { and: () => 0 } }), {
  FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY: 0x100000,
});

/** Holds the link that has opened the app, or an empty text, for as long as the app is among the recent ones. */
const KEY = 'androidActivity';

/**
 * The link that the app hears of when it starts. A reload stands for a start after Android has ended the app: the
 * activity then has its old link again, and a new one follows before React Native listens.
 */
export function openingLink(): string | null {
  const link = openedWith.link ?? '';
  const former = sessionStorage.getItem(KEY);
  if (former === null) sessionStorage.setItem(KEY, link);
  const activity = {
    intent: Intent(former ?? link),
    setIntent(intent: ReturnType<typeof Intent>) {
      activity.intent = intent;
    },
  };
  run(OPENS_LINK_ONCE, { savedInstanceState: former === null ? null : {}, Intent }, activity);
  if (former !== null && link) run(KEEPS_EARLY_LINK, { intent: Intent(link), reactHost: null }, activity);
  return activity.intent.data || null;
}

/** As in Kotlin, a name in the rule means one of the values, or else a member of the activity. */
function run(rule: string, values: object, activity: object) {
  new Function('activity', 'values', `with (activity) with (values) { ${rule} }`)(activity, values);
}
