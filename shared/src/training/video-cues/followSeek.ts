/** A jump that the video's player has not reported yet. */
export interface PendingSeek {
  seconds: number;
  requestedAt: number;
}

const SLACK_BEFORE = 0.1;

/**
 * The position that a report stands for, or null for one that is to be ignored: after a jump, players still tell for a
 * moment where they were.
 */
export function readProgress(reported: number, pending: PendingSeek | null, now: number): number | null {
  if (!Number.isFinite(reported) || reported < 0) return null;
  if (!pending) return reported;
  const waited = Math.max(0, (now - pending.requestedAt) / 1000);
  const isTooEarly = reported < pending.seconds - SLACK_BEFORE;
  const isTooLate = reported > pending.seconds + Math.max(1, waited + 0.5);
  return isTooEarly || isTooLate ? null : Math.max(reported, pending.seconds);
}
