import { type Phrase, phrase, type PhraseValue } from '@corvanta/shared/src/localization/phrase';
import type { Period } from '../understand/Wish.ts';

/** "That is 3.2 km more than on the same days last month." */
export function sayDifference(
  change: number,
  say: (amount: number) => PhraseValue,
  { name: when }: Period,
): Phrase {
  const amount = say(Math.abs(change));
  if (JSON.stringify(amount) === JSON.stringify(say(0))) return phrase('Just as much as {when}.', { when });
  return change > 0
    ? phrase('That is {amount} more than {when}.', { amount, when })
    : phrase('That is {amount} less than {when}.', { amount, when });
}
