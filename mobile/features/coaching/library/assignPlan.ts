import { createCoachingAssignment } from '@corvanta/shared/src/api/client/createCoachingAssignment.generated';
import { buildAssignmentRequest } from '@corvanta/shared/src/coaching/coachingAssignments';
import type { CoachingLibraryItem } from '@corvanta/shared/src/coaching/CoachingRecords';
import { useRef } from 'react';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { type AssignmentChoices, startDateFor } from './AssignmentFields';

interface Assigned {
  clientId: string;
  /** The client's day. */
  day: string;
  item: CoachingLibraryItem;
  choices: AssignmentChoices;
  replaceActive: boolean;
}

/**
 * Gives a client a copy of a plan. When only the answer was lost, the next try has the same id, whatever was changed
 * since, and gives nothing twice.
 */
export function useAssignPlan() {
  const ids = useRef(new Map<string, string>());
  return async ({ clientId, day, item, choices, replaceActive }: Assigned) => {
    const { firstDay, notes } = choices;
    const wish = JSON.stringify([clientId, item.id]);
    const assignmentId = ids.current.get(wish) ?? createUuidV4();
    ids.current.set(wish, assignmentId);
    await createCoachingAssignment(
      clientId,
      buildAssignmentRequest({
        assignmentId,
        kind: item.kind,
        sourceId: item.id,
        startDate: startDateFor(firstDay, day),
        notes,
        replaceActive,
      }),
    );
    ids.current.delete(wish);
  };
}
