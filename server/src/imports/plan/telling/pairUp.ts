import { isOneWay } from '../../values/measures.ts';
import { inGroup } from './inGroup.ts';
import type { PlanWeek } from '../PlanDay.ts';
import { openGroup } from './readGroup.ts';
import type { Telling } from './Telling.ts';
import type { PlanLine } from '../Told.ts';

/** "Do them in pairs" and "hazlos de dos en dos", and not "work in pairs" */
export const IN_PAIRS =
  /(?:do|take|haz|hac\p{L}+)\s*(?:them|these|all|los|las|todos|todo)?\s+(?:in\s+pairs|two\s+at\s+a\s+time|de\s+dos\s+en\s+dos|de\s+2\s+en\s+2)(?!\p{L})/iu;

/** Makes supersets of each two exercises of a day that are done several times. */
export function pairUp(weeks: readonly PlanWeek[]) {
  for (const { days } of weeks)
    for (const day of days) {
      const free = day.entries.filter((entry) => !entry.group && !isOneWay(entry));
      for (let at = 0; at + 1 < free.length; at += 2) {
        const group = openGroup('SUPERSET', `Superset ${String.fromCodePoint(65 + at / 2)}`);
        const pair = free.slice(at, at + 2);
        day.entries = day.entries.map((entry) => (pair.includes(entry) ? inGroup(entry, group) : entry));
      }
    }
}

const SUPERSET = /super-?\s?set|(?:super|bi-?)serie/i;
const LAST_TWO = /(?<!\p{L})(?:last|final)\s+two(?!\p{L})|dos\s+[uú]ltim[oa]s|[uú]ltim[oa]s\s+dos/iu;

/** "Superset the last two" below them. Tells whether it is said. */
export function pairLast({ told, day }: Telling, { text }: PlanLine): boolean {
  if (!SUPERSET.test(text) || !LAST_TWO.test(text)) return false;
  const pair = told.flatMap((one) => (one.is === 'entries' && one.day === day ? one.entries : [])).slice(-2);
  if (pair.length < 2 || pair.some(({ group }) => group)) return false;
  const group = openGroup('SUPERSET', 'Superset');
  for (const entry of pair) Object.assign(entry, inGroup(entry, group));
  return true;
}
