import type { CoachingAssignment } from '@corvanta/shared/src/coaching/CoachingRecords';
import { useEffect } from 'react';
import { optional } from '#/db/optional';

/** What the last sync was for. */
let synced = '';

/** Fetches what a coach has given, moved or taken back as soon as the app hears of it. */
export function useAssignedContentAutoSync(assignments: readonly CoachingAssignment[] | null | undefined) {
  const given = assignments
    ?.map(({ assignedId, status, startDate }) => [assignedId, status, startDate].join())
    .join(';');
  useEffect(() => {
    if (given === undefined || given === synced) return;
    synced = given;
    optional.syncDatabase({}).catch(() => {
      synced = '';
    });
  }, [given]);
}
