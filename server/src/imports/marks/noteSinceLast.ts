/*
 * Turns a comparison with an earlier session into a note, so that its number is not taken for a
 * load or a count. noteSinceLast finds the words in work and day lines, cuts back the marks that
 * reach into them, and puts the note among the rest in text order.
 */
import type { MarkedLine } from './tags.ts';

const SINCE_LAST =
  /[+(]?\s*\d+(?:[.,]\d+)?\s*(?:kgs?|lbs?|kilos?|pounds?|reps?|repes?)?\s*(?:more|up|heavier|m[aá]s)?\s+(?:from|than|on|over|que)\s+(?:(?:the|la|el)\s+)?(?:last|previous|semana\s+pasada|vez\s+(?:pasada|anterior)|[uú]ltim[oa])(?:\s+(?:week|time|session|workout|semana|vez|d[ií]a))?/iu;

/** "Bench 3x5 (+2.5 kg from last week)": nobody but the lifter knows how much that is. */
export function noteSinceLast(line: MarkedLine): MarkedLine {
  const { role, text, marks } = line;
  const found = role === 'work' || role === 'day' ? SINCE_LAST.exec(text) : null;
  if (!found) return line;
  const words = found[0].replace(/^[(\s]+/, '');
  const end = found.index + found[0].length;
  // Brackets and spaces are cut from the front alone, so the start is counted back from the end.
  const start = end - words.length;
  // "5 +2.5 kg" is no "5+".
  const others = marks.flatMap((mark) => {
    if (mark.end <= start || mark.start >= end) return [mark];
    // A mark "5 +" keeps its "5", and one that begins inside the note has nothing left and is
    // dropped.
    const left = text.slice(mark.start, start).trim();
    return left ? [{ ...mark, text: left, end: mark.start + left.length }] : [];
  });
  const note = { tag: 'note' as const, text: words, start, end };
  return { ...line, marks: [...others, note].toSorted((one, other) => one.start - other.start) };
}
