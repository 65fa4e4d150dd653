import { ACTIVE_LOG_IDENTIFIER } from '@corvanta/shared/src/workout/activeLogIdentifier';
import type { Workout } from '@corvanta/shared/src/workout/Workout';
import { authenticate } from '../account/authenticate.ts';
import { answer } from '../answer.ts';
import type { ServerModule } from '../context.ts';
import { openExerciseRecords } from '../exercises/exerciseRecords.ts';
import { inTransaction } from '../inTransaction.ts';
import { Refusal } from '../refusal.ts';
import { answerPage, readPage } from '../routes/paging.ts';
import { serve } from '../routes/route.ts';
import { openSyncRows } from '../sync/syncRows.ts';

/** A person's own workouts, as their devices last synced them. */
export const workouts: ServerModule = {
  routes: (api, context) => {
    const rows = openSyncRows(context);
    const exerciseRecords = openExerciseRecords(context);

    const listLogs = (userId: string) =>
      rows
        .readAll(userId, 'workouts')
        .filter(({ workoutType }) => workoutType === 'Log')
        .toSorted((a, b) => startOf(b) - startOf(a));

    const find = (userId: string, id: string) => {
      if (id === ACTIVE_LOG_IDENTIFIER) return listLogs(userId).find((log) => !log.workoutLogEndedAt);
      return rows.read(userId, 'workouts', id);
    };

    serve(api, 'getWorkoutByIdentifier', (request) => {
      const { identifier } = request.params as { identifier: string };
      const workout = find(authenticate(request).userId, identifier);
      if (!workout) throw unknownWorkout();
      return answer(workout);
    });
    serve(api, 'getWorkoutLogs', (request) => {
      const { sortOrder } = request.query as { sortOrder?: string };
      const logs = listLogs(authenticate(request).userId);
      const page = readPage(request.query);
      const sorted = sortOrder === 'asc' ? logs.toReversed() : logs;
      return answerPage(sorted.slice(page.offset, page.offset + page.size), logs.length, page);
    });
    serve(api, 'deleteWorkoutLog', (request) => {
      const { workoutLogId } = request.params as { workoutLogId: string };
      const { userId } = authenticate(request);
      const { workoutType, workoutId } = find(userId, workoutLogId) ?? {};
      if (workoutType !== 'Log' || !workoutId) throw unknownWorkout();
      inTransaction(context, () => {
        rows.remove(userId, 'workouts', workoutId);
        exerciseRecords.followLogs(userId, [workoutId]);
      });
      return answer();
    });
  },
};

const startOf = (log: Workout) => Date.parse(log.workoutLogStartedAt ?? log.createdAt ?? '') || 0;

const unknownWorkout = () => new Refusal(404, 'This workout is not there.', 'unknown_workout');
