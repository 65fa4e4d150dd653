export type PartnerStatus = 'active' | 'away' | 'left' | 'completed';

/** What a finished workout came to. */
export interface CompletionStats {
  durationSeconds: number;
  exerciseCount: number;
  setCount: number;
}

/** Somebody who trains along, as their own phone tells it. */
export interface Participant {
  id: string;
  name: string;
  /** Six hexadecimal digits after a number sign. */
  color: string;
  avatarUri: string | null;
  gender: string | null;
}

/** Somebody else in the session. "away" is known, but not connected now. */
export interface SessionPartner extends Participant {
  status: PartnerStatus;
  completionStats?: CompletionStats | null;
  /** Epoch milliseconds; null when nobody knows yet. */
  joinedAt: number | null;
}

/** A value that a partner logged in a cell. */
export interface PartnerContribution {
  partnerId: string;
  /** In stored units. */
  value: number;
  measurementCode: string;
  /** When it was heard of here, in epoch milliseconds. */
  loggedAt: number;
}

/** A partner's own lane is on one side of the phone, and shows when it leans there. */
export type PartnerSide = 'left' | 'right' | 'both';
