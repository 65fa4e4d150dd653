import { hasTag } from './MarkedLine.ts';
import { isNameWord } from './nameWords.ts';
import type { Mark, MarkedLine } from './tags.ts';

const LAST_WORD = /\p{L}+$/u;

/** "6. Fast feet" in a list, and "20 mm edge hangs, half crimp: 6 x 10 s", name what is done, and not how. */
export function findNames(line: MarkedLine): MarkedLine {
  const { role, text, marks } = line;
  const at = marks.findIndex(({ tag }) => tag !== 'number');
  const [before, name] = [marks[at - 1], marks[at]];
  if (role !== 'work' || name?.tag !== 'note' || hasTag(line, 'exercise', 'title', 'kind')) return line;
  const isFirst = !/[\p{L}\d]/u.test(text.slice(before?.end ?? 0, name.start));
  const isListed = before !== undefined && marks.length === 2;
  const [word = ''] = LAST_WORD.exec(name.text) ?? [];
  const isName = isListed || (hasTag(line, 'sets') && isNameWord(word));
  if (!isFirst || !isName) return line;
  return { ...line, marks: marks.map((mark): Mark => (mark === name ? { ...mark, tag: 'exercise' } : mark)) };
}
