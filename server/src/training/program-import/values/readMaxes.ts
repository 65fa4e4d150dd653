import { listNumbers } from './numbers.ts';
import type { Reading } from './Reading.ts';
import { MEASURES } from './measures.ts';

/** The kilos of "1RM 140" and "TM 315 lb", and none of "90% of your max". */
export function readMaxes(text: string, { weightUnit }: Pick<Reading, 'weightUnit'>): number[] {
  const isInPounds = /lb|pound|libra/i.test(text) || (!/kg|kilo/i.test(text) && weightUnit === 'LB');
  const [, size] = MEASURES[isInPounds ? 'LB' : 'KG'];
  return listNumbers(text.replaceAll(/1\s?rm|\d[\d.,]*\s*%/gi, '')).map(
    (max) => Math.round(max * size * 10) / 10,
  );
}
