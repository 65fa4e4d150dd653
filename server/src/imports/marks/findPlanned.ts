/*
 * Links lines that spread names over several days with the headings of those names, which is why
 * it needs all lines at once. It first gathers possible headings, then the names used in plans,
 * and last rewrites both: plans become rules and headings become days. Names are compared through
 * toName, so "Gym:" meets "gym".
 */
import { hasTag } from './MarkedLine.ts';
import { AIMS, type Mark, type MarkedLine } from './tags.ts';

const toName = (text: string) =>
  text
    .toLowerCase()
    .replaceAll(/[^\p{L}\d\s]+/gu, '')
    .trim();
/** "Thursday is back" */
const toHead = (text: string) => toName(text).replace(/^(?:is|es)\s+(?:(?:an?|una?)\s+)?/u, '');

/** "Gym Monday and Thursday, run Saturday" plans what stands below "Gym" and "Run". */
export function findPlanned<Line extends MarkedLine & { isApart: boolean }>(
  lines: readonly Line[],
): readonly Line[] {
  const heads = new Set(
    lines.flatMap((line) => [
      ...(line.isApart ? [toName(line.text)] : []),
      ...(line.role === 'day' && !hasTag(line, 'day')
        ? line.marks.flatMap(({ tag, text }) => (tag === 'title' ? toName(text) : []))
        : []),
    ]),
  );
  const isName = ({ tag }: Mark) => tag === 'title' || tag === 'exercise';
  const isPlan = (line: Line) =>
    ['rule', 'day'].includes(line.role) &&
    line.marks.filter(({ tag }) => tag === 'day').length > 1 &&
    !hasTag(line, ...AIMS, 'sets') &&
    line.marks.some((mark) => isName(mark) && heads.has(toName(mark.text)));
  // One known heading is enough to take in all names of a plan: if "gym" is one, "run" beside it
  // is planned too.
  const planned = new Set(
    lines.flatMap((line) =>
      isPlan(line) ? line.marks.flatMap((mark) => (isName(mark) ? toName(mark.text) : [])) : [],
    ),
  );
  // The mark keeps its place in the line but takes the cleaned text, so a note "is back" becomes
  // the title "back".
  const toTitle = (mark: Mark): Mark =>
    ['exercise', 'note'].includes(mark.tag) && heads.has(toHead(mark.text))
      ? { ...mark, tag: 'title', text: toHead(mark.text) }
      : mark;
  return lines.map((line, index) => {
    if (isPlan(line)) return { ...line, role: 'rule', marks: line.marks.map(toTitle) };
    const next = lines[index + 1];
    // A heading needs a line right below that isn't apart, so a name on the last line stays as it
    // is.
    const isHead =
      ['work', 'part'].includes(line.role) &&
      line.isApart &&
      next?.isApart === false &&
      ['work', 'part', 'more'].includes(next.role) &&
      planned.has(toName(line.text));
    const text = line.text.trim().replace(/\W+$/, '');
    return isHead
      ? { ...line, role: 'day', marks: [{ tag: 'title', text, start: 0, end: text.length }] }
      : line;
  });
}
