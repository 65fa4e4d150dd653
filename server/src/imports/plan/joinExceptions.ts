/*
 * Folds the exercises named behind a word of exception into one 'of' mark that stands for all the
 * others. Rules and week lines alone are changed; other lines come back as they are.
 */
import type { Mark } from '../marks/tags.ts';
import { OTHERS } from './createCheck.ts';
import type { PlanLine } from './Told.ts';

/**
 * The $ ties the exception to the mark right behind it, with only small words between.
 */
const EXCEPT =
  /(?:[\s,(]|^)(?:except(?:\s+for)?|but(?:\s+not)?|apart\s+from|other\s+than|not|menos|salvo|excepto|pero\s+no)\s+(?:(?:the|in|on|for|en|el|la|los|las)\s+)*$/iu;
const AND = /^\s*(?:,|&|(?:,\s*)?(?:and|or|y|o|ni))\s*(?:(?:the|el|la|los|las)\s+)?$/iu;

/** "All except push-ups and planks" names all others. */
export function joinExceptions(line: PlanLine): PlanLine {
  const { role, text, marks } = line;
  // The + 1 passes over the space or bracket that the match may begin with. A mark reaching into
  // the words of exception, other than an 'of', means they belong to something else.
  const at = marks.findIndex(({ tag, start }, index) => {
    const found = index > 0 && tag === 'exercise' ? EXCEPT.exec(text.slice(0, start)) : null;
    // "10 kg menos en la sentadilla" leaves none out.
    return (
      found && !marks.some((mark) => mark.tag !== 'of' && mark.end > found.index + 1 && mark.end <= start)
    );
  });
  const first = marks[at];
  if ((role !== 'rule' && role !== 'week') || !first) return line;
  // The names end at the first mark that is no exercise or isn't joined by a comma or an "and".
  const end = marks.findIndex(
    ({ tag, start }, index) =>
      index > at && (tag !== 'exercise' || !AND.test(text.slice(marks[index - 1]?.end, start))),
  );
  const names = marks.slice(at, end < 0 ? undefined : end);
  const behind = end < 0 ? [] : marks.slice(end);
  // "2 min except on squats, 3 min" tells theirs.
  if (behind.some(({ tag }) => tag !== 'often' && tag !== 'week' && tag !== 'note')) return line;
  const ahead = marks.slice(0, at);
  const all = ahead.findLast((mark) => mark.tag === 'of' && OTHERS.test(mark.text));
  const left: Mark = {
    tag: 'of',
    text: `everything except ${names.map((name) => name.text).join(', ')}`,
    start: all?.start ?? first.start,
    end: names.at(-1)?.end ?? first.end,
  };
  // Where "All" is marked and known to OTHERS, "All except push-ups and planks" gets one mark from
  // 0 to 30. The old mark of "All" ends behind that start and is dropped, so the two don't
  // overlap.
  return { ...line, marks: [...ahead.filter((mark) => mark.end <= left.start), left, ...behind] };
}
