import type { IntervalSessionPhase } from './intervalSession.ts';

export interface CuedExercise {
  name: string;
  exerciseCode: string | null;
}

/** An event of timed training. `workCompleted` is false when the work was skipped. */
export type IntervalCueEvent =
  | { kind: 'firstWorkBegin' }
  | { kind: 'workBeginAfterRest' }
  | { kind: 'nextWorkBegin'; workCompleted: boolean; exercise: CuedExercise | null }
  | { kind: 'restBegin'; workCompleted: boolean; exercise: CuedExercise | null }
  | { kind: 'sessionComplete'; workCompleted: boolean }
  | { kind: 'keepGoing' };

/** What announces it: a coach's recorded words, or plain sounds. */
export type IntervalSoundMode = 'voice' | 'tones';

export type IntervalSound = 'start' | 'rest' | 'complete' | 'keep-going';

export type IntervalCueAction =
  | { kind: 'tone' | 'clip'; sound: IntervalSound }
  /** Is said once the sounds before it are over. */
  | { kind: 'name'; exercise: CuedExercise };

const SOUNDS: Record<IntervalCueEvent['kind'], IntervalSound> = {
  firstWorkBegin: 'start',
  workBeginAfterRest: 'start',
  nextWorkBegin: 'start',
  restBegin: 'rest',
  sessionComplete: 'complete',
  keepGoing: 'keep-going',
};

/** What is heard of an event, in order. */
export function resolveIntervalCueActions(
  event: IntervalCueEvent,
  { mode, speaksNames }: { mode: IntervalSoundMode; speaksNames: boolean },
): IntervalCueAction[] {
  const exercise = speaksNames && 'exercise' in event ? event.exercise : null;
  return [
    { kind: mode === 'voice' ? 'clip' : 'tone', sound: SOUNDS[event.kind] },
    ...(exercise ? [{ kind: 'name', exercise } as const] : []),
  ];
}

const COUNTED_SECONDS = [3, 2, 1];
/** Encouragement comes this often in long work, and leaves the countdown alone. */
const KEEP_GOING_EVERY_S = 30;
const QUIET_BEFORE_END_S = 10;

interface CuedPhase {
  phase: IntervalSessionPhase;
  phaseEndAtMs: number;
  phaseTargetMs: number;
}

/** The cues of one running phase that are still to come. */
export function buildIntervalPhaseCueSchedule(
  { phase, phaseEndAtMs, phaseTargetMs }: CuedPhase,
  { nowMs, keepsGoing }: { nowMs: number; keepsGoing: boolean },
): { atMs: number; cue: 'tick' | 'keepGoing' }[] {
  const targetSeconds = phaseTargetMs / 1000;
  const beginMs = phaseEndAtMs - phaseTargetMs;
  const ticks = COUNTED_SECONDS.filter((seconds) => seconds < targetSeconds).map((seconds) => ({
    atMs: phaseEndAtMs - seconds * 1000,
    cue: 'tick' as const,
  }));
  const count = Math.floor((targetSeconds - QUIET_BEFORE_END_S) / KEEP_GOING_EVERY_S);
  const isLongWork = keepsGoing && phase === 'exercise' && count > 0;
  const encouragement = Array.from({ length: isLongWork ? count : 0 }, (_, index) => ({
    atMs: beginMs + (index + 1) * KEEP_GOING_EVERY_S * 1000,
    cue: 'keepGoing' as const,
  }));
  return [...encouragement, ...ticks].filter(({ atMs }) => atMs > nowMs);
}
