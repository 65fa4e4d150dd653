import type { CoachingAssignment, PlanKind } from './CoachingRecords.ts';

/** Whether something on a client's phone came from their coach. A workout may be a day of a program that did. */
export const isCoachAssignedCopy = (
  assignments: readonly Pick<CoachingAssignment, 'kind' | 'assignedId'>[],
  kind: PlanKind,
  id: string | null | undefined,
  programId?: string | null,
): boolean =>
  Boolean(id) &&
  assignments.some(
    (one) =>
      (one.kind === kind && one.assignedId === id) ||
      (kind === 'WORKOUT' && Boolean(programId) && one.kind === 'PROGRAM' && one.assignedId === programId),
  );
