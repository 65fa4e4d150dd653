import { isDeepStrictEqual } from 'node:util';
import { type Entry, has } from '../Entry.ts';
import type { Week } from './Week.ts';

const isLoaded = ({ sets }: Entry) => sets.some((set) => has(set, 'WEIGHT'));
const withoutWeight = ({ sets }: Entry) =>
  sets.map(({ target }) => Object.entries(target).filter(([key]) => !key.startsWith('WEIGHT')));

/** "Squat 5x5 60 kg" on one day is as heavy on the others, where "squat 5x5" stands without its weight. */
export function fillWeights({ sessions }: Week) {
  const loaded = sessions.flatMap(({ entries }) => entries.filter(isLoaded));
  for (const { entries } of sessions)
    for (const entry of entries) {
      const same = loaded.find(
        (one) =>
          one.exerciseName.toLowerCase() === entry.exerciseName.toLowerCase() &&
          isDeepStrictEqual(withoutWeight(one), withoutWeight(entry)),
      );
      if (same && !isLoaded(entry) && !entries.includes(same)) entry.sets = structuredClone(same.sets);
    }
}
