import type { ReactNode } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { isSessionExpired } from '@/utils/sessionLife';
import { sharedValue } from '../hooks/sharedValue';

export interface AlertRequest {
  title?: string;
  message?: string;
  /** Without it, a red cross stands over the message. */
  isGoodNews?: boolean;
  buttonLabel?: string;
  /** Only the first entry's label is used. */
  actionButtons?: readonly { buttonLabel: string }[];
}

export type PromptType = 'success' | 'error' | 'warning' | 'question' | 'onboarding';

export interface PromptRequest {
  type?: PromptType;
  title?: string;
  message?: string;
  /** "ZARVIKWALLET" gives the wallet's look, anything else the general one. */
  event?: string;
  /** Runs after the prompt's button has closed it; not when the phone's back button did. */
  onPress?: () => void;
}

export type ZarvikAlertImage = 'warning' | 'success' | 'failed' | 'question' | 'update';

/** An empty text is taken for no action. */
export type ZarvikAlertAction = (() => void) | '';

export interface ZarvikAlertRequest {
  /** Picks picture and title colour; "custom" shows `image`. */
  imageType?: ZarvikAlertImage | 'custom';
  image?: ImageSourcePropType;
  noImage?: boolean;
  title?: string;
  message?: string;
  /** Draws the body in place of the message. */
  customMessage?: () => ReactNode;
  /** The left and right button are shown when both have a text, else the single one. */
  buttonLeftText?: string;
  onPressButtonLeft?: ZarvikAlertAction;
  buttonRightText?: string;
  onPressButtonRight?: ZarvikAlertAction;
  buttonSingleText?: string;
  onPressSingleButton?: ZarvikAlertAction;
  buttonBelowText?: string;
  onPressButtonBelow?: ZarvikAlertAction;
}

export interface GoPromptRequest {
  title?: string;
  message: string;
}

/** An expired session is the last thing that somebody is told: no failure that comes of it follows. */
function dialog<Request>() {
  const shown = sharedValue<Request | null>(null);
  return { ...shown, set: (request: Request | null) => shown.set(isSessionExpired() ? null : request) };
}

/** What each kind of dialog shows at the moment. There is one of each, and a newer request takes its place. */
export const openAlert = dialog<AlertRequest>();
export const openPrompt = dialog<PromptRequest>();
export const openZarvikAlert = dialog<ZarvikAlertRequest>();
export const openGoPrompt = dialog<GoPromptRequest>();

/** The prompt closes before its follow-up step runs, so that the step can open a prompt of its own. */
export function answerPrompt() {
  const request = openPrompt.get();
  openPrompt.set(null);
  request?.onPress?.();
}

/** The action runs before the dialog closes: what the dialog says must stay true until it is done. */
export function answerZarvikAlert(action?: ZarvikAlertAction) {
  if (action) action();
  openZarvikAlert.set(null);
}
