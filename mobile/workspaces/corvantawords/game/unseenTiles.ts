import type { WordsGame } from '@corvanta/shared/src/games/words/WordGame';
import { BLANK, TILE_DISTRIBUTION, tilePoints } from '@corvanta/shared/src/games/words/wordRules';

export interface UnseenTile {
  letter: string;
  count: number;
  points: number;
}

/** What is still in the bag or on other racks: all tiles but those on the board and one's own. */
export function unseenTiles({ board, rack }: Pick<WordsGame, 'board' | 'rack'>): UnseenTile[] {
  const seen = [...board.map(({ letter, isBlank }) => (isBlank ? BLANK : letter)), ...rack];
  return [...TILE_DISTRIBUTION].map(([letter, all]) => ({
    letter,
    count: Math.max(0, all - seen.filter((one) => one === letter).length),
    points: tilePoints(letter),
  }));
}
