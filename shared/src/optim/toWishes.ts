import type { UserPrivateMeta } from '../account/UserInfo.ts';
import { USUAL_WISHES, type WorkoutWishes } from './workoutWishes.ts';

const GENTLE_MINUTES = 30;

/** How the workouts are made that the person is offered. Whoever has just begun gets short ones, until they say otherwise. */
export function toWishes(
  { workoutLocation, experienceLevel }: Pick<UserPrivateMeta, 'workoutLocation' | 'experienceLevel'>,
  wishes: WorkoutWishes,
): WorkoutWishes {
  const isGentle = experienceLevel === 'Beginner' && wishes.durationMinutes === USUAL_WISHES.durationMinutes;
  return {
    ...wishes,
    ...((workoutLocation === 'gym' || workoutLocation === 'home') && { gymChoice: workoutLocation }),
    ...(isGentle && { durationMinutes: GENTLE_MINUTES }),
  };
}
