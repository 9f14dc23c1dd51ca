export interface AlertButton {
  text: string;
  /** Escape and the browser's back button choose "cancel". */
  style?: 'cancel' | 'destructive';
  onPress?: () => void;
}

export interface AlertRequest {
  title: string;
  message: string;
  buttons: AlertButton[];
}
