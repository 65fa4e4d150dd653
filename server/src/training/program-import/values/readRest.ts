import { inDigits } from './numbers.ts';
import { readTimes } from './readAmounts.ts';

/** "200 m walk back" */
const IN_METRES = /\d{3,}\s*(?:jog|walk|float|trot)|\d{2,}\s*(?:m|met\p{L}+)(?!\p{L})/iu;

/** "Squats 2 min, presses one" */
const ONE_WORD = /^\W*\p{L}+\W*$/u;
/** Who takes longer rests between two sessions. */
const LONGEST = 1800;

/** The seconds of a rest, and of "3', 2', 1'" all of them. Who walks back 200 m rests for as long as that takes. */
export const readRest = (text: string): number[] =>
  IN_METRES.test(text)
    ? []
    : readTimes(ONE_WORD.test(text) ? inDigits(text) : text, { pick: (low) => low }).filter(
        (seconds) => seconds > 0 && seconds <= LONGEST,
      );
