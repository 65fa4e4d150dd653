import type { Reading } from './Reading.ts';
import { inDigits, listNumbers, toNumber } from './numbers.ts';

type LoadUnit = 'KG' | 'LB' | '%';

export interface Loads {
  /** One for each set, or one for all. A share below the top set is negative. */
  each: readonly number[];
  unit: LoadUnit;
  isPerHand?: boolean;
  /** "2-3 kg" is one weight, which is left to whoever lifts it. */
  isSpan?: boolean;
  /** What else was said of it: "or 16 kg". */
  note?: string;
}

const PAIR =
  /(?:^|\s)(?:2|two|dos|both|the|each|los|las)?\s*\d+(?:[.,]\d+)?s(?!\p{L})|\bdbs?\b|dumbbells|mancuernas|each|per|cada|both|hand|mano|par\b|pair/iu;

/** "20 kg plus bar" and "bar + 10 kg a side" */
const WITH_BAR =
  /(?:\+|plus|m[aá]s)\s*(?:the\s+|la\s+)?(?:bar|barra)(?!\p{L})|(?<!\p{L})(?:bar|barra)\s*(?:\+|plus|m[aá]s)\s*\d/iu;
const A_SIDE = /(?:(?:an?|per|each)\s+side|(?:por|cada)\s+lado)(?!\p{L})/iu;
const BARS = { KG: 20, LB: 45 };
const SPAN = /^\W*\d+(?:[.,]\d+)?\s*[-–]\s*\d+(?:[.,]\d+)?\s*(?:kgs?|lbs?|kilos?|pounds?)?\W*$/i;

/** How high a box is */
const IN_LENGTH = /\d\s*(?:(?:cms?|inch(?:es)?)(?!\p{L})|["”″]|in\W*$)/iu;

const EMPTY_BAR =
  /(?:empty|just\s+the|only\s+the|only)\s+(?:bar|barbell)(?!\p{L})|(?<!\p{L})(?:bar|barbell)\s+only|barra\s+(?:vac[ií]a|sola)|s[oó]lo\s+(?:la\s+)?barra/iu;

/** "60 kg", "2x12kg", "40, 45, 50 kg", "70%" and "10% less". Undefined for what weighs nothing more. */
export function readLoads(text: string, { weightUnit }: Pick<Reading, 'weightUnit'>): Loads | undefined {
  if (EMPTY_BAR.test(text) && !/\d/.test(text))
    return weightUnit === 'LB' ? { each: [45], unit: 'LB' } : { each: [20], unit: 'KG' };
  const said = inDigits(text).replace(
    /^\W*(?:2|dos)\s*(?:[x×*]\s*|(?:dumbbells?|dbs?|mancuernas?|kettlebells?|kbs?)\s*(?:of|de)?\s*|\s+(?=\d+(?:[.,]\d+)?\s*(?:kgs?|lbs?|kilos?|pounds?|s(?!\p{L}))))(?=\d)/iu,
    '2x',
  );
  const isTwo = said.startsWith('2x');
  // "One 14 kg dumbbell" and "1x14 kg"
  const plain = said.replace(/^2x|^\W*1(?:\s+|\s*[x×]\s*)(?=\d)/i, '');
  const numbers = listNumbers(plain.replaceAll(/\d\s*rm\b/gi, ''));
  const [first] = numbers;
  // "2 plates of 20 kg"
  const [, count, each] = /(\d+)\s*(?:plates|discos)\s+(?:of|de)\s+(\d+)/i.exec(plain) ?? [];
  if (count && each)
    return {
      each: [Number(count) * Number(each)],
      unit: /lb|pound|libra/i.test(plain) ? 'LB' : /kg|kilo/i.test(plain) ? 'KG' : weightUnit,
    };
  // "3 plates" weigh what the gym has.
  if (
    /(?:plates?|placas?|discos?)(?:\s+(?:an?|per|each|por|cada)\s+(?:side|lado))?\W*$/i.test(plain) &&
    !/kg|kilo|lb|pound/i.test(plain)
  )
    return undefined;
  // "Pin 6" is a place in a machine's stack.
  if (/^\W*(?:plate|pin|stack|peg|placa|n[uú]mero)\s*\d+\W*$/i.test(plain)) return undefined;
  // "95% FTP" is an effort, and nothing that one lifts, and neither is a box of 60 cm.
  if (
    first === undefined ||
    IN_LENGTH.test(said) ||
    /(?<!\p{L})(?:ftp|css|hr|max\s?hr|fc)(?!\p{L})/iu.test(said)
  )
    return undefined;
  // Half of what somebody weighs is for themselves to work out.
  if (/%.*(?:body|(?<!\p{L})bw(?!\p{L})|corporal)/iu.test(plain)) return undefined;
  if (plain.includes('%')) {
    const isLess = /^\W*[-–−]\s*\d|less|lighter|below|menos|off\b|drop|baja/i.test(plain);
    return { each: numbers.map((one) => (isLess ? -one : one)), unit: '%' };
  }
  const unit = /lb|pound|libra|#/i.test(plain)
    ? 'LB'
    : /kg|kilo|\dk(?!\p{L})/iu.test(plain)
      ? 'KG'
      : weightUnit;
  if (WITH_BAR.test(plain) && numbers.length === 1)
    return { each: [BARS[unit] + (A_SIDE.test(plain) ? 2 : 1) * first], unit };
  const isPerHand = isTwo || PAIR.test(plain);
  const [, more, less] =
    /^\D*(\d+(?:[.,]\d+)?)\s*\p{L}*\s*\/\s*(\d+(?:[.,]\d+)?)\s*(?:kgs?|lbs?)?\W*$/iu.exec(plain) ?? [];
  // "24/16 kg" are for men and women.
  if (more && less && toNumber(less) < toNumber(more))
    return {
      each: [toNumber(more)],
      unit,
      note: `or ${less} ${unit.toLowerCase()}`,
      ...(isPerHand && { isPerHand }),
    };
  return {
    each: numbers,
    unit,
    ...(isPerHand && { isPerHand }),
    ...(SPAN.test(plain) && { isSpan: true }),
  };
}
