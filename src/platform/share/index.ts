import { Share } from 'react-native';

/** Offers a file on the phone to the other apps. */
export async function shareFile(uri: string, title: string): Promise<void> {
  const { shareAsync } = await import('expo-sharing');
  await shareAsync(uri, { dialogTitle: title });
}

export async function shareText(text: string): Promise<void> {
  await Share.share({ message: text });
}
