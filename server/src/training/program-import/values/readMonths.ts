/*
 * Counts how many months a text names, in English or Spanish. One pattern finds a month or a pair
 * of them, and their places in the year's list give the distance between the two. A text without a
 * month counts 0.
 */
import { plain } from '@corvanta/shared/src/text/plain';

/** "May" and "mar" are other words, too, where they are written small. */
const MONTH =
  'jan(?:uary)?|feb(?:ruary)?|march|april|june?|july?|aug(?:ust)?|sept?(?:ember)?|oct(?:ober)?|nov(?:ember)?|dec(?:ember)?|enero|febrero|marzo|abril|mayo|junio|julio|agosto|septiembre|octubre|noviembre|diciembre';
export const ANY_MONTH = String.raw`(?:${MONTH}|(?-i:May|Mar|Apr))(?!\p{L})`;
const NAMES = [
  'jan ene',
  'feb',
  'mar',
  'apr abr',
  'may',
  'jun',
  'jul',
  'aug ago',
  'sep',
  'oct',
  'nov',
  'dec dic',
];
const SPAN = new RegExp(
  String.raw`(?<!\p{L}|\d\s*)(?<from>${ANY_MONTH})(?:\s*(?<to>-|–|to|until|till?|through|a|hasta|,|&|and|y)\s*(?<last>${ANY_MONTH}))?(?!\s*\d)`,
  'iu',
);
const placeOf = (month: string): number =>
  NAMES.findIndex((names) => names.split(' ').includes(plain(month).toLowerCase().slice(0, 3)));

/** How many "November and December" and "October to January" are. */
export function countMonths(text: string): number {
  const { from, to = '', last } = SPAN.exec(text)?.groups ?? {};
  if (!from) return 0;
  if (!last) return 1;
  // Adding 12 before the remainder carries a span over New Year: October is 9 and January 0, so (0
  // - 9 + 12) % 12 is 3, which makes 4 months with both ends.
  const between = (placeOf(last) - placeOf(from) + NAMES.length) % NAMES.length;
  return /^(?:,|&|and|y)$/i.test(to) ? 2 : between + 1;
}
