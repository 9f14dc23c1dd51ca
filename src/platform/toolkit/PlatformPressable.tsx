import { Pressable, type PressableProps } from 'react-native';

/** What is pressed in a row of tabs above their pages. iOS says nothing of the role of a tab, but of a button. */
export const PlatformPressable = (props: PressableProps) => <Pressable {...props} role="button" />;
