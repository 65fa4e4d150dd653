import type { Acknowledgement, Rejection, SyncedTable } from '@corvanta/shared/src/sync/protocol';
import { reporter } from '#/lib/reporting/reporter';
import { normalizeSyncRecords } from '../syncAnswer';

/** Refusals that can never succeed. All others are tried again, including reasons that only a newer server knows. */
const TERMINAL_REASONS = ['missing_payload', 'invalid_payload', 'not_owner', 'ended_since', 'replaced'];

/** These happen to people with two devices, and are no fault of the app. */
const EXPECTED_REASONS = ['version_conflict', 'ended_since', 'replaced'];

/** Returns "retryable" for a refusal that this table tries again although others don't. */
export type ClassifyOverride = (rejection: Rejection) => 'retryable' | undefined;

export const isRetryableRejection = (rejection: Rejection, override?: ClassifyOverride) =>
  override?.(rejection) === 'retryable' || !TERMINAL_REASONS.includes(rejection.reasonCode);

/** The refusals that concern what was pushed. */
export const getRejectedPendingChanges = (
  { rejected }: Partial<Acknowledgement>,
  pushedIds: ReadonlySet<string>,
): Rejection[] => normalizeSyncRecords(rejected).filter(({ id }) => pushedIds.has(id));

export const getTerminalRejectedIds = (rejections: readonly Rejection[], override?: ClassifyOverride) =>
  rejections.filter((rejection) => !isRetryableRejection(rejection, override)).map(({ id }) => id);

const MOST_REMEMBERED = 500;
const reported = new Set<string>();

/** Reports each refusal of a row once while the app runs. */
export function reportSyncPushRejections(table: SyncedTable, rejections: readonly Rejection[]): void {
  for (const { id, operation, reasonCode, message } of rejections) {
    const key = `${table}:${id}:${reasonCode}`;
    if (reported.has(key)) continue;
    if (reported.size < MOST_REMEMBERED) reported.add(key);
    const explanation = message ? `: ${message}` : '';
    reporter.captureMessage(`Sync push rejected ${table}:${id} (${reasonCode})${explanation}`, {
      level: EXPECTED_REASONS.includes(reasonCode) ? 'warning' : 'error',
      tags: {
        'sync.event': 'push_rejected',
        'sync.table': table,
        'sync.reason_code': reasonCode,
        'sync.row_operation': operation,
        'sync.row_id': id,
      },
      contexts: { 'sync.rejection': { table, id, operation, reasonCode, message: message ?? null } },
      fingerprint: ['sync-push-rejected', table, reasonCode],
    });
  }
}
