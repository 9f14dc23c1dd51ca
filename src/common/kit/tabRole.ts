import { Platform } from 'react-native';

/** The role of a tab. iOS doesn't announce the role "tab", but it does announce "button". */
export const TAB_ROLE = Platform.OS === 'ios' ? 'button' : 'tab';
