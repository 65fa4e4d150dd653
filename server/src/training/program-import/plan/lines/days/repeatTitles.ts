/*
 * Splits a line that calls several titles the same as earlier ones into one day line for each
 * title, every one pointing to its own forerunner.
 */
import { hasTag } from '../../../marks/MarkedLine.ts';
import type { Mark } from '../../../marks/tags.ts';
import type { PlanLine } from '../../Fact.ts';

/**
 * A and 1 are left out because nothing comes before them; "Push B" looks for "push a", and "Legs
 * 2" for "legs 1".
 */
const LETTERED = /^\W*(\p{L}[\p{L}\s]*?)\s+([B-D2-4])\W*$/u;

/** "Push B, pull B and legs B are the same but 3x12": each is like the one before it that is called so. */
export function repeatTitles(line: PlanLine, index: number, lines: readonly PlanLine[]): PlanLine[] {
  const titles = line.marks.filter(({ tag }) => tag === 'title');
  const others = line.marks.slice(line.marks.findIndex(({ tag }) => tag === 'same'));
  const [same] = others;
  if (titles.length < 2 || !hasTag(line, 'same') || !same || others.some(({ tag }) => tag === 'title'))
    return [line];
  const known = lines.slice(0, index).flatMap(({ marks }) => marks.filter(({ tag }) => tag === 'title'));
  const pairs = titles.flatMap(({ text }) => {
    const [, name = '', letter = ''] = LETTERED.exec(text) ?? [];
    const before = `${name} ${String.fromCodePoint((letter.codePointAt(0) ?? 1) - 1)}`.toLowerCase();
    const like = known.find((one) => one.text.toLowerCase() === before);
    return like ? { text, like: like.text } : [];
  });
  // One title without a forerunner leaves the whole line unsplit, so no title gets lost.
  if (pairs.length < titles.length) return [line];
  return pairs.map(({ text, like }): PlanLine => {
    const as = `same as ${like}`;
    const lead = `${text}: ${as}`;
    // Marks behind "same" move with their text. If "same" ends at 38 and the lead "Push B: same as
    // Push A" is 22 long, they shift by -16, and "3x12" goes from 43 to 27.
    const by = lead.length - same.end;
    const marks: Mark[] = [
      { tag: 'title', text, start: 0, end: text.length },
      { tag: 'same', text: as, start: lead.length - as.length, end: lead.length },
      ...others.slice(1).map((mark) => ({ ...mark, start: mark.start + by, end: mark.end + by })),
    ];
    return { ...line, role: 'day', text: lead + line.text.slice(same.end), marks };
  });
}
