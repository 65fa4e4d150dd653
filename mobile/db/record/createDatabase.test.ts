import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { openSqlite } from '#/platform/database/database';
import { sanitizeLike, skip, sortBy, take, where, type Clause } from './clauses';
import type { Tables } from './columns';
import { createDatabase } from './createDatabase';
import type { Live } from './live';
import type { Schema } from './openWithSchema';

const notes = {
  columns: { note_id: 'text', title: 'text', stars: 'number?', is_pinned: 'boolean', body: 'text' },
  indexes: [['note_id']],
} as const;
const schema = { version: 1, tables: { notes, others: notes } };

const open = () => createDatabase({ schema, openSqlite: () => openSqlite('test'), random: Math.random });
let database = open();
beforeEach(() => {
  database = open();
});

type Note = { title: string; stars?: number | null; pinned?: boolean; body?: string };

const prepare = (...added: Note[]) =>
  added.map(({ title, stars = null, pinned = false, body = '' }) =>
    database.get('notes').prepareCreate((row) => {
      row.noteId = `id-${title}`;
      row.title = title;
      row.stars = stars;
      row.isPinned = pinned;
      row.body = body;
    }),
  );
const add = (...added: Note[]) => database.write(() => database.batch(prepare(...added)));
const find = async (title: string) => {
  const [row] = await database
    .get('notes')
    .query(where('title', '=', title))
    .fetch();
  if (!row) throw new Error(`no note ${title}`);
  return row;
};
const titles = async (...clauses: Clause<'title' | 'stars' | 'is_pinned'>[]) =>
  (
    await database
      .get('notes')
      .query(...clauses)
      .fetch()
  ).map(({ title }) => title);

describe('writing', () => {
  test('a failure anywhere in a write undoes all of it, and the next write goes on', async () => {
    await add({ title: 'a' });
    const failing = database.write(async () => {
      const row = await find('a');
      await row.update((change) => (change.title = 'changed'));
      await database.batch([row.prepareDestroyPermanently()]);
      throw new Error('no');
    });
    await expect(failing).rejects.toThrow('no');
    await add({ title: 'b' });
    expect(await titles()).toEqual(['a', 'b']);
  });

  test('writers take turns: each sees what the one before it left', async () => {
    await add({ title: 'count', stars: 0 });
    await Promise.all(
      Array.from({ length: 20 }, () =>
        database.write(async () => {
          const row = await find('count');
          await row.update((change) => (change.stars = (row.stars ?? 0) + 1));
        }),
      ),
    );
    expect((await find('count')).stars).toBe(20);
  });

  test('a change outside a write is refused', async () => {
    await add({ title: 'a' });
    const row = await find('a');
    await expect(row.update((change) => (change.title = 'b'))).rejects.toThrow('database.write');
  });

  test('one batch takes thousands of creates, updates and destroys of several kinds', async () => {
    await add(...Array.from({ length: 2500 }, (_, index) => ({ title: `n${index}`, stars: index })));
    const rows = await database.get('notes').query(sortBy('stars')).fetch();
    await database.write(() =>
      database.batch(
        rows.flatMap((row, index) => {
          if (index % 5 === 0) return row.prepareDestroyPermanently();
          const starred = row.prepareUpdate((change) => (change.stars = -index));
          // The second change of a row is merged into its first.
          return index % 5 === 1 ? [starred, row.prepareUpdate((change) => (change.stars = 7))] : starred;
        }),
      ),
    );
    expect(await database.get('notes').query().fetchCount()).toBe(2000);
    expect(
      await database
        .get('notes')
        .query(where('stars', '=', 7))
        .fetchCount(),
    ).toBe(500);
    expect((await find('n2499')).stars).toBe(-2499);
  });

  test.each([
    ['of the wrong kind', '{"title": null, "stars": "five", "isPinned": "yes", "body": {"a": 1}}'],
    ['too large to be read again', '{"stars": 9223372036854775808}'],
    ['that is not exact', '{"stars": -9007199254740993}'],
  ])('a value %s becomes the empty value and does not cost the row', async (_, json) => {
    const broken = JSON.parse(json);
    await database.write(() =>
      database.batch([database.get('notes').prepareCreate((row) => Object.assign(row, broken))]),
    );
    const [row] = await database.get('notes').query().fetch();
    expect(row).toMatchObject({ noteId: '', title: '', stars: null, isPinned: false, body: '' });
  });
});

