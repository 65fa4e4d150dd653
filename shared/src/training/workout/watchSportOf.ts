import type { GarminSendWorkoutRequestSportEnum } from '../../api/valueSets/garminSendWorkoutRequestSportEnum.generated.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { getCountableWorkoutExercises } from './workoutDataTypes.ts';

const REPETITIONS = /REPS|BODYWEIGHT/;

/** What a watch should count while a workout is done. Null where its exercises don't tell. */
export function watchSportOf(entries: readonly WorkoutDataEntry[]): GarminSendWorkoutRequestSportEnum | null {
  const exercises = getCountableWorkoutExercises(entries);
  const isAll = (word: string) =>
    exercises.length > 0 && exercises.every(({ exerciseCode = '' }) => exerciseCode.includes(word));
  if (isAll('RUNNING')) return 'RUNNING';
  if (isAll('CYCLING')) return 'CYCLING';
  return exercises.some(({ exerciseTypeCode = '' }) => REPETITIONS.test(exerciseTypeCode))
    ? 'STRENGTH_TRAINING'
    : null;
}
