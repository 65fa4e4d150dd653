import { sendRunSessionToGarmin } from '@corvanta/shared/src/api/client/sendRunSessionToGarmin.generated';
import type { GarminSendBatch, GarminSendResult } from '@corvanta/shared/src/health/GarminSend';
import type { RunSession } from '@corvanta/shared/src/activity/run-plans/RunPlan';
import { readGarminError } from './readGarminError';
import { toGarminRunSession } from './toGarminRunSession';

interface RunSendOptions {
  planId: string | null;
  /** Beats a minute. Without it the watch gets no heart rates to aim at. */
  maxHeartRate: number | null;
  consentToTransfer: boolean;
  force: boolean;
}

/** Sends one run after the other. It stops at the first that fails, and rejects when nothing was sent at all. */
export async function sendRunsToGarmin(
  runs: readonly RunSession[],
  { maxHeartRate, ...options }: RunSendOptions,
): Promise<GarminSendBatch> {
  const results: GarminSendResult[] = [];
  for (const [place, run] of runs.entries()) {
    try {
      const { data } = await sendRunSessionToGarmin({ ...toGarminRunSession(run, maxHeartRate), ...options });
      if (data) results.push(data);
    } catch (failure) {
      if (place === 0) throw failure;
      const error = readGarminError(failure) ?? { code: 'internal_error' };
      return { results, error, notSent: runs.length - place };
    }
  }
  return { results, error: null, notSent: 0 };
}
