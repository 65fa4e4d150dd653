/*
 * Checks the rules by which the sync code cuts a push into requests, reads the server's answers,
 * stores pulled records and grades failures. The functions run with mocked callbacks instead of
 * tables. What they report is read back from `localReports`, an array shared by the whole file, so
 * it is emptied before each test. Rules with many cases stand in tables, one row for each case.
 */
import type { SyncRecord } from '@corvanta/shared/src/sync/protocol';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { localReports } from '#/platform/crash-reporter/localReporter';
import { acknowledgePendingPush } from './push/acknowledgePendingPush';
import { applyPulledRecordTableChanges } from './pull/applyPulledRecordTableChanges';
import { dedupeKeepLastByKey } from '../dedupeKeepLastByKey';
import { slicePendingPushChanges } from './push/pendingPush';
import { reportSyncPushRejections } from './push/pushRejections';
import { getAcceptedIds, normalizeSyncIds, normalizeSyncTimestamp } from './syncAnswer';
import { isServerDistressError, reportSyncFailure } from './syncFailures';

beforeEach(() => {
  // Emptied in place, because the reporter and this file hold the same array.
  localReports.length = 0;
  vi.spyOn(console, 'info').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
});

// Twelve changes count: 3 created, 4 updated and 5 deleted. With a limit of 10, the first two
// kinds take 7 places, which leaves 3 for deletions and more to send. A limit of 12 fits exactly,
// so nothing is left.
test.each([
  [10, [3, 4, 3], true],
  [12, [3, 4, 5], false],
  [2, [2, 0, 0], true],
])(
  'of twelve changes a request with %i takes created, updated and deleted in this order',
  (limit, sizes, more) => {
    const ids = (count: number, name: string) =>
      Array.from({ length: count }, (_, index) => `${name}${index}`);
    // ' d0 ' is d0 again once trimmed, and '' is no id. Neither may take a place, or the limit of
    // 12 would report more to send.
    const pending = { created: ids(3, 'c'), updated: ids(4, 'u'), deleted: [...ids(5, 'd'), ' d0 ', ''] };
    const { chunk, truncated } = slicePendingPushChanges(pending, limit);
    expect([chunk.created.length, chunk.updated.length, chunk.deleted.length]).toEqual(sizes);
    expect(truncated).toBe(more);
  },
);

test('answers are read with care', () => {
  expect(normalizeSyncIds([' a ', 'a', '', 'b', 7, null])).toEqual(['a', 'b']);
  expect(normalizeSyncIds('a')).toEqual([]);
  const rejected = [{ id: 'x', operation: 'updated', reasonCode: 'busy' }];
  // x is listed as updated but also as rejected, and the rejection wins.
  expect(getAcceptedIds({ created: ['a'], updated: ['x', 'b'], rejected })).toEqual(['a', 'b']);
  // `Date.parse` would take a bare year, so this needs a stricter check.
  expect(() => normalizeSyncTimestamp('2026')).toThrow('Sync response missing valid timestamp');
  const keyOf = ([key]: string) => key;
  // The later a2 replaces a1 but keeps its place before b1. The empty string has no first
  // character, so its key is undefined and it is dropped.
  expect(dedupeKeepLastByKey(['a1', 'b1', 'a2', ''], keyOf)).toEqual(['a2', 'b1']);
});

test('an answer without a table that was pushed is no answer; one without a table that was not is', async () => {
  const markResolved = vi.fn<() => Promise<void>>();
  const answer = { tableName: 'recipes' as const, data: {}, requireId: (id: string) => id, markResolved };
  const nothing = { created: [], updated: [], deleted: [] };
  // With nothing pending, the missing table is accepted. The same answer is refused below once a
  // single deletion was waiting, and no row is marked in either case.
  await acknowledgePendingPush({ ...answer, pending: nothing });
  await expect(
    acknowledgePendingPush({ ...answer, pending: { ...nothing, deleted: ['a'] } }),
  ).rejects.toThrow('Sync push response missing recipes acknowledgements');
  expect(markResolved).not.toHaveBeenCalled();
});

