import type { CoachingPerson, PlanKind } from '@corvanta/shared/src/coaching/CoachingRecords';
import { isCoachAssignedCopy } from '@corvanta/shared/src/coaching/isCoachAssignedCopy';
import { useGetMyCoaching } from '../data/coachingReads';
import { useCoachingSession } from '../data/useCoachingSession';

/** The coach who has given this to the signed-in person, or null. */
export function useCoachAssignment(
  kind: PlanKind,
  id: string | null | undefined,
  programId?: string | null,
): CoachingPerson | null {
  const { isActivelyCoached } = useCoachingSession();
  const mine = useGetMyCoaching({ shouldFetch: isActivelyCoached && Boolean(id) }).data?.data;
  const isGiven = isActivelyCoached && isCoachAssignedCopy(mine?.assignments ?? [], kind, id, programId);
  return isGiven ? (mine?.relationship?.coach ?? null) : null;
}
