import { Platform } from 'react-native';

/** The role of a tab. iOS says nothing of it, but of a button. */
export const TAB_ROLE = Platform.OS === 'ios' ? 'button' : 'tab';
