import { store } from '@/store';
import type { ZarvikMallModalContent } from '@/store/zarvikMall';

export type MallModalRequest = ZarvikMallModalContent;

export function openMallModal(request: MallModalRequest) {
  store.dispatch({ type: 'ZARVIK_MALL_OPEN_MODAL', payload: request });
}

/** Opens a dialog with "Cancel" and "Confirm". */
export function askForConfirmation(message: string, onConfirm: () => void) {
  const actions = [{ name: 'Cancel' }, { name: 'Confirm', type: 'fill', onPress: onConfirm }];
  openMallModal({ type: 'Warning', message, actions });
}

/** Opens a dialog that reports a success. */
export function showSuccess(message: string, onClose?: () => void) {
  openMallModal({ type: 'Success', message, onClose });
}
