/*
 * Moves the rest that closes a part of the plan onto the exercises of that part. Lines are cut
 * into parts wherever one stands apart, and each part is tested as a whole. In those that pass,
 * the closing line goes and its rest marks join each exercise line.
 */
import { hasTag, joinLines, onlyTags } from '../../marks/MarkedLine.ts';
import { isBlockOfSets } from '../telling/groupOfLine.ts';
import type { PlanLine } from '../Told.ts';

const LEAST_PARTS = 2;
const OF_ROUNDS = /round|circuit|vuelta|ronda/i;

const isRest = (line: PlanLine | undefined): line is PlanLine =>
  line !== undefined &&
  ['part', 'rule', 'more'].includes(line.role) &&
  hasTag(line, 'rest') &&
  line.marks.every(({ tag }) => tag === 'rest' || tag === 'of') &&
  !OF_ROUNDS.test(line.text);

/** "Squat, bench, rest 3 min" and further down "curls, dips, rest 60 s": each rest is for the exercises that it stands below. */
export function restInParts(lines: readonly PlanLine[]): readonly PlanLine[] {
  const parts: PlanLine[][] = [];
  for (const line of lines) {
    // The first line opens a part even if it does not stand apart; otherwise it would be dropped,
    // as there would be no part to push it to.
    if (line.isApart || parts.length === 0) parts.push([]);
    parts.at(-1)?.push(line);
  }
  const isPaused = (part: readonly PlanLine[]) => {
    const works = part.filter((line) => line.role === 'work' && hasTag(line, 'exercise'));
    return (
      works.length > 1 &&
      !part.some(isBlockOfSets) &&
      isRest(part.at(-1)) &&
      !part.some((line) => hasTag(line, 'rounds', 'clock', 'number')) &&
      !works.some((line) => hasTag(line, 'rest'))
    );
  };
  // One such part alone changes nothing, and parts that fail the test keep their rest line even
  // when two others pass.
  if (parts.filter(isPaused).length < LEAST_PARTS) return lines;
  return parts.flatMap((part) => {
    const rest = part.at(-1);
    if (!isPaused(part) || !rest) return part;
    return part
      .slice(0, -1)
      .map((line) =>
        line.role === 'work' && hasTag(line, 'exercise') ? joinLines(line, onlyTags(rest, 'rest')) : line,
      );
  });
}
