/*
 * Turns a line headed by lifts into a day line by looking up the weekdays of other lines that
 * begin with these lifts. The heading is split into names, each is compared with the exercise
 * right behind a leading weekday, and the weekdays found become the line's day mark.
 */
import type { Mark } from '../../../marks/tags.ts';
import { isCalled } from '../../../names/isCalled.ts';
import { toEnglishExercise } from '../../../names/spanishExercises.ts';
import { readWeekdays } from '../../../values/readWeekdays.ts';
import type { PlanLine } from '../../Fact.ts';

const LIFTS = String.raw`(\p{L}[\p{L}\s,&\/-]*?)`;
const DAYS_OF = new RegExp(
  String.raw`^\W*(?:(?:on|the|your)\s+)*${LIFTS}\s+days?(?!\p{L})|^\W*(?:(?:en|los|el|tus?)\s+)*d[ií]as?\s+de\s+${LIFTS}(?=\s*[,:(\d])`,
  'iu',
);
const JOINED = /\s*(?:[,&/]|(?<!\p{L})(?:and|y|e)(?!\p{L}))\s*/iu;
const isSame = (lift: string, called: string) =>
  lift.toLowerCase() === called.toLowerCase() || isCalled(toEnglishExercise(lift) ?? lift, called);

/** "Press and bench days: chin-ups 5x10" is done on the weekdays that begin with these lifts. */
export function nameLiftDays(line: PlanLine, _index: number, lines: readonly PlanLine[]): PlanLine {
  const found = DAYS_OF.exec(line.text);
  const lifts = (found?.[1] ?? found?.[2] ?? '').split(JOINED);
  const end = found?.[0].length ?? 0;
  const left = line.marks.filter(({ start }) => start >= end);
  if (!found || left.length === 0) return line;
  const days = lifts.map((lift) =>
    lines.flatMap(({ marks: [day, first] }) => {
      const isOwn = day?.tag === 'day' && first?.tag === 'exercise' && isSame(first.text, lift);
      return isOwn && readWeekdays(day.text).length > 0 ? day.text : [];
    }),
  );
  // One lift without a weekday leaves the whole line as it was, rather than giving it only some of
  // its days.
  if (days.some(({ length }) => length === 0)) return line;
  // Two lifts that share "Mon" give it once.
  const text = [...new Set(days.flat())].join(', ');
  const day: Mark = { tag: 'day', text, start: 0, end };
  return { ...line, role: 'day', marks: [day, ...left] };
}
