import { useAppSelector } from '@/store';

/** The ids of the signed-in rider, and whether they are online. */
export function useRider() {
  const { id, driver } = useAppSelector((state) => state.session.user);
  return { userId: id, driverId: driver?.id ?? '', isOnline: Boolean(driver?.isOnline) };
}
