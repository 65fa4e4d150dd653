/*
 * Picks the server call that fits the job's kind and brings the different answers into one shape,
 * results and what was left undone. A workout or a route answers with a single result, a week or
 * runs with a batch. Failures aren't caught here: `sendWithTransferConsent` has to see a refusal
 * to ask for consent and run the job again.
 */
import { sendRouteToGarmin } from '@corvanta/shared/src/api/client/sendRouteToGarmin.generated';
import { sendWorkoutsToGarmin } from '@corvanta/shared/src/api/client/sendWorkoutsToGarmin.generated';
import { sendWorkoutToGarmin } from '@corvanta/shared/src/api/client/sendWorkoutToGarmin.generated';
import type { GarminSendBatch, GarminSendResult } from '@corvanta/shared/src/health/GarminSend';
import type { GarminJob, GarminJobOutcome } from './GarminJob';
import { sendRunsToGarmin } from './sendRunsToGarmin';

/** Sends it once. With `force` also what the watch has already. */
export async function runGarminJob(
  job: GarminJob,
  consentToTransfer: boolean,
  force = false,
): Promise<GarminJobOutcome> {
  // Spreading `false` adds nothing, so the request has a `force` key only when it is true.
  const options = { consentToTransfer, ...(force && { force }) };
  switch (job.kind) {
    case 'workout': {
      const { workoutId, date, sport } = job;
      const planned = { ...(date && { date }), ...(sport && { sport }) };
      return toOutcome((await sendWorkoutToGarmin({ workoutId, ...planned, ...options })).data);
    }
    case 'week':
      return toBatchOutcome((await sendWorkoutsToGarmin({ items: job.items, ...options })).data);
    case 'run':
    case 'runWeek': {
      const { planId, maxHeartRate } = job;
      return toBatchOutcome(
        await sendRunsToGarmin(job.runs, { planId, maxHeartRate, consentToTransfer, force }),
      );
    }
    case 'route':
      return toOutcome((await sendRouteToGarmin({ routeId: job.routeId, ...options })).data);
  }
}

/** An answer without data means that nothing was sent. */
const toOutcome = (result: GarminSendResult | null | undefined): GarminJobOutcome => ({
  results: result ? [result] : [],
  partial: null,
});

function toBatchOutcome(batch: GarminSendBatch | null | undefined): GarminJobOutcome {
  const { results = [], error, notSent = 0 } = batch ?? {};
  // Three runs of which the second fails give one result and `notSent: 2`. A batch that is missing
  // gives no results and no partial.
  return { results, partial: error && notSent > 0 ? { error, notSent } : null };
}
