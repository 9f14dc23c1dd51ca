import { Platform } from 'react-native';

/** The accessibility role of a tab. On iOS it is "button", because iOS doesn't announce the role "tab". */
export const TAB_ROLE = Platform.OS === 'ios' ? 'button' : 'tab';
