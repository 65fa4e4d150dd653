import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';

/** What a card is made for. */
export type CardSubject =
  | { kind: 'workout'; workout: Workout }
  | { kind: 'activity'; activity: FitnessActivity };
