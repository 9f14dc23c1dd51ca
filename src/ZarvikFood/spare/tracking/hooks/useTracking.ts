import { useFocusEffect } from '@react-navigation/native';
import { useEffect, useMemo } from 'react';
import { useShared } from '@/common/hooks/sharedValue';
import { createTracker, type TrackingOptions } from '../model/tracker';

/** The options must stay the same record. */
export function useTracking(referenceNum: string, options: TrackingOptions) {
  const tracker = useMemo(() => createTracker(referenceNum, options), [referenceNum, options]);
  useEffect(() => tracker.begin(), [tracker]);
  useFocusEffect(tracker.focus);
  return { ...useShared(tracker.state), closeDialog: tracker.closeDialog };
}

export type Tracked = ReturnType<typeof useTracking>;
