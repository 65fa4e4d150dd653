import {
  achievementsOf,
  type EarlierTraining,
} from '@corvanta/shared/src/training/workout-summary/achievementsOf';
import { doneSets } from '@corvanta/shared/src/training/workout/sets/doneSets';
import { readWorkout } from '@corvanta/shared/src/training/workout/readWorkout';
import { summarizeMuscleUsage } from '@corvanta/shared/src/training/exercises/summarizeMuscleUsage';
import { summarizeWorkoutTotals } from '@corvanta/shared/src/training/workout/sets/volume';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { getResolvedWorkoutExerciseCode } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import type { ServerContext } from '../../context.ts';
import { type FinishedLog, openExerciseRecords } from '../exercises/exerciseRecords.ts';
import { findVisibleExercise } from '../exercises/ownExercises.ts';
import { openSyncRows } from '../../sync/syncRows.ts';
import { oncePerServer } from '../../database/oncePerServer.ts';

export const workoutResultsSchema = `
  CREATE TABLE IF NOT EXISTS workout_results (
    user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    workout_id TEXT NOT NULL,
    ended_at TEXT NOT NULL,
    volume REAL NOT NULL,
    results TEXT NOT NULL,
    PRIMARY KEY (user_id, workout_id)
  ) STRICT;
  CREATE INDEX IF NOT EXISTS workout_results_by_end ON workout_results (user_id, ended_at, volume);`;

/**
 * What finished logs came to, worked out from them and from the person's older ones. It is kept apart from the records
 * that devices send: they send it back with their next edit, when it no longer holds.
 */
export const openWorkoutResults = oncePerServer((context: ServerContext) => {
  const { database } = context;
  const rows = openSyncRows(context);
  const exerciseRecords = openExerciseRecords(context);
  const find = database.prepare('SELECT * FROM workout_results WHERE user_id = ? AND workout_id = ?');
  const forget = database.prepare('DELETE FROM workout_results WHERE user_id = ? AND workout_id = ?');
  const keep = database.prepare('INSERT OR REPLACE INTO workout_results VALUES (?, ?, ?, ?, ?)');
  const listSince = database.prepare(
    'SELECT workout_id FROM workout_results WHERE user_id = ? AND ended_at >= ?',
  );
  const sumUpEarlier = database.prepare(
    'SELECT count(*) AS count, max(volume) AS volume FROM workout_results WHERE user_id = ? AND ended_at < ?',
  );

  const musclesOf = (userId: string, entries: Workout['workoutData'] = []) =>
    summarizeMuscleUsage(
      entries.flatMap((entry) => {
        const code = getResolvedWorkoutExerciseCode(entry);
        const exercise = code ? findVisibleExercise(context, userId, code) : undefined;
        return { muscles: exercise?.exerciseMuscles, sets: entry.exerciseData ?? [] };
      }),
    );

  const workOut = (userId: string, log: FinishedLog, earlier: EarlierTraining) => {
    const read = readWorkout(log);
    const workoutData = doneSets(read.workoutData);
    return {
      workoutAchievements: achievementsOf({ workoutData }, earlier),
      workoutSummary: {
        ...summarizeWorkoutTotals(workoutData),
        estimatedDuration: read.workoutLogDuration ?? 0,
      },
      muscleUsage: musclesOf(userId, workoutData),
    } satisfies Partial<Workout>;
  };

  return {
    musclesOf,

    /** As JSON text. Undefined if it isn't a finished log. */
    read: (userId: string, workoutId: string): string | undefined => {
      const results = find.get(userId, workoutId)?.results;
      return typeof results === 'string' ? results : undefined;
    },

    /**
     * Works out anew what stored or deleted logs came to. Later logs may gain or lose records by that, so they are
     * checked again and sent to the devices if they changed.
     */
    followLogs(userId: string, workoutIds: readonly string[]) {
      const changed = new Set(exerciseRecords.followLogs(userId, workoutIds));
      const finished = new Map<string, FinishedLog>();
      const changedInstants: string[] = [];
      for (const workoutId of workoutIds) {
        const before = find.get(userId, workoutId);
        const log = exerciseRecords.findFinishedLog(userId, workoutId);
        forget.run(userId, workoutId);
        if (log) finished.set(workoutId, log);
        if (!changed.has(workoutId) && Boolean(before) === Boolean(log)) continue;
        if (before) changedInstants.push(String(before.ended_at));
        if (log) changedInstants.push(log.workoutLogEndedAt);
      }
      const [first] = changedInstants.sort();
      for (const { workout_id: id } of first ? listSince.all(userId, first) : []) {
        const log = exerciseRecords.findFinishedLog(userId, String(id));
        if (log) finished.set(log.workoutId, log);
      }

      const recordsBefore = exerciseRecords.openRecordsBefore(userId);
      const inTime = [...finished.values()].sort((a, b) =>
        a.workoutLogEndedAt < b.workoutLogEndedAt ? -1 : 1,
      );
      for (const log of inTime) {
        const { workoutId, workoutLogEndedAt: endedAt } = log;
        const earlier = sumUpEarlier.get(userId, endedAt);
        const results = workOut(userId, log, {
          recordsOf: (exerciseCode) => recordsBefore(exerciseCode, endedAt),
          workoutCount: Number(earlier?.count),
          mostVolume: Number(earlier?.volume),
        });
        const text = JSON.stringify(results);
        const before = find.get(userId, workoutId)?.results;
        if (before === text) continue;
        keep.run(userId, workoutId, endedAt, results.workoutSummary.totalVolume, text);
        const row = before ? rows.findLive(userId, 'workouts', workoutId) : undefined;
        if (row) rows.sendAgain(row);
      }
    },
  };
});
