/*
 * Reads a plan's length in weeks from its talk and title lines. Such a line is tried for a range,
 * names of months, weeks to go, months and weeks, in that order, and the first form that fits
 * settles it. Of all the lengths found, the first above 1 wins.
 */
import { inDigits, listNumbers } from '../values/numbers.ts';
import type { PlanLine } from './Told.ts';

const WEEKS = String.raw`(\d{1,2})\s*(?:weeks|wks|semanas)(?!\p{L})`;
const MONTHS = String.raw`(\d|an?|un)[\s-]*(?:months?|mes(?:es)?)(?!\p{L})`;
const WEEKS_A_MONTH = 4;

/** What is said to the person, and not of the sets. */
const IN_WEEKS = [
  String.raw`(?:next|coming|following|pr[oó]ximas|siguientes)\s+${WEEKS}`,
  // "The usual week of the next 4"
  String.raw`(?:week|semana)\s.*(?:next|pr[oó]ximas|siguientes)\s+(\d{1,2})\W*$`,
  String.raw`^\W*(?:son|it['’]?s|that['’]?s|total:?)\s+${WEEKS}`,
  String.raw`(?<!\p{L})(?:in|en|dentro\s+de)\s+${WEEKS}`,
].map((words) => new RegExp(words, 'iu'));
const IN_MONTHS = new RegExp(String.raw`(?<!\p{L})(?:in|en|next|for|durante)\s+${MONTHS}`, 'iu');
/**
 * A title needs no leading word such as "in" or "next". The lookbehind keeps "112 weeks" from
 * being read as 12.
 */
const TITLE_IN_WEEKS = new RegExp(String.raw`(?<!\d)${WEEKS}`, 'iu');
const TITLE_IN_MONTHS = new RegExp(MONTHS, 'iu');
const OUT = /(?<!\d)(\d{1,2})\s*(?:weeks?|wks?)\s+(?:out|to\s+go)(?!\p{L})/iu;
const FROM_TO = /(?:weeks?|semanas?)\s+(\d{1,2})\s*(?:-|–|to|al?(?:\s+la)?)\s*(\d{1,2})(?!\d)/iu;
const NAMES_OF_MONTHS =
  /(?<!\p{L})(?:january|february|march|april|june|july|august|september|october|november|december|enero|febrero|marzo|abril|mayo|junio|julio|agosto|septiembre|octubre|noviembre|diciembre)(?!\p{L})/giu;
/**
 * One such word, or a question mark, drops the whole line.
 */
const PAST =
  /\?|(?<!\p{L})(?:last|past|ago|since|was|were|did|post|hace|pasad[oa]s?|[uú]ltim[oa]s?)(?!\p{L})/iu;

/** How long a plan goes that tells it only by the way: "see you again in 6 weeks", "my plan, 2 months" and "race prep, 6 weeks out". */
export function findLength(lines: readonly PlanLine[]): number | undefined {
  const areWeeksTold = lines.some(({ role }) => role === 'week');
  const found = lines.flatMap(({ role, text }) => {
    if (!['talk', 'title'].includes(role) || PAST.test(text)) return [];
    const said = inDigits(text);
    const [, from, to] = FROM_TO.exec(said) ?? [];
    // Both ends count: "weeks 3 to 8" gives 8 - 3 + 1 = 6. A title's range is used only while no
    // line has the role of a week.
    if (from && to && (role === 'title' ? !areWeeksTold : true)) return Number(to) - Number(from) + 1;
    // "Summer plan (June, July, August)"
    const named = role === 'title' ? (text.match(NAMES_OF_MONTHS)?.length ?? 0) : 0;
    if (named > 1) return named * WEEKS_A_MONTH;
    const out = OUT.exec(said)?.[1];
    if (out) return Number(out);
    const [, months] = (role === 'title' ? TITLE_IN_MONTHS : IN_MONTHS).exec(said) ?? [];
    // Where no number can be read from the words, one month is taken, which makes 4 weeks.
    if (months) return WEEKS_A_MONTH * (listNumbers(months)[0] ?? 1);
    return role === 'title'
      ? listNumbers(TITLE_IN_WEEKS.exec(said)?.[1] ?? '')
      : IN_WEEKS.flatMap((words) => listNumbers(words.exec(said)?.[1] ?? ''));
  });
  // A reversed range such as "weeks 8 to 3" gives -4 and is passed over here, as is a single week.
  return found.find((length) => length > 1);
}
