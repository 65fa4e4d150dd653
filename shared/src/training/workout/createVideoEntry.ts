import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { WORKOUT_DATA_TYPES } from './workoutDataTypes.ts';

/** A video that leads through a workout, as its entry. Which exercise is shown when can be written into it later. */
export const createVideoEntry = (address: string, place: number): WorkoutDataEntry => ({
  workoutDataType: 'ExerciseVideo',
  exerciseCode: `${WORKOUT_DATA_TYPES.ExerciseVideo.prefix}${place + 1}`,
  exerciseOrder: place,
  additionalData: { exerciseLink: address },
});
