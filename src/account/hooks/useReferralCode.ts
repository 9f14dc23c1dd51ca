import { useEffect, useRef } from 'react';
import { getInitialDynamicLink, onDynamicLink, onUrl } from '@/platform/links';
import {
  handleDynamicLinks,
  handleSubscriptionLinking,
  handleUniversalLinks,
  isOpeningLinkUsed,
} from '@/utils/appLinks';

/** The referral code of the link that somebody was invited with. A link that is opened later replaces it. */
export function useReferralCode() {
  const code = useRef('');

  useEffect(() => {
    function keep(found: string | undefined): boolean {
      if (found) code.current = found;
      else console.log('[Referral err]: No referral code.');
      return Boolean(found);
    }

    async function readOpeningLink() {
      if (isOpeningLinkUsed()) return;
      const found = handleDynamicLinks(await getInitialDynamicLink()) || (await handleUniversalLinks());
      // If another link has come in meanwhile, it is newer and its code stays.
      if (!code.current) keep(found);
    }

    readOpeningLink().catch((fault) => console.log('[Referral err]:', fault));
    const stops = [
      onDynamicLink((link) => keep(handleSubscriptionLinking(link))),
      onUrl((link) => keep(handleSubscriptionLinking(link))),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, []);

  return code;
}
