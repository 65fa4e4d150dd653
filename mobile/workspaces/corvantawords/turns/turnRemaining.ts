import type { WordsGameSummary } from '@corvanta/shared/src/games/words/WordGame';

export type TimedGame = Pick<WordsGameSummary, 'status' | 'mode' | 'turnDeadline' | 'turnSeconds'>;

/** Whoever has less than this must hurry. */
const LOW_MS = 10_000;
/** The shorter the turn, the sooner a little more time helps. */
const INVITING_SHARE = 0.25;

/** Milliseconds left in the current turn: never more than a whole one, and null where nobody is hurried. */
export function turnRemaining(game: TimedGame, now: number): number | null {
  const { status, mode, turnDeadline, turnSeconds } = game;
  if (status !== 'ACTIVE' || mode !== 'STANDARD' || !turnDeadline || !turnSeconds) return null;
  return Math.max(0, Math.min(turnSeconds * 1000, Date.parse(turnDeadline) - now));
}

export const isRunningLow = (remaining: number | null) => remaining !== null && remaining <= LOW_MS;

/** When the others are asked to give more time. */
export const invitesTime = (remaining: number | null, turnSeconds = 0) =>
  remaining !== null && remaining < Math.max(LOW_MS, turnSeconds * 1000 * INVITING_SHARE);