test.each<[string, Clause<'title' | 'stars' | 'is_pinned'>[], string[]]>([
  ['equal', [where('title', '=', 'pear')], ['pear']],
  ['equal to null', [where('stars', '=', null)], ['fig']],
  ['unequal, null included', [where('stars', '!=', 2)], ['apple', 'fig', 'plum']],
  ['a flag', [where('is_pinned', '=', true)], ['plum']],
  ['at least', [where('stars', '>=', 2)], ['pear', 'plum']],
  ['one of a list', [where('title', 'in', ['plum', 'apple', 'none'])], ['apple', 'plum']],
  ['one of an empty list', [where('title', 'in', [])], []],
  [
    'one of more than SQLite can bind',
    [
      where(
        'stars',
        'in',
        Array.from({ length: 40_000 }, (_, i) => i + 2),
      ),
    ],
    ['pear', 'plum'],
  ],
  ['a pattern', [where('title', 'like', `%${sanitizeLike('p_l')}%`)], ['apple']],
  ['sorted, skipped and taken', [sortBy('stars', 'desc'), skip(1), take(2)], ['pear', 'apple']],
  ['skipped without an end', [sortBy('title'), skip(3)], ['plum']],
  ['none taken', [take(0)], []],
])('a query finds %s', async (_, clauses, expected) => {
  await add(
    { title: 'apple', stars: 1 },
    { title: 'fig' },
    { title: 'pear', stars: 2 },
    { title: 'plum', stars: 3, pinned: true },
  );
  expect(await titles(...clauses)).toEqual(expected);
  expect(
    await database
      .get('notes')
      .query(...clauses)
      .fetchCount(),
  ).toBe(expected.length);
});

