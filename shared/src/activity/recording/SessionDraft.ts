import type { ActivityMoment } from '../FitnessActivity.ts';
import type { RecordedMedia } from '../Recording.ts';

/** Why a session was paused without its owner. */
export type AutoPauseReason = 'app_closed' | 'background_timeout';

/** A session without a route that is under way, until it is saved or discarded. Every change makes a new one. */
export interface SessionDraft {
  /** Its activity in the catalogue. Each has a draft of its own. */
  activityId: string;
  id: string;
  startedAt: string;
  phase: 'recording' | 'paused' | 'finished';
  /** Counted over the finished stretches. */
  accumMs: number;
  /** Epoch milliseconds, like all times here: when the running stretch began. */
  segmentStartTs: number;
  /** The last sign of life: up to here a session counts whose app was closed. */
  aliveAt: number;
  pausedBecause?: AutoPauseReason | undefined;

  title?: string;
  sessionType?: string;
  location?: string;
  notes?: string;
  /** From 1 to 10. */
  rpe?: number | undefined;
  media?: readonly RecordedMedia[];
  showEffortInFeed?: boolean;
  showInFeed?: boolean;

  /** Of a dance. */
  styles?: readonly string[];
  moments?: readonly ActivityMoment[];
  showMomentsInFeed?: boolean;

  /** Of a swim. */
  lapCount?: number;
  poolLengthMeters?: number;
}

/** So long a session goes on without anybody looking at it. */
const LONGEST_AWAY_MS = 2 * 3_600_000;

export const startSession = (activityId: string, id: string, now: number): SessionDraft => ({
  activityId,
  id,
  startedAt: new Date(now).toISOString(),
  phase: 'recording',
  accumMs: 0,
  segmentStartTs: now,
  aliveAt: now,
});

export const elapsedMs = ({ phase, accumMs, segmentStartTs }: SessionDraft, now: number): number =>
  accumMs + (phase === 'recording' ? Math.max(0, now - segmentStartTs) : 0);

export function pauseSession(draft: SessionDraft, at: number, reason?: AutoPauseReason): SessionDraft {
  if (draft.phase !== 'recording') return draft;
  return {
    ...draft,
    phase: 'paused',
    accumMs: elapsedMs(draft, at),
    aliveAt: at,
    ...(reason && { pausedBecause: reason }),
  };
}

export const resumeSession = (draft: SessionDraft, at: number): SessionDraft =>
  draft.phase === 'recording'
    ? draft
    : { ...draft, phase: 'recording', segmentStartTs: at, aliveAt: at, pausedBecause: undefined };

/** Its time stands still; its owner tells the rest and saves it. */
export const finishSession = (draft: SessionDraft, at: number): SessionDraft => ({
  ...pauseSession(draft, at),
  phase: 'finished',
});

/** For a session that nobody has looked at since `leftAt`. */
export const pauseIfForgotten = (draft: SessionDraft, leftAt: number, now: number): SessionDraft =>
  now - leftAt > LONGEST_AWAY_MS
    ? pauseSession(draft, leftAt + LONGEST_AWAY_MS, 'background_timeout')
    : draft;

/** For a session that the closed app left running. One that was left for hours would have been paused anyway. */
export const pauseAfterRestart = (draft: SessionDraft, now: number): SessionDraft =>
  pauseSession(
    draft,
    draft.aliveAt,
    now - draft.aliveAt > LONGEST_AWAY_MS ? 'background_timeout' : 'app_closed',
  );

/** Whether the person may have gone on while the app was closed. */
export const mayHaveGoneOn = ({ phase, pausedBecause, aliveAt }: SessionDraft, now: number) =>
  phase === 'paused' && pausedBecause === 'app_closed' && now - aliveAt <= LONGEST_AWAY_MS;

/** They have: the session runs, and was never paused. */
export const countTimeAway = (draft: SessionDraft, now: number): SessionDraft =>
  mayHaveGoneOn(draft, now) ? { ...resumeSession(draft, draft.aliveAt), aliveAt: now } : draft;
