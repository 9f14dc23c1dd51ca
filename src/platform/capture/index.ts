import type { RefObject } from 'react';
import type { View } from 'react-native';

/** A PNG of what the view shows now, in a temporary file. */
export async function captureView(view: RefObject<View | null>): Promise<string> {
  const { captureRef } = await import('react-native-view-shot');
  return captureRef(view, { format: 'png', result: 'tmpfile' });
}
