/*
 * Writes a plan out week by week when a rule adds repeats weekly: 4x200 m with one more each week
 * becomes 4, 5 and 6 over three weeks. The main repeats of the days are found first, then the
 * session lines are copied once per week with the raised counts. If a condition fails, the given
 * lines come back untouched.
 */
import { listTexts } from '../../marks/MarkedLine.ts';
import { inDigits, listNumbers } from '../../values/numbers.ts';
import { findHead } from '../findHead.ts';
import { listWeekdays, readWeekdays } from '../heads.ts';
import { readLength } from '../readLength.ts';
import type { PlanLine } from '../Told.ts';
import { areRuns, findPart, type Part, replaceMark, toHead } from './writeOutAgain.ts';

const RISE =
  /(?:add|a[nñ]ad[ei]r?|sum[ae]r?|\+)\s*(\d|an?|one|two|un[oa]?|dos)\s+(?:(?:more|extra|m[aá]s)\s+)?(?:reps?|repeats?|intervals?|repetici[oó]n(?:es)?|series?)(?!\p{L})/iu;
const WEEKLY = /(?:each|every|per|a|cada|por)\s+(?:week|semana)/i;
const MOST_WEEKS = 12;

/** The repeats that a day is mainly made of: 4x200 m, and not the 8x25 m before them. */
function findMain(sessions: readonly PlanLine[], weekdays: readonly number[]): Part[] {
  const days: Part[][] = [];
  let own: readonly number[] = [];
  for (const line of sessions) {
    if (listTexts(line, 'day').length > 0) days.push([]);
    // A line that names no day belongs to the days named last; parts ahead of the first named day
    // have no list to go to and are dropped.
    own = listTexts(line, 'day')
      .flatMap(readWeekdays)
      .concat(listTexts(line, 'day').length > 0 ? [] : own);
    const part = findPart(line, own);
    if (part?.sets) days.at(-1)?.push(part);
  }
  // 4x200 m weighs 800 and 8x25 m weighs 200, so the former is the main part. A missing number
  // makes the weight zero.
  const sizeOf = ({ sets, way }: Part) =>
    (listNumbers(sets?.text ?? '')[0] ?? 0) * (listNumbers(way.text)[0] ?? 0);
  return days.flatMap((parts) => {
    const [main] = parts.toSorted((one, other) => sizeOf(other) - sizeOf(one));
    const isMeant = weekdays.length === 0 || main?.weekdays.some((weekday) => weekdays.includes(weekday));
    return main && isMeant ? main : [];
  });
}

/** "Add one rep every week" with the repeats of each week. */
export function addRepeats(lines: readonly PlanLine[]): readonly PlanLine[] {
  const rule = lines.find(({ role, text }) => role !== 'title' && RISE.test(text) && WEEKLY.test(text));
  const length = readLength(lines, { pick: Math.min }) ?? 1;
  const first = lines.findIndex(
    ({ role, marks }) => role === 'day' && marks.some(({ tag }) => tag === 'day'),
  );
  // A plan that tells no length counts as one week and is therefore left alone.
  const isOpen = rule && first >= 0 && length > 1 && length <= MOST_WEEKS;
  if (!isOpen || lines.some(({ role }) => role === 'week')) return lines;
  const isSession = (line: PlanLine, index: number) =>
    index >= first && line !== rule && ['day', 'work', 'more', 'part'].includes(line.role);
  const sessions = lines.filter(isSession);
  // "Thursday: hills. 6x60 s. Add one rep each week." says nothing of other days.
  const own = listTexts(findHead(lines, lines.indexOf(rule)) ?? { marks: [] }, 'day').flatMap(readWeekdays);
  const weekdays = own.length > 0 ? own : listWeekdays(rule.text);
  const main = areRuns([...sessions, rule]) ? findMain(sessions, weekdays) : [];
  const [head] = sessions;
  if (main.length === 0 || !head) return lines;
  const [, said = ''] = RISE.exec(rule.text) ?? [];
  // "Add one" and "add 2" both end as a number here; if none can be read, one is added.
  const [more = 1] = listNumbers(inDigits(said));
  const weeks = Array.from({ length }, (_none, week) => [
    toHead(head, week + 1),
    ...sessions.map((line) => {
      // Parts are matched by identity, so the session lines must be the same objects that findMain
      // was given.
      const part = main.find((one) => one.line === line);
      // The week counts from zero, so the first one keeps the count as written.
      const count = (listNumbers(part?.sets?.text ?? '')[0] ?? 0) + week * more;
      const own = part?.sets ? replaceMark(line, part.sets, String(count)) : line;
      return week > 0 ? { ...own, isApart: false, isFurther: false } : own;
    }),
  ]).flat();
  // The rule itself is left out, since the raised counts now say it.
  const others = lines.filter((line, index) => line !== rule && !isSession(line, index));
  const before = others.filter((line) => lines.indexOf(line) < first);
  return [...before, ...weeks, ...others.filter((line) => !before.includes(line))];
}
