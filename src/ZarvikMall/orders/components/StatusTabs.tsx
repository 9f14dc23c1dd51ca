import { Fragment, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useParams } from '@/common/navigation/hooks';
import { useHardwareBack } from '@/common/navigation/useHardwareBack';
import { HeaderTab } from '../../components';
import { useLeaveFor } from '../../hooks/useOpenTab';
import { MALL_COLOR } from '../../theme';

/** A screen with six pills, each with a new list. Back always leads to the Me tab, wherever the screen was opened. */
export function StatusTabs({ listOf }: { listOf: (index: number) => ReactNode }) {
  const { tab = 0 } = useParams<'ZarvikMallActivities'>();
  const [index, setIndex] = useState(tab);
  const { bottom } = useSafeAreaInsets();
  const back = useLeaveFor('ZarvikMallMyProfile');
  useHardwareBack(back);

  return (
    <View style={[styles.screen, { paddingBottom: bottom }]}>
      <HeaderTab index={index} onTabChange={setIndex} onBack={back} />
      <Fragment key={index}>{listOf(index)}</Fragment>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: MALL_COLOR.WHITE } });
