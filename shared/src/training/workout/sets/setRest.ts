import { MEASUREMENT_DATA } from '../../measurements/measurementData.table.ts';
import { emptyMeasurement } from '../../measurements/measurementSchema.ts';
import { findMeasurement, readPlannedFirst } from '../../measurements/measurementValue.ts';
import type { ExerciseSet, WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';
import { isAgainstClock } from '../isAgainstClock.ts';
import { findWorkoutEntry, hasOpenSet } from '../workoutEntries.ts';

/**
 * The planned rest after a set in whole seconds, or the low end of a planned range. Without a plan the entered rest,
 * or 0.
 */
export const getSetRestSeconds = (set: ExerciseSet): number =>
  readPlannedFirst(findMeasurement(set, 'REST')) ?? 0;

const USUAL_REST_SECONDS = MEASUREMENT_DATA.REST?.metricUnits[0]?.defaultValue ?? 90;

/** Nobody is told to rest while the clock runs. */
const getUsualRestSeconds = (entry: WorkoutDataEntry | undefined) =>
  entry && isAgainstClock(entry) ? 0 : USUAL_REST_SECONDS;

/** The longest planned rest of the exercise's sets, or the usual time without a plan. */
export function getExerciseRestSeconds(entry: WorkoutDataEntry | undefined): number {
  const planned = (entry?.exerciseData ?? []).filter((set) => findMeasurement(set, 'REST'));
  return planned.length > 0 ? Math.max(...planned.map(getSetRestSeconds)) : getUsualRestSeconds(entry);
}

/** Plans the same rest after each set of the exercise. 0 means none. */
export const planRest = (entry: WorkoutDataEntry, seconds: number): WorkoutDataEntry => ({
  ...entry,
  exerciseData: (entry.exerciseData ?? []).map((set) => ({
    ...set,
    setMeasurements: [
      ...(set.setMeasurements ?? []).filter((one) => one.measurementCode !== 'REST'),
      { ...emptyMeasurement('REST'), measurementPlaceholder: seconds },
    ],
  })),
});

/**
 * The rest after a ticked set. There is none after the workout's last set, before the next drop of a chain, or in
 * the middle of a superset's round.
 */
export function restAfterSet(
  entries: readonly WorkoutDataEntry[],
  entryKey: string,
  setNumber: number,
): number {
  const entry = findWorkoutEntry(entries, entryKey);
  const set = entry?.exerciseData?.find((one) => one.setNumber === setNumber);
  if (!entry || !set || !entries.some(hasOpenSet)) return 0;
  const next = entry.exerciseData?.find((one) => one.setNumber === setNumber + 1);
  const isChained = next?.setType === 'dropset' || next?.setType === 'myorep';
  if ((isChained && next.isDropsetStart !== true) || isRoundOpen(entries, entry, setNumber)) return 0;
  return findMeasurement(set, 'REST') ? getSetRestSeconds(set) : getUsualRestSeconds(entry);
}

/** Another exercise of the superset still has this round's set to do. */
const isRoundOpen = (entries: readonly WorkoutDataEntry[], entry: WorkoutDataEntry, setNumber: number) =>
  entry.exerciseGroupType === 'SUPERSET' &&
  entries.some(
    (other) =>
      other !== entry &&
      other.exerciseGroupId === entry.exerciseGroupId &&
      other.exerciseData?.some((set) => set.setNumber === setNumber && !set.setCompleted),
  );
