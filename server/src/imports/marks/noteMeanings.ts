import { hasTag } from './MarkedLine.ts';
import { SETS, type Mark, type MarkedLine } from './tags.ts';

/** "Negatives = jump up" within its clause */
const MEANING = /(?:^|[,;(.])\s*([^,;(.=]+?)\s+=\s+([^=]+?)[\s).]*$/u;

/** What stands behind a sign of equality explains the words before it, and nobody does it besides. */
export function noteMeanings(line: MarkedLine): MarkedLine {
  const { role, text, marks } = line;
  const found = role === 'work' || role === 'title' ? MEANING.exec(text) : null;
  const [all = '', name = ''] = found ?? [];
  const start = text.indexOf(name, found?.index);
  const isWithin = (mark: Mark) => mark.start >= start;
  const within = marks.filter(isWithin);
  const isOther =
    role === 'work' && hasTag({ marks: within }, 'day', 'title', 'week', 'load', 'sets', 'reps', 'distance');
  if (!all || isOther) return line;
  const others = marks.filter((mark) => !isWithin(mark));
  // "Jump rope, no rope = jumping jacks"
  if (hasTag({ marks: others }, 'exercise', ...SETS) && role === 'work')
    return { ...line, marks: [...others, { tag: 'note', text: text.slice(start), start, end: text.length }] };
  if (/\p{L}/u.test(text.slice(0, start))) return line;
  return {
    ...line,
    role: 'talk',
    marks: [{ tag: 'exercise', text: name, start, end: start + name.length }],
  };
}
