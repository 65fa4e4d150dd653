import type { CorvantaWordsBotDifficultyEnum } from '@corvanta/shared/src/api/valueSets/corvantaWordsBotDifficultyEnum.generated';
import type { BoardTile, Placement } from '@corvanta/shared/src/games/words/WordGame';
import { findPlays } from './findPlays.ts';
import type { WordTree } from './wordTree.ts';

export interface Turn {
  board: readonly BoardTile[];
  rack: readonly string[];
  difficulty: CorvantaWordsBotDifficultyEnum;
}

/** How rare the words may be that an opponent knows, and what it would like a play to bring. */
const STRENGTHS: Record<CorvantaWordsBotDifficultyEnum, { rarest: number; least: number; most: number }> = {
  EASY: { rarest: 20, least: 7, most: 17 },
  NORMAL: { rarest: 40, least: 17, most: 30 },
  HARD: { rarest: 70, least: 1000, most: 1000 },
};

/** What an opponent lays: the play that comes nearest to what it has in mind for this turn. */
export function choosePlay(
  tree: WordTree,
  { board, rack, difficulty }: Turn,
  random = Math.random,
): Placement[] | null {
  const { rarest, least, most } = STRENGTHS[difficulty];
  const wish = least + random() * (most - least);
  let nearest = Number.POSITIVE_INFINITY;
  let chosen: Placement[] | null = null;
  findPlays({
    tree,
    board,
    rack,
    rarest,
    onPlay(score, read) {
      const distance = Math.abs(score - wish);
      if (distance >= nearest) return;
      nearest = distance;
      chosen = read();
    },
  });
  return chosen;
}
