import type { ReceiptKind } from '@corvanta/shared/src/voice/tools/receiptKind';

export type VoiceScene = 'today' | 'workout' | 'food';

export type VoiceDemoStatus = 'connecting' | 'listening' | 'hearing' | 'thinking' | 'error';

export interface VoiceDemoReceipt {
  /** Never used twice. */
  id: number;
  kind: ReceiptKind;
  /** Often a label and a value with " · " between them. */
  text: string;
  undoable: boolean;
}

/** All that a design for listening has to show. */
export interface VoiceDemoState {
  active: boolean;
  status: VoiceDemoStatus;
  caption: string | null;
  /** Whose line it is. */
  captionKind: 'user' | 'assistant' | 'notice' | 'error';
  /** What could be said. */
  hint: string | null;
  receipt: VoiceDemoReceipt | null;
  /** How much was logged in this session. */
  logged: number;
  restSecondsRemaining: number | null;
}

export const IDLE_VOICE_DEMO_STATE: VoiceDemoState = {
  active: false,
  status: 'listening',
  caption: null,
  captionKind: 'user',
  hint: null,
  receipt: null,
  logged: 0,
  restSecondsRemaining: null,
};

export const VOICE_DEMO_COPY = {
  start: 'Start voice',
  stop: 'Stop voice',
  undo: (undone: string) => `Undone · ${undone}`,
};
