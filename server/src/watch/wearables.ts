import { distinctCredits } from '@corvanta/shared/src/health/wearableCredits';
import type { WearableHealthResponse } from '@corvanta/shared/src/health/WearableHealth';
import { authenticate } from '../account/authenticate.ts';
import { answer } from '../api/answer.ts';
import type { ServerModule } from '../context.ts';
import { readDay } from '../api/input.ts';
import { serve } from '../api/route.ts';
import { connectionsSchema, openConnections } from '../health/wearables/connections.ts';
import { openWatchActivities } from './watchActivities.ts';
import { readWearableDays } from '../health/wearables/wearableDays.ts';

/** What people's watches measure. Only a connected account has any of it. */
export const wearables: ServerModule = {
  schema: connectionsSchema,

  routes: (api, context) => {
    const connections = openConnections(context);
    const watch = openWatchActivities(context);

    serve(api, 'syncWearablesActivities', (request) => {
      watch.fetch(authenticate(request).userId);
      return answer();
    });

    serve(api, 'getWearableHealthDaily', (request) => {
      const { userId } = authenticate(request);
      const query = request.query as Record<string, unknown>;
      const [startDate, endDate] = [readDay(query, 'startDate'), readDay(query, 'endDate')];
      const measured = connections.findMeasured(userId);
      const days = readWearableDays(context, userId).filter(
        ({ date }) => date >= startDate && date <= endDate,
      );
      const sources = days.flatMap((day) => [
        day.sleep,
        day.hrv,
        day.restingHeartRate,
        day.bodyBattery,
        day.stress,
      ]);
      return answer({
        days,
        startDate,
        endDate,
        attributions: distinctCredits(sources),
        fetchedAt: new Date(measured?.until ?? context.now()).toISOString(),
        stale: measured !== null && connections.findConnectedAt(userId) === null,
      } satisfies WearableHealthResponse);
    });
  },
};
