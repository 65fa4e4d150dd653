import type { ExerciseSet, WorkoutDataEntry } from '../training/measurements/WorkoutDataEntry.ts';
import { isRecord } from '../utils/isRecord.ts';
import { completeSets } from '../training/workout/sets/completeSets.ts';
import { numberSets } from '../training/workout/sets/setNumbers.ts';
import type { Workout } from '../training/workout/Workout.ts';
import { readSetValues, toSetValues, type WatchSetValues } from './watchSetValues.ts';

/** An exercise as it was done on the watch. */
export interface WatchExerciseImport {
  exerciseCode: string;
  /** Its place in the workout that it was started from. */
  payloadIndex: number | null;
  sets: { setNumber: number; values: WatchSetValues; heartRate: number | null }[];
}

/** Reads what the watch tells of a workout's exercises. Those without a set that was done say nothing. */
export const readWatchExercises = (exercises: readonly unknown[]): WatchExerciseImport[] =>
  exercises.flatMap((exercise) => {
    if (!isRecord(exercise)) throw new TypeError('The watch has sent an exercise that is none.');
    const { exerciseCode, payloadIndex, sets } = exercise;
    const done = (Array.isArray(sets) ? sets : []).filter(isRecord).map((set, index) => ({
      setNumber: isPlace(set.setNumber) && set.setNumber > 0 ? set.setNumber : index + 1,
      values: readSetValues(set),
      heartRate: typeof set.heartRate === 'number' && set.heartRate > 0 ? Math.round(set.heartRate) : null,
    }));
    return typeof exerciseCode === 'string' && exerciseCode && done.length > 0
      ? { exerciseCode, payloadIndex: isPlace(payloadIndex) ? payloadIndex : null, sets: done }
      : [];
  });

const isPlace = (value: unknown): value is number => Number.isInteger(value) && Number(value) >= 0;

interface ImportOptions {
  heartRateAllowed: boolean;
  /** An entry for an exercise that the log doesn't have yet. */
  createEntry: (exerciseCode: string) => WorkoutDataEntry;
}

/**
 * Fills what was done on the watch into a new log. What was planned and left out stays open in it. Null when nothing was
 * done.
 */
export function buildImportedWorkoutLog(
  log: Workout,
  exercises: readonly WatchExerciseImport[],
  { heartRateAllowed, createEntry }: ImportOptions,
): Workout | null {
  if (exercises.length === 0) return null;
  const entries = [...(log.workoutData ?? [])];
  const filled = new Set<number>();
  for (const exercise of exercises) {
    const isFree = (entry: WorkoutDataEntry | undefined, index: number) =>
      entry?.exerciseCode === exercise.exerciseCode && !filled.has(index);
    const planned = exercise.payloadIndex ?? -1;
    const known = isFree(entries[planned], planned) ? planned : entries.findIndex(isFree);
    const place = known < 0 ? entries.length : known;
    const entry = entries[place] ?? { ...createEntry(exercise.exerciseCode), exerciseOrder: place };
    entries[place] = withDoneSets(entry, exercise, heartRateAllowed);
    filled.add(place);
  }
  return { ...log, workoutData: entries };
}

function withDoneSets(
  entry: WorkoutDataEntry,
  { sets }: WatchExerciseImport,
  heartRateAllowed: boolean,
): WorkoutDataEntry {
  const exerciseData = numberSets([...(entry.exerciseData ?? [])]);
  for (const { setNumber, values, heartRate } of sets) {
    // Somebody who did more sets than were planned did them like the last one.
    while (exerciseData.length < setNumber) exerciseData.push(toNextSet(exerciseData));
    const set = exerciseData[setNumber - 1];
    if (!set) continue;
    const [done = set] =
      completeSets(
        { exerciseData: [set] },
        { upTo: setNumber, values: toSetValues(set, values), heartRate: heartRateAllowed ? heartRate : null },
      ).exerciseData ?? [];
    exerciseData[setNumber - 1] = done;
  }
  return { ...entry, exerciseData };
}

function toNextSet(sets: readonly ExerciseSet[]): ExerciseSet {
  const { setMeasurements = [], setType } = sets.at(-1) ?? {};
  return {
    setNumber: sets.length + 1,
    ...(setType && { setType }),
    setCompleted: false,
    setMeasurements: setMeasurements.map(({ measurementValue: _done, ...measurement }) => measurement),
  };
}
