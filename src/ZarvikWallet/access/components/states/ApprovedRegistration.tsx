import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '@/common/kit/Button';
import { Divider } from '@/common/kit/Divider';
import { usePaging, ZoomingPages } from '@/common/kit/ZoomingPages';
import { useAppNavigation } from '@/common/navigation/hooks';
import { BuildingBottom } from '@/common/presets/wallet/status';
import { COLOR } from '@/common/theme/standard';
import { PagerControls } from './PagerControls';
import { WALKTHROUGH } from './walkthroughPages';

/** Explains the wallet to a user whose registration was just approved. On the next screen, they create an MPIN. */
export function ApprovedRegistration() {
  const navigation = useAppNavigation();
  const { top, bottom } = useSafeAreaInsets();
  const paging = usePaging(WALKTHROUGH.length);

  const continueToMpin = () => navigation.push('ZarvikWalletRestricted', { component: 'noMpin' });

  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: 64 + bottom }]}>
      <Button kind="text" label="Skip" onPress={continueToMpin} touchableStyle={styles.skip} height={44} />
      <Divider size={1} />
      <ZoomingPages paging={paging}>
        {WALKTHROUGH.map((Page, index) => (
          <Page key={index} />
        ))}
      </ZoomingPages>
      <PagerControls paging={paging} onDone={continueToMpin} />
      <BuildingBottom />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR.WHITE },
  skip: { alignSelf: 'flex-end' },
});
