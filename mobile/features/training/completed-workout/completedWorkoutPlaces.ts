import type { ComparisonThemeFlag } from '@corvanta/shared/src/training/comparisons/comparisonItems.table';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { createSlot } from '#/lib/stores/createSlot';

interface CompletedWorkoutPlaces {
  /** Opens the share-card studio with a finished workout. */
  openStudio: ((workout: Workout) => void) | null;
  /** The hidden modes that are on. Each brings objects of its own to compare with. */
  hiddenModes: Partial<Record<ComparisonThemeFlag, boolean>>;
}

export const completedWorkoutPlaces = createSlot<CompletedWorkoutPlaces>({
  openStudio: null,
  hiddenModes: {},
});
