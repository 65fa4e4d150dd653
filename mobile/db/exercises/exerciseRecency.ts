/*
 * Tells which exercises count as new or recently updated, in two forms: from the dates of one
 * exercise, and as SQL conditions on the table. The availability check runs both conditions to see
 * whether each would find a row.
 */
import { BROWSE_HIDDEN_EXERCISE_TYPE_CODES } from '@corvanta/shared/src/training/exercises/exerciseTypes.table';
import { database } from '../database';
import { surroundings } from '../surroundings';
import { allOf, BROWSABLE, type SqlCondition } from './exerciseConditions';

export const NEW_WINDOW_DAYS = 30;
export const UPDATED_WINDOW_DAYS = 7;
const DAY_MS = 86_400_000;

export type ExerciseRecency = 'new' | 'updated';
type Instant = string | number | Date | null | undefined;

export function getExerciseRecency(
  { createdAt, updatedAt }: { createdAt?: Instant; updatedAt?: Instant },
  now: Date = new Date(),
): ExerciseRecency | null {
  // A missing or unreadable date gives NaN, which fails both comparisons, and a future date has a
  // negative age, so neither counts.
  const isWithin = (instant: Instant, days: number) => {
    const age = (now.getTime() - new Date(instant ?? Number.NaN).getTime()) / DAY_MS;
    return age >= 0 && age <= days;
  };
  // New is tested first: created 10 days ago and updated 2 days ago gives 'new', while created 40
  // days ago and updated 2 days ago gives 'updated'.
  if (isWithin(createdAt, NEW_WINDOW_DAYS)) return 'new';
  return isWithin(updatedAt, UPDATED_WINDOW_DAYS) ? 'updated' : null;
}

/** An exercise is never both new and updated, because a new one hasn't been updated yet. */
export function recencyCondition(recency: ExerciseRecency, now = surroundings.now()): SqlCondition {
  const newSince = now - NEW_WINDOW_DAYS * DAY_MS;
  return recency === 'new'
    ? { sql: 'created_at > ?', args: [newSince] }
    : { sql: 'updated_at > ? AND created_at <= ?', args: [now - UPDATED_WINDOW_DAYS * DAY_MS, newSince] };
}

/** Whether each recency filter would find anything. */
export async function getRecencyFilterAvailability(): Promise<Record<ExerciseRecency, boolean>> {
  const has = async (recency: ExerciseRecency) => {
    // The hidden types are bound as one JSON argument, so the number of placeholders doesn't
    // depend on the length of the list.
    const { sql, args } = allOf([
      BROWSABLE,
      {
        sql: 'exercise_type_code NOT IN (SELECT value FROM json_each(?))',
        args: [JSON.stringify(BROWSE_HIDDEN_EXERCISE_TYPE_CODES)],
      },
      recencyCondition(recency),
    ]);
    const [found] = await database.fetchRaw(`SELECT 1 FROM exercises WHERE ${sql} LIMIT 1`, args);
    return found !== undefined;
  };
  const [isNew, isUpdated] = await Promise.all([has('new'), has('updated')]);
  return { new: isNew, updated: isUpdated };
}
