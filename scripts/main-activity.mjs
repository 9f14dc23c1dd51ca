import configPlugins from 'expo/config-plugins.js';
import { KEEPS_EARLY_LINK, OPENS_LINK_ONCE } from './link-rules.mjs';

const { CodeGenerator, withMainActivity } = configPlugins;

/** Each part with the line of the template that it comes below, or above with `offset: 0`. */
const PARTS = [
  { tag: 'links-import', anchor: /^import android\.os\.Bundle$/, offset: 1, newSrc: 'import android.content.Intent' },
  {
    tag: 'links-early',
    anchor: /^class MainActivity : ReactActivity\(\) \{$/,
    offset: 1,
    newSrc: `  override fun onNewIntent(intent: Intent) {
    ${KEEPS_EARLY_LINK}
    super.onNewIntent(intent)
  }
`,
  },
  { tag: 'links-once', anchor: /^ {4}super\.onCreate\(null\)$/, offset: 0, newSrc: `    ${OPENS_LINK_ONCE}` },
];

/** Adds the rules for links to the activity that the toolkit's template has. Fails when their place has gone from it. */
export function addLinkRules(activity) {
  return PARTS.reduce((src, part) => CodeGenerator.mergeContents({ src, comment: '//', ...part }).contents, activity);
}

export const withLinkRules = (config) =>
  withMainActivity(config, (android) => {
    android.modResults.contents = addLinkRules(android.modResults.contents);
    return android;
  });
