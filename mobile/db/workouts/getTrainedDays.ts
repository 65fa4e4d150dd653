import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { getWorkoutEndTimes } from './workoutStats';

/** The days on which a workout was finished, as the phone's calendar has them now. In any order, and some twice. */
export const getTrainedDays = async (): Promise<string[]> =>
  (await getWorkoutEndTimes()).map((ms) => toLocalYmd(new Date(ms)));
