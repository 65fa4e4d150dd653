/*
 * Carries weights and sets between the entries of one week, changing its days in place. Both lists
 * of sources are taken before the first day is rewritten, so a filled entry never becomes a source
 * itself.
 */
import { hasTag, listTexts } from '../marks/MarkedLine.ts';
import { AIMS } from '../marks/tags.ts';
import { isLoaded } from '../work/entries.ts';
import type { PlanWeek } from './PlanDay.ts';
import type { PlanEntry } from './Told.ts';

const tellSets = ({ exerciseName, line }: PlanEntry): string =>
  [exerciseName, ...listTexts(line, 'sets'), ...listTexts(line, 'reps')].join(' ').toLowerCase();

/** "Chin-ups again" */
const isOpen = ({ line }: PlanEntry) => AGAIN.test(line.text) && !hasTag(line, ...AIMS, 'sets', 'load');
const AGAIN = /(?<!\p{L})(?:again|otra\s+vez|de\s+nuevo)(?!\p{L})/iu;

/** "Squat 5x5 60 kg" on one day is as heavy on the others, where "squat 5x5" stands without its weight. */
export function fillWeights({ days }: PlanWeek) {
  const loaded = days
    .flatMap(({ entries }) => entries)
    .filter(({ exerciseData }) => exerciseData?.some(isLoaded));
  const done = days.flatMap(({ entries }) => entries).filter((entry) => !isOpen(entry));
  for (const day of days)
    day.entries = day.entries.map((entry) => {
      // An "again" entry takes the first entry of its name in the week, whatever its sets; others
      // need equal name, sets and reps, and a source on another day. The clone keeps entries from
      // sharing one exerciseData.
      const same = isOpen(entry)
        ? done.find(({ exerciseName }) => exerciseName?.toLowerCase() === entry.exerciseName?.toLowerCase())
        : entry.exerciseData?.some(isLoaded)
          ? undefined
          : loaded.find((one) => !day.entries.includes(one) && tellSets(one) === tellSets(entry));
      return same ? { ...entry, exerciseData: structuredClone(same.exerciseData ?? null) } : entry;
    });
}
