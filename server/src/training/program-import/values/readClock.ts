import { inDigits, listNumbers } from './numbers.ts';
import { readTimes } from './readAmounts.ts';

export interface Clock {
  /** The seconds from one start to the next, and of all. */
  every: number;
  total?: number;
  rounds?: number;
}

/** How often "EMOM 12", "every 90 s x 8" and "E2MOM for 10 min" begin something anew. */
export function readClock(text: string): Clock | undefined {
  const said = inDigits(text);
  const [, minutes = '1'] = /(?<!\p{L})e(\d)?mom(?!\p{L})/iu.exec(said) ?? [];
  const isEmom = /(?<!\p{L})e\d?mom(?!\p{L})|on\s+the\s+min|(?:every|cada)\s+min/iu.test(said);
  const others = said.replace(/e\d?mom/i, ' ');
  const [all = '', amount = '', unit = 'min'] =
    /(?:every|cada|(?<!\p{L})e)\s*(\d+(?::\d\d)?)\s*(\p{L}+|["'])?/iu.exec(others) ?? [];
  if (!isEmom && !amount) return undefined;
  const every = amount ? (readTimes(`${amount} ${unit}`)[0] ?? 60) : 60 * Number(minutes);
  const left = others.replace(all, ' ');
  const [count] = listNumbers(left);
  if (!count) return { every };
  const isCounted = /round|sets|times|(?<!\p{L})x|serie|ronda|vuelta|vece/iu.test(left);
  return isCounted ? { every, rounds: count } : { every, total: count * 60 };
}

/** How many starts there are. */
export const countStarts = ({ every, total = every, rounds = total / every }: Clock): number =>
  Math.max(1, Math.floor(rounds));