describe('live queries', () => {
  const ends: (() => void)[] = [];
  afterEach(() => ends.splice(0).forEach((end) => end()));

  /** Collects what a live query tells. */
  function watch<Value>(live: Live<Value>) {
    const told: Value[] = [];
    ends.push(live.subscribe((value) => told.push(value)));
    return told;
  }
  const pinned = () =>
    watch(
      database
        .get('notes')
        .query(where('is_pinned', '=', true), sortBy('stars'))
        .observeWithColumns(['title'])
        .map((rows) => rows.map(({ title }) => title).join()),
    );
  /**
   * Makes another write that is certainly reported. When its report has come, no further report of the earlier one
   * can follow.
   */
  const settle = async (told: string[]) => {
    await add({ title: 'last', pinned: true, stars: 99 });
    await vi.waitFor(() => expect(told.at(-1)).toMatch(/last$/));
    return told.slice(0, -1);
  };

  test.each<[string, () => Promise<unknown>, string[]]>([
    ['a row enters', () => database.batch(prepare({ title: 'c', pinned: true, stars: 3 })), ['a,b,c']],
    ['another row is added', () => database.batch(prepare({ title: 'c' })), []],
    ['a row leaves', async () => (await find('a')).update((row) => (row.isPinned = false)), ['b']],
    [
      'a row is destroyed',
      async () => database.batch([(await find('a')).prepareDestroyPermanently()]),
      ['b'],
    ],
    ['an observed column changes', async () => (await find('a')).update((row) => (row.title = 'z')), ['z,b']],
    ['the order changes', async () => (await find('a')).update((row) => (row.stars = 9)), ['b,a']],
    ['another column changes', async () => (await find('a')).update((row) => (row.body = 'x')), []],
    ['the same value is written', async () => (await find('a')).update((row) => (row.title = 'a')), []],
    ['a row outside changes', async () => (await find('out')).update((row) => (row.title = 'x')), []],
    [
      'a row outside comes in',
      async () => (await find('out')).update((row) => (row.isPinned = true)),
      ['out,a,b'],
    ],
    ['raw SQL changes rows', () => database.execute('DELETE FROM notes'), ['']],
  ])('when %s', async (_, change, expected) => {
    await add(
      { title: 'a', pinned: true, stars: 1 },
      { title: 'b', pinned: true, stars: 2 },
      { title: 'out' },
    );
    const told = pinned();
    await vi.waitFor(() => expect(told).toEqual(['a,b']));
    await database.write(change);
    expect((await settle(told)).slice(1)).toEqual(expected);
  });

  test('a change during a reading is told after it', async () => {
    const slow = async () => {
      const sqlite = await openSqlite('slow');
      const all: typeof sqlite.all = async (sql, args) => {
        const rows = await sqlite.all(sql, args);
        await new Promise(setImmediate); // as on a phone, an answer is older than its arrival
        return rows as never;
      };
      return { ...sqlite, all };
    };
    database = createDatabase({ schema, openSqlite: slow, random: Math.random });
    await add({ title: 'a', pinned: true, stars: 1 });
    const told = pinned();
    await vi.waitFor(() => expect(told).toEqual(['a']));
    const a = await find('a');
    const [b] = prepare({ title: 'b', pinned: true, stars: 2 });
    if (!b) throw new Error('nothing prepared');
    await database.write(() => database.batch([a.prepareUpdate((row) => (row.title = 'A')), b]));
    await database.write(() => database.batch([{ ...b, change: 'update', values: { title: 'B' } }]));
    await vi.waitFor(() => expect(told.at(-1)).toBe('A,B'));
  });

  test('a skipping query notices rows that shift it', async () => {
    await add({ title: 'a' }, { title: 'b' }, { title: 'c' });
    const told = watch(
      database.get('notes').query(sortBy('title'), skip(1), take(1)).observeWithColumns(['title']),
    );
    await vi.waitFor(() => expect(told).toHaveLength(1));
    await database.write(async () => database.batch([(await find('a')).prepareDestroyPermanently()]));
    await vi.waitFor(() => expect(told.at(-1)?.[0]?.title).toBe('c'));
  });

  test('a value made of many rows is told again when it has changed', async () => {
    await add({ title: 'a', stars: 2 }, { title: 'b', stars: 3 }, { title: 'c', stars: 9, pinned: true });
    const told: unknown[] = [];
    const end = database
      .get('notes')
      .query(where('is_pinned', '=', false))
      .observeValue<number>('sum(stars)', ['stars'])
      .subscribe((sum) => told.push(sum));
    await vi.waitFor(() => expect(told).toEqual([5]));
    await database.write(async () => (await find('b')).update((row) => (row.stars = 4)));
    await vi.waitFor(() => expect(told).toEqual([5, 6]));
    await database.write(async () => (await find('c')).update((row) => (row.title = 'd')));
    await database.write(async () => database.batch([(await find('a')).prepareDestroyPermanently()]));
    await vi.waitFor(() => expect(told).toEqual([5, 6, 4]));
    end();
  });

  test('a failure is passed on and ends the observation', async () => {
    await add({ title: 'a' });
    const next = vi.fn<(rows: unknown) => void>();
    const fail = vi.fn<(failure: unknown) => void>();
    ends.push(database.get('notes').query().observeWithColumns(['title']).subscribe(next, fail));
    await vi.waitFor(() => expect(next).toHaveBeenCalledOnce());
    await database.write(() => database.execute('DROP TABLE notes'));
    await vi.waitFor(() => expect(fail).toHaveBeenCalledOnce());
  });
});

