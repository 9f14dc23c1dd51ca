import { StyleSheet } from 'react-native';
import { showToast } from '@/platform/toast';
import { useOpenTab } from '../hooks/useOpenTab';
import { buyAgain, type PastOrder } from '../model/buyAgain';
import { emitMallEvent } from '../model/events';
import { MallButton } from './basics';

export function BuyAgainButton({ data }: { data: PastOrder }) {
  const openTab = useOpenTab();

  async function press() {
    const { added, failure } = await buyAgain(data);
    if (failure) showToast(failure, 'long');
    if (!added) return;
    openTab('ZarvikMallMyCart', { items: added });
    emitMallEvent('refreshZarvikmallShoppingCart');
  }

  return (
    <MallButton label="Buy Again" onPress={press} height={40} labelStyle={styles.label} touchableStyle={styles.area} />
  );
}

const styles = StyleSheet.create({
  area: { marginHorizontal: 16, marginVertical: 14 },
  label: { fontSize: 13 },
});
