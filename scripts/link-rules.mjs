// What the app's Android activity does with links. These lines are Kotlin that is also JavaScript, so the walks on the
// played phone (`tests/phone/activity.ts`) run them as they are.

/** When somebody comes back to an app that Android has ended, Android hands it the link that had opened it once more. */
export const OPENS_LINK_ONCE =
  'if (savedInstanceState != null || intent.flags.and(Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0) intent = Intent()';

/** React Native drops a link that comes while it starts, but later asks which one the activity has. */
export const KEEPS_EARLY_LINK = 'if (reactHost?.currentReactContext == null) setIntent(intent)';
