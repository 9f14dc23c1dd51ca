import { useEffect } from 'react';
import { onSessionError } from '@/common/session/session';
import { GET_USER_SESSION } from '@/graphql/auth/session';
import { AUTH_CLIENT } from '@/graphql/clients';
import { CONSUMER_SET_REFERRAL_CODE } from '@/graphql/main/profile';
import { useRequest } from '@/graphql/useRequest';
import { getInitialDynamicLink, onDynamicLink, onUrl } from '@/platform/links';
import { useAppDispatch, useAppSelector } from '@/store';
import { handleDynamicLinks, handleSubscriptionLinking, handleUniversalLinks } from '@/utils/appLinks';

const TOO_LONG = 10;

/** Puts the referral code of an opened link on the user's account. */
export function useAppLinks() {
  const dispatch = useAppDispatch();
  const userId = useAppSelector((state) => state.session.user.id);

  const [refreshSession] = useRequest(GET_USER_SESSION, {
    client: AUTH_CLIENT,
    onCompleted: ({ getUserSession }) => dispatch({ type: 'CREATE_SESSION', payload: getUserSession }),
    onError: onSessionError,
  });
  const [saveCode] = useRequest(CONSUMER_SET_REFERRAL_CODE, {
    onCompleted: () => {
      console.log('Referral code saved!');
      refreshSession({ input: { userId } });
    },
    onError: (error) => console.log('Referral code not saved!', error),
  });

  useEffect(() => {
    function checkCode(referralCode: string | undefined): boolean {
      console.log('[Referral Check] Sync: OK');
      if (referralCode === undefined || referralCode.length >= TOO_LONG) return false;
      saveCode({ input: { referralCode } });
      return true;
    }

    async function checkOpenedUrl() {
      console.log('[Referral Check] Async: OK');
      const referralCode = await handleUniversalLinks();
      if (referralCode) saveCode({ input: { referralCode } });
    }

    getInitialDynamicLink().then((link) => {
      if (!checkCode(handleDynamicLinks(link))) checkOpenedUrl();
    });
    const stops = [
      onDynamicLink((link) => checkCode(handleSubscriptionLinking(link))),
      onUrl((link) => checkCode(handleSubscriptionLinking(link))),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [saveCode]);
}
