import { cutLine, hasTag, joinLines } from '../../marks/MarkedLine.ts';
import { withHead } from '../lines/withHead.ts';
import type { PlanLine } from '../Told.ts';
import { sayRest } from './joinSessions.ts';

const isOfWeek = (line: PlanLine) =>
  line.role === 'week' && hasTag(line, 'time', 'distance') && !hasTag(line, 'day', 'reps');

/** "Wk1 20 min steady, wk2 25 min" with a line for each week. */
function partWeeks(line: PlanLine): PlanLine[] {
  const starts = line.marks.flatMap(({ tag, start }) => (tag === 'week' ? start : []));
  const parts = starts.map((start, at) => ({
    ...cutLine(line, start, starts[at + 1]),
    isApart: line.isApart && at === 0,
  }));
  return parts.length > 1 && line.marks[0]?.tag === 'week' && parts.every(isOfWeek) ? parts : [line];
}

const NONE = /^(?:none|nothing|rest|off|nada|ningun[oa]|descanso)$/i;

/** "Wk 6 none, race Saturday" leaves out what the other weeks do on this day. */
function partNone(line: PlanLine): PlanLine[] {
  const [week, none] = line.marks;
  if (week?.tag !== 'week' || none?.tag !== 'step' || !NONE.test(none.text)) return [line];
  const more = cutLine(line, none.end);
  return [
    { ...cutLine(line, 0, none.end), marks: [week, { ...none, tag: 'title', text: 'Rest' }] },
    ...(more.marks.length > 0 ? [{ ...withHead(more, week), isApart: false }] : []),
  ];
}

/** "Wk 4: just spin easy, 45 min" asks for no change. */
const withoutJust = (line: PlanLine): PlanLine =>
  isOfWeek(line)
    ? { ...line, marks: line.marks.filter(({ text }) => !/^(?:just|s[oó]lo)$/i.test(text)) }
    : line;

/** "Warm up properly, 10 min", "3 min jog between" and "cool down to finish" */
const AROUND =
  /warm|cool|calent|vuelta\s+a\s+la\s+calma|soltar|(?<!\p{L})(?:between|recover\p{L}*|entre|recup\p{L}*)(?!\p{L})/iu;

/** Says in each week of a day what stands above and below the weeks. */
function joinSection(lines: readonly PlanLine[]): readonly PlanLine[] {
  const weeks = lines.filter(isOfWeek);
  const around = lines.filter((line) => !isOfWeek(line));
  // "Wk 1 2h, wk 2 2h30. All zone 2."
  const areAround = around.every(
    (line) => (line.isFurther || AROUND.test(line.text)) && !hasTag(line, 'sets', 'reps', 'load'),
  );
  if (weeks.length < 2 || around.length === 0 || !areAround) return lines;
  const above = lines.findIndex(isOfWeek);
  const said = around.map(toAround);
  return weeks.map((line) => {
    const end = line.marks.find(({ tag }) => tag === 'week')?.end ?? 0;
    return [...said.slice(0, above), cutLine(line, end), ...said.slice(above)].reduce(
      (all, part) => joinLines(all, part),
      cutLine(line, 0, end),
    );
  });
}

/** "Warm up properly, 10 min" is no exercise of its own. */
const toAround = (line: PlanLine): PlanLine =>
  sayRest({
    ...line,
    marks: line.marks.map((mark) =>
      mark.tag === 'exercise' && AROUND.test(mark.text) ? { ...mark, tag: 'kind' } : mark,
    ),
  });

/** Days that tell their own weeks, each with all that is done in it. */
export function writeOutSections(written: readonly PlanLine[]): PlanLine[] {
  const lines = written.flatMap(partWeeks).flatMap(partNone).map(withoutJust);
  const sections: PlanLine[][] = [];
  for (const [index, line] of lines.entries()) {
    const isNew = line.isApart || line.role === 'day' || lines[index - 1]?.role === 'day';
    if (isNew || sections.length === 0) sections.push([line]);
    else sections.at(-1)?.push(line);
  }
  return sections.flatMap(joinSection);
}
