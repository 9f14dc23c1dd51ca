import { store } from '@/store';
import { answerZarvikAlert, openZarvikAlert } from './requests';

/**
 * For a push or a link that opens another screen: an open question is about the one before, so it counts as answered
 * with no. Messages stay until they have been read.
 */
export function declineQuestions() {
  const question = openZarvikAlert.get();
  if (question?.buttonLeftText && question.buttonRightText) answerZarvikAlert(question.onPressButtonLeft);

  const { visible, actions = [] } = store.getState().zarvikMall.zarvikMallModal;
  if (visible && actions.length > 1) store.dispatch({ type: 'ZARVIK_MALL_CLOSE_MODAL' });
}
