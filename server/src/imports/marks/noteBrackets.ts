import type { Mark, MarkedLine, Tag } from './tags.ts';

/** Also "(scale to 35 kg)" */
const BRACKETS = /\(([^()\d]{3,}|(?:scale|escala)[^()]*)\)/gi;
const GEAR =
  /^(?:machine|barbell|dumbbells?|kettlebell|cable|smith(?:\s+machine)?|band|m[aá]quina|barra|mancuernas?|polea)$/i;

const VAGUE: readonly Tag[] = ['note', 'kind', 'load'];

/** "(belt ok on the last set)" says how an exercise is done, and "(machine)" belongs to its name. */
export function noteBrackets(line: MarkedLine): MarkedLine {
  const { role, text } = line;
  if (role !== 'work' && role !== 'more') return line;
  let marks = line.marks;
  for (const { 1: words = '', index } of text.matchAll(BRACKETS)) {
    const [start, end] = [index + 1, index + 1 + words.length];
    const isWithin = (mark: Mark) => mark.start >= start && mark.end <= end;
    const within = marks.filter(isWithin);
    const before = marks.findLast((mark) => mark.end <= index);
    const isWhole = within.length === 1 && within[0]?.text === words;
    // "Push up (lower bench)" is one exercise, and "dips (or push ups)" are two.
    const isPlace = before?.tag === 'exercise' && !/^(?:or|and|o|y|u|with|con)\b/i.test(words);
    const isVague = ({ tag }: Mark) => VAGUE.includes(tag) || (isPlace && tag === 'exercise');
    if (!before || (isWhole && !isPlace) || !within.every(isVague)) continue;
    const isName = GEAR.test(words) && before.tag === 'exercise' && !text.slice(before.end, index).trim();
    const said: Mark = isName
      ? { ...before, end: end + 1, text: text.slice(before.start, end + 1) }
      : { tag: 'note', start, end, text: words };
    marks = [...marks.filter((mark) => !isWithin(mark) && !(isName && mark === before)), said].toSorted(
      (one, other) => one.start - other.start,
    );
  }
  return { ...line, marks };
}
