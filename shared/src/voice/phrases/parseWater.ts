import { anyOf } from '../../text/anyOf.ts';
import { type LocalParse, N, reading } from './LocalParse.ts';

const ML_PER = { pint: 473, quart: 946, gallon: 3785 };
/** Nobody drinks as many glasses. */
const LEAST_ML = 100;
const CONTAINER = '(?<unit>glass(?:es)?|(?:bottle|cup|ml|l|oz|floz|mug|pint|quart|gallon|liter|litre)s?)';
const QUANTITY = `(?<amount>${N}|an|a|one|another|a couple of|couple of|a few|few|half a|half)`;

const A_GLASS = /^(?:log|add)(?: a)? glass$/;
const OF_SOMETHING_ELSE = /\b(?:goal|reminder|plants?|flowers)\b/;
const DRINKING = /^(?:log|add|drank|drink|had)\b/;
/** Beside anything else. */
const COUNTED = new RegExp(
  String.raw`(?:^|\s)${QUANTITY}\s+(?:(?:more|big|large|small|tall|full|cold)\s+)?${CONTAINER}\s+(?:of\s+)?(?:\S+\s+)?water\b`,
);
const AFTERWARDS = new RegExp(String.raw`\bwater (?<amount>${N})(?:\s*${CONTAINER})?$`);

/** What people say around a drink, without telling what or how much it was. */
const AROUND = new RegExp(
  String.raw`\b${anyOf`
    i|we|it|have|just|already|now|then|and|so far|about|like|how|almost|nearly|down|up|again|log|add|track
    drank|drunk|drink(?:ing)?|had|having|finish(?:ed)?|emptied|refilled|filled|downed|chugged|gulped|sipped|took
    in|at|on|to|for|with|after|before|during|since|while|the|my|this|that|some|all|more|whole|full|entire
    big|large|huge|tall|small|little|cold|iced|plain|tap|still|sparkling|first|second|third|last|other
    today|day|morning|noon|afternoon|evening|tonight|night|breakfast|lunch|dinner|bed|waking|gym|work|office|home
    work ?out|training|class|yoga|run|ride|walk|hike|swim|practice
  `}\b`,
  'g',
);
const ONLY_WATER = new RegExp(
  `^(?:${anyOf`
    ${N}(?:ml|l|floz)?|an?|one|another|couple|few|half|of|waters?
    glass(?:es)?|(?:bottle|cup|mug|pint|quart|gallon|ml|l|oz|floz)s?
  `} ?\\b)+$`,
);
/** A bottle's size says more than that it was one. */
const AMOUNTS = [
  new RegExp(`(?<amount>${N}|an?|half an?|half) ?(?<unit>ml|l|oz|floz|(?:pint|quart|gallon)s?)\\b`),
  new RegExp(`${QUANTITY} (?<unit>glass(?:es)?|(?:bottle|cup|mug|water)s?)\\b`),
  AFTERWARDS,
  /(?<amount>)(?<unit>glass|bottle|cup|mug)\b/,
];
/** Whoever drinks so many millilitres, or empties their own bottle, drinks water. */
const UNNAMED = new RegExp(
  `^(?:(?:i|just) )*(?:(?:drank|drink|had|downed|chugged) ${N} ?(?:ml|l|floz)\\b|(?:drank|downed|chugged) ${N} ?oz\\b|(?:finished|emptied) my\\b.* bottle\\b)`,
);
const PLAIN = /^water$|^(?:(?:i|just) )*(?:drank|drink|had|log|add|track) (?:(?:some|a|my) )?water\b/;

/** A drink of water. */
export function parseWater(text: string): LocalParse[] {
  if (A_GLASS.test(text)) return drink(1, 'glass', 0.88);
  const isNamed = /\bwaters?\b/.test(text);
  const told = isNamed || UNNAMED.test(text) ? text.replace(AROUND, ' ').replace(/\s+/g, ' ').trim() : '';
  if (ONLY_WATER.test(told)) {
    const amount = AMOUNTS.map((pattern) => pattern.exec(told)).find(Boolean);
    if (amount) return readDrink(amount, COUNTED.test(text) ? 0.95 : isNamed ? 0.9 : 0.7);
    return PLAIN.test(text) ? drink(1, 'glass', 0.88) : [];
  }
  if (OF_SOMETHING_ELSE.test(text) && !DRINKING.test(text)) return [];
  const counted = COUNTED.exec(text);
  return readDrink(counted ?? AFTERWARDS.exec(text), counted ? 0.95 : 0.9);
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
  const size = unit.replace(/(?<=glass)es$|(?<=[^s])s$/, '');
  switch (size) {
    case 'bottle':
      return drink(spoken, 'bottle', confidence);
    case 'cup':
    case 'mug':
      return drink(spoken, 'cup', confidence);
    case 'ml':
      return drink(spoken, 'ml', confidence);
    case 'pint':
    case 'quart':
    case 'gallon':
      return drink(spoken * ML_PER[size], 'ml', confidence);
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
  const number = Number(word || 1);
  if (!Number.isNaN(number)) return number;
  if (word.includes('couple')) return 2;
  if (word.includes('few')) return 3;
  return word.startsWith('half') ? 0.5 : 1;
}
