import type { Workout } from '../Workout.ts';
import { haveSameContent, joinWorkouts } from './joinWorkouts.ts';

type Written = Required<Pick<Workout, 'workoutTitle' | 'workoutData'>>;

/**
 * What somebody has written of a planned workout, over the one that is stored by now. What another device, the coach or
 * the client has changed since it was read stays.
 */
export function joinPlan(stored: Workout, read: Workout, written: Written, nowMs: number): Written {
  if (haveSameContent(stored, read)) return written;
  const updatedAt = new Date(Math.max(nowMs, (Date.parse(stored.updatedAt ?? '') || 0) + 1)).toISOString();
  const { workoutTitle = null, workoutData = [] } = joinWorkouts(read, stored, {
    ...read,
    ...written,
    updatedAt,
  });
  return { workoutTitle, workoutData: workoutData.map(({ entryKey: _key, ...entry }) => entry) };
}
