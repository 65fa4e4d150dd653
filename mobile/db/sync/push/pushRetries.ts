import type { Rejection, SyncedTable } from '@corvanta/shared/src/sync/protocol';
import { surroundings } from '../../surroundings';

interface PushRetry {
  attempts: number;
  refusedAt: number;
  nextEligibleAt: number;
  reasonCode: string;
  wasReleased: boolean;
}

/** How long a row waits after each refusal; the last delay repeats. */
const DELAYS_MS = [15_000, 60_000, 300_000, 1_800_000];

/** Kept by table and row. A new start begins with an empty list, because the server may accept the rows now. */
const retries = new Map<SyncedTable, Map<string, PushRetry>>();

/** If the clock was set back, a row would otherwise wait for days. */
const isWaiting = ({ refusedAt, nextEligibleAt }: PushRetry, now: number) =>
  refusedAt <= now && now < nextEligibleAt;

function retriesOf(table: SyncedTable): Map<string, PushRetry> {
  let rows = retries.get(table);
  if (!rows) retries.set(table, (rows = new Map()));
  return rows;
}

/** The rows that the server refused for now and that are not to be sent yet. */
export function getWaitingIds(table: SyncedTable): string[] {
  const now = surroundings.now();
  return [...retriesOf(table)].flatMap(([id, retry]) => (isWaiting(retry, now) ? id : []));
}

/** Makes a row wait longer with each refusal. */
export function recordRetryableRejections(table: SyncedTable, rejections: readonly Rejection[]): void {
  const rows = retriesOf(table);
  const refusedAt = surroundings.now();
  for (const { id, reasonCode } of rejections) {
    const { attempts: before = 0, wasReleased = false } = rows.get(id) ?? {};
    const attempts = before + 1;
    const delay = DELAYS_MS[attempts - 1] ?? DELAYS_MS.at(-1) ?? 0;
    rows.set(id, { attempts, refusedAt, nextEligibleAt: refusedAt + delay, reasonCode, wasReleased });
  }
}

export function clearPushRetryState(table: SyncedTable, ids: Iterable<string>): void {
  const rows = retriesOf(table);
  for (const id of ids) rows.delete(id);
}

/**
 * After a version conflict, the pull has based the edit on the newer version, so it can be sent at once. A row that
 * is refused a second time waits, so that two busy devices don't keep each other running. Returns whether a row can
 * be sent now.
 */
export function releaseVersionConflicts(): boolean {
  const now = surroundings.now();
  const settled = [...retriesOf('workouts').values()].filter(
    (retry) => retry.reasonCode === 'version_conflict' && !retry.wasReleased && isWaiting(retry, now),
  );
  for (const retry of settled) Object.assign(retry, { nextEligibleAt: now, wasReleased: true });
  return settled.length > 0;
}

/** Call this when another person's rows are in the tables. */
export const forgetPushRetries = () => retries.clear();
