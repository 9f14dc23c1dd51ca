import { Fragment, type ReactNode, useState } from 'react';
import { Page } from '@/common/kit/Page';
import { useParams } from '@/common/navigation/hooks';
import { useHardwareBack } from '@/common/navigation/useHardwareBack';
import { HeaderTab } from '@/ZarvikMall/components';
import { useGoBackToTab } from '@/ZarvikMall/hooks/useOpenTab';

/**
 * A screen with a pill for each status, and the list for the selected one. Selecting another status mounts a new list.
 * The back button leads to the "Me" tab, wherever the screen was opened. If a product link has opened the shop without
 * its tabs, it goes back by one screen.
 */
export function StatusTabs({ renderList }: { renderList: (index: number) => ReactNode }) {
  const { tab = 0 } = useParams<'ZarvikMallActivities'>();
  const [index, setIndex] = useState(tab);
  const goBack = useGoBackToTab('ZarvikMallMyProfile');
  useHardwareBack(goBack);

  return (
    <Page>
      <HeaderTab index={index} onTabChange={setIndex} onBack={goBack} />
      <Fragment key={index}>{renderList(index)}</Fragment>
    </Page>
  );
}
