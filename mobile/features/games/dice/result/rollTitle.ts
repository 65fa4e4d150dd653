import type { DiceRoll } from '@corvanta/shared/src/games/dice/resolveRoll';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';

/** What the dice said, in one sentence. */
export const rollTitle = ({ figure, timer, move: { name } }: DiceRoll): Phrase =>
  timer
    ? phrase('{name} for {seconds} seconds', { name, seconds: timer.seconds })
    : phrase('{count} {name}', { count: figure ?? '', name });
