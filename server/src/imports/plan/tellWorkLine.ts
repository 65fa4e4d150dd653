/*
 * Takes one line of work and records in the shared Telling what it says: a pause, a further load,
 * more of the last exercise, a note or new work. The cases are tried in order and the first that
 * fits wins, so jogs between repeats and listed loads are settled before a line can be taken for a
 * new exercise. What is settled that early doesn't count as a work of the open group.
 */
import { AIMS } from '../marks/tags.ts';
import { hasTag, joinLines, listTexts, withoutTags } from '../marks/MarkedLine.ts';
import { readWork } from '../work/readWork.ts';
import { addMore, isAside } from './addMore.ts';
import type { PlanLine } from './Told.ts';
import { place, type Telling } from './Telling.ts';
import { addWork } from './tellWork.ts';

export function tellWorkLine(now: Telling, line: PlanLine) {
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
  // Asked before the group's count of works is raised below, as the answer depends on it.
  const isAnew = isSpread(now, line);
  const before = now.told.at(-1);
  // "2 min easy jog between reps" below "6x800 m"
  if (
    BETWEEN_REPEATS.test(text) &&
    hasTag(line, 'time') &&
    !hasTag(line, 'sets', 'reps', 'distance', 'rest')
  ) {
    // Only the time is kept, now as a rest; other marks, such as one for the jog as an exercise,
    // are dropped.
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
  if (tellKnown(now, line)) return;
  if (isMore) addMore(now, line);
  else if (isAside(now, line)) addMore(now, withoutTags(line, 'exercise', 'kind', 'note'));
  else if (isPause && hasTag(line, 'number')) now.told.push({ ...place(now), is: 'note', text });
  else if (isPause) addMore(now, line);
  else if (!addWork(now, line)) now.told.push({ ...place(now), is: 'note', text, isUnread: true });
  // A circuit with works 1 that meets a paragraph of its own stays at 1, so the next such
  // paragraph passes isSpread too; a line right below makes it 2 and ends that.
  if (now.group)
    Object.assign(now.group, {
      isEmpty: false,
      depth: now.group.depth ?? line.depth,
      works: isAnew ? 1 : (now.group.works ?? 0) + 1,
    });
}

/** "Plank always 3x40 s" below all days is for the planks that are named there without any sets. */
function tellKnown(now: Telling, line: PlanLine): boolean {
  const [name, ...others] = listTexts(line, 'exercise');
  if (!ALWAYS.test(line.text) || !name || others.length > 0 || !hasTag(line, ...AIMS)) return false;
  // Entries of that name are looked for in all days and weeks told so far, whatever their case;
  // those with an aim of their own stay as they are.
  const known = now.told
    .flatMap((one) => (one.is === 'entries' ? one.entries : []))
    .filter(
      (entry) =>
        !hasTag(entry.line, ...AIMS) &&
        listTexts(entry.line, 'exercise').some((text) => text.toLowerCase() === name.toLowerCase()),
    );
  // What weeks say of the lines above isn't said of it.
  for (const entry of known)
    Object.assign(
      entry,
      readWork(joinLines(withoutTags(line, 'exercise'), entry.line), now.reading, now.isExercise)[0],
    );
  return known.length > 0;
}
const ALWAYS = /(?<!\p{L})(?:always|siempre)(?!\p{L})/iu;

/** Some write a paragraph for each exercise of a circuit. */
export const isSpread = ({ group }: Telling, line: PlanLine): boolean =>
  line.isApart &&
  line.role === 'work' &&
  group?.type === 'CIRCUIT' &&
  group.works === 1 &&
  !hasTag(line, 'sets');

/**
 * The words must end the line: "2 min jog between reps" fits, "Between reps walk 2 min" doesn't.
 */
const BETWEEN_REPEATS =
  /(?:between|entre)\s+(?:the\s+|each\s+|las\s+)?(?:reps|repeats|intervals|efforts|repeticiones|series)\W*$|\sbetween\W*$/iu;
