import { Pressable, type PressableProps } from 'react-native';

/**
 * A tab of the top tabs, with the role of a button. The screen reader of iPhones doesn't announce the role of a tab.
 */
export const PlatformPressable = (props: PressableProps) => (
  // biome-ignore lint/plugin: replaces the `role` in the props, which would take precedence over `accessibilityRole`
  <Pressable {...props} role="button" />
);
