import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { PUBLISHED } from '@corvanta/shared/src/training/exercises/publishedStatuses.table';
import { createPauses } from '#/lib/turns/createPauses';
import { database } from '../database';
import { localSchema } from '../schema';
import { dedupeKeepLastByKey } from '../dedupeKeepLastByKey';
import { countExercises } from './localExercises';
import {
  readStoredExercises,
  type StoredExercises,
  type UpsertCounts,
  writeExercises,
} from './upsertExercises';

interface SeedOptions<Winner> {
  /** The records' JSON by their codes, as the file has it. */
  payloads?: ReadonlyMap<string, string>;
  /** Takes out published exercises that the new catalogue lacks. */
  replaceExisting: boolean;
  /** Called when this seed may write, to find a newer one that has overtaken it. */
  findWinner: () => Winner | undefined;
}

const SLICE_ROWS = 100;

/** The columns that the catalogue fills. It comes from a file, so no pull would fill them again. */
const SEEDED_COLUMNS = 'exercises.seeded_columns';
const COLUMNS = Object.keys(localSchema.tables.exercises.columns).join();

/**
 * How many exercises are on the device. Returns 0 while the table has columns that the catalogue hasn't filled yet.
 */
export const countSeededExercises = async () =>
  (await database.marks.get(SEEDED_COLUMNS)) === COLUMNS ? countExercises() : 0;

/**
 * Writes a whole catalogue at once, unless a newer one has been written. Rows that are newer than the catalogue
 * stay.
 */
export const seedExercises = <Winner = never>(
  exercises: readonly Exercise[],
  { payloads, replaceExisting, findWinner }: SeedOptions<Winner>,
): Promise<{ counts: UpsertCounts } | { winner: Winner }> =>
  database.write(async () => {
    const winner = findWinner();
    if (winner !== undefined) return { winner };
    const stored = await readStoredExercises();
    const distinct = dedupeKeepLastByKey(exercises, ({ exerciseCode }) => exerciseCode);
    const pause = createPauses();
    const counts: UpsertCounts = { inserted: 0, updated: 0 };
    for (let start = 0; start < distinct.length; start += SLICE_ROWS) {
      const { inserted, updated } = await writeExercises(distinct.slice(start, start + SLICE_ROWS), stored, {
        keepNewer: true,
        ...(payloads && { payloads }),
      });
      counts.inserted += inserted;
      counts.updated += updated;
      await pause();
    }
    if (replaceExisting) await removeOthers(stored, distinct);
    await database.marks.set(SEEDED_COLUMNS, COLUMNS);
    return { counts };
  });

/** People's own exercises stay, because a pull only brings what changed since the last one. */
async function removeOthers(stored: StoredExercises, exercises: readonly Exercise[]) {
  const wanted = new Set(exercises.map(({ exerciseCode }) => exerciseCode));
  const gone = [...stored.values()].filter(
    ({ exerciseCode, publishedStatus, ownerUserId }) =>
      publishedStatus === PUBLISHED && ownerUserId === '' && !wanted.has(exerciseCode),
  );
  await database.batch(gone.map((row) => row.prepareDestroyPermanently()));
}
