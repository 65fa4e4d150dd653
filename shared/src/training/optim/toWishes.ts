import type { UserPrivateMeta } from '../../account/UserInfo.ts';
import { USUAL_WISHES, type WorkoutWishes } from './workoutWishes.ts';

const GENTLE_MINUTES = 30;

/** What everybody has at home who doesn't train with their own weight alone. */
const AT_HOME = ['DUMBBELLS', 'RESISTANCE_BANDS', 'MINI-LOOP_BANDS', 'EXERCISE_MAT'];

/** How the workouts are made that the person is offered. Whoever has just begun gets short ones, until they say otherwise. */
export function toWishes(
  { workoutLocation, experienceLevel }: Pick<UserPrivateMeta, 'workoutLocation' | 'experienceLevel'>,
  wishes: WorkoutWishes,
): WorkoutWishes {
  const isGentle = experienceLevel === 'Beginner' && wishes.durationMinutes === USUAL_WISHES.durationMinutes;
  return {
    ...wishes,
    ...(workoutLocation === 'gym' && { gymChoice: 'gym' }),
    ...(workoutLocation === 'home' && {
      gymChoice: 'custom',
      customEquipment: wishes.customEquipment.length > 0 ? wishes.customEquipment : AT_HOME,
    }),
    ...(isGentle && { durationMinutes: GENTLE_MINUTES }),
  };
}
