import { beforeEach, describe, expect, test, vi } from 'vitest';
import { createLocalNutritionTable } from './createLocalNutritionTable';
import { database } from './database';
import { where } from './record/clauses';
import { surroundings } from './surroundings';
import type { LocalSyncRecord } from './syncTypes';

interface Food {
  customFoodId?: string;
  name?: string | null;
  gtin?: string;
  updatedAt?: string;
}

const onRemoteInsert = vi.fn<(foods: Food[]) => void>();
const foods = createLocalNutritionTable({
  table: 'custom_foods',
  idColumn: 'custom_food_id',
  payloadId: (food: Food) => food.customFoodId,
  denormalize: (row, food) => {
    row.name = food.name ?? '';
  },
  onRemoteInsert,
});

const NOW = Date.parse('2026-03-01T10:00:00Z');
const V1 = '2026-01-01T00:00:00.000Z';
const V2 = '2026-02-01T00:00:00.000Z';

const pulled = (id: string, name: string, updatedAt = V2): LocalSyncRecord => ({
  id,
  updatedAt,
  payloadJson: JSON.stringify({ customFoodId: id, name }),
});
const stored = async (id = 'a') => {
  const [row] = await database
    .get('custom_foods')
    .query(where('custom_food_id', '=', id))
    .fetch();
  return row ? `${row.deletedAt ? 'deleted' : 'live'} ${row.localSyncStatus} ${row.name}` : 'none';
};
const accept = async () => foods.markSynced(await foods.getPendingSyncChanges());

beforeEach(async () => {
  surroundings.now = () => NOW;
  onRemoteInsert.mockClear();
  await foods.clearLocal();
});

/** How to bring a row into each state. */
const states = {
  none: async () => undefined,
  created: () => foods.upsert({ customFoodId: 'a', name: 'mine' }),
  synced: () => foods.applySyncChanges({ updated: [pulled('a', 'theirs', V1)] }),
  edited: async () => {
    await states.synced();
    await foods.upsert({ customFoodId: 'a', name: 'mine' });
  },
  deleting: async () => {
    await states.synced();
    await foods.softDelete('a');
  },
  deleted: async () => {
    await states.deleting();
    await accept();
  },
};
const events = {
  upsert: () => foods.upsert({ customFoodId: 'a', name: 'new' }),
  softDelete: () => foods.softDelete('a'),
  accept,
  pull: () => foods.applySyncChanges({ updated: [pulled('a', 'pulled')] }),
  pullDeletion: () => foods.applySyncChanges({ deleted: ['a'] }),
  insertMissing: () => foods.insertMissing([pulled('a', 'seeded')]),
};

test.each<[keyof typeof states, keyof typeof events, string]>([
  ['none', 'upsert', 'live pending_create new'],
  ['created', 'upsert', 'live pending_update new'],
  ['synced', 'upsert', 'live pending_update new'],
  ['deleted', 'upsert', 'live pending_update new'],
  ['none', 'softDelete', 'none'],
  ['created', 'softDelete', 'deleted pending_delete mine'],
  ['created', 'accept', 'live synced mine'],
  ['edited', 'accept', 'live synced mine'],
  ['deleting', 'accept', 'deleted synced theirs'],
  ['none', 'pull', 'live synced pulled'],
  ['synced', 'pull', 'live synced pulled'],
  ['deleted', 'pull', 'live synced pulled'],
  ['created', 'pull', 'live pending_create mine'],
  ['edited', 'pull', 'live pending_update mine'],
  ['deleting', 'pull', 'deleted pending_delete theirs'],
  ['none', 'pullDeletion', 'none'],
  ['synced', 'pullDeletion', 'deleted synced theirs'],
  ['edited', 'pullDeletion', 'deleted synced mine'],
  ['none', 'insertMissing', 'live synced seeded'],
  ['synced', 'insertMissing', 'live synced theirs'],
  ['deleted', 'insertMissing', 'deleted synced theirs'],
])('a row that is %s, after %s', async (state, event, expected) => {
  await states[state]();
  await events[event]();
  expect(await stored()).toBe(expected);
});

