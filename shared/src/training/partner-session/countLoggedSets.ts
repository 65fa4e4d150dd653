import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { hasProgress } from '../workout/log/loggedProgress.ts';

/** How many sets have something of the person's in them. */
export const countLoggedSets = (entries: readonly WorkoutDataEntry[]) =>
  entries.reduce((sum, { exerciseData = [] }) => sum + exerciseData.filter(hasProgress).length, 0);
