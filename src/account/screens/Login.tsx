import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { APP_FLAVOR } from '@/buildInfo';
import { useAppNavigation } from '@/common/navigation/hooks';
import { AlertOverlay } from '@/common/overlay/AlertOverlay';
import { useAlert } from '@/common/overlay/AlertProvider';
import { YellowButton } from '@/common/superapp/buttons';
import { Text } from '@/common/Text';
import { COLOR, FONT, FONT_SIZE } from '@/common/theme/standard';
import { LOGIN_REGISTER } from '@/graphql/auth/signIn';
import { AUTH_CLIENT } from '@/graphql/clients';
import { onErrorAlert } from '@/graphql/errorHandlers';
import { useRequest } from '@/graphql/useRequest';
import { SignInField } from '../components/SignInField';
import { SignInFrame } from '../components/SignInFrame';

const SPLASH_TIME = 200;
const LENGTH = 10;

export function Login() {
  const navigation = useAppNavigation();
  const alert = useAlert();
  const [splash, setSplash] = useState(true);
  const [mobile, setMobile] = useState('');
  const [invalid, setInvalid] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setSplash(false), SPLASH_TIME);
    return () => clearTimeout(timer);
  }, []);

  const [loginRegister, { loading }] = useRequest(LOGIN_REGISTER, {
    client: AUTH_CLIENT,
    onCompleted: ({ loginRegister: answer }) => {
      if (answer === 'REGISTER') navigation.push('SmsVerification', { mobile });
      if (answer === 'LOGIN') navigation.push('PasswordVerification', { mobile });
      setMobile('');
      setInvalid(false);
    },
    onError: (error) => onErrorAlert({ alert, error }),
  });

  function changeMobile(text: string) {
    setInvalid(false);
    if (text === '0') setMobile('');
    else if (text.length <= LENGTH) setMobile(text);
  }

  function submit() {
    if (loading) return;
    if (mobile.length !== LENGTH) return setInvalid(true);
    loginRegister({ input: { mobile: `+63${mobile}`, appFlavor: APP_FLAVOR } });
  }

  return (
    <SignInFrame>
      {!splash && (
        <>
          <SignInField
            before={<Prefix />}
            error={invalid && 'Invalid mobile number'}
            value={mobile}
            onChangeText={changeMobile}
            onSubmitEditing={submit}
            placeholder="Phone Number"
            accessibilityLabel="Phone Number"
            keyboardType="number-pad"
            autoComplete="tel-national"
            returnKeyType="done"
          />
          <YellowButton label="Continue" onPress={submit} delay={500} />
        </>
      )}
      <AlertOverlay visible={loading} />
    </SignInFrame>
  );
}

function Prefix() {
  return (
    <View style={styles.prefix}>
      <Text style={styles.prefixText}>+63</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  prefix: { borderRightWidth: 1, borderColor: COLOR.MEDIUM, paddingRight: 12, marginRight: 12 },
  prefixText: { fontFamily: FONT.SEMI_BOLD, fontSize: FONT_SIZE.L },
});
