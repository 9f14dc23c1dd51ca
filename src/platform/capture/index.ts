import type { RefObject } from 'react';
import type { View } from 'react-native';
import type { CaptureOptions } from './types';

export type { CaptureOptions } from './types';

/**
 * Takes a picture of the view, and returns the URI of a temporary file. For a JPG the view needs a background color.
 */
export async function captureView(
  view: RefObject<View | null>,
  { format = 'jpg', quality = 0.9 }: CaptureOptions = {},
): Promise<string> {
  const { captureRef } = await import('react-native-view-shot');
  return captureRef(view, { format, quality, result: 'tmpfile' });
}
