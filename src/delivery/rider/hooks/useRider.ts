import { useAppSelector } from '@/store';

/** Who is signed in, as the riders' screens name them to the server. */
export function useRider() {
  const { id, driver } = useAppSelector((state) => state.session.user);
  return { userId: id, driverId: driver?.id ?? '', isOnline: Boolean(driver?.isOnline) };
}
