import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import type { ServerContext } from '../../context.ts';
import { openClaps } from '../../reactions/claps.ts';
import { openComments } from '../../reactions/comments.ts';
import type { SyncRow } from '../../sync/SyncRow.ts';
import { openWorkoutResults } from './workoutResults.ts';
import { oncePerServer } from '../../database/oncePerServer.ts';

const SERVER_FIELDS = [
  'workoutAchievements',
  'workoutSummary',
  'muscleUsage',
  'userClaps',
  'totalClaps',
  'commentCount',
] as const satisfies (keyof Workout)[];

/** A log as its device wrote it: what the server once added comes back with the next edit, when it no longer holds. */
export function withoutServerFields(sent: Record<string, unknown>): Record<string, unknown> {
  if (sent.workoutType !== 'Log') return sent;
  const record = { ...sent };
  for (const field of SERVER_FIELDS) delete record[field];
  return record;
}

/** Adds what the server knows about a workout to its record. */
export const openServerFields = oncePerServer((context: ServerContext) => {
  const results = openWorkoutResults(context);
  const claps = openClaps(context);
  const comments = openComments(context);

  /** As JSON text, since most records are only passed on. */
  return ({ table, userId, id, payload }: SyncRow, readerId = userId): string => {
    if (table !== 'workouts') return payload;
    const given = claps.read(id, readerId);
    const commentCount = comments.count(id, userId);
    const records = [
      payload,
      results.read(userId, id),
      given.totalClaps > 0 && JSON.stringify(given),
      commentCount > 0 && JSON.stringify({ commentCount }),
    ];
    const fields = records.flatMap((record) => (record ? record.slice(1, -1) : []));
    return `{${fields.join(',')}}`;
  };
});
