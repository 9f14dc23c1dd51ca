interface DialogButton {
  type?: string;
  title: string;
  onPress?: () => void;
}

/** The contents of dialogs that only `spare` components of the shop use. Each is open while its field is set. */
export interface ShopDialogs {
  customConfirmModal?: { message: string; onConfirmAction: () => void };
  customMessageModal?: {
    title: [plain: string, marked: string];
    message: string;
    link?: { text: string; onPress?: () => void };
    action?: DialogButton;
  };
  customPlaceOrderModal?: { title: string; message: string; onCancelAction: () => void; onConfirmAction: () => void };
  modal?: {
    type?: string;
    title: string;
    message: string;
    /** Each button has to close the dialog itself. Without `buttons` there is one, which calls `onConfirm`. */
    buttons?: DialogButton[];
    btnTitle?: string;
    onConfirm?: () => void;
  };
}

/** The dialog that each of these actions closes. */
export const DIALOG_CLOSED_BY = {
  ZARVIK_MALL_CLOSE_CONFIRM_MODAL: 'customConfirmModal',
  ZARVIK_MALL_CLOSE_MESSAGE_MODAL: 'customMessageModal',
  ZARVIK_MALL_CLOSE_PLACE_ORDER_MODAL: 'customPlaceOrderModal',
  ZARVIK_MALL_CLOSE_MODAL_2: 'modal',
} as const;

export type DialogAction =
  { type: 'ZARVIK_MALL_OPEN_DIALOG'; payload: ShopDialogs } | { type: keyof typeof DIALOG_CLOSED_BY };
