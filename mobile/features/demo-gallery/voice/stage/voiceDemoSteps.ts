/*
 * Turns a scene's script into a flat list of timed changes. A running clock starts after the
 * connection time, and each added step first moves it on by its wait, then records where it
 * stands. The turns are worked off in order: hint, spoken words, thinking, outcome.
 */
import { type Outcome, SCRIPTS } from './scripts.table';
import type { VoiceDemoReceipt, VoiceDemoState, VoiceScene } from './VoiceDemoState';

/** One change, some milliseconds after the start. */
export interface VoiceDemoStep {
  at: number;
  change:
    | Pick<VoiceDemoState, 'status'>
    | Pick<VoiceDemoState, 'caption' | 'captionKind'>
    | Pick<VoiceDemoState, 'hint'>
    | { receipt: Omit<VoiceDemoReceipt, 'id'> }
    /** Takes back what is on show, as the button does. */
    | 'undo';
}

const CONNECT_MS = 900;
const WORD_MS = 260;
const THINK_MS = 900;
const READ_MS = 3400;

/** The scene's script as a timeline: words come one after another, and each sentence is thought about. */
export function voiceDemoSteps(scene: VoiceScene): VoiceDemoStep[] {
  let at = CONNECT_MS;
  const steps: VoiceDemoStep[] = [{ at, change: { status: 'listening' } }];
  // A wait of 0 puts a step at the same time as the one before it, so among those the order in the
  // list decides.
  const add = (wait: number, change: VoiceDemoStep['change']) => steps.push({ at: (at += wait), change });

  function addOutcome(outcome: Outcome) {
    if ('logs' in outcome) return add(0, { receipt: outcome.logs });
    if ('undoes' in outcome) return add(0, 'undo');
    const hasFailed = 'fails' in outcome;
    add(0, { status: hasFailed ? 'error' : 'listening' });
    add(0, {
      caption: hasFailed ? outcome.fails : outcome.replies,
      captionKind: hasFailed ? 'error' : 'assistant',
    });
    add(READ_MS, { caption: null, captionKind: 'user' });
    return add(0, { status: 'listening' });
  }

  for (const turn of SCRIPTS[scene]) {
    if ('hint' in turn) {
      add(turn.after, { hint: turn.hint });
      continue;
    }
    add(turn.after, { hint: null });
    add(0, { status: 'hearing' });
    const words = turn.says.split(' ');
    words.forEach((_, last) =>
      add(WORD_MS, { caption: words.slice(0, last + 1).join(' '), captionKind: 'user' }),
    );
    add(WORD_MS, { status: 'thinking' });
    // No step here, only time: with after = 1000 and two words, the first turn is heard from 1900,
    // thinks at 2680 and has its outcome at 3580.
    at += THINK_MS;
    addOutcome(turn.brings);
  }
  return steps;
}
