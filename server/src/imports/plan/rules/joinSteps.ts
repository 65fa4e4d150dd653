/*
 * Merges a line's marks so that an amount written in pieces stands as one 'step'. Lines without
 * both a 'step' and an 'often' mark come back as they are. One pass runs left to right and weighs
 * a mark against the last one kept and those ahead: it melts into the last one, is kept under the
 * tag 'step', or is kept unchanged.
 */
import { hasTag } from '../../marks/MarkedLine.ts';
import type { Mark, MarkedLine, Tag } from '../../marks/tags.ts';

const AMOUNTS: readonly Tag[] = ['reps', 'time', 'distance', 'load'];
const UNITS: readonly Tag[] = ['step', 'rest', ...AMOUNTS];
const MORE = /^(?:longer|further|more|extra|heavier|m[aá]s)(?!\p{L})/iu;
const STAYS = /^\W*(?:(?:stays?|keeps?)(?!\p{L})|(?:the\s+)?same\W*$|igual|mantien|se\s+queda)/iu;
const OF = /^\s*(?:of|de)?\s*$/i;
const AND = /(?:,|&|(?<!\p{L})(?:and|y))\s*$/iu;
const ON = /^\s*(?:on|to|for|in|en|a|al)\s+(?:the\s+|las?\s+|los\s+|el\s+)?$/i;

/** "Add a couple" of "reps", "5 min" "longer" and, behind a step, "5 s" on the plank are steps as well. */
export function joinSteps<Line extends MarkedLine>(line: Line): Line {
  const { text } = line;
  if (!hasTag(line, 'step') || !hasTag(line, 'often')) return line;
  const joined: Mark[] = [];
  for (const [index, mark] of line.marks.entries()) {
    const before = joined.at(-1);
    const next = line.marks[index + 1];
    // "5 kg for the first two weeks on deadlifts"
    const isPeriod = next?.tag === 'often' || next?.tag === 'week';
    const named = [isPeriod ? line.marks[index + 2] : next].find(
      (one) => one?.tag === 'exercise' || one?.tag === 'of',
    );
    const isUnit = before?.tag === 'step' && UNITS.includes(mark.tag) && !/\d/.test(mark.text);
    // Without a word such as "longer", a step joins just a bare number, and must have no digit or
    // article itself: "5 min" before "add 2" stays apart.
    const isMore =
      before &&
      AMOUNTS.includes(before.tag) &&
      mark.tag === 'step' &&
      (MORE.test(mark.text) ||
        !(/\p{L}/u.test(before.text) || /\d|(?<!\p{L})(?:an?|one|una?)\s/iu.test(mark.text)));
    // A period between the amount and the name is skipped, and the gap that must read "on" is then
    // measured from the period's end.
    const isFurther =
      AMOUNTS.includes(mark.tag) &&
      joined.some(({ tag }) => tag === 'step') &&
      AND.test(text.slice(before?.end, mark.start)) &&
      named !== undefined &&
      ON.test(text.slice((isPeriod ? next : mark)?.end, named.start));
    // "Curls stay the same"
    const isKept =
      mark.tag === 'same' &&
      STAYS.test(mark.text) &&
      (before?.tag === 'exercise' || before?.tag === 'of') &&
      !text.slice(before.end, mark.start).trim();
    // Replaces the last kept mark, so a third piece can still join the result.
    if (before && (isUnit || isMore) && OF.test(text.slice(before.end, mark.start)))
      joined.splice(-1, 1, {
        tag: 'step',
        start: before.start,
        end: mark.end,
        text: text.slice(before.start, mark.end),
      });
    else joined.push(isFurther || isKept ? { ...mark, tag: 'step' } : mark);
  }
  return { ...line, marks: joined };
}
