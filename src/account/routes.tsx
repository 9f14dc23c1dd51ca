import { createStack } from '@/common/navigation/createStack';
import { routeGroup } from '@/common/navigation/routeGroup';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      Login: undefined;
      SmsVerification: { mobile: string };
      PasswordVerification: { mobile: string };
      AccountBlocked: undefined;
      ForgotPasswordRequest: undefined;
      ForgotPasswordVerification: { mobile: string };
      ForgotPasswordReset: { mobile: string; verificationCode: string };
      PostRegistration: undefined;
      TalkToUs: undefined;
      EnterPassword: undefined;
      ConsumerChangePassword: undefined;
      AccountSecurity: { userName: string };
      AccountDeletion: undefined;
    }
  }
}

const SignIn = createStack();

const signInRoutes = routeGroup({
  Login: { load: () => import('./screens/Login').then((m) => m.Login) },
  PasswordVerification: { load: () => import('./screens/PasswordVerification').then((m) => m.PasswordVerification) },
  AccountBlocked: { load: () => import('./screens/AccountBlocked').then((m) => m.AccountBlocked), header: true },
});

/** The screens of whoever isn't signed in. */
export function UnauthenticatedStack() {
  return (
    <SignIn.Navigator screenOptions={{ headerTitle: '', headerTitleAlign: 'center', headerShadowVisible: false }}>
      {signInRoutes({ Navigator: SignIn })}
    </SignIn.Navigator>
  );
}

/** The account's screens behind the sign-in. */
export const AccountRoutes = routeGroup({});
