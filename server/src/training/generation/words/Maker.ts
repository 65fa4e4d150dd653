import type { Person, WorkoutSources } from '@corvanta/shared/src/training/optim/makeWorkout';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';

/** Who the workout is for, and what it is made from. */
export interface Maker {
  sources: WorkoutSources;
  person: Person;
  now: Date;
}

export type Written = Pick<Workout, 'workoutTitle' | 'workoutDescription' | 'workoutData'>;
