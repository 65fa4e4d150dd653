import type { ReceiptKind } from '@corvanta/shared/src/voice/tools/receiptKind';
import type { DockCaption, DockStatus } from '../dockState';

/** What the call screen shows, made of what the dock shows one after another. */

type Tone = 'reply' | 'notice' | 'error';

export interface CallInput {
  status: DockStatus;
  caption: string | null;
  captionKind: DockCaption['kind'] | null;
  receipt: { id: number; kind: ReceiptKind } | null;
}

export interface Lines {
  /** The person's last words. */
  heard: string | null;
  said: { text: string; tone: Tone } | null;
}

export interface CallState {
  seen: Omit<CallInput, 'receipt'>;
  lines: Lines;
  /** The assistant says hello as it picks up. */
  greeting: boolean;
  /** The moment that it answers with its face. */
  reaction: { moment: ReceiptKind; key: number } | null;
  reactedTo: { receiptId: number | null };
  /** The person has gone on talking since this receipt. */
  pastReceiptId: number | null;
  /** What was shown when the person began to speak, to tell a noise from words. */
  captionBefore: string | null;
}

const NO_LINES: Lines = { heard: null, said: null };

const toTone = (kind: DockCaption['kind']): Tone =>
  kind === 'assistant' || kind === 'user' ? 'reply' : kind;

function followSession(lines: Lines, seen: CallState['seen'], next: CallState['seen']): Lines {
  const isNewCall = next.status === 'connecting' && seen.status !== 'connecting';
  const isAnswered = next.status === 'hearing' && seen.status !== 'hearing' && lines.said !== null;
  const current = isNewCall || isAnswered ? NO_LINES : lines;
  const { caption, captionKind } = next;
  const isSame = caption === seen.caption && captionKind === seen.captionKind;
  if (!caption || !captionKind || isSame) return current;
  if (captionKind === 'user') return { heard: caption, said: null };
  return { heard: current.heard, said: { text: caption, tone: toTone(captionKind) } };
}

export function startCall({ receipt, ...seen }: CallInput): CallState {
  const before = { ...seen, caption: null };
  return {
    seen,
    lines: seen.caption ? followSession(NO_LINES, before, seen) : NO_LINES,
    greeting: false,
    reaction: null,
    reactedTo: { receiptId: receipt?.id ?? null },
    pastReceiptId: null,
    captionBefore: null,
  };
}

/** The same object when nothing has changed. */
export function followCall(call: CallState, { receipt, ...next }: CallInput): CallState {
  const { seen } = call;
  const receiptId = receipt?.id ?? null;
  let state = call;
  const isSame =
    seen.status === next.status && seen.caption === next.caption && seen.captionKind === next.captionKind;
  if (!isSame) {
    const { status } = next;
    const hasTurned = status !== seen.status;
    const endsMoment = hasTurned && ['hearing', 'connecting', 'closed'].includes(status);
    const isHeard = hasTurned && status === 'hearing';
    // Some recognisers tell of no one who speaks until all is said. Then the answer is what is new.
    const isAnswer = next.captionKind === 'assistant' && next.caption !== seen.caption;
    const isPast = (isHeard || isAnswer) && receiptId === call.reactedTo.receiptId;
    // Something fell, and nobody spoke: what was done last can still be taken back.
    const wasNoise =
      seen.status === 'hearing' && status === 'listening' && next.caption === call.captionBefore;
    state = {
      ...state,
      seen: next,
      lines: followSession(call.lines, seen, next),
      greeting: status === 'listening' && (seen.status === 'connecting' || call.greeting),
      reaction: endsMoment ? null : call.reaction,
      pastReceiptId: isPast ? receiptId : wasNoise ? null : call.pastReceiptId,
      captionBefore: isHeard ? seen.caption : call.captionBefore,
    };
  }
  if (receiptId !== call.reactedTo.receiptId) {
    state = {
      ...state,
      reactedTo: { receiptId },
      ...(receipt && { reaction: { moment: receipt.kind, key: receipt.id } }),
    };
  }
  return state;
}

/** What the assistant says or does. */
export type CallLine =
  | { kind: 'calling' | 'ended' | 'thinking' | 'issue' | 'listening' | 'greeting' }
  | { kind: 'said'; text: string; tone: Tone }
  | { kind: 'hint'; text: string };

export function zivLine(
  status: DockStatus,
  said: Lines['said'],
  greeting: boolean,
  hint: string | null,
): CallLine {
  if (status === 'connecting') return { kind: 'calling' };
  if (status === 'closed') return said?.tone === 'error' ? { kind: 'said', ...said } : { kind: 'ended' };
  if (said) return { kind: 'said', ...said };
  if (status === 'thinking') return { kind: 'thinking' };
  if (status === 'error') return { kind: 'issue' };
  if (status === 'hearing') return { kind: 'listening' };
  if (greeting) return { kind: 'greeting' };
  return hint ? { kind: 'hint', text: hint } : { kind: 'listening' };
}

/** The one line of the small view. */
export type CompactCallLine =
  | { kind: 'ziv'; line: CallLine }
  | { kind: 'heard'; text: string | null }
  | { kind: 'receipt' | 'idle' };

export function compactLine(
  status: DockStatus,
  heard: string | null,
  receiptShown: boolean,
  line: CallLine,
): CompactCallLine {
  if (status === 'connecting' || status === 'closed') return { kind: 'ziv', line };
  if (status === 'hearing') return { kind: 'heard', text: heard };
  if (line.kind === 'said' && line.tone === 'error') return { kind: 'ziv', line };
  if (receiptShown) return { kind: 'receipt' };
  if (line.kind === 'said') return { kind: 'ziv', line };
  if (heard) return { kind: 'heard', text: heard };
  return line.kind === 'listening' ? { kind: 'idle' } : { kind: 'ziv', line };
}
