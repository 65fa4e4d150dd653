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

/** Deletes a recording that only this device has. Resolves to false when it has reached the server. */
export async function deleteRecording(id: string): Promise<boolean> {
  const results = await Promise.all(DISCARDS.map((discard) => discard(id)));
  return !results.includes(false);
}
