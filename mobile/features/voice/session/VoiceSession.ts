import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import type { VoiceToolResult } from '@corvanta/shared/src/voice/tools/VoiceToolCall';

/** What a conversation with the assistant is doing. */
export type VoiceStatus =
  /** Permission, microphone and connection are being got. */
  | 'starting'
  /** Waiting for the person to speak. */
  | 'listening'
  | 'hearing'
  /** A phrase is understood and carried out. */
  | 'thinking'
  /** It can't go on, and ends. */
  | 'error'
  | 'closed';

/** Who listens: the speech service, or this device alone. */
export type VoiceEngine = 'cloud' | 'local';

/** "idle" after a long silence. */
export type StopReason = 'user' | 'idle' | 'error' | 'permission';

export const endedInFailure = (reason: StopReason) => reason === 'error' || reason === 'permission';

/** "missed" for a phrase that nobody understood, "fatal" when the conversation ends with it. */
export type VoiceErrorKind = 'missed' | 'fatal';

/** What people see and hear of a conversation. */
export interface VoiceSessionListener {
  status: (status: VoiceStatus, engine: VoiceEngine | null) => void;
  /** The person's words. */
  transcript: (text: string, isFinal: boolean) => void;
  reply: (text: Phrase) => void;
  notice: (text: Phrase) => void;
  error: (text: Phrase, kind?: VoiceErrorKind) => void;
  result: (tool: string, result: VoiceToolResult) => void;
  /** How loud it is, from 0 to 1. */
  level: (level: number) => void;
  /** `microphoneClosed` resolves once others can have the microphone. */
  ended: (reason: StopReason, microphoneClosed: Promise<void>) => void;
}

export interface VoiceSessionController {
  /** Does nothing during a conversation. */
  start: () => void;
  stop: (reason?: StopReason) => void;
}
