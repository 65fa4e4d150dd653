import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';

/** The timer of the smallest room: set, running, paused, or over its time. */
export interface ThroneTimerState {
  presetIndex: number;
  /** When the set time runs out. Null while it is paused. */
  endsAtMs: number | null;
  /** What was left when it was paused. Less than nothing once it was over its time. */
  pausedLeftMs: number | null;
  startedAtMs: number;
}

export const PRESETS = [{ seconds: 180 }, { seconds: 300 }, { seconds: 600 }, { seconds: 900 }] as const;
export const USUAL_PRESET = 1;

export const secondsOf = (presetIndex: number) => (PRESETS[presetIndex] ?? PRESETS[USUAL_PRESET]).seconds;

export type ThronePhase = 'idle' | 'running' | 'paused' | 'overtime';

export interface ThroneClock {
  phase: ThronePhase;
  leftMs: number;
  overMs: number;
}

export function readThroneClock(
  timer: ThroneTimerState | null,
  presetIndex: number,
  now: number,
): ThroneClock {
  if (!timer) return { phase: 'idle', leftMs: secondsOf(presetIndex) * 1000, overMs: 0 };
  const left = timer.endsAtMs === null ? (timer.pausedLeftMs ?? 0) : timer.endsAtMs - now;
  return {
    phase: timer.endsAtMs === null ? 'paused' : left > 0 ? 'running' : 'overtime',
    leftMs: Math.max(0, left),
    overMs: Math.max(0, -left),
  };
}

/** Begins anew, or goes on after a pause. */
export const startThrone = (
  timer: ThroneTimerState | null,
  presetIndex: number,
  now: number,
): ThroneTimerState => ({
  presetIndex: timer?.presetIndex ?? presetIndex,
  endsAtMs: now + (timer?.pausedLeftMs ?? secondsOf(presetIndex) * 1000),
  pausedLeftMs: null,
  startedAtMs: now,
});

export const pauseThrone = (timer: ThroneTimerState, now: number): ThroneTimerState =>
  timer.endsAtMs === null ? timer : { ...timer, pausedLeftMs: timer.endsAtMs - now, endsAtMs: null };

/** The time spent, pauses left out. */
export const spentSeconds = (timer: ThroneTimerState, { leftMs, overMs }: ThroneClock) =>
  Math.round(secondsOf(timer.presetIndex) + (overMs - leftMs) / 1000);

export const throneTimerBody = (presetSeconds: number): Phrase =>
  presetSeconds >= 600
    ? phrase('Time. Wrap it up, champ. Past 10 minutes invites hemorrhoids.')
    : phrase('Time is up. Log it 💩');

export function readThroneTimer(stored: unknown): ThroneTimerState | null {
  const { presetIndex, endsAtMs, pausedLeftMs, startedAtMs } = (stored ?? {}) as Record<string, unknown>;
  const number = (value: unknown) => (typeof value === 'number' && Number.isFinite(value) ? value : null);
  if (number(endsAtMs) === null && number(pausedLeftMs) === null) return null;
  return {
    presetIndex: PRESETS[number(presetIndex) ?? -1] ? (presetIndex as number) : USUAL_PRESET,
    endsAtMs: number(endsAtMs),
    pausedLeftMs: number(pausedLeftMs),
    startedAtMs: number(startedAtMs) ?? 0,
  };
}
