import type { SyncedTable } from '@corvanta/shared/src/sync/protocol';
import { reporter } from '#/lib/reporting/reporter';

export interface LeftOut {
  id: string;
  failure: unknown;
}

const MOST_NAMED = 20;

/** One report for all that one pull could not store in a table. */
export function reportLeftOutRecords(table: SyncedTable, leftOut: readonly LeftOut[]): void {
  const [first] = leftOut;
  if (!first) return;
  reporter.captureException(first.failure, {
    level: 'error',
    tags: { 'sync.event': 'pull_left_out', 'sync.table': table },
    contexts: {
      'sync.left_out': { count: leftOut.length, ids: leftOut.slice(0, MOST_NAMED).map(({ id }) => id) },
    },
    fingerprint: ['sync-pull-left-out', table],
  });
}
