import { Fragment } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '@/common/kit/Text';
import { ICON_SET, VectorIcon } from '@/common/kit/VectorIcon';
import { YellowButton } from '@/common/presets/superapp/buttons';
import { HeaderBack } from '@/common/presets/wallet/headers';
import { PageFooter } from '@/common/presets/wallet/PageFooter';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';
import { CircledPicture } from './CircledPicture';

/** The parts of one line. Every second part is highlighted. */
export type Reminder = readonly string[];

interface ReminderPageProps {
  title: string;
  text: string;
  reminders: readonly Reminder[];
  /** The color of the heading "Reminders" and of the check marks. */
  accent?: string;
  hasBack?: boolean;
  button: string;
  onPress: () => void;
}

/** The page before or after the user creates a PIN. It lists reminders about the PIN. */
export function ReminderPage({
  title,
  text,
  reminders,
  accent = COLOR.ORANGE,
  hasBack,
  button,
  onPress,
}: ReminderPageProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={[styles.content, { paddingTop: 24 + top }]} bounces={false}>
        <CircledPicture picture={require('@/ZarvikWallet/assets/icons/wallet-verify.png')} />
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.text}>{text}</Text>
        <View style={styles.reminders}>
          <Text style={[styles.heading, { color: accent }]}>Reminders</Text>
          {reminders.map((reminder) => (
            <View key={reminder.join('')} style={styles.line}>
              <View style={[styles.ring, { borderColor: accent }]}>
                <VectorIcon iconSet={ICON_SET.FontAwesome5} name="check" size={9} color={accent} />
              </View>
              <Text style={styles.reminder}>
                {reminder.map((part, index) =>
                  index % 2 === 0 ? (
                    <Fragment key={index}>{part}</Fragment>
                  ) : (
                    <Text key={index} style={styles.highlight}>
                      {part}
                    </Text>
                  ),
                )}
              </Text>
            </View>
          ))}
        </View>
      </ScrollView>
      {hasBack && <HeaderBack styleContainer={[styles.back, { top }]} />}
      <PageFooter>
        <YellowButton label={button} onPress={onPress} />
      </PageFooter>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR.WHITE },
  back: { position: 'absolute', left: 0 },
  content: { flexGrow: 1, alignItems: 'center', paddingHorizontal: 24, paddingBottom: 16 },
  title: { fontFamily: FONT.BOLD, fontSize: 20, lineHeight: 26, textAlign: 'center', marginTop: 20 },
  text: { fontSize: 14, lineHeight: 20, textAlign: 'center', marginTop: 8, maxWidth: 300 },
  reminders: { width: '100%', maxWidth: 320, gap: 10, marginTop: 24 },
  heading: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.L },
  line: { flexDirection: 'row', gap: 10 },
  ring: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 1.5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  reminder: { flex: 1, fontSize: 14, lineHeight: 20 },
  highlight: { color: COLOR.ORANGE },
});
