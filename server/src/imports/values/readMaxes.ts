import { listNumbers } from './numbers.ts';
import type { Reading } from './Reading.ts';
import { MEASURES } from './measures.ts';

/** The kilos of "1RM 140" and "TM 315 lb". */
export function readMaxes(text: string, { weightUnit }: Pick<Reading, 'weightUnit'>): number[] {
  const isInPounds = /lb|pound|libra/i.test(text) || (!/kg|kilo/i.test(text) && weightUnit === 'LB');
  const [, size] = MEASURES[isInPounds ? 'LB' : 'KG'];
  return listNumbers(text.replace(/1\s?rm/i, '')).map((max) => Math.round(max * size * 10) / 10);
}
