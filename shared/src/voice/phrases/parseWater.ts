import { type LocalParse, N, reading } from './LocalParse.ts';

const ML_PER_PINT = 473;
/** Nobody drinks as many glasses. */
const LEAST_ML = 100;
const DRANK = String.raw`(?:i )?(?:just )?(?:drank|drink|had)`;
const CONTAINER = '(?<unit>glass(?:es)?|(?:bottle|cup|ml|l|oz|floz|mug|pint|liter|litre)s?)';
const QUANTITY = `(?<amount>${N}|an|a|one|another|a couple of|couple of|a few|few|half a|half)`;

const MEASURED = new RegExp(String.raw`^${DRANK} (?<amount>${N})\s*(?<unit>ml|l|floz)$`);
const A_GLASS = /^(?:log|add)(?: a)? glass$/;
const OF_SOMETHING_ELSE = /\b(?:goal|reminder|plants?|flowers)\b/;
const DRINKING = /^(?:log|add|drank|drink|had)\b/;
const COUNTED = new RegExp(
  String.raw`(?:^|\s)${QUANTITY}\s+(?:(?:more|big|large|small|tall|full|cold)\s+)?${CONTAINER}\s+(?:of\s+)?(?:\S+\s+)?water\b`,
);
const AFTERWARDS = new RegExp(String.raw`\bwater (?<amount>${N})(?:\s*${CONTAINER})?$`);
const PLAIN = /^(?:(?:i )?(?:just )?(?:drank|drink|had|log|add|track) (?:(?:some|a|my) )?)?water$/;

/** A drink of water. */
export function parseWater(text: string): LocalParse[] {
  if (!/\bwater\b/.test(text)) {
    if (A_GLASS.test(text)) return drink(1, 'glass', 0.88);
    return readDrink(MEASURED.exec(text), 0.7);
  }
  if (OF_SOMETHING_ELSE.test(text) && !DRINKING.test(text)) return [];
  const counted = readDrink(COUNTED.exec(text), 0.95);
  if (counted.length > 0) return counted;
  const afterwards = readDrink(AFTERWARDS.exec(text), 0.9);
  if (afterwards.length > 0) return afterwards;
  return PLAIN.test(text) ? drink(1, 'glass', 0.88) : [];
}

const drink = (amount: number, unit: string, confidence: number) => [
  reading('water', 'log_water', { amount, unit }, confidence),
];

function readDrink(match: RegExpExecArray | null, confidence: number): LocalParse[] {
  if (!match) return [];
  const { amount = '', unit = 'glass' } = match.groups ?? {};
  const spoken = toAmount(amount);
  // "A 750 bottle" tells its size.
  if (spoken >= LEAST_ML && /^(?:bottle|glass|cup|mug)/.test(unit)) return drink(spoken, 'ml', confidence);
  switch (unit.replace(/(?<=glass)es$|(?<=[^s])s$/, '')) {
    case 'bottle':
      return drink(spoken, 'bottle', confidence);
    case 'cup':
    case 'mug':
      return drink(spoken, 'cup', confidence);
    case 'ml':
      return drink(spoken, 'ml', confidence);
    case 'pint':
      return drink(spoken * ML_PER_PINT, 'ml', confidence);
    case 'l':
    case 'liter':
    case 'litre':
      return drink(spoken, 'l', confidence);
    case 'oz':
    case 'floz':
      return drink(spoken, 'oz', confidence);
    default:
      return drink(spoken, 'glass', confidence);
  }
}

function toAmount(word: string): number {
  const number = Number(word);
  if (!Number.isNaN(number)) return number;
  if (word.includes('couple')) return 2;
  if (word.includes('few')) return 3;
  return word.startsWith('half') ? 0.5 : 1;
}
