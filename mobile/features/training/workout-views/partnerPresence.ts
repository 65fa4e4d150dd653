import type { SessionPartner as WholePartner } from '@corvanta/shared/src/training/partner-session/SessionPartner';
import { createSlot } from '#/lib/stores/createSlot';

export type SessionPartner = Pick<WholePartner, 'id' | 'name' | 'color' | 'avatarUri' | 'status'>;

/** A value that a partner logged, and where. */
export interface PartnerContributionEntry {
  cellKey: string;
  contribution: {
    partnerId: string;
    /** In stored units. */
    value: number | string | null;
    measurementCode: string;
    loggedAt?: number | null;
  };
}

/** What the workout reads of a live partner session. Each list is replaced when it changes. */
export interface PartnerPresence {
  subscribeGlobal: (listener: () => void) => () => void;
  getPartners: () => readonly SessionPartner[];
  getContributionEntries: () => readonly PartnerContributionEntry[];
  getSelfColor: () => string | null;
  /** Kilograms by partner id, once the session has worked them out. */
  getSessionVolumes: () => Readonly<Record<string, number>> | null;
}

/** The partner session that is live. */
export const partnerSession = createSlot<{ store?: PartnerPresence }>({});
