import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { discardRecordedRun } from '#/features/activity/finished-recordings/recordedRuns';
import {
  discardRecordedDance,
  discardRecordedStudioSession,
  discardRecordedSwimSession,
} from '#/features/activity/finished-recordings/recordedSessions';
import {
  deleteUnwantedActivities,
  rejectActivity,
} from '#/features/activity/finished-recordings/unwantedActivities';

const DISCARDS = [
  discardRecordedRun,
  discardRecordedDance,
  discardRecordedStudioSession,
  discardRecordedSwimSession,
];

interface Unwanted {
  /** Of the recording, where this device has it. */
  id: string | null;
  /** Of the activity, where the server has it. */
  externalId: string | undefined;
}

/** Deletes what the app has recorded for good, whichever kind it is. What other apps have told would come back. */
export async function deleteRecording({ id, externalId }: Unwanted): Promise<void> {
  if (externalId) await rejectActivity(externalId).catch(reportUnexpected); // known at least until the app is closed
  if (id) await Promise.all(DISCARDS.map((discard) => discard(id)));
  else await deleteUnwantedActivities();
}
