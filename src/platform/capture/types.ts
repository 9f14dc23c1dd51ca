export interface CaptureOptions {
  format?: 'jpg' | 'png';
  /** From 0 to 1. Only for a JPG. */
  quality?: number;
}
