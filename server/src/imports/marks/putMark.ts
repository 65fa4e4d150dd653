import type { Mark, MarkedLine, Tag } from './tags.ts';

export const toMark = (tag: Tag, { 0: text, index: start }: RegExpExecArray): Mark => ({
  tag,
  text,
  start,
  end: start + text.length,
});

export const isWithin = (mark: Mark, start: number, end: number) => mark.start < end && mark.end > start;
const inOrder = (marks: readonly Mark[]) => marks.toSorted((one, other) => one.start - other.start);

/** The line with one mark in place of all that its words held. */
export function putMark(line: MarkedLine, mark: Mark, ...further: readonly Mark[]): MarkedLine {
  const others = line.marks.filter((one) => !isWithin(one, mark.start, mark.end));
  return { ...line, marks: inOrder([...others, ...further, mark]) };
}

/** The marks, with one in place of two that stand side by side and have a tag together. */
export const joinMarks = (
  { text, marks }: Pick<MarkedLine, 'text' | 'marks'>,
  toTag: (before: Mark, mark: Mark) => Tag | undefined,
): readonly Mark[] =>
  marks.reduce<Mark[]>((held, mark) => {
    const before = held.at(-1);
    const tag = before && !text.slice(before.end, mark.start).trim() ? toTag(before, mark) : undefined;
    if (!before || !tag) return [...held, mark];
    const { start } = before;
    return [...held.slice(0, -1), { tag, start, end: mark.end, text: text.slice(start, mark.end) }];
  }, []);
