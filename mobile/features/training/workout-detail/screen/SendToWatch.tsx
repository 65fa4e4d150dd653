/*
 * Draws the card that sends a workout to a Garmin watch, with the sport derived from the workout's
 * own entries.
 */
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { watchSportOf } from '@corvanta/shared/src/training/workout/watchSportOf';
import { getNetExerciseCount } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { GarminSendCard } from '#/features/health/garmin/GarminSendCard';

/** Offers a workout that can be done to the person's watch. */
export function SendToWatch({ workout: { workoutId, workoutData = [] } }: { workout: Workout }) {
  // A workout without an id, or whose entries hold no exercise, gives no card.
  if (!workoutId || getNetExerciseCount(workoutData) === 0) return null;
  return (
    <GarminSendCard job={{ kind: 'workout', workoutId, date: null, sport: watchSportOf(workoutData) }} />
  );
}
