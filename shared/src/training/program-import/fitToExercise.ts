/*
 * Renames measurement codes, then works out one set of columns, and finally lays the template and
 * the sets out in those columns. A code the source uses is kept even when the exercise does not
 * record it, so no target is lost. Columns without a target get a null value.
 */
import { normalizeCode } from '../../utils/normalizeCode.ts';
import type { ImportedEntry, ImportedMeasurement } from './CanonicalProgram.ts';

/** What a source writes, and what an exercise may record of the same work. */
const REWRITTEN = [
  ['REPS', 'LAPS'],
  ['DURATION', 'HOLD_DURATION'],
  ['HOLD_DURATION', 'DURATION'],
  ['WEIGHT', 'BODYWEIGHT_PLUS_WEIGHT'],
] as const;

const WORK_WITHOUT_REPS: readonly string[] = ['DURATION', 'HOLD_DURATION', 'DISTANCE'];

/** Gives an imported row the columns in which its exercise is logged. The targets of the source stay. */
export function fitToExercise<Entry extends Pick<ImportedEntry, 'measurementTemplate' | 'exerciseData'>>(
  entry: Entry,
  exerciseMeasurements: readonly string[],
): Entry {
  const recorded = exerciseMeasurements.map(normalizeCode);
  const sets = entry.exerciseData ?? [];
  // Codes are gathered from the template and all sets together, so that both end up with the same
  // columns.
  const used = new Set(
    [...(entry.measurementTemplate ?? []), ...sets.flatMap((set) => set.setMeasurements ?? [])].map(
      ({ measurementCode }) => normalizeCode(measurementCode),
    ),
  );
  // A rename needs the source's code to be unrecorded and its counterpart recorded but unused.
  // REPS of 10 becomes LAPS of 10 for an exercise that records LAPS and no REPS. If the source had
  // both, renaming would make two targets collide.
  const renamed = new Map<string, string>(
    REWRITTEN.filter(
      ([from, to]) => used.has(from) && !used.has(to) && recorded.includes(to) && !recorded.includes(from),
    ),
  );
  const rename = (one: ImportedMeasurement): ImportedMeasurement => {
    const code = normalizeCode(one.measurementCode);
    return { ...one, measurementCode: renamed.get(code) ?? code };
  };
  const usedNow = [...used].map((code) => renamed.get(code) ?? code);
  const hasOtherWork = usedNow.some((code) => WORK_WITHOUT_REPS.includes(code));
  // Recorded columns come first, in the exercise's order. An unused REPS column is dropped beside
  // timed or distance work: recorded REPS, DURATION with used DURATION gives DURATION alone.
  const columns = new Set([
    ...recorded.filter((code) => code !== 'REPS' || !hasOtherWork || usedNow.includes(code)),
    ...usedNow,
  ]);
  const fill = (measurements: readonly ImportedMeasurement[] | null | undefined): ImportedMeasurement[] => {
    // When a code occurs twice in one list, the last one wins.
    const present = new Map((measurements ?? []).map(rename).map((one) => [one.measurementCode, one]));
    return [...columns].map(
      (measurementCode) => present.get(measurementCode) ?? { measurementCode, measurementValue: null },
    );
  };
  return {
    ...entry,
    measurementTemplate: fill(entry.measurementTemplate),
    exerciseData: sets.map((set) => ({ ...set, setMeasurements: fill(set.setMeasurements) })),
  };
}
