import { RACK_SIZE } from '@corvanta/shared/src/games/words/wordRules';
import type { ServerContext } from '../../context.ts';
import { inTransaction } from '../../database/inTransaction.ts';
import { oncePerServer } from '../../database/oncePerServer.ts';
import { choosePlay } from './choosePlay.ts';
import { makeMove } from './gameRules.ts';
import { openGameRows } from './gameRows.ts';
import { readLexicon } from './lexicon.ts';
import { openResultRows } from './resultRows.ts';
import type { StoredGame } from './StoredGame.ts';

/** The longest that a timer of Node's can wait. */
const LONGEST_WAIT_MS = 2 ** 31 - 1;
const RETRY_MS = 5000;

/**
 * Games that go on by themselves: opponents move, and a turn that runs out ends, whether or not anybody looks. One timer
 * waits for whichever comes next.
 */
export const openGames = oncePerServer((context: ServerContext) => {
  const rows = openGameRows(context);
  const results = openResultRows(context);
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isClosed = false;

  /** Keeps a game that has changed, and tells those who play it. */
  function settle(game: StoredGame) {
    inTransaction(context, () => {
      rows.save(game);
      if (game.winnerSeats.length > 0) results.keep(game);
      const { gameId } = game;
      const told = game.status === 'LOBBY' ? game.invitedIds : [];
      for (const userId of new Set([...game.players.flatMap((player) => player.userId ?? []), ...told])) {
        context.live.tell(userId, { type: 'wordGame', gameId });
      }
    });
    wakeLater();
  }

  function wakeLater(leastMs = 0) {
    clearTimeout(timer);
    const next = rows.nextWake();
    if (next === null || isClosed) return;
    const wait = Math.min(LONGEST_WAIT_MS, Math.max(leastMs, next - context.now()));
    timer = setTimeout(() => void wake(), wait);
  }

  async function wake() {
    let pause = 0;
    try {
      for (const { gameId, version } of rows.listDue()) await goOn(gameId, version);
    } catch (failure) {
      console.error('[Words]', failure);
      pause = RETRY_MS;
    }
    if (!isClosed) wakeLater(pause);
  }

  /** Ends a turn that has run out, or makes an opponent's move. */
  async function goOn(gameId: string, version: number) {
    const lexicon = await readLexicon();
    const game = isClosed ? undefined : rows.find(gameId);
    // Somebody may have moved, or given time, meanwhile.
    if (!game || game.version !== version || (game.wakesAt ?? Infinity) > context.now()) return;
    const seat = game.currentSeat;
    const { difficulty, rack = [] } = game.players[seat] ?? {};
    const now = context.now();
    if (!difficulty) {
      makeMove(game, seat, { type: 'TIMEOUT' }, now);
    } else {
      const placements = choosePlay(lexicon, { board: game.board, rack, difficulty });
      const played = placements && makeMove(game, seat, { type: 'PLAY', placements, lexicon }, now);
      if (!played || 'reason' in played) {
        const canExchange = game.bag.length >= RACK_SIZE;
        makeMove(game, seat, canExchange ? { type: 'EXCHANGE', letters: rack } : { type: 'PASS' }, now);
      }
    }
    settle(game);
  }

  return {
    settle,
    /** Goes on where the server's last run ended. */
    begin: () => wakeLater(),
    close() {
      isClosed = true;
      clearTimeout(timer);
    },
  };
});
