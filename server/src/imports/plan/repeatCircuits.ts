/*
 * Fills in a line that ends in "of the same circuit" with the nearest circuit above it. The line
 * keeps its own number of rounds: below "3 rounds: squats, push-ups" it still goes round 4 times.
 * Without a circuit above, it stays as it is.
 */
import { cutLine, joinLines } from '../marks/MarkedLine.ts';
import type { PlanLine } from './Told.ts';

const SAME =
  /(?<!\p{L})(?:of|de(?:l)?)\s+(?:the\s+|that\s+|la\s+)?(?:same|mism[oa])(?:\s+(?:circuit|thing|exercises|ones|circuito|ejercicios))?\W*$/iu;

/** "Run 25 min, then 4 rounds of the same circuit" goes round what a day before lists behind its rounds. */
export function repeatCircuits(lines: readonly PlanLine[]): readonly PlanLine[] {
  return lines.map((line, index) => {
    const rounds = line.marks.findLast(({ tag }) => tag === 'rounds');
    if (!rounds || !SAME.test(line.text.slice(rounds.end))) return line;
    // Looks through the lines as they came in. One that merely repeats lists no exercise behind
    // its rounds and is passed over, so a third day finds the first circuit too.
    const circuits = lines.slice(0, index).flatMap((one) => {
      const at = one.marks.findLast(({ tag }) => tag === 'rounds');
      const behind = at && cutLine(one, at.end);
      return behind?.marks.some(({ tag }) => tag === 'exercise') ? behind : [];
    });
    const circuit = circuits.at(-1);
    return circuit ? joinLines(cutLine(line, 0, rounds.end), circuit) : line;
  });
}
