import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { createContext, useContext } from 'react';
import type { ExternalStore } from '#/lib/stores/createExternalStore';
import {
  activeWorkoutStore,
  getActiveEntries,
  type WorkoutView,
  workoutViewStore,
} from './activeWorkoutStore';
import { updateEntries } from './workoutActions';

/**
 * Sets are logged while people train, aimed for in a plan, which can't be ticked, or corrected once their workout has
 * ended: then nothing is timed, asked or celebrated.
 */
export type HolderPurpose = 'log' | 'plan' | 'correction';

/** The entries that cards and lists draw and change. */
export interface EntriesHolder extends Pick<
  ExternalStore<readonly WorkoutDataEntry[]>,
  'getSnapshot' | 'subscribe'
> {
  /** Names the holder to the exercise picker, which gives its picks back to the same one. */
  name: string;
  /** A change that gives the list back changes nothing. */
  update: (change: (entries: WorkoutDataEntry[]) => WorkoutDataEntry[]) => void;
  view: ExternalStore<WorkoutView>;
  purpose: HolderPurpose;
  /** The plan belongs to a program, for which people settle their training maxes. */
  hasTrainingMaxes?: boolean;
}

const openWorkout: EntriesHolder = {
  name: 'activeWorkout',
  getSnapshot: getActiveEntries,
  subscribe: activeWorkoutStore.subscribe,
  update: updateEntries,
  view: workoutViewStore,
  purpose: 'log',
};

/** The open workout's, unless an editor above provides its own. */
export const EntriesHolderContext = createContext(openWorkout);

export const useEntriesHolder = () => useContext(EntriesHolderContext);
