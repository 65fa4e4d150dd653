import { exerciseName, type Translate } from '../../localization/phrase.ts';
import type { VideoCue } from './VideoCue.ts';

type Cues = readonly VideoCue[];

export interface VideoCuePosition {
  /** "ready" comes before the work of a cue. */
  phase: 'ready' | 'work' | 'rest' | 'complete';
  cue: VideoCue | null;
  /** What comes after it; before its work, the cue itself. */
  next: VideoCue | null;
  remainingSeconds: number;
  /** The cue's place, or the number of cues at the end. */
  index: number;
}

/** Where a video is among its cues. */
export function videoCueAt(cues: Cues, seconds: number): VideoCuePosition {
  const time = Number.isFinite(seconds) ? Math.max(0, seconds) : 0;
  const index = cues.findIndex(({ restEndSeconds }) => time < restEndSeconds);
  const cue = cues[index];
  if (!cue) return { phase: 'complete', cue: null, next: null, remainingSeconds: 0, index: cues.length };
  const until = (end: number) => Math.ceil(end - time);
  const following = { cue, next: cues[index + 1] ?? null, index };
  if (time < cue.startSeconds) {
    return { phase: 'ready', cue, next: cue, remainingSeconds: until(cue.startSeconds), index };
  }
  return time < cue.endSeconds
    ? { phase: 'work', ...following, remainingSeconds: until(cue.endSeconds) }
    : { phase: 'rest', ...following, remainingSeconds: until(cue.restEndSeconds) };
}

/** Soon after a cue has begun, going back leads to the one before it. */
const STILL_AT_START_SECONDS = 2;

/** Where the buttons for the next and the previous exercise lead. */
export function videoCueSeekTarget(cues: Cues, seconds: number, direction: 'next' | 'previous'): number {
  const { phase, cue, index } = videoCueAt(cues, seconds);
  const startOf = (at: number) => cues[at]?.startSeconds;
  if (!cue) return (direction === 'previous' ? cues.at(-1)?.startSeconds : startOf(0)) ?? 0;
  if (direction === 'next') {
    return phase === 'ready' ? cue.startSeconds : (startOf(index + 1) ?? cue.restEndSeconds);
  }
  const isAtStart = phase === 'work' && seconds - cue.startSeconds <= STILL_AT_START_SECONDS;
  return (isAtStart ? startOf(index - 1) : undefined) ?? cue.startSeconds;
}

/** Before the first exercise the countdown is at most this long. */
const READY_SECONDS = 5;

/** How long the phase at this position lasts. */
export function videoCuePhaseDuration({ phase, cue, index }: VideoCuePosition, cues: Cues): number {
  if (!cue) return 0;
  if (phase === 'rest') return cue.restEndSeconds - cue.endSeconds;
  if (phase === 'work') return cue.endSeconds - cue.startSeconds;
  const from = cues[index - 1]?.restEndSeconds ?? Math.max(0, cue.startSeconds - READY_SECONDS);
  return cue.startSeconds - from;
}

/** Players report twice a second. A longer way was a jump. */
const LONGEST_STEP_SECONDS = 1.5;

/** Whether the video has played from one phase into another. */
export const isLiveCueTransition = (
  from: number,
  to: number,
  before: VideoCuePosition,
  after: VideoCuePosition,
) =>
  to > from &&
  to - from <= LONGEST_STEP_SECONDS &&
  (before.phase !== after.phase || before.index !== after.index);

/** Such as "Lunge · left", or nothing while it has no name. */
export function videoCueLabel({ exerciseName: name, side }: VideoCue, t: Translate): string {
  const exercise = exerciseName(name.trim());
  if (!exercise.source) return '';
  if (side === 'left') return t('{exercise} · left', { exercise });
  return side === 'right' ? t('{exercise} · right', { exercise }) : t(exercise);
}
