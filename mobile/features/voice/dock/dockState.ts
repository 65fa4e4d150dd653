import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import type { VoiceSurface } from '@corvanta/shared/src/voice/app-state/LiveSnapshot';
import type { ReceiptKind } from '@corvanta/shared/src/voice/tools/receiptKind';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import type { VoiceEngine, VoiceStatus } from '../session/VoiceSession';
import { type LogTally, NEW_TALLY } from './call/logTally';

/** As people see it, getting ready is connecting. */
export type DockStatus = Exclude<VoiceStatus, 'starting'> | 'connecting';

export interface DockCaption {
  text: Phrase;
  kind: 'user' | 'assistant' | 'notice' | 'error';
  /** It is whole, and waits for nothing. */
  settled: boolean;
}

export interface DockReceipt {
  /** Never used twice. */
  id: number;
  text: Phrase;
  kind: ReceiptKind;
  /** It can be taken back now. */
  undoable: boolean;
}

export interface DockState {
  status: DockStatus;
  engine: VoiceEngine | null;
  /** When somebody began to listen, in milliseconds. */
  answeredAt: number | null;
  caption: DockCaption | null;
  /** What could be said. */
  hint: Phrase | null;
  receipt: DockReceipt | null;
  tally: LogTally;
  surface: VoiceSurface;
}

export const CLOSED_DOCK: DockState = {
  status: 'closed',
  engine: null,
  answeredAt: null,
  caption: null,
  hint: null,
  receipt: null,
  tally: NEW_TALLY,
  surface: 'other',
};

/** The one conversation, as it is shown. */
export const dock = createExternalStore<DockState>({ initialValue: CLOSED_DOCK });

export const changeDock = (change: Partial<DockState>) => dock.update((state) => ({ ...state, ...change }));

/** A conversation looks and sounds like a phone call. Every start of the app begins so. */
export const voiceCallStyle = createExternalStore({ initialValue: true });
export const isVoiceCallStyle = voiceCallStyle.getSnapshot;

/** The call fills the screen. It begins small, so that the workout or the recipe stays in sight. */
export const isCallOpen = createExternalStore({ initialValue: false });
