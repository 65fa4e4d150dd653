import type { Mark } from '../../../marks/tags.ts';
import type { PlanLine } from '../../Fact.ts';

type Name = Pick<Mark, 'tag' | 'text'>;

/** Where a name stands in a line as a word by itself. */
const findName = (text: string, name: string): number => {
  const start = text.toLowerCase().indexOf(name.toLowerCase());
  const around = `${text[start - 1] ?? ''}${text[start + name.length] ?? ''}`;
  return /[\p{L}\d]/u.test(around) ? -1 : start;
};

function markName(line: PlanLine, { tag, text: name }: Name): PlanLine {
  const { text, marks } = line;
  const start = findName(text, name);
  if (start < 0) return line;
  const end = start + name.length;
  const own = marks.filter((mark) => mark.start < end && mark.end > start);
  const isTorn = own.length > 1 && own.every((mark) => mark.start >= start && mark.end <= end);
  const next = marks.find((mark) => mark.start >= end);
  const isLeft =
    tag === 'title' &&
    own.length === 0 &&
    next?.tag === 'day' &&
    marks.filter((mark) => mark.tag === 'day').length > 1 &&
    !text.slice(end, next.start).trim();
  if (!isTorn && !isLeft) return line;
  const whole: Mark = { tag, text: text.slice(start, end), start, end };
  return {
    ...line,
    marks: [...marks.filter((mark) => !own.includes(mark)), whole].toSorted(
      (one, other) => one.start - other.start,
    ),
  };
}

/** "2 s on the L-sit" and "upper Tue, lower Fri" name what stands above, also where their marks tear it or leave it out. */
export function nameAsAbove(lines: readonly PlanLine[]): readonly PlanLine[] {
  const names = lines.flatMap(({ role, marks }): Name[] =>
    role === 'work' || role === 'day'
      ? marks.filter(({ tag }) => tag === 'exercise' || (tag === 'title' && role === 'day'))
      : [],
  );
  return lines.map((line) => (line.role === 'rule' ? names.reduce(markName, line) : line));
}
