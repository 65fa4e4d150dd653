import type { Rejection, SyncedTable } from '@corvanta/shared/src/sync/protocol';
import { surroundings } from '../surroundings';

interface PushRetry {
  attempts: number;
  nextEligibleAt: number;
  reasonCode: string;
  wasReleased: boolean;
}

/** How long a row waits after each refusal; the last delay repeats. */
const DELAYS_MS = [15_000, 60_000, 300_000, 1_800_000];

/** Of all tables. A new start of the app begins without any: what was refused may be taken now. */
const retries = new Map<string, PushRetry>();

const toKey = (table: SyncedTable, id: string) => `${table}:${id.trim()}`;

/** False while a row waits because the server refused it for now. */
export function isPushEligible(table: SyncedTable, id: string): boolean {
  const retry = retries.get(toKey(table, id));
  return !retry || retry.nextEligibleAt <= surroundings.now();
}

/** Each further refusal of a row makes it wait longer. */
export function recordRetryableRejections(table: SyncedTable, rejections: readonly Rejection[]): void {
  for (const { id, reasonCode } of rejections) {
    const key = toKey(table, id);
    const { attempts: before = 0, wasReleased = false } = retries.get(key) ?? {};
    const attempts = before + 1;
    const delay = DELAYS_MS[attempts - 1] ?? DELAYS_MS.at(-1) ?? 0;
    retries.set(key, { attempts, nextEligibleAt: surroundings.now() + delay, reasonCode, wasReleased });
  }
}

export function clearPushRetryState(table: SyncedTable, ids: Iterable<string>): void {
  for (const id of ids) retries.delete(toKey(table, id));
}

/**
 * The pull after a version conflict has moved the edit onto the newer version, so it can go at once. A row that is
 * refused again has to wait after all, lest two busy devices keep each other running. True when any row is free again.
 */
export function releaseVersionConflicts(): boolean {
  const now = surroundings.now();
  const settled = [...retries.values()].filter(
    (retry) => retry.reasonCode === 'version_conflict' && !retry.wasReleased && retry.nextEligibleAt > now,
  );
  for (const retry of settled) Object.assign(retry, { nextEligibleAt: now, wasReleased: true });
  return settled.length > 0;
}

/** For the rows of another person. */
export const forgetPushRetries = () => retries.clear();
