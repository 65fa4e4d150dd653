/*
 * Turns lists of exercise names with weights into entries in kilos, and finds the one unit a text
 * sticks to. Both list readers pass a heading pattern to readWeightList, which cuts that heading
 * off and collects each name with the number behind it. A line without the heading gives an empty
 * list, so other wordings are first rewritten to begin with one.
 */
import type { Reading } from '../sets/Reading.ts';

export interface TrainingMax {
  name: string;
  kg: number;
  /** As it was written. */
  amount: number;
  unit: 'KG' | 'LB';
}

const FIRST_WEIGHTS =
  /^start(?:ing)?\s+(?:with\s+|at\s+)?(?=\p{L}+(?:\s\p{L}+)?\s+\d+[^,]*,)|^(?:(?:my|your|tus?|mis?)\s+)?(?:start(?:ing)?\s+(?:weights?|loads?)|(?:pesos?|cargas?)\s+(?:iniciales|inicial|de\s+inicio))\s*[:=-]\s*(?=\p{L})/iu;

/** "Starting weights: squat 60 kg, bench 45 kg" */
export const readFirstWeights = (line: string, reading: Reading) =>
  readWeightList(FIRST_WEIGHTS, line.replace(STARTS_AT, 'Start weights: $1 '), reading);

/** "Squat starts at 60, bench 45" */
const STARTS_AT = /^(\p{L}+(?:\s\p{L}+)?)\s+(?:starts?\s+(?:at|with|from)|empieza\s+(?:con|en))\s+(?=\d)/iu;

const MAXES =
  /^(?:[^:]{1,20}\s-\s+)?(?:training\s+maxes|tms?|1\s?rms?)\s+(?=\p{L}+(?:\s+\p{L}+)?\s+\d)|^(?:[^:x%]{1,60}?(?:\s-|[,.;(])\s*)?(?:(?:my|your|current|tus?|mis?)\s+)?(?:training\s+max(?:es)?|tms?|1\s?rms?|rms?|max(?:es|imos)?|m[aá]ximos)\s*(?:\([^)]*\))?\s*(?:[:=-]|are\b|son\b)\s*(?=\p{L})/iu;

/** "Training maxes: squat 140, bench 100" */
export function readMaxes(line: string, reading: Reading): TrainingMax[] {
  const parts = line.split(/\s*,\s*/).map((part) => OWN_MAX.exec(part));
  // One part that doesn't fit sends the whole line to the plain list pattern.
  if (parts.length < 2 || !parts.every((part) => part !== null)) return readWeightList(MAXES, line, reading);
  const list = parts.map(([, name, value, unit = '']) => `${name} ${value} ${unit}`).join(', ');
  // The added "TM: " is there to satisfy MAXES, which needs a heading.
  return readWeightList(MAXES, `TM: ${list}`, reading);
}

/** "Press 5/3/1 (TM 60 kg)" and "squat 1RM 140" */
const OWN_MAX =
  /^(\p{L}[\p{L}\s]*?)(?:\s+5\/3\/1)?\s*(?:\(|\s)(?:tm|training max|1rm|max)\s*[:=]?\s*(\d+(?:[.,]\d+)?)\s*(kgs?|lbs?)?\)?$/iu;

function readWeightList(heading: RegExp, line: string, { weightUnit }: Reading): TrainingMax[] {
  const [head] = heading.exec(line) ?? [];
  if (!head) return [];
  // The lookahead leaves out "squat 80%" and keeps 1000 from being read as 100.
  return [
    ...line
      .slice(head.length)
      .matchAll(/(\p{L}[\p{L}\s&-]*?)\s*[:=-]?\s*(\d{2,3}(?:[.,]\d+)?)\s*(kgs?|lbs?)?(?![\d%])/giu),
  ].map(([, name = '', value = '', unit]) => {
    // A unit behind the number wins over the one of the reading.
    const isInPounds = unit ? /^l/i.test(unit) : weightUnit === 'LB';
    const amount = Number(value.replace(',', '.'));
    // 140 lb are 63.504 kg and become 63.5; kilos stay unrounded.
    const kg = isInPounds ? Math.round(amount * KG_PER_LB * 10) / 10 : amount;
    return { name: name.replace(/^(?:and|y)\s+/i, ''), kg, amount, unit: isInPounds ? 'LB' : 'KG' };
  });
}

const KG_PER_LB = 0.4536;

/** Who writes "lbs" once means pounds in the other lines, too. */
export function findOnlyUnit(text: string): Reading['weightUnit'] | undefined {
  const hasPounds = /(?<![a-z])(?:lbs?|pounds?|libras?)\b/i.test(text);
  const hasKilos = /(?<![a-z])(?:kgs?|kilos?)\b/i.test(text);
  // Both units, or neither, settle nothing.
  if (hasPounds === hasKilos) return undefined;
  return hasPounds ? 'LB' : 'KG';
}
