import type { ServerContext } from '../../context.ts';
import { inTransaction } from '../../database/inTransaction.ts';
import { oncePerServer } from '../../database/oncePerServer.ts';
import { Refusal } from '../../api/refusal.ts';
import type { StoredGame } from './StoredGame.ts';

export const gameRowsSchema = `
  CREATE TABLE IF NOT EXISTS word_games (
    game_id TEXT PRIMARY KEY,
    status TEXT NOT NULL,
    is_open INTEGER NOT NULL,
    wakes_at INTEGER,
    changed_at INTEGER NOT NULL,
    game TEXT NOT NULL
  ) STRICT;
  CREATE INDEX IF NOT EXISTS word_games_by_wake ON word_games (wakes_at) WHERE wakes_at IS NOT NULL;
  CREATE INDEX IF NOT EXISTS word_games_open ON word_games (changed_at) WHERE is_open AND status = 'LOBBY';
  CREATE TABLE IF NOT EXISTS word_game_people (
    user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    game_id TEXT NOT NULL REFERENCES word_games ON DELETE CASCADE,
    PRIMARY KEY (user_id, game_id)
  ) STRICT;`;

const MOST_FINISHED = 50;
const MOST_OPEN = 30;
/** Nobody waits longer for strangers. */
const OPEN_MS = 3 * 24 * 60 * 60 * 1000;

export const openGameRows = oncePerServer((context: ServerContext) => {
  const { database } = context;
  const find = database.prepare('SELECT game FROM word_games WHERE game_id = ?');
  const put = database.prepare(`
    INSERT INTO word_games VALUES (:id, :status, :isOpen, :wakesAt, :changedAt, :game)
    ON CONFLICT DO UPDATE SET status = :status, is_open = :isOpen, wakes_at = :wakesAt, changed_at = :changedAt,
      game = :game`);
  const remove = database.prepare('DELETE FROM word_games WHERE game_id = ?');
  const forgetPeople = database.prepare('DELETE FROM word_game_people WHERE game_id = ?');
  const addPerson = database.prepare('INSERT INTO word_game_people VALUES (?, ?)');
  const listOwn = database.prepare(`
    SELECT game FROM word_game_people JOIN word_games USING (game_id)
    WHERE user_id = ? AND status <> 'FINISHED' ORDER BY changed_at DESC`);
  const listAll = database.prepare(
    'SELECT game FROM word_game_people JOIN word_games USING (game_id) WHERE user_id = ?',
  );
  const listFinished = database.prepare(`
    SELECT game FROM word_game_people JOIN word_games USING (game_id)
    WHERE user_id = ? AND status = 'FINISHED' ORDER BY changed_at DESC LIMIT ${MOST_FINISHED}`);
  const listOpen = database.prepare(`
    SELECT game FROM word_games WHERE is_open AND status = 'LOBBY' AND changed_at > ?
    ORDER BY changed_at DESC LIMIT ${MOST_OPEN}`);
  const listDue = database.prepare('SELECT game FROM word_games WHERE wakes_at <= ? ORDER BY wakes_at');
  const findNext = database.prepare(
    'SELECT min(wakes_at) AS next FROM word_games WHERE wakes_at IS NOT NULL',
  );

  const read = (row: Record<string, unknown>) => JSON.parse(String(row.game)) as StoredGame;

  return {
    find(gameId: string): StoredGame | undefined {
      const row = find.get(gameId);
      return row && read(row);
    },

    save(game: StoredGame) {
      const { gameId: id, status, isOpen, wakesAt, players, invitedIds } = game;
      game.changedAt = context.now();
      inTransaction(context, () => {
        const { changedAt } = game;
        put.run({ id, status, isOpen: Number(isOpen), wakesAt, changedAt, game: JSON.stringify(game) });
        forgetPeople.run(id);
        const invited = status === 'LOBBY' ? invitedIds : [];
        const people = new Set([...players.flatMap(({ userId }) => userId ?? []), ...invited]);
        for (const userId of people) addPerson.run(userId, id);
      });
    },

    remove: (gameId: string) => void remove.run(gameId),

    /** The games that somebody plays or is invited to, those that they have finished, and those that anybody may join. */
    list(userId: string): StoredGame[] {
      const own = [...listOwn.all(userId), ...listFinished.all(userId)].map(read);
      const known = new Set(own.map(({ gameId }) => gameId));
      const open = listOpen.all(context.now() - OPEN_MS).map(read);
      return [...own, ...open.filter(({ gameId }) => !known.has(gameId))];
    },

    listUnfinished: (userId: string) => listOwn.all(userId).map(read),
    /** Also those that have long been over. */
    listAll: (userId: string) => listAll.all(userId).map(read),

    listDue: () => listDue.all(context.now()).map(read),

    /** When the next game must be looked at. */
    nextWake(): number | null {
      const next = findNext.get()?.next;
      return typeof next === 'number' ? next : null;
    },
  };
});

export const unknownGame = () => new Refusal(404, 'This game is not there.', 'unknown_game');
