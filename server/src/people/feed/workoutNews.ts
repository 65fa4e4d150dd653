import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { isCompletedWorkoutFeedCandidate } from '@corvanta/shared/src/people/feedOverlay';
import { requireAccount } from '../../account/accounts.ts';
import { authenticate } from '../../account/authenticate.ts';
import { readBoth } from '../../activity/storedActivity.ts';
import { requirePerson } from '../../account/requirePerson.ts';
import { answer } from '../../api/answer.ts';
import type { Change } from '../../database/Change.ts';
import type { ServerContext, ServerModule } from '../../context.ts';
import { badInput, readRecord } from '../../api/input.ts';
import { notify, withdrawAbout, withdrawTalk } from '../../notifications/notify.ts';
import { serve } from '../../api/route.ts';

/** Older workouts come with a first sync or an import, and are no news. */
const NEWS_FOR_MS = 24 * 60 * 60 * 1000;

/** When it ended, or null for what others don't see. */
type ReadEnd = (text: string | null) => string | null;

const endOfShownWorkout: ReadEnd = (text) => {
  const workout = text ? (JSON.parse(text) as Workout) : null;
  const isShown =
    workout !== null && workout.showInFeed !== false && isCompletedWorkoutFeedCandidate(workout);
  return isShown ? (workout.workoutLogEndedAt ?? '') : null;
};

const endOfShownActivity: ReadEnd = (text) => {
  const activity = text ? (JSON.parse(text) as FitnessActivity) : null;
  return activity?.showInFeed ? activity.endedAt : null;
};

/** Whoever saves a run is back home by then: how long after the shown part tells how far it is to their door. */
function endsHidden(text: string | null) {
  const { whole, shown } = readBoth(text ?? '{}');
  return whole.endedAt !== shown.endedAt;
}

/** People hear of the workouts, runs and rides of those whose bell they have switched on. */
export const workoutNews: ServerModule = {
  schema: `
    CREATE TABLE IF NOT EXISTS workout_bells (
      user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
      other_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
      PRIMARY KEY (user_id, other_id)
    ) STRICT;`,

  follows: (context) => {
    const tell = openBells(context);
    return {
      workouts: (userId, changes) => tell('FollowedUserWorkoutCompleted', userId, changes, endOfShownWorkout),
      activities: (userId, changes) =>
        tell('FollowedUserActivityCompleted', userId, changes, endOfShownActivity),
    };
  },

  routes: (api, context) => {
    const { database } = context;
    const ring = database.prepare('INSERT OR IGNORE INTO workout_bells VALUES (?, ?)');
    const still = database.prepare('DELETE FROM workout_bells WHERE user_id = ? AND other_id = ?');
    const find = database.prepare('SELECT 1 FROM workout_bells WHERE user_id = ? AND other_id = ?');

    serve(api, 'getWorkoutNotifications', (request) => {
      const { userId } = authenticate(request);
      const { creatorProfileId } = request.params as { creatorProfileId: string };
      const other = requirePerson(context, userId, creatorProfileId);
      return answer({ isOn: find.get(userId, other.userId) !== undefined });
    });
    serve(api, 'setWorkoutNotifications', (request) => {
      const { userId } = authenticate(request);
      const { creatorProfileId } = request.params as { creatorProfileId: string };
      const { isOn } = readRecord(request.body);
      if (typeof isOn !== 'boolean') throw badInput('isOn', 'must be true or false');
      const other = requirePerson(context, userId, creatorProfileId);
      (isOn ? ring : still).run(userId, other.userId);
      return answer({ isOn });
    });
  },
};

function openBells(context: ServerContext) {
  const listeners = context.database.prepare(
    `SELECT user_id FROM workout_bells WHERE other_id = ?
       AND EXISTS (SELECT 1 FROM follows WHERE follower_id = user_id AND followed_id = other_id)`,
  );
  return (
    notificationType: 'FollowedUserWorkoutCompleted' | 'FollowedUserActivityCompleted',
    userId: string,
    changes: readonly Change[],
    readEnd: ReadEnd,
  ) => {
    for (const { id, before, after } of changes) {
      const [endBefore, end] = [readEnd(before), readEnd(after)];
      if (end === null && endBefore !== null) {
        withdrawAbout(context, notificationType, id);
        withdrawTalk(context, id, userId);
      }
      if (end === null || endBefore !== null || context.now() - Date.parse(end) > NEWS_FOR_MS) continue;
      const { creatorProfileId } = requireAccount(context, userId);
      for (const row of listeners.all(userId)) {
        notify(context, String(row.user_id), {
          notificationType,
          relatedEntityId: id,
          ...(notificationType === 'FollowedUserWorkoutCompleted' && { workoutId: id }),
          actorCreatorProfileId: creatorProfileId,
          ...(endsHidden(after) && { happenedAt: Date.parse(end) }),
        });
      }
    }
  };
}
