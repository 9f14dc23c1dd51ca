import { useEffect, useRef, useState } from 'react';
import { type RequestError, toRequestError } from '@/graphql/requestError';
import { randomUUID } from '@/platform/uuid';
import { store } from '@/store';
import { useWait } from '../overlay/processing';
import type { PlacePrediction, PlaceService } from './placeServices';

interface PlaceSearchOptions<Place> {
  /** The place that was picked among the predictions. */
  onFound: (place: Place, prediction: PlacePrediction) => void;
  onError?: (error: RequestError, step: Step) => void;
  /** The token lives and dies with the screen; the app's own is left alone. */
  hasOwnToken?: boolean;
}

type Step = 'search' | 'find';

const NONE: PlacePrediction[] = [];

/**
 * Finds a place by its name: `search` asks for predictions, `pick` for the place behind one. All requests of one
 * search carry the same token, and the place that ends the search makes a new one.
 */
export function usePlaceSearch<Place>(service: PlaceService<Place>, options: PlaceSearchOptions<Place>) {
  /** Unknown until a search is answered. */
  const [found, setFound] = useState<PlacePrediction[]>();
  const foundNothing = found?.length === 0;
  const [running, setRunning] = useState<Step>();
  // The place leads on by itself.
  useWait(running === 'find');
  const latest = useRef(options);
  latest.current = options;
  // Only the newest request counts; once the screen has gone, none does.
  const newest = useRef(0);
  useEffect(() => () => void newest.current++, []);

  const ownToken = useRef<string>(undefined);
  function token() {
    if (!options.hasOwnToken) return searchToken();
    ownToken.current ??= randomUUID();
    return ownToken.current;
  }

  async function run<Answer>(step: Step, request: Promise<Answer>, onAnswer: (answer: Answer) => void) {
    const number = ++newest.current;
    setRunning(step);
    try {
      const answer = await request;
      if (number !== newest.current) return;
      setRunning(undefined);
      onAnswer(answer);
    } catch (fault) {
      if (number !== newest.current) return;
      setRunning(undefined);
      latest.current.onError?.(toRequestError(fault), step);
    }
  }

  return {
    predictions: found ?? NONE,
    foundNothing,
    hasAnswer: found !== undefined,
    searching: running === 'search',
    finding: running === 'find',
    search: (text: string) => run('search', service.suggest(text, token()), setFound),
    pick: (prediction: PlacePrediction) =>
      run('find', service.find(prediction, token()), (place) => {
        if (options.hasOwnToken) ownToken.current = undefined;
        else store.dispatch({ type: 'SET_SEARCH_SESSION_TOKEN' });
        latest.current.onFound(place, prediction);
      }),
    /** Forgets the predictions, and those that are still on their way: they are none for another text. */
    clear: () => {
      newest.current++;
      setRunning(undefined);
      setFound(undefined);
    },
  };
}

/** Somebody whose sign-in found no address has no token yet. */
function searchToken(): string {
  const token = store.getState().superApp.searchSessionToken;
  if (token) return token;
  store.dispatch({ type: 'SET_SEARCH_SESSION_TOKEN' });
  return store.getState().superApp.searchSessionToken;
}
