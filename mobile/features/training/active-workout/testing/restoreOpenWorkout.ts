import { optional } from '#/db/optional';
import { followActiveLog } from '../session/followActiveLog';

/** Takes up the workout that the device has, if any, without a screen that follows it. */
export const restoreOpenWorkout = async () => followActiveLog(await optional.getCurrentActiveLocalWorkout());
