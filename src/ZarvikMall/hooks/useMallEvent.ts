import { useEffect, useEffectEvent } from 'react';
import { type MallEvent, onMallEvent } from '../model/events';

export function useMallEvent(event: MallEvent, onEvent: () => void) {
  const hear = useEffectEvent(onEvent);
  useEffect(() => onMallEvent(event, () => hear()), [event]);
}
