import type { SetType } from '../measurements/WorkoutDataEntry.ts';

/** One set as another app's export tells it. */
export interface ImportedSetRow {
  setOrder: number | null;
  rpe: number | null;
  /** Absent for a working set. */
  setType?: SetType | undefined;
  activityName: string;
  activityDescription: string | null;
  /** The exercise as the other app calls it. */
  inputExerciseId: string;
  exerciseId: string;
  /** Empty where the exercise isn't known here. */
  exerciseCode: string;
  exerciseNotes: string | null;
  /** Seconds. */
  exerciseDuration: number | null;
  weightKg: number | null;
  reps: number | null;
  distanceKm: number | null;
  /** Seconds. */
  activityDuration: number | null;
  mapped: boolean;
  /** Set when the person has chosen the exercise themselves. */
  exerciseName?: string;
}

export interface ParsedImportFile {
  /** The workout ids by the time in the file, for joining a workout's sets. */
  activityIdByDate: Map<string, ImportedSetRow[]>;
}

export interface ImportStats {
  totalSets: number;
  uniqueExercises: number;
  totalWorkouts: number;
  /** The number of sets whose exercise is in the catalogue. */
  mappedCount: number;
  unmappedCount: number;
}

const rowsOf = (files: readonly ParsedImportFile[]) =>
  files.flatMap(({ activityIdByDate }) => [...activityIdByDate.values()].flat());

export function getImportStats(files: readonly ParsedImportFile[]): ImportStats {
  const rows = rowsOf(files);
  const mappedCount = rows.filter(({ mapped }) => mapped).length;
  return {
    totalSets: rows.length,
    uniqueExercises: new Set(rows.map(({ inputExerciseId }) => inputExerciseId)).size,
    totalWorkouts: files.reduce((sum, { activityIdByDate }) => sum + activityIdByDate.size, 0),
    mappedCount,
    unmappedCount: rows.length - mappedCount,
  };
}

export interface UnmappedExercise {
  inputExerciseId: string;
  setCount: number;
  workoutCount: number;
}

/** The exercises that aren't matched yet, starting with the one that has the most sets. */
export function getUnmappedExerciseSummaries(files: readonly ParsedImportFile[]): UnmappedExercise[] {
  const summaries = new Map<string, UnmappedExercise>();
  for (const { activityIdByDate } of files) {
    for (const rows of activityIdByDate.values()) {
      const names = rows
        .flatMap(({ mapped, inputExerciseId }) => (mapped ? [] : inputExerciseId))
        .filter(Boolean);
      for (const inputExerciseId of names) {
        const one = summaries.get(inputExerciseId) ?? { inputExerciseId, setCount: 0, workoutCount: 0 };
        one.setCount += 1;
        summaries.set(inputExerciseId, one);
      }
      for (const name of new Set(names)) {
        const one = summaries.get(name);
        if (one) one.workoutCount += 1;
      }
    }
  }
  return [...summaries.values()].sort(
    (a, b) => b.setCount - a.setCount || a.inputExerciseId.localeCompare(b.inputExerciseId),
  );
}

/** What the person said of the other app's names. */
export type ExerciseMappings = ReadonlyMap<string, { exerciseCode: string; exerciseName: string }>;

export const applyExerciseMappingsToParsedWorkouts = (
  files: readonly ParsedImportFile[],
  mappings: ExerciseMappings,
): ParsedImportFile[] =>
  files.map(({ activityIdByDate }) => ({
    activityIdByDate: new Map(
      [...activityIdByDate].map(([key, rows]) => [
        key,
        rows.map((row) => {
          const chosen = mappings.get(row.inputExerciseId);
          return chosen?.exerciseCode ? { ...row, ...chosen, mapped: true } : row;
        }),
      ]),
    ),
  }));
