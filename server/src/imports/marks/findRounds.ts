import type { MarkedLine } from './tags.ts';

const COUNT = String.raw`(?:\d{1,2}|two|three|four|five|dos|tres|cuatro|cinco)`;
/** "3 vueltas a esto", "4 rounds of this:" and "do it 3 times" */
const ROUNDS = new RegExp(
  String.raw`^\W*(?:(${COUNT}\s*(?:rounds|vueltas|rondas))(?:\s+(?:of|a|de)\s+(?:this|these|it|all|esto|estos|todo))?|(?:do|repeat|haz|repite)\s*(?:it|this|that|all|lo|todo|esto)?\s+(${COUNT}\s*(?:times|veces)))\W*$`,
  'iu',
);

/** "Home circuit x3" */
const IN_TITLE =
  /^(\W*(?:\p{L}+\s+){0,3}(?:circuit|circuito|complex|complejo))\s+([x×]\s*\d{1,2}|\d{1,2}\s*[x×])\W*$/iu;

/** What says no more than how often all of something is done. */
export function findRounds<Line extends MarkedLine & { isFurther?: boolean }>(line: Line): Line {
  const [, title = '', count = ''] = (line.role === 'title' && IN_TITLE.exec(line.text)) || [];
  if (title) {
    const from = line.text.indexOf(count, title.length);
    return {
      ...line,
      role: 'part',
      marks: [
        { tag: 'title', text: title, start: 0, end: title.length },
        { tag: 'rounds', text: count, start: from, end: from + count.length },
      ],
    };
  }
  const [, rounds, times] = ROUNDS.exec(line.text) ?? [];
  // "Stand on one leg. Do it 3 times." is said of what the same line names.
  const said = rounds ?? (line.isFurther ? undefined : times);
  if (!said || line.marks.some(({ tag }) => tag === 'rounds' || tag === 'exercise')) return line;
  const start = line.text.indexOf(said);
  return { ...line, role: 'part', marks: [{ tag: 'rounds', text: said, start, end: start + said.length }] };
}
