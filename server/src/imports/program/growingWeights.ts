/*
 * Makes an exercise heavier each time it comes back, where its notes tell a step per workout. Two
 * passes over the whole plan come first: one finds the exercises whose written weights already
 * change, the other reads the steps. Then grow counts the appearances of each lower-cased name,
 * which needs the entries in plan order.
 */
import type { ImportedEntry, ImportedWeek } from '@corvanta/shared/src/program-import/CanonicalProgram';
import { mapEntries } from '@corvanta/shared/src/program-import/mapEntries';
import { readStep, withChangedWeights } from '../lines/changeWeights.ts';

/** "Squat 3x5 60 kg, +2.5 kg each workout": it is heavier each time that it comes. */
export function withStepsEachTime(weeks: readonly ImportedWeek[], weightUnit: 'KG' | 'LB'): ImportedWeek[] {
  const firstWeights = new Map<string, string>();
  /** Whoever wrote down how the weight grows isn't helped by more. */
  const isToldByDay = new Set<string>();
  for (const entry of weeks.flatMap(listEntries)) {
    const weights = JSON.stringify(listWeights(entry));
    // A first appearance is compared with itself. The map then takes the newest weights, so the
    // next one is held against its predecessor; 60 kg followed by no weight differs, too.
    if ((firstWeights.get(nameOf(entry)) ?? weights) !== weights) isToldByDay.add(nameOf(entry));
    firstWeights.set(nameOf(entry), weights);
  }
  const times = new Map<string, number>();
  const growing = new Map(
    weeks.flatMap(listEntries).flatMap((entry) => {
      const step = readStep(entry.exerciseNotes ?? '', weightUnit);
      return step && !step.isWeekly && !isToldByDay.has(nameOf(entry))
        ? [[nameOf(entry), step.by] as const]
        : [];
    }),
  );
  const grow = (entry: ImportedEntry): ImportedEntry => {
    const by = growing.get(nameOf(entry));
    if (!by) return entry;
    const before = times.get(nameOf(entry)) ?? 0;
    times.set(nameOf(entry), before + 1);
    if (before === 0) return entry;
    // With +2.5 kg the second appearance gets 2.5 and the third 5, each on top of its own written
    // weight.
    return withChangedWeights(entry, { isDeload: false, by: { ...by, amount: by.amount * before } });
  };
  return mapEntries(weeks, grow);
}

const nameOf = ({ exerciseName }: ImportedEntry) => (exerciseName ?? '').toLowerCase();
const listEntries = ({ workoutProgramDays }: ImportedWeek) =>
  (workoutProgramDays ?? []).flatMap(({ workoutData }) => workoutData ?? []);
const listWeights = ({ exerciseData }: ImportedEntry) => [
  ...new Set(
    (exerciseData ?? []).flatMap(({ setMeasurements }) =>
      (setMeasurements ?? []).flatMap((one) =>
        one.measurementCode === 'WEIGHT' ? [one.measurementValue] : [],
      ),
    ),
  ),
];
