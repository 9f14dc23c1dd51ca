import { store } from '@/store';
import type { ZarvikMallModalContent } from '@/store/zarvikMall';

export type MallModalRequest = ZarvikMallModalContent;

export function openMallModal(request: MallModalRequest) {
  store.dispatch({ type: 'ZARVIK_MALL_OPEN_MODAL', payload: request });
}

export function confirmFirst(message: string, onConfirm: () => void) {
  const actions = [{ name: 'Cancel' }, { name: 'Confirm', type: 'fill', onPress: onConfirm }];
  openMallModal({ type: 'Warning', message, actions });
}

export function announce(message: string, onClose?: () => void) {
  openMallModal({ type: 'Success', message, onClose });
}
