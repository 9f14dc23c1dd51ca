import { StyleSheet } from 'react-native';
import type { ButtonProps } from '@/common/kit/Button';
import { Text } from '@/common/kit/Text';
import { useAppDispatch, useAppSelector } from '@/store';
import { DIALOG_CLOSED_BY } from '@/store/shopDialogs';
import { HighlightedTitle } from '@/ZarvikMall/components/dialogs';
import { DIALOG_ICONS, MallDialog } from '@/ZarvikMall/components/MallDialog';
import { MallImages } from '@/ZarvikMall/images';
import { MALL_COLOR } from '@/ZarvikMall/theme';

// A screen renders these dialogs at its top level. The action `ZARVIK_MALL_OPEN_DIALOG` opens all but the first.

interface CustomModalProps {
  type?: string;
  message: string;
  onCloseCallback?: () => void;
}

/** Stays open until its parent removes it. */
export function CustomModal({ type = '', message, onCloseCallback }: CustomModalProps) {
  const dispatch = useAppDispatch();
  function close() {
    onCloseCallback?.();
    dispatch({ type: 'ZARVIK_MALL_CLOSE_MODAL' });
  }
  return <MallDialog inPlace picture={DIALOG_ICONS[type]} reservesPictureSpace title={message} onClose={close} />;
}

/**
 * Returns the store's request for a dialog, and a function that wraps a callback so that it closes the dialog first.
 */
function useDialog<CloseAction extends keyof typeof DIALOG_CLOSED_BY>(closeAction: CloseAction) {
  const dispatch = useAppDispatch();
  const request = useAppSelector((state) => state.zarvikMall[DIALOG_CLOSED_BY[closeAction]]);
  const closeAndRun = (callback?: () => void) => () => {
    dispatch({ type: closeAction });
    callback?.();
  };
  return [request, closeAndRun] as const;
}

export function CustomConfirmModal() {
  const [request, closeAndRun] = useDialog('ZARVIK_MALL_CLOSE_CONFIRM_MODAL');
  if (!request) return null;
  return (
    <MallDialog
      inPlace
      picture={MallImages.warningIcon}
      title={request.message}
      onClose={closeAndRun()}
      buttons={[
        { label: 'Cancel', kind: 'outline', onPress: closeAndRun() },
        { label: 'Confirm', onPress: closeAndRun(request.onConfirmAction) },
      ]}
    />
  );
}

export function CustomMessageModal() {
  const [request, closeAndRun] = useDialog('ZARVIK_MALL_CLOSE_MESSAGE_MODAL');
  if (!request) return null;
  const { title, message, link, action } = request;
  const kind = action?.type === 'fill' ? 'fill' : 'outline';
  return (
    <MallDialog
      inPlace
      onClose={closeAndRun()}
      buttons={[{ label: action?.title ?? '', kind, onPress: closeAndRun(action?.onPress) }]}
    >
      <HighlightedTitle text={title[0]} highlighted={title[1]} />
      <Text style={styles.line}>{message}</Text>
      {link?.text ? (
        <Text accessibilityRole="link" onPress={closeAndRun(link.onPress)} style={[styles.line, styles.link]}>
          {link.text}
        </Text>
      ) : null}
    </MallDialog>
  );
}

export function CustomPlaceOrderModal() {
  const [request, closeAndRun] = useDialog('ZARVIK_MALL_CLOSE_PLACE_ORDER_MODAL');
  if (!request) return null;
  return (
    <MallDialog
      inPlace
      picture={MallImages.successIcon}
      title={request.title}
      message={request.message}
      stacked
      buttons={[
        { label: 'Continue shopping', kind: 'outline', onPress: closeAndRun(request.onCancelAction) },
        { label: 'Go to My Orders', onPress: closeAndRun(request.onConfirmAction) },
      ]}
    />
  );
}

export function Modal() {
  const [request, closeAndRun] = useDialog('ZARVIK_MALL_CLOSE_MODAL_2');
  if (!request) return null;
  const buttons = request.buttons?.map(
    ({ type, title, onPress }): ButtonProps => ({
      label: title,
      kind: type === 'transparent' ? 'outline' : 'fill',
      onPress,
    }),
  );
  return (
    <MallDialog
      inPlace
      picture={DIALOG_ICONS[request.type ?? '']}
      reservesPictureSpace
      title={request.title}
      message={request.message}
      buttons={buttons ?? [{ label: request.btnTitle || 'Confirm', onPress: closeAndRun(request.onConfirm) }]}
    />
  );
}

const styles = StyleSheet.create({
  line: { marginTop: 10, textAlign: 'center' },
  link: { color: MALL_COLOR.ORANGE, textDecorationLine: 'underline' },
});
