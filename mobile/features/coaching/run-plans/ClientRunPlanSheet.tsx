import type { CoachingAssignment } from '@corvanta/shared/src/coaching/CoachingRecords';
import { useState } from 'react';
import { useGetCoachingClientPreview } from '../data/coachingReads';
import { CoachRunPlanSheet } from './CoachRunPlanSheet';

interface ClientRunPlanSheetProps {
  clientId: string;
  /** Today where the client is. */
  day: string;
  /** The sheet is open while there is one. */
  assignment: CoachingAssignment | null;
  onClose: () => void;
}

/** A run plan that a coach has given to a client. */
export function ClientRunPlanSheet({ clientId, day, assignment, onClose }: ClientRunPlanSheetProps) {
  const { data, error, mutate } = useGetCoachingClientPreview(clientId);
  // It stays drawn while the sheet leaves.
  const [last, setLast] = useState(assignment);
  if (assignment && assignment !== last) setLast(assignment);
  return (
    <CoachRunPlanSheet
      visible={assignment !== null}
      onClose={onClose}
      title={last?.title ?? ''}
      source={
        data?.data.runningPlans?.find(({ userRunningPlanId }) => userRunningPlanId === last?.assignedId) ??
        null
      }
      day={day}
      {...(!data && { isLoading: !error, onRetry: mutate })}
    />
  );
}
