import { PLACES } from '../world/geography.ts';
import { kilometres, type Place } from '../world/places.ts';

type Course = 'well' | 'far drivers' | 'nobody comes' | 'driver cancels' | 'no-show' | 'gone';

/** The destinations at which something other than a good ride can be tried. */
const COURSES: [place: string, course: Course][] = [
  ['Fort Santiago', 'far drivers'],
  ['Bamboo Organ Church', 'nobody comes'],
  ['Quiapo Church', 'driver cancels'],
  ['Tutuban Center', 'no-show'],
  ['Pinaglabanan Shrine', 'gone'],
];

export const landmark = (name: string) => PLACES.find((place) => place.name === name)!;

export function courseTo({ location }: Place): Course {
  return COURSES.find(([name]) => kilometres(landmark(name), location) < 0.1)?.[1] ?? 'well';
}
