import type { CoachingRelationship, CoachingSession } from './CoachingRecords.ts';

/** What the signed-in person may see of coaching. */
export interface CoachingAccess {
  isCoach: boolean;
  /** Their own, as a client. */
  activeRelationship: CoachingRelationship | null;
  isActivelyCoached: boolean;
  /** Now or before: what they were asked and have paid stays theirs. */
  wasCoached: boolean;
  /** The newest first. */
  pendingInvites: CoachingRelationship[];
}

const NO_ACCESS: CoachingAccess = {
  isCoach: false,
  activeRelationship: null,
  isActivelyCoached: false,
  wasCoached: false,
  pendingInvites: [],
};

export function deriveCoachingAccess(session: CoachingSession | null | undefined): CoachingAccess {
  if (!session) return NO_ACCESS;
  const { relationship, pendingInvites } = session;
  const activeRelationship = relationship?.status === 'ACTIVE' ? relationship : null;
  return {
    isCoach: session.isCoach === true,
    activeRelationship,
    isActivelyCoached: activeRelationship !== null,
    wasCoached: activeRelationship !== null || session.wasCoached === true,
    pendingInvites: (pendingInvites ?? [])
      .filter(({ status }) => status === 'PENDING')
      // Without a readable date an invitation comes last: the order would be undefined otherwise.
      .toSorted((one, other) => askedAt(other) - askedAt(one)),
  };
}

const askedAt = ({ createdAt }: CoachingRelationship) => Date.parse(createdAt ?? '') || 0;

export const showCoachingEntry = ({ isCoach }: Pick<CoachingAccess, 'isCoach'>, isWanted: boolean) =>
  isCoach || isWanted;
