/*
 * Builds marks from matches and puts them on a line in text order. putMark drops the line's marks
 * that overlap the new one, while further marks go in without that check.
 */
import type { Mark, MarkedLine, Tag } from './tags.ts';

export const toMark = (tag: Tag, { 0: text, index: start }: RegExpExecArray): Mark => ({
  tag,
  text,
  start,
  end: start + text.length,
});

/**
 * Ends are exclusive, so marks that only touch, such as 0 to 3 and 3 to 5, are not within each
 * other.
 */
export const isWithin = (mark: Mark, start: number, end: number) => mark.start < end && mark.end > start;
const inOrder = (marks: readonly Mark[]) => marks.toSorted((one, other) => one.start - other.start);

/** The line with one mark in place of all that its words held. */
export function putMark(line: MarkedLine, mark: Mark, ...further: readonly Mark[]): MarkedLine {
  const others = line.marks.filter((one) => !isWithin(one, mark.start, mark.end));
  return { ...line, marks: inOrder([...others, ...further, mark]) };
}
