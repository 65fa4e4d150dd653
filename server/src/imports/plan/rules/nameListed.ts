/*
 * Adds marks for listed names that carry no tag yet, in rules with a 'step': the word in "on the
 * bench, row" becomes an exercise, and phrases such as "the others" become 'of'. Finds that
 * overlap a mark already there are dropped, and the result is sorted by start to stay in text
 * order.
 */
import { hasTag } from '../../marks/MarkedLine.ts';
import type { Mark, MarkedLine } from '../../marks/tags.ts';

/** "On the bench," before "row and press" */
const LISTED =
  /(?<!\p{L})(?:on|to|for|en|a)\s+(?:the\s+|las?\s+|los\s+|el\s+)?(\p{L}+(?:\s\p{L}+)?)\s*,\s*$/iu;
/** "A las de barra y las demás" */
const PARTS =
  /(?<!\p{L})(?:l[ao]s\s+(?:de\s+barra|dem[aá]s|otr[ao]s)|(?:the\s+)?(?:barbell\s+(?:ones|stuff)|others))(?!\p{L})/giu;

/** A rule with the names that stand in its list unmarked. */
export function nameListed<Line extends MarkedLine>(line: Line): Line {
  if (line.role !== 'rule' || !hasTag(line, 'step')) return line;
  const found = line.marks.flatMap(({ tag, start }, index): Mark[] => {
    const from = line.marks[index - 1]?.end ?? 0;
    const [all, name = ''] = LISTED.exec(line.text.slice(from, start)) ?? [];
    if (tag !== 'exercise' || !all) return [];
    // The pattern saw just the text behind the previous mark, so the place is looked up in the
    // whole line, backwards from the exercise.
    const at = line.text.lastIndexOf(name, start);
    return [{ tag, text: name, start: at, end: at + name.length }];
  });
  const parts = [...line.text.matchAll(PARTS)].map(({ 0: text, index }): Mark => ({
    tag: 'of',
    text,
    start: index,
    end: index + text.length,
  }));
  const added = [...found, ...parts].filter(
    (one) => !line.marks.some(({ start, end }) => start < one.end && one.start < end),
  );
  return { ...line, marks: [...line.marks, ...added].toSorted((a, b) => a.start - b.start) };
}
