import type { Workout, WorkoutDataEntry } from '@corvanta/shared/src/workout/Workout';
import { createExternalStore } from '#/lib/stores/createExternalStore';

/**
 * The open workout as it is typed into: the one copy beside the database. Its entries are in order, keyed and
 * numbered. A change replaces only what it touches, so that everything else stays the same object.
 */
export const activeWorkoutStore = createExternalStore<Workout | null>({ initialValue: null });

export interface Rest {
  startedAtMs: number;
  endsAtMs: number;
  /** The exercise whose set was ticked. */
  entryKey: string | null;
}

/** The rest that runs, if any. */
export const restStore = createExternalStore<Rest | null>({ initialValue: null });

const NO_ENTRIES: readonly WorkoutDataEntry[] = [];

export const getActiveEntries = () => activeWorkoutStore.getSnapshot()?.workoutData ?? NO_ENTRIES;
