import { type Position, PositionError, type PositionOptions } from './types';

export { type Position, PositionError, type PositionOptions } from './types';

/** The phone's position. The permission has to be there already; fails with a `PositionError`. */
export async function getPosition({
  timeout = 5000,
  maximumAge = 0,
  asks = true,
}: PositionOptions = {}): Promise<Position> {
  const location = await import('expo-location');
  const { granted } = await location.getForegroundPermissionsAsync();
  if (!granted) throw new PositionError(1, 'Location access was refused');
  const known = maximumAge > 0 ? await location.getLastKnownPositionAsync({ maxAge: maximumAge }) : null;
  if (known) return known;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new PositionError(3, 'No position in time')), timeout);
  });
  try {
    const wishes = { accuracy: location.Accuracy.High, mayShowUserSettingsDialog: asks };
    return await Promise.race([location.getCurrentPositionAsync(wishes), late]);
  } catch (error) {
    throw error instanceof PositionError ? error : new PositionError(2, 'The position was not found');
  } finally {
    clearTimeout(timer);
  }
}
