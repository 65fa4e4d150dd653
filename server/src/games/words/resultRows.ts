import type { WordsLeaderboard, WordsRecord } from '@corvanta/shared/src/games/words/WordsStanding';
import type { CorvantaWordsLeaderboardSortEnum } from '@corvanta/shared/src/api/valueSets/corvantaWordsLeaderboardSortEnum.generated';
import type { ServerContext } from '../../context.ts';
import { oncePerServer } from '../../database/oncePerServer.ts';
import { openPlayers } from './players.ts';
import { isBot, type StoredGame } from './StoredGame.ts';

export const resultRowsSchema = `
  CREATE TABLE IF NOT EXISTS word_results (
    user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    game_id TEXT NOT NULL,
    ended_at INTEGER NOT NULL,
    is_between_people INTEGER NOT NULL,
    is_won INTEGER NOT NULL,
    score INTEGER NOT NULL,
    best_word TEXT,
    best_word_score INTEGER NOT NULL,
    PRIMARY KEY (user_id, game_id)
  ) STRICT;
  CREATE INDEX IF NOT EXISTS word_results_by_end ON word_results (ended_at) WHERE is_between_people;`;

const WEEK_MS = 7 * 24 * 60 * 60 * 1000;
const MOST_PLACES = 100;

const RECORD = 'count(*) AS games, sum(is_won) AS wins, sum(score) AS totalScore, max(score) AS bestGame';
// SQLite takes the word from the row that has the highest score.
const BEST = 'SELECT user_id, best_word AS bestWord, max(best_word_score) AS bestWordScore FROM word_results';

const ORDER = {
  wins: 'wins DESC, games',
  totalScore: 'totalScore DESC',
  bestGame: 'bestGame DESC',
  bestWord: 'bestWordScore DESC',
} satisfies Record<CorvantaWordsLeaderboardSortEnum, string>;

/** What people have reached in games that are over. */
export const openResultRows = oncePerServer((context: ServerContext) => {
  const { database, now } = context;
  const players = openPlayers(context);
  const keep = database.prepare('INSERT OR IGNORE INTO word_results VALUES (?, ?, ?, ?, ?, ?, ?, ?)');
  const rank = Object.fromEntries(
    Object.entries(ORDER).map(([sort, order]) => [
      sort,
      database.prepare(`
        SELECT * FROM (SELECT user_id, ${RECORD} FROM word_results
          WHERE is_between_people AND ended_at > :since GROUP BY user_id)
        JOIN (${BEST} WHERE is_between_people AND ended_at > :since GROUP BY user_id) USING (user_id)
        ORDER BY ${order}, user_id`),
    ]),
  );
  const findOwn = database.prepare(`SELECT ${RECORD} FROM word_results WHERE user_id = ?`);
  const findBest = database.prepare(`${BEST} WHERE user_id = ?`);
  const listOwn = database.prepare(
    'SELECT is_won FROM word_results WHERE user_id = ? ORDER BY ended_at DESC',
  );

  const toRecord = (row: Record<string, unknown>): WordsRecord => ({
    games: Number(row.games ?? 0),
    wins: Number(row.wins ?? 0),
    totalScore: Number(row.totalScore ?? 0),
    bestGame: Number(row.bestGame ?? 0),
    bestWord: typeof row.bestWord === 'string' ? row.bestWord : null,
    bestWordScore: Number(row.bestWordScore ?? 0),
  });

  return {
    keep({ gameId, players: seats, winnerSeats, moves }: StoredGame) {
      const isBetweenPeople = seats.filter((player) => !isBot(player)).length > 1;
      for (const [seat, { userId, score }] of seats.entries()) {
        if (!userId) continue;
        const [word] = moves
          .filter((move) => move.seat === seat)
          .flatMap(({ words }) => words)
          .toSorted((one, other) => other.score - one.score);
        const isWon = Number(winnerSeats.includes(seat));
        const bestWord = [word?.word ?? null, word?.score ?? 0] as const;
        keep.run(userId, gameId, now(), Number(isBetweenPeople), isWon, score, ...bestWord);
      }
    },

    rank(callerId: string, sort: CorvantaWordsLeaderboardSortEnum, isWeek: boolean): WordsLeaderboard {
      const rows = (rank[sort]?.all({ since: isWeek ? now() - WEEK_MS : 0 }) ?? [])
        .filter(({ user_id: id }) => !players.areApart(callerId, String(id)))
        .slice(0, MOST_PLACES);
      const valueOf = (row: Record<string, unknown>) => row[sort === 'bestWord' ? 'bestWordScore' : sort];
      const streak = listOwn.all(callerId).findIndex((row) => !row.is_won);
      const own = toRecord({ ...findOwn.get(callerId), ...findBest.get(callerId) });
      return {
        standings: rows.map((row) => ({
          ...toRecord(row),
          rank: rows.findIndex((other) => valueOf(other) === valueOf(row)) + 1,
          isYou: row.user_id === callerId,
          profile: players.toProfile(callerId, { userId: String(row.user_id) }),
        })),
        own: { ...own, streak: streak < 0 ? own.games : streak },
      };
    },
  };
});
