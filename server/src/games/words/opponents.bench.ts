import type { BoardTile } from '@corvanta/shared/src/games/words/WordGame';
import { BLANK, tilePoints } from '@corvanta/shared/src/games/words/wordRules';
import type { BenchJob } from '../../../../scripts/benchJob.ts';
import { choosePlay } from './choosePlay.ts';
import { readLexicon } from './lexicon.ts';

const PLAYS = 26;
const RACKS = ['AEINRST', 'DOGLUME', 'PHYBIRE', 'CATWOVE', 'SNUFKIE'];

/** How long the strongest opponent keeps the server busy, at the end of a game. */
async function timeToMove(): Promise<number> {
  const lexicon = await readLexicon();
  const board: BoardTile[] = [];
  for (let moveNumber = 1; moveNumber <= PLAYS; moveNumber += 1) {
    const rack = (RACKS[moveNumber % RACKS.length] ?? '').split('');
    const placements = choosePlay(lexicon, { board, rack, difficulty: 'NORMAL' }, () => 0.5) ?? [];
    for (const tile of placements) {
      board.push({ ...tile, points: tilePoints(tile.letter, tile.isBlank), moveNumber });
    }
  }
  const rack = ['A', 'E', 'R', 'S', 'T', BLANK, BLANK];
  const started = performance.now();
  choosePlay(lexicon, { board, rack, difficulty: 'HARD' });
  return performance.now() - started;
}

export const jobs: BenchJob[] = [
  { name: 'an opponent finds a word on a full board with two blanks, in ms', atMost: 300, run: timeToMove },
];
