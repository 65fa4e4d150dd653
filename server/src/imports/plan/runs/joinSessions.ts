import { hasTag, joinLines, listTexts } from '../../marks/MarkedLine.ts';
import type { Mark } from '../../marks/tags.ts';
import { isPartOfSession } from '../../names/nameExercise.ts';
import type { PlanLine } from '../Told.ts';
import { MOVES } from './writeOutChoices.ts';

/** "Thursday - 45 min" and "Tuesday (turbo, 1 hr)" */
const isWhole = (line: PlanLine): boolean =>
  line.role === 'day' &&
  hasTag(line, 'day') &&
  listTexts(line, 'time').length === 1 &&
  line.marks.every(
    ({ tag, text }) => ['day', 'time', 'title'].includes(tag) || (tag === 'exercise' && MOVES.test(text)),
  );

/** "10 min warm up", "4 x 8 min at 95%" and "rest of the hour easy" */
const isPart = (line: PlanLine): boolean =>
  !line.isApart &&
  ['work', 'more', 'part'].includes(line.role) &&
  !hasTag(line, 'reps', 'rounds', 'clock', 'turn') &&
  listTexts(line, 'exercise').every((name) => MOVES.test(name) || isPartOfSession(name, true)) &&
  (hasTag(line, 'time') || REST.test(line.text));
const REST =
  /^\W*(?:(?:and\s+|y\s+)?(?:the\s+|el\s+)?(?:rest|remainder|resto)\s|cool|warm\s+down|spin\s+(?:down|easy)|easy\s+spin|vuelta\s+a\s+la\s+calma|soltar|(?:the\s+|la\s+)?(?:first|last|primer|[uú]ltim)\p{L}*\s)/iu;

/** What has no time of its own is told as it stands. */
export const sayRest = (line: PlanLine): PlanLine => {
  const text = line.text.trim();
  const note: Mark = { tag: 'note', text, start: 0, end: text.length };
  return hasTag(line, 'time') ? line : { ...line, text, marks: [note] };
};

/** "Sun 28k long run. First 20k easy, last 8k at marathon pace." */
const isPortion = (line: PlanLine, before: PlanLine | undefined): boolean =>
  line.isFurther === true &&
  PORTION.test(line.text) &&
  before !== undefined &&
  ['day', 'work'].includes(before.role) &&
  hasTag(before, 'time', 'distance') &&
  listTexts(before, 'exercise').every((name) => MOVES.test(name)) &&
  !hasTag(before, 'sets', 'reps');
const PORTION =
  /^\W*(?:(?:the|los|las)\s+)?(?:\d+\s+)?(?:first|last|final|primer[oa]s|[uú]ltim[oa]s)\s+(?:\d|\p{L}+\s*$)/iu;

/** "Thursday - 45 min" above "10 min warm up" and "10 x 1 min" is how long these take together. */
export function joinSessions(lines: readonly PlanLine[]): PlanLine[] {
  const joined: PlanLine[] = [];
  let whole: PlanLine | undefined;
  for (const [index, line] of lines.entries()) {
    const before = joined.at(-1);
    if (before && isPortion(line, before)) joined.splice(-1, 1, joinLines(before, { ...line, marks: [] }));
    else if (isWhole(line)) {
      const end = lines.findIndex((one, at) => at > index && !isPart(one));
      const below = lines.slice(index + 1, end < 0 ? undefined : end);
      const next = end < 0 ? undefined : lines[end];
      const isSession = !next || next.isApart || ['day', 'week', 'rule', 'talk'].includes(next.role);
      whole = isSession && below.some((one) => hasTag(one, 'sets')) ? line : undefined;
      joined.push(line);
    } else if (whole && isPart(line)) joined.splice(-1, 1, joinLines(joined.at(-1) ?? whole, sayRest(line)));
    else {
      whole = undefined;
      joined.push(line);
    }
  }
  return joined;
}
