import type { SetType } from '../measurements/WorkoutDataEntry.ts';

/** Workouts from another app's export, as they are sent to the server. */
export interface FinalWorkoutImport {
  /** The app that they come from, such as "strong". */
  sourceId: string;
  /** At most `MOST_IMPORTED_AT_ONCE`. */
  importData: ImportedWorkout[];
}

export const MOST_IMPORTED_AT_ONCE = 200;

export interface ImportedWorkout {
  activityId: string;
  /** As "2024-03-05T07:12:00Z". */
  activityDate: string;
  activityName?: string | null;
  activityDescription?: string | null;
  /** Seconds. */
  activityDuration?: number | null;
  exercises: ImportedExercise[];
}

export interface ImportedExercise {
  exerciseId: string;
  exerciseCode: string;
  exerciseNotes?: string | null;
  exerciseOrder?: number | null;
  sets: ImportedSet[];
}

export interface ImportedSet {
  setOrder?: number | null;
  weightKg?: number | null;
  reps?: number | null;
  /** Seconds. */
  duration?: number | null;
  distanceKm?: number | null;
  rpe?: number | null;
  /** Absent for a working set. */
  setType?: SetType | undefined;
}

export interface WorkoutImportResult {
  /** Workouts that were not there yet. */
  importedCount: number;
  totalRequested: number;
  /** What became of the others, in a sentence. */
  summary?: string | null;
}
