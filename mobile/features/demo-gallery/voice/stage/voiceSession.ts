import type { ReceiptKind } from '@corvanta/shared/src/voice/tools/receiptKind';
import {
  IDLE_VOICE_DEMO_STATE,
  VOICE_DEMO_COPY,
  type VoiceDemoReceipt,
  type VoiceDemoState,
} from './VoiceDemoState';

/** A made-up session: what is on show, and what it has brought. */
export interface VoiceSession {
  state: VoiceDemoState;
  /** The oldest first, without what only says that something was undone. */
  history: readonly VoiceDemoReceipt[];
  /** How many receipts there have been, those of earlier sessions included. */
  receipts: number;
  /** How often it was started. */
  starts: number;
}

export const NEW_SESSION: VoiceSession = {
  state: IDLE_VOICE_DEMO_STATE,
  history: [],
  receipts: 0,
  starts: 0,
};

const REST_SECONDS = 90;

const LOGGED: ReadonlySet<ReceiptKind> = new Set(['set', 'food', 'water', 'goal', 'weight']);

export const countsAsLogged = (kind: ReceiptKind) => LOGGED.has(kind);

export const startSession = ({ receipts, starts }: VoiceSession): VoiceSession => ({
  receipts,
  starts: starts + 1,
  history: [],
  state: { ...IDLE_VOICE_DEMO_STATE, active: true, status: 'connecting' },
});

export const changeState = (session: VoiceSession, change: Partial<VoiceDemoState>): VoiceSession => ({
  ...session,
  state: { ...session.state, ...change },
});

export function landReceipt(session: VoiceSession, landed: Omit<VoiceDemoReceipt, 'id'>): VoiceSession {
  const { state, history, receipts } = session;
  const receipt = { ...landed, id: receipts + 1 };
  return {
    ...session,
    receipts: receipt.id,
    history: receipt.kind === 'undo' ? history : [...history, receipt],
    state: {
      ...state,
      status: 'listening',
      caption: null,
      captionKind: 'user',
      receipt,
      logged: state.logged + (countsAsLogged(receipt.kind) ? 1 : 0),
      ...(receipt.kind === 'timer' && { restSecondsRemaining: REST_SECONDS }),
    },
  };
}

/** Takes back what is on show, where that is possible. */
export function undoReceipt(session: VoiceSession): VoiceSession {
  const { state, history } = session;
  const { receipt } = state;
  if (!receipt?.undoable) return session;
  const undone: VoiceSession = {
    ...session,
    history: history.filter(({ id }) => id !== receipt.id),
    state: {
      ...state,
      logged: Math.max(0, state.logged - (countsAsLogged(receipt.kind) ? 1 : 0)),
      ...(receipt.kind === 'timer' && { restSecondsRemaining: null }),
    },
  };
  return landReceipt(undone, { kind: 'undo', text: VOICE_DEMO_COPY.undo(receipt.text), undoable: false });
}

/** Ends the time of a receipt. A newer one stays. */
export const hideReceipt = (session: VoiceSession, id: number) =>
  session.state.receipt?.id === id ? changeState(session, { receipt: null }) : session;

/** One second of the rest is over. After the last one there is none. */
export function tickRest(session: VoiceSession): VoiceSession {
  const { restSecondsRemaining } = session.state;
  if (restSecondsRemaining === null) return session;
  return changeState(session, { restSecondsRemaining: restSecondsRemaining - 1 || null });
}

/** Logged by voice, or waiting for it. */
export const isFoodReceipt = ({ kind }: VoiceDemoReceipt) => kind === 'food' || kind === 'queued';
