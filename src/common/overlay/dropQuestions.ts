import { store } from '@/store';
import { openZarvikAlert } from './requests';

/**
 * For a push or a link that opens another screen: an open question is about the one before, so it goes, and nothing is
 * done that nobody has chosen. Messages stay until they have been read, also one that offers two ways on.
 */
export function dropQuestions() {
  const { buttonLeftText, buttonRightText, buttonBelowText } = openZarvikAlert.get() ?? {};
  if ((buttonLeftText && buttonRightText) || buttonBelowText) openZarvikAlert.set(null);

  const { visible, actions = [], onCloseDisabled } = store.getState().zarvikMall.zarvikMallModal;
  if (visible && actions.length > 1 && !onCloseDisabled) store.dispatch({ type: 'ZARVIK_MALL_CLOSE_MODAL' });
}
