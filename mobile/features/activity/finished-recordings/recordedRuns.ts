import { type RecordedRun, toRunRequest } from '@corvanta/shared/src/activity/RecordedRun';
import { createRecordings } from './createRecordings';
import { createUploads } from './createUploads';

const FEATURE = 'activity-run-sync';

/** Finished recordings with a route. */
export const recordedRuns = createRecordings<RecordedRun>({ key: 'cv-recorded-runs', feature: FEATURE });

const uploads = createUploads({
  recordings: recordedRuns,
  toRequest: toRunRequest,
  toResult: ({ recordsTouched = null, routeAttempts = null }) => ({ recordsTouched, routeAttempts }),
  feature: FEATURE,
  name: 'recorded-run',
  describe: (run) => ({
    runId: run.id,
    distanceM: Math.round(run.distanceM),
    durationSec: Math.round(run.durationSec),
    acceptedForegroundFixes: run.acceptedForegroundFixes ?? null,
    acceptedBackgroundFixes: run.acceptedBackgroundFixes ?? null,
    hasRoute: run.polyline !== '',
  }),
});

/** Resolves once the device has the run; then it is sent when there is a connection. Rejects when the device refuses. */
export const addRecordedRun = recordedRuns.add;
export const syncRecordedRun = uploads.send;
export const syncRecordedRunMedia = uploads.sendMedia;
export const syncPendingRecordedRuns = uploads.sendPending;
export const discardRecordedRun = uploads.discard;
