import type { FitnessActivityUpsertRequest } from '@corvanta/shared/src/activity/FitnessActivity';
import { recordedRunFromWatchActivity, watchActivityRunId } from '@corvanta/shared/src/watch/watchActivities';
import {
  addRecordedRun,
  recordedRuns,
  syncRecordedRun,
} from '#/features/activity/finished-recordings/recordedRuns';

/** Keeps an activity among the phone's recordings, which are sent when there is a connection. Each is kept once. */
export async function saveActivityToOutbox(request: FitnessActivityUpsertRequest): Promise<void> {
  await recordedRuns.whenRead();
  const run =
    recordedRuns.find(watchActivityRunId(request)) ??
    (await addRecordedRun(recordedRunFromWatchActivity(request)));
  void syncRecordedRun(run);
}
