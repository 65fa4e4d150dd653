import { inDigits, listNumbers, toNumber } from '../values/numbers.ts';

const ORDINALS = [
  'this|first|1st|esta|primera',
  'next|second|2nd|segunda|pr[oó]xima',
  'third|3rd|tercera',
  'fourth|4th|cuarta',
  'fifth|5th|quinta',
  'sixth|6th|sexta',
];
const ORDINAL = ORDINALS.join('|');
const LEAD = String.raw`(?:(?:in|on|for|the|en|la)\s+)*`;
const AMOUNT = String.raw`(?:\p{L}+\s+){0,2}?\d+(?:[.,]\d+)?(?:\s+of\s+(?:the|your)\s+\w+|(?:\s*\p{L}+){0,2}?)`;

/** "3 rounds first week", "8 next week" and "9 in week 3" */
const AMOUNT_FIRST = new RegExp(
  String.raw`^(${AMOUNT})\s+${LEAD}(?:(${ORDINAL})\s+(?:we?e?k|one|semana)|(?:we?e?k|semana)\s*(\d{1,2}))$`,
  'iu',
);
/** "La primera semana 3 vueltas", and then "la segunda 4" */
const WEEK_FIRST = new RegExp(
  String.raw`^${LEAD}(${ORDINAL})(?:\s+(?:we?e?k|one|semana))?[:,]?\s+(${AMOUNT})$`,
  'iu',
);
/** "8" and "back to 6" */
const ONLY_NUMBER = /^(?:(?:back|down|up)\s+(?:to\s+)?)?(\d+(?:[.,]\d+)?)$/i;
const BETWEEN = /\s*[,;]\s*(?:(?:and|then|y|luego)\s+)?|\s+(?:and|then|y|luego)\s+/iu;

function readPart(part: string) {
  const [, first = '', ordinal, number] = AMOUNT_FIRST.exec(part) ?? [];
  const [, named = '', behind = ''] = first ? [] : (WEEK_FIRST.exec(part) ?? []);
  const week = number
    ? Number(number)
    : ORDINALS.findIndex((one) => new RegExp(`^(?:${one})$`, 'i').test(ordinal ?? named)) + 1;
  const amount = first || behind;
  return week > 0 && amount ? [{ week, amount }] : [];
}

const WEEK = String.raw`(?:we?e?k|semana)\s*(\d{1,2})`;
const BUILT = new RegExp(
  String.raw`^(?:\p{L}+\s+){0,3}?((?:\p{L}+\s+)?)(\d+(?:[.,]\d+)?)(\s*%|\s*\p{L}+)??\s+${LEAD}${WEEK},?\s+(?:(?:and|then|y|luego)\s+)*(?:build|go|work|ramp|rise|sub\p{L}+)\s+(?:up\s+)?(?:to|a|hasta)\s+(?:\p{L}+\s+)?(\d+(?:[.,]\d+)?)(?:\s*%|\s*\p{L}+)??\s+(?:by|in|en|para)\s+(?:la\s+)?${WEEK}\W*$`,
  'iu',
);
/** Nobody lifts 61 kg or does half a repetition. */
const STEPS: readonly (readonly [RegExp, number])[] = [
  [/rpe|rir/i, 0.5],
  [/kg|kilo/i, 2.5],
  [/lb|pound/i, 5],
];

/** "RPE 7 in week 1 and build to 9 by week 3" is 8 in the second. */
function partBuilt(sentence: string): string[] {
  const [, name = '', low, unit = '', first, high, last] = BUILT.exec(sentence) ?? [];
  const [from = 0, to = 0] = [low, high].map(toNumber);
  const count = Number(last) - Number(first);
  if (!(count > 0)) return [];
  const step = STEPS.find(([said]) => said.test(name + unit))?.[1] ?? 1;
  return Array.from({ length: count + 1 }, (_none, index) => {
    const amount = index === count ? to : from + Math.round(((to - from) * index) / count / step) * step;
    return `Week ${Number(first) + index}: ${name}${amount}${unit}`;
  });
}

const ONLY_LENGTH = /^\W*(?:for\s+|durante\s+)?(\d{1,2}|\p{L}+)\s+(?:weeks|semanas)\W*$/iu;
const IN_ORDER =
  /^\W*(reps|sets|repeticiones|series)(?:\s+(?:go|are|van|son))?:?\s+(\d+(?:(?:\s*,|\s+(?:then|and|y|luego))+\s*\d+)+)\W*$/iu;

/** "3 weeks. Reps go 8, 6 then 5." */
function partInOrder(sentence: string, before: string): string[] {
  const [, length = ''] = ONLY_LENGTH.exec(before) ?? [];
  const [, unit = '', amounts = ''] = IN_ORDER.exec(sentence) ?? [];
  const numbers = amounts.match(/\d+/g) ?? [];
  return listNumbers(inDigits(length))[0] === numbers.length
    ? numbers.map((amount, index) => `Week ${index + 1}: ${amount} ${unit.toLowerCase()}`)
    : [];
}

/** "RPE 7 this week, 8 next week" is a line for each of them. */
export function partWeeks(sentence: string, before = ''): string[] {
  const inSteps = [...partBuilt(sentence), ...partInOrder(sentence, before)];
  if (inSteps.length > 0) return inSteps;
  const parts = sentence
    .trim()
    .replace(/[.!]+$/, '')
    .split(BETWEEN);
  const said = /we?e?k|semana/i.test(sentence) ? parts.flatMap(readPart) : [];
  const [first] = said;
  const areInOrder = said.every(({ week }, index) => index === 0 || week > (said[index - 1]?.week ?? 0));
  if (!first || said.length < 2 || said.length < parts.length || !areInOrder) return [sentence];
  // The unit is often said once.
  return said.map(({ week, amount }) => {
    const [name = ''] = (/^\d/.test(amount) && /^\p{L}+\s+/u.exec(first.amount)) || [];
    const [, number] = ONLY_NUMBER.exec(amount) ?? [];
    const whole = number ? first.amount.replace(/\d+(?:[.,]\d+)?/, number) : `${name}${amount}`;
    return `Week ${week}: ${whole}`;
  });
}
