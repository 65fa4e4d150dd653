import type { ExerciseSet, SetMeasurement, WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';
import { progressionAdditionalData } from '../../progression/progressionEntry.ts';
import { withShownShares } from '../../progression/trainingMaxShares.ts';
import { withPrescription } from '../../progression/writeTargets.ts';
import { withCellLocks } from '../../workout/sets/cellLocks.ts';
import { nextSetNumber, numberSets } from '../../workout/sets/setNumbers.ts';
import type { ProgramWeek } from '../WorkoutProgram.ts';
import { progressionExerciseKey } from './exerciseKey.ts';

/** One exercise in one week's copy of a day. */
export interface ProgressionSetAddress {
  weekId: string;
  dayNumber: number;
  /** The entry's place in the day's list. */
  dataIndex: number;
  /** What stood there when the person began. */
  key: string | null;
}

export const progressionSetDraft = (entry: WorkoutDataEntry): ExerciseSet[] =>
  structuredClone(entry.exerciseData ?? []);

/** The exercise to write into, with its percentages in its sets. */
export const progressionEntryDraft = (entry: WorkoutDataEntry): WorkoutDataEntry =>
  withShownShares({ ...entry, exerciseData: numberSets(progressionSetDraft(entry)) });

/** One more set like the last. A chain of drops or myo-reps ends where it ends. */
export function withAddedSet(sets: readonly ExerciseSet[]): ExerciseSet[] {
  const last = sets.at(-1);
  if (!last || last.setType === 'dropset' || last.setType === 'myorep') return [...sets];
  const { setType, isDropsetStart, setMeasurements } = last;
  return [
    ...sets,
    {
      setNumber: nextSetNumber(sets),
      ...(setType !== undefined && { setType }),
      ...(isDropsetStart !== undefined && { isDropsetStart }),
      setCompleted: false,
      ...(setMeasurements && { setMeasurements: setMeasurements.map(toPlannedMeasurement) }),
    },
  ];
}

const toPlannedMeasurement = ({
  measurementCode,
  preferredUnit,
  measurementPlaceholder,
  measurementValue,
}: SetMeasurement): SetMeasurement => ({
  measurementCode,
  ...(preferredUnit !== undefined && { preferredUnit }),
  ...(measurementPlaceholder !== undefined && { measurementPlaceholder }),
  ...(measurementValue !== undefined && { measurementValue }),
});

/**
 * Writes an exercise's sets into one week. Gives the same weeks back if that changes nothing, or if the program has
 * moved on and something else stands there now.
 */
export const applyProgressionSets = (
  weeks: readonly ProgramWeek[],
  address: ProgressionSetAddress,
  sets: readonly ExerciseSet[],
): readonly ProgramWeek[] =>
  changeProgressionEntry(weeks, address, (entry) =>
    JSON.stringify(entry.exerciseData ?? []) === JSON.stringify(sets)
      ? entry
      : { ...entry, exerciseData: structuredClone([...sets]) },
  );

/** Writes an exercise's targets into one week: its sets, what holds of them, and the rule that they follow. */
export const applyProgressionTargets = (
  weeks: readonly ProgramWeek[],
  address: ProgressionSetAddress,
  written: WorkoutDataEntry,
): readonly ProgramWeek[] =>
  changeProgressionEntry(
    applyProgressionSets(weeks, address, written.exerciseData ?? []),
    address,
    (entry) => {
      const { prescription, progressionLocks } = progressionAdditionalData(written);
      const ruled = withCellLocks(withPrescription(entry, prescription ?? {}), progressionLocks);
      return JSON.stringify(entry.additionalData ?? {}) === JSON.stringify(ruled.additionalData)
        ? entry
        : ruled;
    },
  );

function changeProgressionEntry(
  weeks: readonly ProgramWeek[],
  { weekId, dayNumber, dataIndex, key }: ProgressionSetAddress,
  change: (entry: WorkoutDataEntry) => WorkoutDataEntry,
): readonly ProgramWeek[] {
  const week = weeks.find((one) => one.workoutProgramWeekId === weekId);
  const [day, ...others] = (week?.workoutProgramDays ?? []).filter((one) => one.dayNumber === dayNumber);
  const entry = others.length === 0 ? day?.workoutData?.[dataIndex] : undefined;
  if (!entry || !key || progressionExerciseKey(entry) !== key) return weeks;
  const changed = change(entry);
  if (changed === entry) return weeks;
  return replaced(weeks, week, {
    ...week,
    workoutProgramDays: replaced(week?.workoutProgramDays ?? [], day, {
      ...day,
      workoutData: replaced(day?.workoutData ?? [], entry, changed),
    }),
  });
}

const replaced = <Item>(items: readonly Item[], old: Item | undefined, item: Item): Item[] =>
  items.map((one) => (one === old ? item : one));
