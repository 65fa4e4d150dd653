import { removeMediaFile } from '../recordings/mediaFiles';
import { recordedRuns } from '../recordings/recordedRuns';
import { danceSessions, studioSessions, swimSessions } from '../recordings/recordedSessions';

/** Deletes a recording that the server doesn't have. Any other would come back with the next list. */
export function deleteRecording(id: string) {
  for (const recordings of [recordedRuns, danceSessions, studioSessions, swimSessions]) {
    const recording = recordings.find(id);
    if (!recording || recording.fitnessActivityId) continue;
    recordings.remove(id);
    for (const medium of recording.media ?? []) void removeMediaFile(medium);
  }
}
