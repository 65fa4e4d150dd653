import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { optional } from '#/db/optional';
import { requestDeferredDatabaseSync } from '#/lib/connectivity/connectivity';
import { getStoredShareToFeedSync } from './shareToFeed';
import { noteEndedHere } from './session/endedElsewhere';
import { followFinish, noteFinish } from './session/unfollowedFinish';
import { settleWorkout } from './session/workoutSaver';

/**
 * Stores a workout that wasn't done on the workout's screen but on the watch, or above the push-up counter. What follows a
 * finish follows this one, too, at the next start if the app ends before. It may be the open workout, whose screen then closes by itself.
 */
export async function storeFinishedLog(log: Workout & { workoutId: string }): Promise<void> {
  const finished: Workout = {
    ...log,
    workoutType: 'Log',
    workoutDescription: null, // that of a routine would look like the person's own words
    showInFeed: getStoredShareToFeedSync(),
  };
  await settleWorkout(async () => {
    noteEndedHere(log.workoutId);
    await noteFinish(log.workoutId);
    await optional.saveLocalWorkout(finished);
  });
  requestDeferredDatabaseSync();
  void followFinish(finished);
}
