import { getCorvantaWordsGame } from '@corvanta/shared/src/api/client/getCorvantaWordsGame.generated';
import { makeCorvantaWordsMove } from '@corvanta/shared/src/api/client/makeCorvantaWordsMove.generated';
import type { Placement, WordsGame, WordsMove } from '@corvanta/shared/src/games/words/WordGame';
import { findPlayed } from './draft';
import { errorStatus } from '../turns/wordTexts';

/**
 * Sends a play. When only the answer is lost, the tiles lie on the board all the same: then the move counts as made, also if
 * somebody has answered it since.
 */
export async function sendPlay(
  { gameId, version }: WordsGame,
  placements: readonly Placement[],
): Promise<{ game: WordsGame; move: WordsMove }> {
  try {
    const play = { type: 'PLAY', expectedVersion: version, placements };
    const { data } = await makeCorvantaWordsMove(gameId, play, { once: {} });
    if (!data) throw new Error('No response');
    return data;
  } catch (failure) {
    if (errorStatus(failure) !== undefined) throw failure;
    const game = await getCorvantaWordsGame(gameId).then(
      ({ data }) => data,
      () => undefined,
    );
    const moveNumber = game && findPlayed(placements, game);
    const seat = game?.players.find(({ isYou }) => isYou)?.seat;
    const move = game?.moves.find((one) => one.moveNumber === moveNumber && one.seat === seat);
    if (!game || !move) throw failure;
    return { game, move };
  }
}
