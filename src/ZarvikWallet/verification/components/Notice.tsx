import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, ScrollView, StyleSheet } from 'react-native';
import { Text } from '@/common/kit/Text';
import { verticalScale } from '@/common/theme/scale';
import { FONT } from '@/common/theme/standard';

interface NoticeProps {
  picture?: ImageSourcePropType;
  title: ReactNode;
  text: ReactNode;
  children?: ReactNode;
}

/** A page with a message in its center. */
export function Notice({ picture, title, text, children }: NoticeProps) {
  return (
    <ScrollView contentContainerStyle={styles.content} bounces={false}>
      {picture && <Image source={picture} style={styles.picture} resizeMode="contain" aria-hidden />}
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.text}>{text}</Text>
      {children}
    </ScrollView>
  );
}

const PICTURE_SIZE = Math.min(130, verticalScale(118));

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  picture: { width: PICTURE_SIZE, height: PICTURE_SIZE, marginBottom: 16 },
  title: { fontFamily: FONT.BOLD, fontSize: 20, lineHeight: 26, textAlign: 'center' },
  text: {
    maxWidth: 300,
    marginTop: 8,
    marginBottom: verticalScale(24),
    fontSize: 14,
    lineHeight: 21,
    textAlign: 'center',
  },
});
