import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { useStorePart } from '#/hooks/useStorePart';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { activeWorkoutStore } from './activeWorkoutStore';
import { hasRestoredStore } from './session/followActiveLog';
import { mayBeOpenStore } from './session/lastPresence';

/** A part of the open workout's record, such as its title. */
export const useActiveWorkout = <Part>(select: (workout: Workout | null) => Part): Part =>
  useStorePart(activeWorkoutStore, select);

/** Known at once, and also true where nobody knows. */
export const mayWorkoutBeOpen = mayBeOpenStore.getSnapshot;

/** Whether a workout is open, or not yet known. */
export function useWorkoutPresence(): 'unknown' | 'none' | 'open' {
  const isOpen = useActiveWorkout((workout) => workout !== null);
  const hasRestored = useExternalStore(hasRestoredStore);
  const mayBeOpen = useExternalStore(mayBeOpenStore);
  if (isOpen) return 'open';
  return hasRestored || !mayBeOpen ? 'none' : 'unknown';
}