describe('an answer to a push', () => {
  test('settles only what was sent', async () => {
    await foods.upsert({ customFoodId: 'edited', name: 'first' });
    await foods.upsert({ customFoodId: 'deleted', name: 'first' });
    await states.deleting();
    const sent = await foods.getPendingSyncChanges();
    await foods.upsert({ customFoodId: 'edited', name: 'second' });
    await foods.softDelete('deleted');
    await foods.upsert({ customFoodId: 'a', name: 'back again' });
    await foods.markSynced(sent);
    expect(await stored('edited')).toBe('live pending_update second');
    expect(await stored('deleted')).toBe('deleted pending_delete first');
    expect(await stored('a')).toBe('live pending_update back again');
  });

  test('pending rows carry the version they rest on, else the time of the edit', async () => {
    await states.edited();
    await foods.upsert({ customFoodId: 'b' });
    await foods.applySyncChanges({ updated: [pulled('c', 'c')] });
    await foods.softDelete('c');
    const { created, updated, deleted } = await foods.getPendingSyncChanges();
    expect(created).toEqual([
      { id: 'b', updatedAt: '2026-03-01T10:00:00.000Z', payloadJson: expect.stringContaining('"b"') },
    ]);
    expect(updated).toMatchObject([{ id: 'a', updatedAt: V1 }]);
    expect(deleted).toEqual(['c']);
  });

  test('a selection reads its rows in the order in which they are sent', async () => {
    await states.deleting();
    for (const id of ['x', 'y', 'z']) await foods.upsert({ customFoodId: id });
    const idsOf = async (limit: number) => {
      const { created, deleted } = await foods.getPendingSyncChanges({ except: ['x'], limit });
      return [...created.map(({ id }) => id), ...deleted];
    };
    expect(await idsOf(2)).toEqual(['y', 'z']);
    expect(await idsOf(9)).toEqual(['y', 'z', 'a']);
  });
});

test('an upsert keeps what it does not name, the version included', async () => {
  await foods.applySyncChanges({ updated: [pulled('a', 'theirs', V1)] });
  await foods.upsert({ customFoodId: 'a', gtin: '123' });
  await foods.upsert({ customFoodId: 'a', name: null });
  expect(await foods.fetchWhere([])).toEqual([
    { customFoodId: 'a', name: null, gtin: '123', serverUpdatedAt: V1 },
  ]);
  await expect(foods.upsert({ name: 'no id' })).rejects.toThrow(
    'nutrition custom_foods upsert: payload is missing its id',
  );
});

test('a pull stores the last of two records, drops what does not read, and tells what is new', async () => {
  await foods.applySyncChanges({ updated: [pulled('old', 'old')] });
  onRemoteInsert.mockClear();
  await foods.applySyncChanges({
    updated: [
      pulled('old', 'newer'),
      pulled('a', 'first'),
      pulled('gone', 'gone'),
      { id: 'broken', updatedAt: V1, payloadJson: '{' },
      { id: 'nameless', updatedAt: V1, payloadJson: '{}' },
      pulled('a', 'last'),
    ],
    deleted: ['gone', ''],
  });
  expect(await stored('gone')).toBe('deleted synced gone');
  expect(new Set((await foods.fetchWhere([])).map(({ name }) => name))).toEqual(new Set(['last', 'newer']));
  expect(onRemoteInsert.mock.calls).toEqual([[[expect.objectContaining({ name: 'last' })]]]);
});

test('observers see live payloads, the last changed first', async () => {
  const told: string[] = [];
  const end = foods
    .observeAll('updated_at')
    .subscribe((list) => told.push(list.map(({ name }) => name).join()));
  for (const [index, name] of ['x', 'y', 'z'].entries()) {
    surroundings.now = () => NOW + index;
    await foods.upsert({ customFoodId: name, name });
  }
  await vi.waitFor(() => expect(told.at(-1)).toBe('z,y,x'));
  await foods.softDelete('y');
  await vi.waitFor(() => expect(told.at(-1)).toBe('z,x'));
  end();
});
