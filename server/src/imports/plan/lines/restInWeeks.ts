/*
 * Joins a line that says only how long to rest to the week line right above it. The loop compares
 * each line with the last one already written, so a week told in a "more" line has become a week
 * by the time the rest below it is read.
 */
import { AIMS } from '../../marks/tags.ts';
import { hasTag, joinLines } from '../../marks/MarkedLine.ts';
import type { PlanLine } from '../Told.ts';

const REST = String.raw`(?:rests?|descans\p{L}*)`;
const TIME = String.raw`(?:(?:\d[\d:.\s–-]*|an?|one|two|three|una?|dos|tres)\s*)?(?:mins?|minut\p{L}*|secs?|seconds?|segs?|segundos?|s|["'])`;
const BETWEEN = String.raw`(?:\s+(?:between|entre)\s+(?:the\s+|las\s+)?(?:sets|series))?`;
/** "90 s rest" and "rest 2 min between sets" */
const ONLY_REST = new RegExp(
  String.raw`^\W*(?:${REST}\W+(?:(?:for|de)\s+)?(${TIME})|(${TIME})\s+(?:(?:of|de)\s+)?${REST})${BETWEEN}\W*$`,
  'iu',
);

const MOST_LETTERS = 60;

const isWeek = (line: PlanLine | undefined): line is PlanLine =>
  line?.marks[0]?.tag === 'week' && ['week', 'more'].includes(line.role) && hasTag(line, 'sets', ...AIMS);

/** "Weeks 5-8: 3 sets of 12. 90 s rest" rests so in these weeks. */
export function restInWeeks(lines: readonly PlanLine[]): PlanLine[] {
  const done: PlanLine[] = [];
  for (const line of lines) {
    const before = done.at(-1);
    const [, behind, ahead] =
      (line.isFurther && isWeek(before) && line.text.length < MOST_LETTERS && ONLY_REST.exec(line.text)) ||
      [];
    // The time is in the first group for "rest 2 min" and in the second for "90 s rest". There the
    // text is "90 s", and its mark runs from 0 to 4.
    const text = behind ?? ahead;
    if (before && text) {
      const start = line.text.indexOf(text);
      const rest = { ...line, marks: [{ tag: 'rest' as const, text, start, end: start + text.length }] };
      // The joined line takes the place of the week line, so the rest does not stay behind as a
      // line of its own.
      done.splice(-1, 1, joinLines(before, rest));
    } else done.push(isWeek(line) ? { ...line, role: 'week' } : line);
  }
  return done;
}
