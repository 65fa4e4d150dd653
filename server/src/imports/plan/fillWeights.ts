import { listTexts } from '../marks/MarkedLine.ts';
import { isLoaded } from '../work/entries.ts';
import type { PlanWeek } from './PlanDay.ts';
import type { PlanEntry } from './Told.ts';

const tellSets = ({ exerciseName, line }: PlanEntry): string =>
  [exerciseName, ...listTexts(line, 'sets'), ...listTexts(line, 'reps')].join(' ').toLowerCase();

/** "Squat 5x5 60 kg" on one day is as heavy on the others, where "squat 5x5" stands without its weight. */
export function fillWeights({ days }: PlanWeek) {
  const loaded = days
    .flatMap(({ entries }) => entries)
    .filter(({ exerciseData }) => exerciseData?.some(isLoaded));
  for (const day of days)
    day.entries = day.entries.map((entry) => {
      const same = entry.exerciseData?.some(isLoaded)
        ? undefined
        : loaded.find((one) => !day.entries.includes(one) && tellSets(one) === tellSets(entry));
      return same ? { ...entry, exerciseData: structuredClone(same.exerciseData ?? null) } : entry;
    });
}
