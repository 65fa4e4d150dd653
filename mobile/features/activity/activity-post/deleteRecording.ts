import { discardRecordedRun } from '../recordings/recordedRuns';
import {
  discardRecordedDance,
  discardRecordedStudioSession,
  discardRecordedSwimSession,
} from '../recordings/recordedSessions';

const DISCARDS = [
  discardRecordedRun,
  discardRecordedDance,
  discardRecordedStudioSession,
  discardRecordedSwimSession,
];

/** Deletes a recording for good, whichever kind it is. */
export async function deleteRecording(id: string): Promise<void> {
  await Promise.all(DISCARDS.map((discard) => discard(id)));
}
