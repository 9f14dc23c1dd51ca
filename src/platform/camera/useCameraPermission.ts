import { useEffect, useState } from 'react';
import { onAppForeground } from '@/utils/appForeground';
import { checkPermission } from '../permissions';
import { requestCameraPermission } from './requestCameraPermission';

/**
 * Requests the permission, and returns whether it is granted: `undefined` until the user has answered. It is checked
 * again whenever the user returns to the app.
 */
export function useCameraPermission(): boolean | undefined {
  const [isAllowed, setIsAllowed] = useState<boolean>();
  useEffect(() => {
    requestCameraPermission().then(setIsAllowed, () => setIsAllowed(false));
    // Doesn't request the permission again, as this also runs when the phone's own permission dialog closes.
    return onAppForeground(async () => setIsAllowed((await checkPermission('camera')) === 'granted'));
  }, []);
  return isAllowed;
}
