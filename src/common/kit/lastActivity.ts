import { watchedValue } from '../hooks/sharedValue';

/** The moment in which somebody last pressed or touched a window of the app, dialogs included, or typed into a field. */
export const lastActivity = watchedValue(0);
