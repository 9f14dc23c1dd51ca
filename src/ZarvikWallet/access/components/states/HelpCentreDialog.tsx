import { StyleSheet, View } from 'react-native';
import { Dialog } from '@/common/kit/DialogCard';
import { Text } from '@/common/kit/Text';
import { ICON_SET, VectorIcon } from '@/common/kit/VectorIcon';
import { useAppNavigation } from '@/common/navigation/hooks';
import { ThrottledOpacity } from '@/common/presets/superapp/touchables';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';
import { openUrl } from '@/platform/links';
import { mailTo } from '@/utils/support';
import type { AnsweredQuestion } from '@/ZarvikWallet/access/model/recovery';
import { useSupportEmail } from '@/ZarvikWallet/foundation/model/support';

interface HelpCentreDialogProps {
  visible: boolean;
  onClose: () => void;
  /** The security questions that the user has answered. Empty if they can't recover the account. */
  questions: AnsweredQuestion[];
}

export function HelpCentreDialog({ visible, onClose, questions }: HelpCentreDialogProps) {
  const navigation = useAppNavigation();
  const email = useSupportEmail();

  function answerQuestions() {
    onClose();
    navigation.navigate('ZarvikWalletAccountRecovery', { data: questions });
  }

  return (
    <Dialog
      visible={visible}
      onBack={onClose}
      title={'Recover your zarvikwallet\nAccount via:'}
      titleStyle={styles.title}
      style={styles.card}
      buttons={[{ label: 'Close', onPress: onClose, delay: 0, color: COLOR.YELLOW, labelColor: COLOR.BLACK }]}
    >
      <View style={styles.options}>
        <Option icon="mail-outline" label="Email Customer Service" onPress={() => openUrl(mailTo(email))} />
        {questions.length > 0 && (
          <Option icon="shield-checkmark-outline" label="Account Recovery" onPress={answerQuestions} />
        )}
      </View>
      <Text style={styles.note}>
        You can have your account back ka-zarvik! Our Customer Service Representative will assess your request via
        Email. Please wait for the activation of your account within 24hrs.
      </Text>
    </Dialog>
  );
}

interface OptionProps {
  icon: 'mail-outline' | 'shield-checkmark-outline';
  label: string;
  onPress: () => void;
}

function Option({ icon, label, onPress }: OptionProps) {
  return (
    <ThrottledOpacity onPress={onPress} style={styles.option}>
      <VectorIcon iconSet={ICON_SET.Ionicon} name={icon} size={22} color={COLOR.ORANGE} />
      <Text style={styles.label}>{label}</Text>
    </ThrottledOpacity>
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderColor: COLOR.YELLOW },
  title: { marginTop: 0, lineHeight: 24 },
  options: { width: '100%', gap: 10, marginTop: 16 },
  option: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 14,
    borderRadius: 10,
    backgroundColor: COLOR.LIGHT,
  },
  label: { flex: 1, fontFamily: FONT.SEMI_BOLD, fontSize: FONT_SIZE.L },
  note: { lineHeight: 19, color: COLOR.DARK, marginTop: 16 },
});
