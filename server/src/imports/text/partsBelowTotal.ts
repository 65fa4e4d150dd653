/*
 * Looks for a line with just a way and its total, and writes that way before each part below it.
 * The parts end at the first line that has no amount in front or names another way. There must be
 * two or more, and they must add up to the total or stand between a colon and a blank line or the
 * end.
 */
import { READ_AHEAD } from './whatFollows.ts';
import { readLegs } from './sessions.ts';
import { findWay, withoutWays } from './ways.ts';

/** "Swim 2000m:", "Mon: run 10k" and "Bike - 60 min total" */
const TOTAL =
  /^(?<day>[^\d:]*(?::|\s-)\s+)?(?<way>\p{L}[\p{L}\s]*?)[\s:(,-]+(?<amount>\d+(?:[.,]\d+)?\s*-?(?:km?|miles?|mi|m|met(?:re|er|ro)s?|min(?:ute|uto)?s?))(?:\s+(?:in\s+|en\s+)?total)?\)?\s*(?<colon>:)?\s*$/iu;
/** "8x100m @ 1:45" and "- 10 min easy" */
const PART =
  /^[\s\-*•]*(?:\d{1,2}\s*x\s*)?\d+(?:[.,]\d+)?\s*(?:km?|miles?|mi|m|met(?:re|er|ro)s?|min(?:ute|uto)?s?)(?!\p{L})/iu;

const SIZES: Readonly<Record<string, number>> = { DISTANCE: 1000, 'DISTANCE:MI': 1609, 'DISTANCE:M': 1 };
const measure = (line: string): number =>
  readLegs(line, true).reduce((sum, { times, value, code }) => sum + times * value * (SIZES[code] ?? 1), 0);

/** Names what is swum, run or ridden in each part of "Swim 2000m:", which is no further way itself. */
export function namePartsBelowTotal(lines: readonly string[]): string[] {
  // Keeps one entry for each line until flat(), so that a head written as two lines does not shift
  // the parts behind it.
  const named: (string | string[])[] = [...lines];
  for (const [index, line] of lines.entries()) {
    const { day = '', way = '', amount = '', colon } = TOTAL.exec(line)?.groups ?? {};
    const kind = findWay(way);
    if (!kind || /\p{L}/u.test(withoutWays(way))) continue;
    const below = lines.slice(index + 1);
    const end = below.findIndex((one) => !PART.test(one) || (findWay(one) ?? kind) !== kind);
    const parts = end < 0 ? below : below.slice(0, end);
    const isSum = parts.reduce((sum, part) => sum + measure(part), 0) === measure(amount);
    if (parts.length < 2 || !(isSum || (colon && !below[parts.length]?.trim()))) continue;
    // Where 400 m, 8x100 m and 800 m make up 2000 m, the total is dropped and the day or an empty
    // line stays. Otherwise it is kept behind READ_AHEAD.
    named[index] = isSum ? day : [day, `${READ_AHEAD}${line.slice(day.length).replace(/[\s:]+$/, '')}`];
    for (const [place, part] of parts.entries())
      named[index + 1 + place] = `${way} ${part.replace(/^[\s\-*•]+/, '')}`;
  }
  return named.flat();
}
