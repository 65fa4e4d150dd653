import { AIMS } from '../../marks/tags.ts';
import { hasTag, joinLines, withoutTags } from '../../marks/MarkedLine.ts';
import { readTimes } from '../../values/readAmounts.ts';
import type { PlanLine } from '../Told.ts';
import { addMore, isAside } from './addMore.ts';
import { isWarmUp } from './aroundAll.ts';
import { openGroup } from './readGroup.ts';
import { tellKnown, tellOpen } from './tellKnown.ts';
import { addWork } from './tellWork.ts';
import { place, type Telling } from './Telling.ts';

const BETWEEN_REPEATS =
  /(?:between|entre)\s+(?:the\s+|each\s+|las\s+)?(?:reps|repeats|intervals|efforts|repeticiones|series)\W*$|\sbetween\W*$/iu;

const MINUTE = 60;

/** What is done: exercises, more of the one above, or a pause. */
export function tellWorkLine(now: Telling, line: PlanLine) {
  leaveWeeks(now, line);
  const text = line.text.trim();
  const hasExercise = hasTag(line, 'exercise');
  const isPause = !hasExercise && !hasTag(line, ...AIMS) && hasTag(line, 'rest');
  // "Bench 60x8" and below "85 2x10", or "plank" and below "2 minutes"
  const [only] = now.last;
  const isMore =
    !hasExercise &&
    !line.isApart &&
    !now.group &&
    now.last.length === 1 &&
    ((hasTag(line, 'reps') && hasTag(line, 'load')) ||
      (only !== undefined && !hasTag(only.line, ...AIMS) && hasTag(line, ...AIMS)));
  const isAnew = isSpread(now, line);
  const before = now.told.at(-1);
  // "2 min easy jog between reps" below "6x800 m"
  if (
    BETWEEN_REPEATS.test(text) &&
    hasTag(line, 'time') &&
    !hasTag(line, 'sets', 'reps', 'rounds', 'distance', 'rest')
  ) {
    const marks = line.marks.flatMap((mark) =>
      mark.tag === 'time' ? { ...mark, tag: 'rest' as const } : [],
    );
    if (before?.is === 'sets') before.line = joinLines(before.line, { text, marks });
    else addMore(now, { ...line, marks });
    return;
  }
  // "65% x 5", "75% x 5" and "85% x 5" below a week
  const isListed =
    !hasExercise &&
    !line.isApart &&
    hasTag(line, 'load') &&
    before?.is === 'sets' &&
    before.weeks !== undefined &&
    before.weeks === now.weeks &&
    before.day === now.day;
  if (isListed) {
    before.line = joinLines(before.line, line);
    return;
  }
  if (tellKnown(now, line) || tellOpen(now, line)) return;
  if (isMore) addMore(now, line);
  else if (isAside(now, line)) addMore(now, withoutTags(line, 'exercise', 'kind', 'note'));
  else if (isPause && hasTag(line, 'number')) {
    // "Min 4: rest" is a minute of each round.
    const held = now.last[0]?.group;
    if (held && /^\W*min/i.test(text)) held.pause = readTimes(text, now.reading)[0] ?? MINUTE;
    else now.told.push({ ...place(now), is: 'note', text });
  } else if (isPause) addMore(now, line);
  else if (!addWork(now, line, isWarmUp(now, line) ? openGroup('WARMUP', 'Warm-up') : undefined))
    now.told.push({ ...place(now), is: 'note', text, isUnread: true });
  if (now.group)
    Object.assign(now.group, {
      isEmpty: false,
      depth: now.group.depth ?? line.depth,
      works: isAnew ? 1 : (now.group.works ?? 0) + 1,
    });
}

/** Some write a paragraph for each exercise of a circuit. */
export const isSpread = ({ group }: Telling, line: PlanLine): boolean =>
  line.isApart &&
  line.role === 'work' &&
  group?.type === 'CIRCUIT' &&
  group.works === 1 &&
  !hasTag(line, 'sets');

/** Below weeks that tell only sets, "exercises: squat, rows and dips" are those of all. */
function leaveWeeks(now: Telling, line: PlanLine) {
  const ofWeeks = now.told.filter((one) => one.weeks);
  const isOfAll =
    now.weeks &&
    line.isApart &&
    hasTag(line, 'exercise') &&
    new Set(ofWeeks.map(({ weeks }) => weeks)).size > 1 &&
    ofWeeks.some(({ is }) => is === 'sets') &&
    !now.told.some(({ is }) => is === 'entries');
  if (isOfAll) [now.weeks, now.day] = [undefined, undefined];
}
