import type { Translate } from '@corvanta/shared/src/localization/phrase';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { getNetExerciseCount } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import type { WorkoutPosterCardProps } from './WorkoutPosterCardProps';

type Described = Pick<
  WorkoutPosterCardProps,
  'exerciseCount' | 'workoutData' | 'creatorProfile' | 'sourceCreatorProfile'
>;

/** How many exercises a workout has and whose it is: of a copy, whose it was. */
export function describeWorkout(workout: Described, t: Translate): string {
  const count = workout.exerciseCount ?? getNetExerciseCount(workout.workoutData);
  return [
    count > 0 && t(count === 1 ? '1 exercise' : '{count} exercises', { count }),
    getCreatorDisplayName(workout.sourceCreatorProfile ?? workout.creatorProfile, ''),
  ]
    .filter(Boolean)
    .join(' · ');
}
