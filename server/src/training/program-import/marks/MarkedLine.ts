import type { Mark, MarkedLine, Tag } from './tags.ts';

export const hasTag = ({ marks }: Pick<MarkedLine, 'marks'>, ...tags: readonly Tag[]): boolean =>
  marks.some(({ tag }) => tags.includes(tag));
export const listTexts = ({ marks }: Pick<MarkedLine, 'marks'>, tag: Tag): string[] =>
  marks.flatMap((mark) => (mark.tag === tag ? mark.text : []));

/** A part of a line as a line of its own. */
export function cutLine<Line extends MarkedLine>(line: Line, from: number, to = line.text.length): Line {
  const marks = line.marks
    .filter(({ start, end }) => start >= from && end <= to)
    .map((mark): Mark => ({ ...mark, start: mark.start - from, end: mark.end - from }));
  return { ...line, text: line.text.slice(from, to), marks };
}

/** Two lines as one, with these marks of the second one. */
export function joinLine<Line extends MarkedLine>(line: Line, next: MarkedLine, marks = next.marks): Line {
  const from = line.text.length + 1;
  const moved = marks.map((mark): Mark => ({ ...mark, start: mark.start + from, end: mark.end + from }));
  return { ...line, text: `${line.text} ${next.text}`, marks: [...line.marks, ...moved] };
}

/** The line with these marks alone. */
export const onlyTags = <Line extends Pick<MarkedLine, 'marks'>>(
  line: Line,
  ...tags: readonly Tag[]
): Line => ({
  ...line,
  marks: line.marks.filter(({ tag }) => tags.includes(tag)),
});
export const withoutTags = <Line extends Pick<MarkedLine, 'marks'>>(
  line: Line,
  ...tags: readonly Tag[]
): Line => ({
  ...line,
  marks: line.marks.filter(({ tag }) => !tags.includes(tag)),
});
