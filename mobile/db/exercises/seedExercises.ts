import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { PUBLISHED } from '@corvanta/shared/src/exercises/publishedStatuses.table';
import { database } from '../database';
import { where } from '../record/clauses';
import { exerciseRows } from './exerciseRow';
import { type UpsertCounts, writeExercises } from './upsertExercises';

interface SeedOptions {
  /** Takes out published exercises that the new catalogue lacks. */
  replaceExisting: boolean;
  /** Asked when it is this seed's turn to write. */
  isOvertaken: () => boolean;
  /** Gives other work its turn between slices of rows. */
  nextTurn: () => Promise<void>;
}

const SLICE_ROWS = 100;

/** Writes a whole catalogue in one go; null when another one has taken its place. A newer row than its own stays. */
export const seedExercises = (
  exercises: readonly Exercise[],
  { replaceExisting, isOvertaken, nextTurn }: SeedOptions,
): Promise<UpsertCounts | null> =>
  database.write(async () => {
    if (isOvertaken()) return null;
    const counts: UpsertCounts = { inserted: 0, updated: 0 };
    for (let start = 0; start < exercises.length; start += SLICE_ROWS) {
      const { inserted, updated } = await writeExercises(exercises.slice(start, start + SLICE_ROWS), {
        keepNewer: true,
      });
      counts.inserted += inserted;
      counts.updated += updated;
      await nextTurn();
    }
    if (replaceExisting) await removeOthers(exercises);
    return counts;
  });

/** People's own exercises stay, published or not: a pull brings only what is newer than the last one. */
async function removeOthers(exercises: readonly Exercise[]) {
  const kept = new Set(exercises.map(({ exerciseCode }) => exerciseCode));
  const published = await database.fetchRaw<{ exercise_code: string }>(
    "SELECT exercise_code FROM exercises WHERE published_status = ? AND owner_user_id = ''",
    [PUBLISHED],
  );
  const gone = published.map((row) => row.exercise_code).filter((code) => !kept.has(code));
  const rows = gone.length > 0 ? await exerciseRows.query(where('exercise_code', 'in', gone)).fetch() : [];
  await database.batch(rows.map((row) => row.prepareDestroyPermanently()));
}
