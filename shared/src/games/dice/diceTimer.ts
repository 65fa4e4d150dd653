import { clamp } from '../../utils/clamp.ts';

export interface DiceTimer {
  seconds: number;
}

/** Before the work starts. */
export const DICE_LEAD_IN_SECONDS = 1;
const LEAD_IN_MS = DICE_LEAD_IN_SECONDS * 1000;

/** The last seconds are counted down. */
const BEEPS = [3, 2, 1];

export interface DiceTimerMoment {
  stage: 'ready' | 'work' | 'done';
  /** Whole seconds that the stage still lasts. */
  remaining: number;
  /** From 0 to 1 through the stage. */
  progress: number;
}

export interface DiceTimerCue {
  /** From the timer's start, its lead-in included. */
  atMs: number;
  cue: 'go' | 'beep';
}

export const diceTimerTotalMs = ({ seconds }: DiceTimer): number => LEAD_IN_MS + seconds * 1000;

export function diceTimerMomentAt(timer: DiceTimer, elapsedMs: number): DiceTimerMoment {
  if (elapsedMs < LEAD_IN_MS) return momentOf('ready', Math.max(0, elapsedMs), LEAD_IN_MS);
  if (elapsedMs >= diceTimerTotalMs(timer)) return { stage: 'done', remaining: 0, progress: 1 };
  return momentOf('work', elapsedMs - LEAD_IN_MS, timer.seconds * 1000);
}

const momentOf = (stage: 'ready' | 'work', passedMs: number, lengthMs: number): DiceTimerMoment => ({
  stage,
  remaining: Math.max(1, Math.ceil((lengthMs - passedMs) / 1000)),
  progress: clamp(passedMs / lengthMs, 0, 1),
});

/** What is heard on the way. The end has a sound of its own. */
export function diceTimerCues(timer: DiceTimer): DiceTimerCue[] {
  const beeps = BEEPS.map((left) => diceTimerTotalMs(timer) - left * 1000).filter(
    (atMs) => atMs > LEAD_IN_MS,
  );
  return [{ atMs: LEAD_IN_MS, cue: 'go' }, ...beeps.map((atMs) => ({ atMs, cue: 'beep' as const }))];
}
