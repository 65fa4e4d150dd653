import { openSqlite } from '#/platform/database/database';
import type { BenchJob } from '../../../scripts/benchJob.ts';
import { sortBy, where } from './clauses';
import { createDatabase } from './createDatabase';

/**
 * Each job runs through the record layer and as plain SQL over the same driver. The result is the ratio of the two
 * times.
 */
const ROWS = 10_000;
const LOOKUPS = 1000;
const WATCHERS = 20;

const table = {
  columns: {
    note_id: 'text',
    title: 'text',
    day: 'text',
    updated_at: 'number',
    deleted_at: 'number',
    minutes: 'number',
    payload: 'text',
  },
  indexes: [['note_id'], ['day']],
} as const;

const notes = Array.from({ length: ROWS }, (_, index) => ({
  noteId: `note-${index}`,
  title: `Note ${index}`,
  day: `day-${index % WATCHERS}`,
  updatedAt: index,
  payload: JSON.stringify({ index, text: 'x'.repeat(1000) }),
}));

/** A database and the connection under it. */
async function open() {
  const sqlite = await openSqlite('bench');
  const database = createDatabase({
    schema: { version: 1, tables: { notes: table } },
    openSqlite: () => Promise.resolve(sqlite),
    random: Math.random,
  });
  await database.open();
  return { sqlite, database, rows: database.get('notes') };
}
type Opened = Awaited<ReturnType<typeof open>>;

const writeThroughLayer = ({ database, rows }: Opened) =>
  database.write(() =>
    database.batch(notes.map((note) => rows.prepareCreate((row) => void Object.assign(row, note)))),
  );

async function writePlainly({ sqlite }: Opened) {
  const size = 400;
  const places = Array.from({ length: size }, () => '(?, ?, ?, ?, ?, 0, 0, ?)').join(', ');
  await sqlite.exec('BEGIN');
  for (let start = 0; start < ROWS; start += size) {
    await sqlite.run(
      `INSERT INTO notes VALUES ${places}`,
      notes
        .slice(start, start + size)
        .flatMap(({ noteId, title, day, updatedAt, payload }) => [
          noteId,
          noteId,
          title,
          day,
          updatedAt,
          payload,
        ]),
    );
  }
  await sqlite.exec('COMMIT');
}

async function timeOf(work: () => Promise<unknown>): Promise<number> {
  const started = performance.now();
  await work();
  return performance.now() - started;
}

/** Runs both ways alternately, several times, so that a busy machine slows both equally. */
async function ratioOf(layer: () => Promise<unknown>, plain: () => Promise<unknown>): Promise<number> {
  let layerTime = Infinity;
  let plainTime = Infinity;
  for (let round = 0; round < 5; round += 1) {
    plainTime = Math.min(plainTime, await timeOf(plain));
    layerTime = Math.min(layerTime, await timeOf(layer));
  }
  return layerTime / plainTime;
}

async function withRows(measure: (opened: Opened) => Promise<number>): Promise<number> {
  const opened = await open();
  await writeThroughLayer(opened);
  const ratio = await measure(opened);
  await opened.sqlite.close();
  return ratio;
}

/** One live query for each day, all of which return the same kind of rows. */
async function watchDays({ rows }: Opened) {
  let waiting = WATCHERS;
  let allTold = () => {};
  const nextRound = () =>
    new Promise<void>((resolve) => {
      waiting = WATCHERS;
      allTold = resolve;
    });
  const firstRound = nextRound();
  const ends = Array.from({ length: WATCHERS }, () =>
    rows
      .query(where('day', '=', 'day-0'), sortBy('updated_at'))
      .observeWithColumns(['title'])
      .subscribe(() => {
        waiting -= 1;
        if (waiting === 0) allTold();
      }),
  );
  await firstRound;
  return { nextRound, end: () => ends.forEach((end) => end()) };
}

/** One change that every live query reports. As plain SQL it is one update and as many selects. */
async function measureLiveQueries(opened: Opened): Promise<number> {
  const { database, rows, sqlite } = opened;
  const watched = await watchDays(opened);
  let count = 0;
  const ratio = await ratioOf(
    async () => {
      const told = watched.nextRound();
      await database.write(async () => {
        const [row] = await rows.query(where('note_id', '=', 'note-0')).fetch();
        await row?.update((change) => (change.title = `Title ${(count += 1)}`));
      });
      await told;
    },
    async () => {
      await sqlite.all('SELECT * FROM notes WHERE note_id = ?', ['note-0']);
      await sqlite.run('UPDATE notes SET title = ? WHERE note_id = ?', [`Plain ${(count += 1)}`, 'note-0']);
      for (let query = 0; query < WATCHERS; query += 1) {
        await sqlite.all('SELECT * FROM notes WHERE day = ? ORDER BY updated_at', ['day-0']);
      }
    },
  );
  watched.end();
  return ratio;
}

export const jobs: BenchJob[] = [
  {
    name: 'record layer over plain SQL, writing 10,000 rows',
    atMost: 1.3,
    run: async () => {
      const clear = ({ sqlite }: Opened) => sqlite.exec('DELETE FROM notes');
      const opened = await open();
      const emptied = (write: (opened: Opened) => Promise<unknown>) => async () => {
        await clear(opened);
        await write(opened);
      };
      const ratio = await ratioOf(emptied(writeThroughLayer), emptied(writePlainly));
      await opened.sqlite.close();
      return ratio;
    },
  },
  {
    name: 'record layer over plain SQL, reading 10,000 rows',
    atMost: 1.3,
    run: () =>
      withRows(({ rows, sqlite }) =>
        ratioOf(
          () => rows.query().fetch(),
          () => sqlite.all('SELECT * FROM notes', []),
        ),
      ),
  },
  {
    name: 'record layer over plain SQL, 1,000 look-ups by id',
    atMost: 1.3,
    run: () =>
      withRows(({ rows, sqlite }) =>
        ratioOf(
          async () => {
            for (const { noteId } of notes.slice(0, LOOKUPS)) {
              await rows.query(where('note_id', '=', noteId)).fetch();
            }
          },
          async () => {
            for (const { noteId } of notes.slice(0, LOOKUPS)) {
              await sqlite.all('SELECT * FROM notes WHERE note_id = ?', [noteId]);
            }
          },
        ),
      ),
  },
  {
    name: 'record layer over plain SQL, one change seen by 20 live queries',
    atMost: 1.3,
    run: () => withRows(measureLiveQueries),
  },
];
