import { inEnglish, type Phrase, phrase } from '../../localization/phrase.ts';
import type { DiceAmount, DiceMove } from './DicePack.ts';
import type { DiceTimer } from './diceTimer.ts';

/** What stands on the amount die. */
export const DICE_ACCENT_INK = '#FFFFFF';

/** The block of exercise that a roll decides. */
export interface DiceRoll {
  amount: DiceAmount;
  move: DiceMove;
  /** A count in large type; null for a timed block. */
  figure: string | null;
  timer: DiceTimer | null;
  detail: Phrase;
  /** In English, as the voice that says it. */
  spoken: string;
}

/** A held position is never counted: a count says for how many seconds. */
export function resolveRoll(amount: DiceAmount, move: DiceMove): DiceRoll {
  const name = inEnglish(move.name);
  if (amount.kind === 'reps' && !move.hold) {
    const figure = String(amount.reps);
    const spoken = `${figure} ${name.toLowerCase()}`;
    return { amount, move, figure, timer: null, detail: move.cue, spoken };
  }
  const seconds = amount.kind === 'seconds' ? amount.seconds : amount.reps;
  return {
    amount,
    move,
    figure: null,
    timer: { seconds },
    detail: move.hold ? move.cue : phrase('As many as you can in {seconds} seconds.', { seconds }),
    spoken: `${name} for ${seconds} seconds`,
  };
}