describe('opening', () => {
  const one = { version: 1, tables: { notes: { columns: { title: 'text' } } } } as const;
  const two = {
    version: 2,
    tables: {
      notes: { columns: { title: 'text', stars: 'number' }, indexes: [['stars']] },
      others: { columns: { title: 'text' } },
    },
  } as const;

  beforeEach(() => vi.stubEnv('CORVANTA_DATABASE_FOLDER', mkdtempSync(join(tmpdir(), 'records-'))));
  afterEach(() => {
    vi.unstubAllEnvs();
    vi.restoreAllMocks();
  });

  test('an older file gets what it lacks and keeps its rows and marks; an older app leaves it alone', async () => {
    const openAs = <T extends Tables>(described: Schema<T>) =>
      createDatabase({ schema: described, openSqlite: () => openSqlite('a'), random: Math.random });
    const old = openAs(one);
    await old.write(async () => {
      await old.batch([old.get('notes').prepareCreate((row) => (row.title = 'kept'))]);
      await old.marks.set('pulled', 'yesterday');
    });
    for (let start = 0; start < 2; start += 1) {
      const now = openAs(two);
      expect(await now.get('notes').query().fetch()).toMatchObject([{ title: 'kept', stars: 0 }]);
      expect(await now.get('others').query().fetchCount()).toBe(0);
      expect(await now.marks.get('pulled')).toBe('yesterday');
    }
    vi.spyOn(console, 'error').mockReturnValue();
    await expect(openAs(one).open()).rejects.toThrow('update Corvanta');
  });

  test('a failure is logged and told, and opening can be tried again', async () => {
    const log = vi.spyOn(console, 'error').mockReturnValue();
    const busy = new Error('busy');
    const openFile = vi
      .fn<() => ReturnType<typeof openSqlite>>(() => openSqlite('a'))
      .mockRejectedValueOnce(busy);
    const late = createDatabase({ schema: one, openSqlite: openFile, random: Math.random });
    const shown = vi.fn<(rows: unknown[]) => void>();
    const opening = late.open();
    late.get('notes').query().observeWithColumns(['title']).subscribe(shown);
    await expect(opening).rejects.toBe(busy);
    expect(log).toHaveBeenCalledWith(expect.any(String), busy);
    await late.open();
    expect(await late.get('notes').query().fetchCount()).toBe(0);
    // What was on screen during the failure doesn't stay empty.
    await vi.waitFor(() => expect(shown).toHaveBeenCalledWith([]));
  });

  test('a connection that has lost its file is opened anew, what waited is written, and what was being read is read again', async () => {
    let isLost = false;
    const closed = Promise.withResolvers<void>();
    const openFile = async () => {
      const sqlite = await openSqlite('a');
      const lose = () => {
        throw new Error('Error code 10: disk I/O error');
      };
      const isOld = !isLost;
      return {
        ...sqlite,
        run: async (...call: Parameters<typeof sqlite.run>) =>
          isLost && isOld ? lose() : sqlite.run(...call),
        all: async <Row extends object>(...call: Parameters<typeof sqlite.all>) => {
          if (!isLost || !isOld) return sqlite.all<Row>(...call);
          await closed.promise;
          throw new Error('Statement not found');
        },
        close: () => sqlite.close().then(closed.resolve),
      };
    };
    const idle = createDatabase({ schema: one, openSqlite: openFile, random: Math.random });
    const notes = idle.get('notes');
    const shown = vi.fn<(titles: string[]) => void>();
    notes
      .query()
      .observeWithColumns(['title'])
      .subscribe((rows) => shown(rows.map(({ title }) => title)));
    await vi.waitFor(() => expect(shown).toHaveBeenLastCalledWith([]));
    isLost = true;
    const reading = notes.query().fetch();
    await idle.write(() => idle.batch([notes.prepareCreate((row) => (row.title = 'late'))]));
    await expect(reading).resolves.toBeDefined();
    await vi.waitFor(() => expect(shown).toHaveBeenLastCalledWith(['late']));
    expect(await notes.query().fetchCount()).toBe(1);
  });

  test('a schema that could not be written, as on a full disk, is written when opening is tried again', async () => {
    vi.spyOn(console, 'error').mockReturnValue();
    let isFull = true;
    const openFile = async () => {
      const sqlite = await openSqlite('a');
      const exec: typeof sqlite.exec = (sql) =>
        sqlite.exec(isFull ? sql.replace('COMMIT', 'INSERT INTO full_disk') : sql);
      return { ...sqlite, exec };
    };
    const late = createDatabase({ schema: one, openSqlite: openFile, random: Math.random });
    await expect(late.open()).rejects.toThrow();
    isFull = false;
    await late.open();
    expect(await late.get('notes').query().fetchCount()).toBe(0);
  });
});
