import type { ReactNode } from 'react';
import type { ImageSourcePropType } from 'react-native';
import type { ButtonProps } from '../parts/Button';
import { Dialog } from '../parts/DialogCard';
import { SUPER_APP_THEME } from '../theme/superApp';

const { COLOR } = SUPER_APP_THEME;

type ImageType = 'warning' | 'success' | 'failed' | 'question' | 'update';

/** An empty text is taken for no action. */
type Action = (() => void) | '';

export interface ZarvikAlertRequest {
  /** Picks picture and title colour; any other value than the five shows `image`. */
  imageType?: ImageType | 'custom';
  image?: ImageSourcePropType;
  noImage?: boolean;
  title?: string;
  message?: string;
  /** Draws the body in place of the message. */
  customMessage?: () => ReactNode;
  /** The left and right button are shown when both have a text, else the single one. */
  buttonLeftText?: string;
  onPressButtonLeft?: Action;
  buttonRightText?: string;
  onPressButtonRight?: Action;
  buttonSingleText?: string;
  onPressSingleButton?: Action;
  buttonBelowText?: string;
  onPressButtonBelow?: Action;
}

interface Look {
  picture: ImageSourcePropType;
  size?: number;
  titleColor: string;
}

const LOOKS: Record<ImageType, Look> = {
  warning: { picture: require('@/assets/images/warning.png'), titleColor: COLOR.YELLOW },
  success: { picture: require('@/assets/images/Sucess.png'), titleColor: COLOR.ORANGE },
  failed: { picture: require('@/assets/images/failed.png'), titleColor: COLOR.RED },
  question: { picture: require('@/assets/images/question.png'), titleColor: COLOR.YELLOW },
  update: { picture: require('@/assets/images/ZarvikUpdateImage.png'), size: 190, titleColor: COLOR.ORANGE },
};

interface ZarvikAlertModalProps extends ZarvikAlertRequest {
  visible: boolean;
  close: () => void;
}

export function ZarvikAlertModal({ visible, close, ...request }: ZarvikAlertModalProps) {
  const { imageType = 'warning', image, noImage, title, message, customMessage } = request;
  const look = imageType === 'custom' ? undefined : LOOKS[imageType];
  const button = (label: string, action?: Action, props?: Partial<ButtonProps>): ButtonProps => ({
    label,
    delay: 1000,
    onPress: () => {
      if (action) action();
      close();
    },
    ...props,
  });
  const {
    buttonLeftText: left,
    buttonRightText: right,
    buttonSingleText: single = 'OK',
    buttonBelowText: below,
  } = request;

  let buttons: ButtonProps[] = [];
  if (left && right) {
    buttons = [button(left, request.onPressButtonLeft, { kind: 'outline' }), button(right, request.onPressButtonRight)];
  } else if (single) {
    buttons = [button(single, request.onPressSingleButton)];
  }

  return (
    <Dialog
      visible={visible}
      picture={noImage ? undefined : (look?.picture ?? image)}
      pictureSize={look?.size}
      title={title}
      titleStyle={{ color: look?.titleColor ?? COLOR.YELLOW }}
      message={customMessage ? undefined : message}
      buttons={buttons}
      below={below ? button(below, request.onPressButtonBelow) : undefined}
    >
      {customMessage?.()}
    </Dialog>
  );
}