describe('pulled records', () => {
  const good = { recipeId: 'a', payloadJson: '{"recipeId":"a"}' };

  // An empty message marks a record that can be read. The first row lacks its id, so its report
  // says (missing) instead.
  test.each<[SyncRecord, string]>([
    [{ payloadJson: '{}' }, 'Sync recipes:(missing) is missing recipeId'],
    [{ recipeId: 'b', payloadJson: ' ' }, 'Sync recipes:b is missing payloadJson'],
    [{ recipeId: 'b', payloadJson: '{' }, 'Sync recipes:b payloadJson is invalid: '],
    [{ recipeId: 'b', payloadJson: '[]' }, 'Sync recipes:b payloadJson must be an object'],
    [{ recipeId: 'b', payloadJson: '{}' }, 'Sync recipes:b payloadJson is missing recipeId'],
    [good, ''],
    [{ ...good, recipeId: 'b' }, 'Sync recipes:b payloadJson recipeId does not match DTO recipeId'],
  ])('are stored but for those that cannot be read, which are reported: %j', async (record, message) => {
    const apply = vi.fn<() => Promise<void>>(async () => {});
    await applyPulledRecordTableChanges('recipes', { created: [good], updated: [record] }, apply);
    // `good` comes in the created list and is stored in every row, which shows that an unreadable
    // neighbour doesn't hold it back. Created and updated records reach `apply` as one list,
    // created first.
    expect(apply).toHaveBeenCalledWith({ updated: message ? [good] : [good, record], deleted: [] });
    expect(localReports.map((report) => report.message).join()).toContain(message);
  });

  test('that cannot be stored are found among the others, and what was deleted still goes', async () => {
    const recipe = (recipeId: string) => ({ recipeId, payloadJson: JSON.stringify({ recipeId }) });
    const stored: unknown[] = [];
    const gone: string[] = [];
    const apply = async ({ updated, deleted }: { updated: SyncRecord[]; deleted: string[] }) => {
      const ids = updated.map(({ recipeId }) => recipeId);
      // Thrown before anything is pushed, so a failed attempt leaves no trace and the retries in
      // halves store nothing twice. It has to be a TypeError or RangeError, as other errors are
      // not blamed on a record.
      if (ids.includes('odd')) throw new TypeError('not iterable');
      stored.push(...ids);
      gone.push(...deleted);
    };
    // Five records split into a, b and odd, c, d. The second part fails again and splits into odd,
    // which is left out, and c, d. The deletion of e failed with the first attempt, so it is
    // applied on its own at the end.
    const changes = { created: ['a', 'b', 'odd', 'c', 'd'].map(recipe), deleted: ['e'] };
    await applyPulledRecordTableChanges('recipes', changes, apply);
    expect(stored).toEqual(['a', 'b', 'c', 'd']);
    expect(gone).toEqual(['e']);
    expect(localReports).toMatchObject([{ contexts: { 'sync.left_out': { count: 1, ids: ['odd'] } } }]);
  });

  test('wait for the next pull when the disk is full', async () => {
    // A plain Error counts as a fault of the database, so it is passed on without splitting or
    // reporting, even with a single record.
    const apply = () => Promise.reject(new Error('database or disk is full'));
    await expect(applyPulledRecordTableChanges('recipes', { created: [good] }, apply)).rejects.toThrow(
      'full',
    );
    expect(localReports).toEqual([]);
  });

  test('must come in lists', async () => {
    // The cast gets a string past the type, as a malformed answer would.
    const changes = { deleted: 'a' } as unknown as { deleted: string[] };
    await expect(applyPulledRecordTableChanges('recipes', changes, async () => {})).rejects.toThrow(
      'Sync recipes.deleted must be an array',
    );
  });
});

const networkError = Object.assign(new Error('away'), { name: 'NetworkError' });

// A status decides before the name does: a NetworkError with 401 is a refusal, not distress.
// Without a status, the name counts only on a real Error, so the plain object with the same name
// gives false. A status may also be text that starts with the number.
test.each([
  [{ status: 500 }, true],
  [{ status: '503 Service Unavailable' }, true],
  [{ status: 429 }, true],
  [{ status: 409 }, false],
  [Object.assign(new Error('refused'), { name: 'NetworkError', status: 401 }), false],
  [networkError, true],
  [{ name: 'NetworkError' }, false],
  [new Error('timed out'), false],
])('%o is distress of the server: %s', (failure, isDistress) => {
  expect(isServerDistressError(failure)).toBe(isDistress);
});

// Refused access and lost connections are only warnings, and the network text is matched in any
// case. The first row has no detail, so its message falls back to 'Sync failed'.
test.each([
  [{ httpStatus: 403, detail: '' }, 'warning'],
  [{ detail: 'NETWORK REQUEST FAILED' }, 'warning'],
  [{ errorName: 'NetworkError', detail: 'away' }, 'warning'],
  [{ httpStatus: 400, detail: 'bad' }, 'error'],
])('a failed sync %o is reported as %s', (failure, level) => {
  const record = {
    phase: 'pull' as const,
    durationMs: 5,
    continuationDepth: 0,
    friendlyMessage: '',
    ...failure,
  };
  reportSyncFailure(null, record);
  expect(localReports).toMatchObject([{ level, message: failure.detail || 'Sync failed' }]);
});

// The second version_conflict for r stays silent, while another reason for the same row is
// reported again. The reason also sets the level.
test('a refusal is reported once for each row and reason', () => {
  const refuse = (reasonCode: string) =>
    reportSyncPushRejections('recipes', [{ id: 'r', operation: 'updated', reasonCode }]);
  refuse('version_conflict');
  refuse('version_conflict');
  refuse('invalid_payload');
  expect(localReports.map(({ message, level }) => `${level} ${message}`)).toEqual([
    'warning Sync push rejected recipes:r (version_conflict)',
    'error Sync push rejected recipes:r (invalid_payload)',
  ]);
});
