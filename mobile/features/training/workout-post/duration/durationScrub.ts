import type { Workout } from '@corvanta/shared/src/training/workout/Workout';

export const MIN_DURATION_SEC = 60;

export interface DurationScrub {
  durationSec: number;
  /** Another duration than the workout's own is chosen. */
  isAdjusted: boolean;
  startDate: Date;
  endDate: Date;
}

interface DurationChoice {
  startedAt?: string | null | undefined;
  /** Seconds. */
  duration: number;
  maxDurationSec?: number | undefined;
  /** When the choosing began: nothing can have lasted longer than until then. */
  atMs: number;
  pickedSec: number | null;
}

export function scrubDuration({
  startedAt,
  duration,
  maxDurationSec = Infinity,
  atMs,
  pickedSec,
}: DurationChoice): {
  scrub: DurationScrub;
  maxSec: number;
} {
  const startedMs = Date.parse(startedAt ?? '');
  const startMs = Number.isFinite(startedMs) ? startedMs : atMs - duration * 1000;
  const sinceStart = Math.floor((atMs - startMs) / 1000);
  const maxSec = Math.max(MIN_DURATION_SEC, Math.min(sinceStart, maxDurationSec));
  const durationSec = pickedSec === null ? duration : Math.min(pickedSec, maxSec);
  return {
    maxSec,
    scrub: {
      durationSec,
      isAdjusted: pickedSec !== null && durationSec !== duration,
      startDate: new Date(startMs),
      endDate: new Date(startMs + durationSec * 1000),
    },
  };
}

type LogWindow = Pick<Workout, 'workoutLogStartedAt' | 'workoutLogEndedAt' | 'workoutLogDuration'>;

/** The log's times as chosen; nothing to change where nobody chose. */
export const buildEditedLogWindowPatch = (scrub: DurationScrub, isApplied: boolean): LogWindow =>
  isApplied
    ? {
        workoutLogStartedAt: scrub.startDate.toISOString(),
        workoutLogEndedAt: scrub.endDate.toISOString(),
        workoutLogDuration: scrub.durationSec,
      }
    : {};
