/*
 * Turns a total time for alternating efforts into a number of rounds, by dividing the total by the
 * sum of the times told before it.
 */
import type { Mark } from '../../marks/tags.ts';
import { readTimes } from '../../values/readAmounts.ts';
import type { PlanLine } from '../Told.ts';

const IN_TURN = /(?<!\p{L})altern(?:at\p{L}+|a[sr]?|ando)(?!\p{L})/iu;
const AS_LONG = /(?<!\p{L})(?:for|durante|hasta|until)(?:\s+(?:a\s+total\s+of|un\s+total\s+de))?\s*$/iu;
const LOW = { pick: (low: number) => low };

/** "Alternate 60 s of jogging and 90 s of walking for 20 minutes" goes round eight times. */
export function takeTurns(line: PlanLine): PlanLine {
  const found = IN_TURN.exec(line.text);
  const start = found?.index ?? 0;
  if (!found || !['work', 'part', 'day'].includes(line.role)) return line;
  const times = line.marks.filter(({ tag, start: at }) => tag === 'time' && at > start);
  // The total must be at least the third time after the word for alternating, since a round needs
  // two efforts, and "for" or the like must stand right before it.
  const whole = times.find((mark, index) => index > 1 && AS_LONG.test(line.text.slice(0, mark.start)));
  if (!whole) return line;
  const last = (mark: Mark) => readTimes(mark.text, LOW)[0] ?? 0;
  const round = times.slice(0, times.indexOf(whole)).reduce((sum, mark) => sum + last(mark), 0);
  // 60 s and 90 s make a round of 150 s, and 20 minutes are 1200 s, so the count is 1200 / 150 =
  // 8.
  const count = Math.round(last(whole) / round);
  if (count < 2) return line;
  const rounds: Mark = { tag: 'rounds', text: `${count} rounds`, start, end: start + found[0].length };
  // The total is taken out because the rounds now stand for it.
  const others = line.marks.filter((mark) => mark !== whole);
  return { ...line, marks: [...others, rounds].toSorted((a, b) => a.start - b.start) };
}
