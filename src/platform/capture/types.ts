export interface PictureOptions {
  format?: 'jpg' | 'png';
  /** Of a JPG, from 0 to 1. */
  quality?: number;
}
