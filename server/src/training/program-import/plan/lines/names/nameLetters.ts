/*
 * Turns the single letters in front of plan lines into full weekday names. A run of seven lines
 * lettered M to S first gets the day marks it lacks, then the letters are read in line order,
 * since T and S each stand for two days. The names are put on the lettered lines together or not
 * at all.
 */
import type { Mark } from '../../../marks/tags.ts';
import type { PlanLine } from '../../Fact.ts';

const LETTERS = 'MTWTFSS';
const WEEK = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];
const LEAST_LETTERS = 3;
const LED = /^\W*([A-Z])(?=\s*[:–-]\s)/;

const findHead = ({ role, text, marks: [first] }: PlanLine): Mark | undefined => {
  if (role === 'day' && first?.tag === 'day' && /^[MTWFS]$/.test(first.text)) return first;
  const [said = '', letter = ''] = LED.exec(text) ?? [];
  return letter ? { tag: 'day', text: letter, start: said.length - 1, end: said.length } : undefined;
};

/** A letter in front of each of seven lines that follow each other */
function markLetters(lines: readonly PlanLine[]): readonly PlanLine[] {
  const written = lines.filter(({ isFurther }) => !isFurther);
  // Gives one character per line, a space where no letter leads, so a position in this string is
  // also an index into written.
  const letters = written.map(({ text }) => /^[MTWFS](?=[\s:.–-]+\S)/.exec(text)?.[0] ?? ' ').join('');
  const from = letters.indexOf(LETTERS);
  const days = new Set(from < 0 ? [] : written.slice(from, from + LETTERS.length));
  return lines.map((line) => {
    if (!days.has(line) || line.marks[0]?.tag === 'day') return line;
    const day: Mark = { tag: 'day', text: line.text.slice(0, 1), start: 0, end: 1 };
    return { ...line, role: 'day', marks: [day, ...line.marks.filter(({ start }) => start >= day.end)] };
  });
}

/** "M", "T", "W", "T" and "F" in front of lines are these days in their order, anew in each week. */
export function nameLetters(written: readonly PlanLine[]): readonly PlanLine[] {
  const lines = markLetters(written);
  let from = 0;
  const heads = lines.map((line) => {
    const head = findHead(line);
    if (!head) return undefined;
    // Searching on from the last place tells the two Ts apart: T, W, T gives places 1, 2, 3. When
    // nothing is left, as for M after F, the search starts over with a new week.
    const next = LETTERS.indexOf(head.text, from);
    const place = next < 0 ? LETTERS.indexOf(head.text) : next;
    from = place + 1;
    return { ...head, text: WEEK[place] ?? '' };
  });
  const names = heads.flatMap((head) => head?.text ?? []);
  // A foreign letter such as "A:" has become an empty name and stops the renaming for all lines,
  // as does one day repeated throughout.
  const areDays = names.length >= LEAST_LETTERS && names.every(Boolean) && new Set(names).size > 1;
  if (!areDays) return lines;
  return lines.map((line, index): PlanLine => {
    const head = heads[index];
    if (!head) return line;
    const others = line.marks
      .filter(({ start }) => start >= head.end)
      // "W: squat 80, bench 60" tells what is lifted on that day.
      .map((mark): Mark => (mark.tag === 'best' ? { ...mark, tag: 'load' } : mark));
    return { ...line, role: 'day', marks: [head, ...others] };
  });
}
