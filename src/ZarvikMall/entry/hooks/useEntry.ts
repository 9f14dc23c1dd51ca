import { useEffect, useEffectEvent, useState } from 'react';
import { useAppNavigation, useParams } from '@/common/navigation/hooks';
import { useFailedEntry } from '@/common/navigation/useFailedEntry';
import { showToast } from '@/platform/toast';
import { useAppSelector } from '@/store';
import { createVisit } from '../../model/entry';
import { isSameId } from '../../model/format';
import { onboardedCustomer } from '../../model/onboarding';
import { loadBadges } from '../model/badges';

/** Finds the customer and leads on: to the landing, to the introduction, or to the notice why the shop doesn't open. */
export function useEntry() {
  const navigation = useAppNavigation();
  const tellFailure = useFailedEntry('MALL');
  const { landing } = useParams<'ZarvikMallSplashScreen'>();
  const user = useAppSelector((state) => state.session.user);
  const [visit] = useState(() => createVisit(user));
  const [hasFailed, setHasFailed] = useState(false);

  async function enter() {
    setHasFailed(false);
    const [entry, onboarded] = await Promise.all([visit(), onboardedCustomer()]);
    // Who has gone back meanwhile isn't pulled into the shop.
    if (!navigation.isFocused()) return;
    if (entry.outcome === 'notFound') return setHasFailed(true);
    if (entry.outcome === 'failed') return tellFailure(entry.fault);
    if (entry.outcome === 'closed') {
      tellFailure();
      if (entry.message) showToast(entry.message, 'long');
      return;
    }
    const { userId } = entry.customer;
    loadBadges(userId);
    if (isSameId(onboarded, userId)) navigation.navigate('ZarvikMallLanding', landing);
    else navigation.navigate('ZarvikMallOnBoarding', { userId, landing });
  }

  const open = useEffectEvent(enter);
  useEffect(() => {
    open();
  }, []);

  return { hasFailed, tryAgain: enter };
}
