import type { EffortPrompt } from '@corvanta/shared/src/training/progression/effortPrompt';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { findWorkoutEntry } from '@corvanta/shared/src/training/workout/workoutEntries';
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

/** The question how hard a set was, on the card of the exercise that it belongs to. */
export const effortQuestionStore = createExternalStore<(EffortPrompt & { entryKey: string }) | null>({
  initialValue: null,
});

/** The latest set that was ticked; "last" for a whole exercise. */
export const lastCompletionStore = createExternalStore<{
  entryKey: string;
  setNumber: number | 'last';
  atMs: number;
} | null>({ initialValue: null });

/** An exercise with logged sets that waits for the person's word before it goes. */
export const askedRemovalStore = createExternalStore<string | null>({ initialValue: null });

/**
 * How the person has arranged the workout's cards. This is restored after a restart, but isn't part of the record.
 */
export interface WorkoutView {
  /** Whether a card is folded, by entry key. Other cards follow the default. */
  collapsed: Readonly<Record<string, boolean>>;
  /** The entry that the focus and tabletop layouts show. */
  focusedEntryKey: string | null;
}

const NEW_VIEW: WorkoutView = { collapsed: {}, focusedEntryKey: null };

export const workoutViewStore = createExternalStore<WorkoutView>({ initialValue: NEW_VIEW });

/** What belongs to one workout alone, and must not go on in the next. */
export function forgetSession() {
  restStore.set(null);
  effortQuestionStore.set(null);
  lastCompletionStore.set(null);
  askedRemovalStore.set(null);
  workoutViewStore.set(NEW_VIEW);
}

const NO_ENTRIES: readonly WorkoutDataEntry[] = [];

export const getActiveEntries = () => activeWorkoutStore.getSnapshot()?.workoutData ?? NO_ENTRIES;
export const getActiveEntry = (entryKey: string) => findWorkoutEntry(getActiveEntries(), entryKey);
