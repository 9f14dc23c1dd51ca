/** A picture on the phone, upright, with its size in dots. */
export interface Picture {
  uri: string;
  width: number;
  height: number;
}

export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface CropOptions {
  /** The part that is kept, in the picture's dots; all of it by default. */
  box?: Box;
  /** The width of the result, in dots; the height follows. By default that of the box. */
  width?: number;
  /** From 0 to 1. */
  quality?: number;
  mirrored?: boolean;
}
