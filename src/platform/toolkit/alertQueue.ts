import type { AlertButton, AlertOptions } from 'react-native';

export interface AlertRequest {
  title: string;
  message: string;
  buttons: AlertButton[];
  options: AlertOptions;
}

/** How an alert ended: with a button, or without one because the person went back. */
export type Outcome = AlertButton | undefined;

/** Shows one alert at a time, in the order in which they were asked for. */
export function createAlertQueue(show: (request: AlertRequest, close: (outcome: Outcome) => void) => void) {
  const waiting: AlertRequest[] = [];
  let busy = false;

  function showNext() {
    const request = waiting.shift();
    busy = request !== undefined;
    if (!request) return;
    let closed = false;
    show(request, (outcome) => {
      if (closed) return;
      closed = true;
      // The handler may ask for a further alert; it takes its place behind those that already wait.
      try {
        if (outcome) outcome.onPress?.();
        else request.options.onDismiss?.();
      } finally {
        showNext();
      }
    });
  }

  return function add(request: AlertRequest) {
    waiting.push(request);
    if (!busy) showNext();
  };
}

/** What Escape and the back button choose: the "cancel" button, or no button if the alert may be closed without one. */
export function outcomeOfGoingBack({ buttons, options }: AlertRequest): { allowed: boolean; outcome?: Outcome } {
  const cancel = buttons.find(({ style }) => style === 'cancel');
  return { allowed: Boolean(cancel || options.cancelable), outcome: cancel };
}
