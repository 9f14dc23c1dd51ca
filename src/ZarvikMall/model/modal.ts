import { store } from '@/store';
import type { ZarvikMallModalContent } from '@/store/zarvikMall';

export type MallModalRequest = ZarvikMallModalContent;

/** Overlays and popups lie above this modal: lower them first. */
export function openMallModal(request: MallModalRequest) {
  store.dispatch({ type: 'ZARVIK_MALL_OPEN_MODAL', payload: request });
}
