import { workoutHasLoggedProgress } from '@corvanta/shared/src/workout/loggedProgress';
import type { WorkoutDataEntry } from '@corvanta/shared/src/workout/Workout';

/** Any set is ticked or typed into; plans don't count. */
export const hasUserLoggedContent = (entries: readonly WorkoutDataEntry[] | null | undefined) =>
  workoutHasLoggedProgress({ workoutData: [...(entries ?? [])] });
