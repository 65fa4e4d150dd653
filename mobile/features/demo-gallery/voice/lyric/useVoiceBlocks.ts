/*
 * Turns the session's state into the list of lines to draw. voiceOf picks at most one line for the
 * moment, and when that differs from the one on show, the old line gets an exit and stays in the
 * list until its view calls remove.
 */
import { useCallback, useState } from 'react';
import type { VoiceDemoState } from '../stage/VoiceDemoState';
import { statusWord } from '../stage/lines';

export interface VoiceLine {
  kind: 'user' | 'assistant' | 'notice' | 'error' | 'hint' | 'status';
  text: string;
}

export interface Block {
  /** Never used twice. */
  key: number;
  voice: VoiceLine;
  exit?: 'condense' | 'leave';
}

/** The line on show, and those that are still on their way out. */
export function useVoiceBlocks(state: VoiceDemoState) {
  const voice = voiceOf(state);
  const [blocks, setBlocks] = useState<readonly Block[]>([]);
  const last = blocks.at(-1);
  const shown = last && !last.exit ? last : undefined;
  // This sets state during the render, so React renders again at once. By then the two are equal,
  // which ends it.
  if (shown?.voice.kind !== voice?.kind || shown?.voice.text !== voice?.text) {
    // Somebody who goes on speaking adds words to the same line.
    const goesOn = shown && voice?.kind === 'user' && shown.voice.kind === 'user';
    const before = shown ? blocks.slice(0, -1) : blocks;
    const exit = state.receipt ? 'condense' : 'leave';
    const left = shown && !goesOn ? [{ ...shown, exit } as const] : [];
    // While 4 is leaving, the next line gets 5. A user's line that goes on keeps its key, so its
    // words stay mounted.
    const key = goesOn ? shown.key : (last?.key ?? 0) + 1;
    setBlocks([...before, ...left, ...(voice ? [{ key, voice }] : [])]);
  }
  const remove = useCallback(
    (key: number) => setBlocks((current) => current.filter((block) => block.key !== key)),
    [],
  );
  return { blocks, remove };
}

/**
 * The order is the rule: a caption goes before a receipt, and a receipt silences the hint and the
 * status.
 */
function voiceOf({ active, caption, captionKind, receipt, hint, status }: VoiceDemoState): VoiceLine | null {
  if (!active) return null;
  if (caption !== null) return { kind: captionKind, text: caption };
  if (receipt) return null;
  return hint ? { kind: 'hint', text: hint } : { kind: 'status', text: statusWord(status) };
}
