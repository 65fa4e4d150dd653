import type { WordsGameSummary } from '@corvanta/shared/src/games/words/WordGame';

export interface TurnSnapshot {
  isYourTurn: boolean;
  moveNumber: number;
}

type Game = Pick<WordsGameSummary, 'gameId' | 'status' | 'isYourTurn'> & {
  lastMove: { moveNumber: number } | null;
};

/** Names one turn of one game. */
export const turnKey = ({ gameId, lastMove }: Game) => `${gameId}:${lastMove?.moveNumber ?? 0}`;

/**
 * The games in which it has become the person's turn since the previous look. A game that is seen for the first time has
 * no earlier one, and a turn that was announced isn't again.
 */
export function yourTurnTransitions<Listed extends Game>(
  previous: ReadonlyMap<string, TurnSnapshot>,
  games: readonly Listed[],
  alerted: ReadonlySet<string>,
) {
  const next = new Map(previous);
  const flipped: Listed[] = [];
  for (const game of games) {
    const isYourTurn = game.status === 'ACTIVE' && game.isYourTurn;
    const before = previous.get(game.gameId);
    if (before && !before.isYourTurn && isYourTurn && !alerted.has(turnKey(game))) flipped.push(game);
    next.set(game.gameId, { isYourTurn, moveNumber: game.lastMove?.moveNumber ?? 0 });
  }
  return { next, flipped };
}
