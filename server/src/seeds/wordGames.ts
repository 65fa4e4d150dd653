import { findAccount } from '../account/accounts.ts';
import type { ServerContext } from '../context.ts';
import { choosePlay } from '../games/words/choosePlay.ts';
import { makeMove, startGame } from '../games/words/gameRules.ts';
import { openGameRows } from '../games/words/gameRows.ts';
import { readLexicon } from '../games/words/lexicon.ts';
import { openGames } from '../games/words/openGames.ts';
import { createGame } from '../games/words/createGame.ts';
import type { WordTree } from '../games/words/wordTree.ts';
import { NEIGHBOURS } from './neighbours.table.ts';

const MINUTE_MS = 60_000;

/** Word games to look at: one in which it is somebody's turn, one that waits for players, and some that are over. */
export async function giveWordGames(context: ServerContext) {
  const rows = openGameRows(context);
  if (rows.find('sample-words-turn')) return;
  const idOf = (userName: string) => findAccount(context, { column: 'user_name', value: userName })?.userId;
  const neighbours = NEIGHBOURS.flatMap(({ userName }) => idOf(userName) ?? []);
  const [first, second, third, fourth] = neighbours;
  const rising = idOf('rising');
  if (!rising || !first || !second || !third || !fourth) return;
  const lexicon = await readLexicon();
  const { settle } = openGames(context);

  const meet = (name: string, userIds: string[], mostMoves = Infinity) => {
    const game = createGame({ gameId: `sample-words-${name}`, maxPlayers: userIds.length }, userIds);
    startGame(game, context.now());
    // Whoever is named first is to move at the end.
    for (let move = 0; game.status === 'ACTIVE' && (move < mostMoves || game.currentSeat !== 0); move += 1) {
      moveOn(game, lexicon, context.now() - 10 * MINUTE_MS);
    }
    settle(game);
  };
  meet('turn', [rising, first], 9);
  meet('over', [rising, second]);
  meet('neighbours', [first, third]);
  meet('others', [fourth, second, third]);
  const waiting = createGame({ gameId: 'sample-words-open', maxPlayers: 3, isOpen: true }, [fourth]);
  settle(waiting);
}

function moveOn(game: ReturnType<typeof createGame>, lexicon: WordTree, now: number) {
  const { board, currentSeat: seat } = game;
  const rack = game.players[seat]?.rack ?? [];
  const placements = choosePlay(lexicon, { board, rack, difficulty: 'NORMAL' });
  makeMove(game, seat, placements ? { type: 'PLAY', placements, lexicon } : { type: 'PASS' }, now);
}
