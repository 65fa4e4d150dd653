import type { SessionPhase } from '@corvanta/shared/src/training/partner-session/createCollabSession';
import { createPartnerPresenceStore } from '@corvanta/shared/src/training/partner-session/PartnerPresenceStore';
import { createExternalStore } from '#/lib/stores/createExternalStore';

export type SessionRole = 'creator' | 'joiner';

export interface PartnerSessionState {
  /** The session that people see. */
  session: { sessionId: string; role: SessionRole; phase: SessionPhase } | null;
  /** One that close friends can join, while nobody has. */
  standbySessionId: string | null;
}

export const NO_SESSION: PartnerSessionState = { session: null, standbySessionId: null };

/** It lives as long as the open workout, whatever the screen shows. */
export const partnerSessionState = createExternalStore({ initialValue: NO_SESSION });

/** Who trains along, and what they type and log. */
export const partnerStore = createPartnerPresenceStore();
