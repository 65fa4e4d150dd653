/*
 * Serves the routes that send a workout, several workouts, a run or a saved route to a watch, and
 * the one that takes a push back. The sending routes share one path: `sending.run` checks
 * connection, permission and consent, then calls back with a `send` function, and the handler
 * passes it an item built from the request. Because each item is read inside that callback, a bad
 * or unknown one is refused only after those checks, and with the codes of `garminRefusal.ts`.
 */
import { garminSendWorkoutRequestSportEnum } from '@corvanta/shared/src/api/valueSets/garminSendWorkoutRequestSportEnum.generated';
import type { GarminError, GarminSendBatch, GarminSendResult } from '@corvanta/shared/src/health/GarminSend';
import {
  getCountableWorkoutExercises,
  workoutExerciseDisplayName,
} from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { authenticate } from '../account/authenticate.ts';
import { answer } from '../api/answer.ts';
import type { ServerModule } from '../context.ts';
import { readChoice, readDay, readList, readOptionalText, readRecord, readText } from '../api/input.ts';
import { Refusal } from '../api/refusal.ts';
import { serve } from '../api/route.ts';
import { openSavedRouteRows } from '../activity/ways/savedRouteRows.ts';
import { openVisibleWorkouts } from '../training/workouts/visibleWorkouts.ts';
import { refuseSend, toGarminRefusal } from './garminRefusal.ts';
import { matchWatchExercise } from './matchWatchExercise.ts';
import { openSending, type SentItem } from './openSending.ts';
import { openPushes, pushesSchema } from './pushes.ts';
import { readRunSession } from './readRunSession.ts';

const SPORTS = Object.values(garminSendWorkoutRequestSportEnum);

/** Workouts, runs and routes on their way to people's watches. */
export const garminSends: ServerModule = {
  schema: pushesSchema,

  routes: (api, context) => {
    const sending = openSending(context);
    const pushes = openPushes(context);
    const workouts = openVisibleWorkouts(context);
    const routes = openSavedRouteRows(context);

    const readWorkout = (userId: string, body: Record<string, unknown>): SentItem => {
      const workoutId = readText(body, 'workoutId');
      const { workoutTitle, workoutData = [] } = workouts.read(userId, workoutId);
      // The number of countable exercises becomes the number of steps. A workout without any has 0
      // steps and is refused when it is sent.
      const exercises = getCountableWorkoutExercises(workoutData).map((entry) =>
        matchWatchExercise(workoutExerciseDisplayName(entry, '')),
      );
      // Date and sport are checked only when they are given. Both go into the content, so the same
      // workout with another date or sport is sent again.
      const date = readOptionalText(body, 'date') && readDay(body, 'date');
      const sport = readOptionalText(body, 'sport') && readChoice(body, 'sport', SPORTS);
      return {
        kind: 'WORKOUT',
        entityId: workoutId,
        content: { workoutTitle, workoutData, date, sport },
        steps: exercises.length,
        exercises,
      };
    };

    serve(api, 'sendWorkoutToGarmin', async (request) => {
      const { userId } = authenticate(request);
      const body = readRecord(request.body);
      return answer(await sending.run(userId, 'workouts', body, (send) => send(readWorkout(userId, body))));
    });

    serve(api, 'sendWorkoutsToGarmin', async (request) => {
      const { userId } = authenticate(request);
      const body = readRecord(request.body);
      // The list is read ahead of `sending.run`, so a failure here keeps the code of the input
      // reader and is not translated.
      const items = readList(body, 'items').map(readRecord);
      return answer(
        await sending.run(userId, 'workouts', body, (send) =>
          sendInOrder(items, (item) => send(readWorkout(userId, item))),
        ),
      );
    });

    serve(api, 'sendRunSessionToGarmin', async (request) => {
      const { userId } = authenticate(request);
      const body = readRecord(request.body);
      return answer(
        await sending.run(userId, 'workouts', body, (send) => {
          const session = readRunSession(body);
          // A repeat counts as one step plus the steps inside it, however often it is repeated: 4
          // rounds of 2 steps make 1 + 2 = 3. The sum is what the step limit is compared with.
          const steps = session.steps.flatMap((step) => [
            step,
            ...(step.type === 'repeat' ? step.steps : []),
          ]);
          return send({
            kind: 'RUN_SESSION',
            entityId: session.sessionId,
            content: session,
            steps: steps.length,
          });
        }),
      );
    });

    serve(api, 'sendRouteToGarmin', async (request) => {
      const caller = authenticate(request);
      const body = readRecord(request.body);
      return answer(
        await sending.run(caller.userId, 'courses', body, (send) => {
          const route = routes.findOpen(caller, readText(body, 'routeId'));
          if (!route) throw refuseSend('not_found');
          const { routeId, name, polyline } = route;
          // A course gives no `steps`, so it counts as one step and passes both step checks.
          return send({ kind: 'COURSE', entityId: routeId, content: { name, polyline } });
        }),
      );
    });

    serve(api, 'removeGarminPush', (request) => {
      const { userId } = authenticate(request);
      const { garminPushId } = request.params as { garminPushId: string };
      // The push is looked up by person and id together, so the id of someone else's push gets the
      // same answer as one that doesn't exist.
      if (!pushes.remove(userId, garminPushId)) throw refuseSend('not_found');
      return answer();
    });
  },
};

/** Stops at the first item that is refused. What was sent before it stays sent. */
function sendInOrder<Item>(items: readonly Item[], send: (item: Item) => GarminSendResult): GarminSendBatch {
  const results: GarminSendResult[] = [];
  for (const item of items) {
    try {
      results.push(send(item));
    } catch (failure) {
      // The failure is translated here already, because its data become part of the answer and
      // don't pass through the catch in `sending.run`.
      const refusal = toGarminRefusal(failure);
      // With nothing sent yet, the refusal is the answer to the whole request. An error that is
      // not a refusal is thrown even when earlier items went through.
      if (results.length === 0 || !(refusal instanceof Refusal)) throw refusal;
      // The refused item counts as not sent: if the third of five is refused, there are 2 results
      // and 5 - 2 = 3 not sent.
      return { results, error: refusal.data as GarminError, notSent: items.length - results.length };
    }
  }
  return { results, error: null, notSent: 0 };
}
