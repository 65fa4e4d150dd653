import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import type { RootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

interface JustFinished {
  workout: Workout;
  /** The days in a row that it has brought its person to. */
  streakDays: Promise<number>;
}

let justFinished: JustFinished | null = null;

/** Shows what a workout came to. It is passed on as it was closed, so that nobody waits for the database. */
export function openCompletedWorkout(
  navigation: RootStackNavigation,
  finished: Workout,
  streakDays: Promise<number>,
) {
  if (!finished.workoutId) return;
  justFinished = { workout: finished, streakDays };
  navigation.navigate('CompletedWorkout', { workoutId: finished.workoutId });
}

const findJustFinished = (workoutId: string) =>
  justFinished?.workout.workoutId === workoutId ? justFinished : null;

/** The workout that was finished last since the app started, if it is this one. */
export const getJustFinished = (workoutId: string) => findJustFinished(workoutId)?.workout ?? null;

/** The days in a row that may be celebrated with this workout; none with an older one. */
export const getFinishedStreak = async (workoutId: string) => findJustFinished(workoutId)?.streakDays ?? 0;
