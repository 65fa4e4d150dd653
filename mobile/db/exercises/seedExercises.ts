import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { PUBLISHED } from '@corvanta/shared/src/exercises/publishedStatuses.table';
import { createPauses } from '#/lib/turns/createPauses';
import { database } from '../database';
import { where } from '../record/clauses';
import { exerciseRows } from './exerciseRow';
import { type UpsertCounts, writeExercises } from './upsertExercises';

interface SeedOptions<Winner> {
  /** The records' JSON by their codes, as the file has it. */
  payloads?: ReadonlyMap<string, string>;
  /** Takes out published exercises that the new catalogue lacks. */
  replaceExisting: boolean;
  /** Asked when it is this seed's turn to write: whoever has overtaken it meanwhile. */
  findWinner: () => Winner | undefined;
}

const SLICE_ROWS = 100;

/** Writes a whole catalogue in one go, unless another has taken its place. A newer row than its own stays. */
export const seedExercises = <Winner = never>(
  exercises: readonly Exercise[],
  { payloads, replaceExisting, findWinner }: SeedOptions<Winner>,
): Promise<{ counts: UpsertCounts } | { winner: Winner }> =>
  database.write(async () => {
    const winner = findWinner();
    if (winner !== undefined) return { winner };
    const pause = createPauses();
    const counts: UpsertCounts = { inserted: 0, updated: 0 };
    for (let start = 0; start < exercises.length; start += SLICE_ROWS) {
      const { inserted, updated } = await writeExercises(exercises.slice(start, start + SLICE_ROWS), {
        keepNewer: true,
        ...(payloads && { payloads }),
      });
      counts.inserted += inserted;
      counts.updated += updated;
      await pause();
    }
    if (replaceExisting) await removeOthers(exercises);
    return { counts };
  });

/** People's own exercises stay, published or not: a pull brings only what is newer than the last one. */
async function removeOthers(exercises: readonly Exercise[]) {
  const gone = await database.fetchRaw<{ exercise_code: string }>(
    `SELECT exercise_code FROM exercises WHERE published_status = ? AND owner_user_id = ''
     AND exercise_code NOT IN (SELECT value FROM json_each(?))`,
    [PUBLISHED, JSON.stringify(exercises.map(({ exerciseCode }) => exerciseCode))],
  );
  if (gone.length === 0) return;
  const codes = gone.map((row) => row.exercise_code);
  const rows = await exerciseRows.query(where('exercise_code', 'in', codes)).fetch();
  await database.batch(rows.map((row) => row.prepareDestroyPermanently()));
}
