import { sharedValue, useShared } from '../hooks/sharedValue';

const timesTold = sharedValue(0);

/** For whoever is told to look for a payment: it stands at the top, and not where they have last stopped reading. */
export const showHistoriesFromTop = () => timesTold.set(timesTold.get() + 1);

/** The `key` of a history that stays open in a tab while somebody pays. */
export const useHistoryKey = () => useShared(timesTold);
