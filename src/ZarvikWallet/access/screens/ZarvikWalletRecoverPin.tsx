import { useLayoutEffect, useReducer, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCountdown } from '@/common/hooks/useCountdown';
import { useThrottle } from '@/common/hooks/useThrottle';
import { KeyboardScroll } from '@/common/kit/KeyboardScroll';
import { Text } from '@/common/kit/Text';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { AlertOverlay } from '@/common/overlay/AlertOverlay';
import { useAlert } from '@/common/overlay/AlertProvider';
import { usePrompt } from '@/common/overlay/PromptProvider';
import { YellowButton } from '@/common/presets/superapp/buttons';
import { DisabledButton } from '@/common/presets/wallet/buttons';
import { HeaderBack, HeaderCancel } from '@/common/presets/wallet/headers';
import { NumberInputBox } from '@/common/presets/wallet/pinEntry';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';
import { CheckIdleState } from '@/common/wallet/CheckIdleState';
import { TransactionUtility } from '@/common/wallet/errorHandling';
import { onErrorAlert } from '@/graphql/errorHandlers';
import { PageFooter } from '../components/states/PageFooter';
import { useRecoveryCode } from '../hooks/useRecoveryCode';

const LENGTH = 6;
const RESEND_AFTER = 120;

/** Asks for the code that was sent once the security questions were answered. */
export function ZarvikWalletRecoverPin() {
  const navigation = useAppNavigation();
  const params = useParams<'ZarvikWalletRecoverPin'>();
  const prompt = usePrompt();
  const alert = useAlert();
  const [code, setCode] = useState('');
  const [errorMessage, setErrorMessage] = useState('');
  const [codesSent, countSent] = useReducer((count: number) => count + 1, 1);
  const secondsLeft = useCountdown(RESEND_AFTER, codesSent);

  useLayoutEffect(() => {
    navigation.setOptions({
      headerShadowVisible: false,
      headerLeft: () => <HeaderBack color={COLOR.YELLOW} />,
      headerRight: () => <HeaderCancel navigation={navigation} screenPopNo={2} />,
    });
  }, [navigation]);

  const { sendCode, check, busy } = useRecoveryCode({
    ...params,
    onSent: countSent,
    onSendError: (error) => onErrorAlert({ alert, error, navigation }),
    onCheckError: (error) =>
      TransactionUtility.StandardErrorHandling({ error, navigation, prompt, alert, setErrorMessage }),
  });
  const resend = useThrottle(sendCode, 2000);

  return (
    <CheckIdleState>
      <KeyboardScroll header style={styles.page}>
        <View style={styles.entry}>
          <Text accessibilityRole="header" style={styles.title}>
            Enter OTP
          </Text>
          <NumberInputBox pinCode={code} onChangeText={setCode} errorMessage={errorMessage} showPin fromMessage />
          <Text
            accessibilityRole="button"
            disabled={secondsLeft > 0}
            onPress={resend}
            style={[styles.resend, secondsLeft > 0 && styles.waiting]}
          >
            {secondsLeft > 0 ? `Resend OTP ${secondsLeft} s` : 'Resend OTP'}
          </Text>
        </View>
        <PageFooter>
          {code.length < LENGTH ? (
            <DisabledButton label="Confirm" />
          ) : (
            <YellowButton label="Confirm" onPress={() => check(code)} />
          )}
        </PageFooter>
      </KeyboardScroll>
      <AlertOverlay visible={busy} />
    </CheckIdleState>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: COLOR.WHITE },
  entry: { flexGrow: 1, alignItems: 'center', padding: 24 },
  title: { fontFamily: FONT.BOLD, fontSize: FONT_SIZE.XL, marginTop: 24, marginBottom: 20 },
  resend: { fontFamily: FONT.SEMI_BOLD, color: COLOR.ORANGE, padding: 14 },
  waiting: { opacity: 0.5 },
});
