import { StyleSheet, View } from 'react-native';
import { Button } from '@/common/kit/Button';
import { useAppNavigation } from '@/common/navigation/hooks';
import { YellowButton } from '@/common/presets/superapp/buttons';
import { COLOR } from '@/common/theme/standard';
import { SUPPORT_TELEPHONE, useSupportEmail } from '@/ZarvikWallet/foundation/model/support';
import { CircledPicture } from './CircledPicture';
import { HelpLink } from './HelpLink';
import { NoticePage } from './NoticePage';

// Pages for accounts that were deleted, are inactive or are on hold.

const ERROR_PICTURE = { picture: require('@/assets/zarvikwallet-assets/error.png'), pictureSize: 120 };

export function DeletedAccount() {
  const navigation = useAppNavigation();
  const email = useSupportEmail();
  return (
    <NoticePage
      hasHeader
      {...ERROR_PICTURE}
      title="STOP !"
      message={`Your zarvikwallet account has been deleted. To know more details, contact ${email} and ${SUPPORT_TELEPHONE}.`}
      buttons={<YellowButton label="OK" onPress={() => navigation.goBack()} />}
    />
  );
}

export function HaveInactiveAccount() {
  const navigation = useAppNavigation();
  return (
    <NoticePage
      {...ERROR_PICTURE}
      title="Your account is inactive"
      message="You currently have an existing inactive account. Please contact our Customer Service Representative for support."
      buttons={<YellowButton label="Back" onPress={() => navigation.goBack()} />}
    >
      <HelpLink onPress={() => navigation.push('ZarvikWalletHelpCentreContactUs')} />
    </NoticePage>
  );
}

export function WalletOnHold() {
  const navigation = useAppNavigation();
  return (
    <NoticePage
      icon={<CircledPicture picture={require('@/ZarvikWallet/assets/icons/lock.png')} color="#FCB91A" />}
      title="Wallet is on hold"
      message={'Click the "Recover" button to recover zarvikwallet.'}
      buttons={
        <View style={styles.row}>
          <Button
            label="Do it later"
            color={COLOR.LIGHT}
            labelColor={COLOR.DARK}
            touchableStyle={styles.half}
            onPress={() => navigation.goBack()}
          />
          <Button
            label="Recover"
            color={COLOR.YELLOW}
            labelColor={COLOR.BLACK}
            touchableStyle={styles.half}
            onPress={() => navigation.replace('ZarvikWalletRecoveryMethods', { type: 'TPIN' })}
          />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
});
