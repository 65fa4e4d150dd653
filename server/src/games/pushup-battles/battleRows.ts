import type { PushupBattleGameEnum } from '@corvanta/shared/src/api/valueSets/pushupBattleGameEnum.generated';
import type { PushupStanding } from '@corvanta/shared/src/people/PushupStanding';
import { getBattleGame, getPushupBattleResult } from '@corvanta/shared/src/training/workout/pushupBattle';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { requireAccount } from '../../account/accounts.ts';
import type { Change } from '../../database/Change.ts';
import { openChatPeople } from '../../chat/chatPeople.ts';
import type { Leaver, ServerContext } from '../../context.ts';
import { oncePerServer } from '../../database/oncePerServer.ts';
import { openProfiles } from '../../access/profiles.ts';
import { openSyncRows } from '../../sync/syncRows.ts';

export const battleRowsSchema = `
  CREATE TABLE IF NOT EXISTS battle_results (
    user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    workout_id TEXT NOT NULL,
    game TEXT NOT NULL,
    value REAL NOT NULL,
    ended_at INTEGER NOT NULL,
    PRIMARY KEY (user_id, workout_id)
  ) STRICT;
  CREATE INDEX IF NOT EXISTS battle_results_by_game ON battle_results (game, ended_at);`;

const WEEK_MS = 7 * 24 * 60 * 60 * 1000;
const MOST_PLACES = 100;
/** More than anybody has ever done, so that a wrong record doesn't lead the board for good. */
const MOST_VALUE = 200;

/** What people did in battles, by their own workouts: nobody writes another one's score. */
export const openBattleRows = oncePerServer((context: ServerContext) => {
  const { database, now } = context;
  const { toPublicProfile } = openProfiles(context);
  const people = openChatPeople(context);
  const forget = database.prepare('DELETE FROM battle_results WHERE user_id = ? AND workout_id = ?');
  const keep = database.prepare('INSERT INTO battle_results VALUES (?, ?, ?, ?, ?)');
  const list = database.prepare(`
    SELECT user_id, max(value) AS best, count(*) AS battles FROM battle_results
    WHERE game = ? AND ended_at > ? GROUP BY user_id ORDER BY best DESC, battles, user_id`);

  const findOthers = database.prepare(`
    SELECT sync_rows.user_id, row_id, payload FROM battle_results JOIN sync_rows
      ON table_name = 'workouts' AND row_id = workout_id AND sync_rows.user_id = battle_results.user_id
    WHERE battle_results.user_id <> :leaver AND instr(payload, :leaver)`);

  return {
    /** Whoever has been in a battle with somebody who leaves for good keeps its result, without the name. */
    withoutName({ userId: leaver }: Leaver) {
      for (const { user_id: userId, row_id: id, payload } of findOthers.all({ leaver })) {
        const workout = JSON.parse(String(payload)) as Workout;
        for (const one of workout.pushupBattleResult?.participants ?? []) {
          if (one.id === leaver) one.name = 'Somebody';
        }
        openSyncRows(context).put(String(userId), 'workouts', String(id), JSON.stringify(workout));
      }
    },

    follow(userId: string, changes: readonly Change[]) {
      for (const { id, before, after } of changes) {
        if (before?.includes('"pushupBattleResult"')) forget.run(userId, id);
        const own = after?.includes('"pushupBattleResult"') && readOwnLine(userId, after);
        if (own) keep.run(userId, id, own.game, own.value, own.endedAt);
      }
    },

    rank(callerId: string, game: PushupBattleGameEnum, period: 'week' | 'all'): PushupStanding[] {
      const rows = list
        .all(game, period === 'week' ? now() - WEEK_MS : 0)
        .filter(({ user_id: id }) => !people.hasBlocked(String(id), callerId))
        .slice(0, MOST_PLACES);
      return rows.map((row) => ({
        ...toPublicProfile(callerId, requireAccount(context, String(row.user_id))),
        // Equals share a place.
        rank: rows.findIndex(({ best }) => best === row.best) + 1,
        best: Number(row.best),
        battles: Number(row.battles),
      }));
    },
  };
});

/** Somebody's own line of a battle that they show: one that is over, and had others in it. */
function readOwnLine(userId: string, record: string) {
  const workout = JSON.parse(record) as Workout;
  const result = getPushupBattleResult(workout.pushupBattleResult);
  const own = result?.participants.find(({ id }) => id === userId);
  const endedAt = Date.parse(workout.workoutLogEndedAt ?? '');
  if (!result || !own?.isFinal || result.participants.length < 2 || Number.isNaN(endedAt)) return null;
  if (workout.showInFeed === false) return null;
  const game = getBattleGame(result);
  const value = game === 'FLAPPY_BURN' ? (own.score ?? 0) : own.reps;
  return value > 0 && value <= MOST_VALUE ? { game, value, endedAt } : null;
}
