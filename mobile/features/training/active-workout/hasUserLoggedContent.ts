import { workoutHasLoggedProgress } from '@corvanta/shared/src/training/workout/log/loggedProgress';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';

/** Whether any set is ticked or typed into. Planned values don't count. */
export const hasUserLoggedContent = (entries: readonly WorkoutDataEntry[] | null | undefined) =>
  workoutHasLoggedProgress({ workoutData: [...(entries ?? [])] });
