import type { FitnessActivityUpsertRequest } from '@corvanta/shared/src/activity/FitnessActivity';
import type { RecordedActivity } from '@corvanta/shared/src/activity/pastActivities';
import { toRunRequest } from '@corvanta/shared/src/activity/RecordedRun';
import {
  toDanceRequest,
  toStudioRequest,
  toSwimRequest,
} from '@corvanta/shared/src/activity/sessionRequests';
import { useMemo } from 'react';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { recordedRuns } from '#/features/activity/finished-recordings/recordedRuns';
import {
  danceSessions,
  studioSessions,
  swimSessions,
} from '#/features/activity/finished-recordings/recordedSessions';

/** Whatever this device has recorded, also what still waits for a connection. */
export function useRecordedActivities(): readonly RecordedActivity[] {
  const runs = useExternalStore(recordedRuns);
  const dances = useExternalStore(danceSessions);
  const studio = useExternalStore(studioSessions);
  const swims = useExternalStore(swimSessions);
  return useMemo(
    () => [
      ...runs.flatMap((run) => toRecorded(run, toRunRequest)),
      ...dances.flatMap((dance) => toRecorded(dance, toDanceRequest)),
      ...studio.flatMap((session) => toRecorded(session, toStudioRequest)),
      ...swims.flatMap((swim) => toRecorded(swim, toSwimRequest)),
    ],
    [dances, runs, studio, swims],
  );
}

/** What was recorded at an impossible time has no place in a list by date. */
function toRecorded<Item extends RecordedActivity['recording']>(
  recording: Item,
  toRequest: (item: Item) => FitnessActivityUpsertRequest,
): RecordedActivity[] {
  try {
    return [{ recording, request: toRequest(recording) }];
  } catch {
    return [];
  }
}
