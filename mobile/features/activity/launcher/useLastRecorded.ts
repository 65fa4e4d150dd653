import type { Recording } from '@corvanta/shared/src/activity/Recording';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { recordedRuns } from '#/features/activity/finished-recordings/recordedRuns';
import {
  danceSessions,
  studioSessions,
  swimSessions,
} from '#/features/activity/finished-recordings/recordedSessions';

/** When each activity was last begun on this device, the latest first. */
export function useLastRecorded(): ReadonlyMap<string, string> {
  const runs = useExternalStore(recordedRuns);
  const dances = useExternalStore(danceSessions);
  const studio = useExternalStore(studioSessions);
  const swims = useExternalStore(swimSessions);
  const begun = [
    ...runs.map((run) => toEntry(run, run.type)),
    ...dances.map((dance) => toEntry(dance, 'dance')),
    ...studio.map((session) => toEntry(session, session.activityId)),
    ...swims.map((swim) => toEntry(swim, 'swimming')),
  ].toSorted((a, b) => b.startedAt.localeCompare(a.startedAt));
  const last = new Map<string, string>();
  for (const { activityId, startedAt } of begun) {
    if (!last.has(activityId)) last.set(activityId, startedAt);
  }
  return last;
}

const toEntry = ({ startedAt }: Recording, activityId: string) => ({ startedAt, activityId });
