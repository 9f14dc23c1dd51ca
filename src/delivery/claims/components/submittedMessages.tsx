import { StyleSheet, View } from 'react-native';
import { Dialog } from '@/common/kit/DialogCard';
import { Text } from '@/common/kit/Text';
import type { AppNavigation } from '@/common/navigation/types';
import { scaleSize } from '@/common/theme/scale';
import { COLOR, FONT_SIZE } from '@/common/theme/standard';
import { Notice } from '@/delivery/components/Page';
import { UNDER_REVIEW } from '../model/tickets';

/** The number of screens above the delivery's page when a claim is sent. */
export const CLAIM_SCREEN_COUNT = 3;

export const SUBMITTED_TITLE = 'Insurance Claim Submitted';

export function SubmittedMessage() {
  return (
    <>
      <Text style={styles.message}>
        {`${UNDER_REVIEW} Kindly keep your lines open, in case we will need further verification.`}
      </Text>
      <PayoutNote text="Payment of your claim will be credited to your zarvikwallet in the event it is deemed payable by our insurance provider." />
    </>
  );
}

interface NoZarwaModalProps {
  visible: boolean;
  maybeLaterButton: () => void;
  navigation: AppNavigation;
}

/** Ends a claim if the user has no wallet for the payout yet. */
export function NoZarwaModal({ visible, maybeLaterButton, navigation }: NoZarwaModalProps) {
  const createAccount = () => {
    navigation.pop(CLAIM_SCREEN_COUNT);
    navigation.navigate('ZarvikWalletLoginPage');
  };
  return (
    <Dialog
      visible={visible}
      onBack={maybeLaterButton}
      picture={require('../assets/ClaimSubmitted.png')}
      pictureSize={Math.min(180, scaleSize(180, 'height'))}
      title={SUBMITTED_TITLE}
      titleStyle={styles.title}
      message={UNDER_REVIEW}
      buttons={[{ label: 'Create Account', onPress: createAccount }]}
      footerButton={{ label: 'Maybe Later', onPress: maybeLaterButton }}
    >
      <PayoutNote text="Payment of your claim will be credited to your zarvikwallet once created and approved." />
    </Dialog>
  );
}

function PayoutNote({ text }: { text: string }) {
  return (
    <View style={styles.note}>
      <Notice>
        <Text style={styles.noteText}>{text}</Text>
      </Notice>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { color: COLOR.ORANGE, fontSize: Math.min(20, scaleSize(20)), marginTop: 4 },
  message: { fontSize: 14, lineHeight: 20, textAlign: 'center', marginTop: 8 },
  note: { alignSelf: 'stretch', marginTop: 12, borderRadius: 10, overflow: 'hidden' },
  noteText: { paddingVertical: 10, fontSize: FONT_SIZE.S, lineHeight: 15, color: COLOR.ORANGE },
});
