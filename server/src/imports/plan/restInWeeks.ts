/*
 * Moves a rest told once behind a list of weeks into each of them. The line with the weeks takes
 * it from the line below, which is then dropped.
 */
import { hasTag } from '../marks/MarkedLine.ts';
import type { Mark } from '../marks/tags.ts';
import type { PlanLine } from './Told.ts';

const BETWEEN = /(?<!\p{L})(?:between|entre)(?!\p{L})/iu;

const listWeeks = ({ text, marks }: PlanLine): Mark[] => {
  const weeks = marks.filter(({ tag }) => tag === 'week');
  // Each week has to stand right behind an opening bracket, and a single one is no list.
  return weeks.length > 1 && weeks.every(({ start }) => /\(\s*$/.test(text.slice(0, start))) ? weeks : [];
};

const isRestOfLine = (line: PlanLine | undefined): line is PlanLine =>
  line?.isFurther === true &&
  BETWEEN.test(line.text) &&
  hasTag(line, 'rest', 'time') &&
  line.marks.every(({ tag }) => ['rest', 'time', 'of', 'note'].includes(tag));

/** "Tue: 2x20 min (wk 1), 2x25 min (wk 2). 5 min easy between" rests so in each of the weeks. */
export function restInWeeks(lines: readonly PlanLine[]): readonly PlanLine[] {
  return lines.flatMap((line, index): PlanLine | PlanLine[] => {
    const [before, next] = [lines[index - 1], lines[index + 1]];
    // Its rest went into the line before on the turn before this one. Both turns test the same
    // pair, so no rest is dropped without being used.
    if (before && isRestOfLine(line) && listWeeks(before).length > 0) return [];
    const weeks = listWeeks(line);
    const rest = isRestOfLine(next) && next.marks.find(({ tag }) => tag === 'rest' || tag === 'time');
    if (weeks.length === 0 || !rest) return line;
    // The rest goes in before each week mark, with no width: 2x20 min, rest, wk 1, 2x25 min, rest,
    // wk 2.
    const marks = line.marks.flatMap((mark): Mark[] =>
      weeks.includes(mark)
        ? [{ tag: 'rest', text: rest.text, start: mark.start, end: mark.start }, mark]
        : [mark],
    );
    return { ...line, marks };
  });
}
