/*
 * Turns a line of exercises into items of now.told: named work becomes entries, amounts without a
 * usable name become sets, and bare asides become notes. Before it is read, the line is filled up
 * with known weights or usual amounts, tied to a group, and stripped of marks the group makes
 * needless. State stays behind for later lines, such as now.last, now.open and now.supersets, so
 * lines must come in their written order.
 */
import { AIMS } from '../../marks/tags.ts';
import { hasTag, joinLines, listTexts, onlyTags, withoutTags } from '../../marks/MarkedLine.ts';
import { IS_LIFT } from '../../names/lifts.ts';
import { isStretch } from '../../names/nameExercise.ts';
import type { IsExercise } from '../../values/Reading.ts';
import { readRounds } from '../../values/readAmounts.ts';
import { isCountedPart, withoutParts } from '../withoutParts.ts';
import { readWork } from '../../work/readWork.ts';
import { groupOfLine } from './groupOfLine.ts';
import { isRestDay } from '../heads.ts';
import { inGroup } from './inGroup.ts';
import { openGroup, readPauses, WARM_UP } from './readGroup.ts';
import { shareTime } from '../shareTime.ts';
import type { Group, PlanEntry, PlanLine } from '../Told.ts';
import { SETS, place, type Telling } from './Telling.ts';

/** What one does for a time or a way. */
export const ACTIVITY =
  /^(?:run|running|jog|jogging|bike|stationary bike|cycling|ride|swim|swimming|rowing|rowing machine|walk|walking)$/i;

const STARTS = /^\W*(?:start|begin|first|empieza|primero)\s/iu;
const A_DAY = /(?:an?|per|each|every)\s+day|al\s+d[ií]a|daily/iu;

const SAME_WEIGHT =
  /(?<!\p{L})(?:same\s+(?:weights?|dumbbells?|(?:kettle)?bells?|ones)|mism[oa]s?\s+(?:pesos?|pesas|mancuernas|botellas))(?!\p{L})/iu;

/**
 * False means nothing was told and the caller must keep the text itself, as tellWorkLine does with
 * an unread note; true also covers an exercise that is off and adds nothing. An undefined held
 * falls back to now.group.
 */
export function addWork(now: Telling, written: PlanLine, held: Telling['group'] = now.group): boolean {
  const line = withoutParts(written);
  const again = listTexts(line, 'rounds').join(' ');
  const turns = writeOutTurns(line, held?.rounds ?? (again ? readRounds(again, now.reading) : 1));
  if (turns) {
    // The default of held reads now.group, so a group kept here would bring its rounds back and
    // the line would be written out again without end.
    now.group = undefined;
    return addWork(now, turns);
  }
  // "Rows 3x10, same weights"
  const before =
    SAME_WEIGHT.test(line.text) && !hasTag(line, 'load')
      ? now.told
          .flatMap((one) => (one.is === 'entries' ? one.entries : []))
          .findLast((entry) => hasTag(entry.line, 'load'))?.line
      : undefined;
  const loaded = before ? joinLines(line, onlyTags(before, 'load')) : line;
  // Usual amounts of the group fill only a line with none of its own. They are in said, while line
  // still shows what was written.
  const said = held?.usual && !hasTag(line, ...AIMS) ? joinLines(loaded, held.usual) : loaded;
  const [number = ''] = listTexts(line, 'number');
  const [, letter = ''] = /^\(?([A-F])(?=\d)/i.exec(number) ?? [];
  // "1A" and "1B" are the first pair.
  const [, pair = 0] = /^\(?(\d)[a-f]/i.exec(number) ?? [];
  const count = line.marks.filter(({ tag }) => tag === 'exercise').length;
  // "Block pull: off"
  if (!hasTag(line, ...SETS) && [...listTexts(line, 'note'), ...listTexts(line, 'step')].some(isRestDay))
    return true;
  // Both ways of numbering lead to a letter: "A2" gives A, and "2a" gives 64 + 2 = 66, which is B.
  // A bare "3" matches neither and goes to groupOfLine.
  const own =
    letter || pair
      ? takeSuperset(now, letter ? letter.toUpperCase() : String.fromCodePoint(64 + Number(pair)))
      : groupOfLine(line, held, () => countPairs(now), now.reading);
  const { pauses, left } = own && count > 1 ? readPauses(line, now.reading) : { pauses: {}, left: [] };
  if (own) Object.assign(own, pauses);
  const isPaused = Object.keys(pauses).length > 0;
  // With a group, rounds marks go, a clock goes where there are two or more exercises, and rests
  // go once read as pauses, except those readPauses left over. Without a group all marks stay.
  const marks = said.marks.filter(
    (mark) =>
      (mark.tag !== 'rest' || !isPaused || left.includes(mark)) &&
      ((mark.tag !== 'rounds' && (mark.tag !== 'clock' || count < 2)) || !own),
  );
  const plain = {
    ...said,
    // "10 reps, 3 times a day"
    marks: marks.map((mark) =>
      mark.tag === 'often' && A_DAY.test(mark.text) ? { ...mark, tag: 'note' as const } : mark,
    ),
  };
  // "Each exercise 3x10 unless noted", and then "leg press, leg curl, calf raise 4x20"
  const isToldOfAll = now.rules.lines.some(
    (rule) => rule.role === 'rule' && hasTag(rule, 'of') && hasTag(rule, ...AIMS),
  );
  const isWarmUp =
    own?.type === 'WARMUP' ||
    STARTS.test(line.text) ||
    listTexts(plain, 'kind').some((kind) => WARM_UP.test(kind));
  const { marks: parted, isOfAll } = shareTime(plain, now.reading);
  const shared = isWarmUp || !isOfAll ? { ...plain, marks: parted } : plain;
  // "2 rounds: 10 squats, 10 push-ups" in a warm-up
  const isRepeated = own?.rounds === 1 && again && count > 1 && hasTag(line, 'reps');
  // A group takes the rounds marks out of plain, so the count must reach readWork as an argument.
  // The group alone would say 1 here; "2 rounds: 10 squats, 10 push-ups" gives 2.
  const rounds = isRepeated ? readRounds(again, now.reading) : (own?.rounds ?? 1);
  const read = readWork(shared, now.reading, now.isExercise, rounds, !isToldOfAll && isOfAll);
  // "5 min on the bike, hip openers" and "then a stretch" are done as long as one likes.
  const all = isOfAll ? foldAsides(read, now.isExercise) : read.map(nameStretch);
  const entries = all.map((entry) => {
    // "5 min walk or jog"
    const isMoved = entry.choiceOptions?.every(({ name }) => ACTIVITY.test(name)) ?? false;
    return inGroup(isMoved ? { ...entry, exerciseName: '' } : entry, own);
  });
  // An empty list passes this test too. Nothing is in now.told yet, so false leaves the caller
  // free to note the line.
  if (entries.every(({ exerciseName }) => !exerciseName)) {
    if (!hasTag(line, ...AIMS) && !isCountedPart(line)) return false;
    // "10 min warm-up" and "4 strides" are what the session is: a run or a swim.
    const marks = plain.marks.map((mark) =>
      mark.tag === 'exercise' ? { ...mark, tag: 'note' as const } : mark,
    );
    now.told.push({ ...place(now), is: 'sets', line: { ...plain, marks }, ...(own && { group: own }) });
    // Cleared so that amounts on the next line do not join an exercise further up.
    now.last = [];
    return true;
  }
  // Notes and sets are pushed while this list is built, so they stand in now.told before the named
  // entries of the same line.
  const named = entries.flatMap((entry) => {
    if (entry.exerciseName) return entry;
    // "Then stretch"
    if (!hasTag(entry.line, ...AIMS)) {
      now.told.push({ ...place(now), is: 'note', text: listTexts(entry.line, 'exercise').join(' ') });
      return [];
    }
    const marks = entry.line.marks.map((mark) =>
      mark.tag === 'exercise' ? { ...mark, tag: 'note' as const } : mark,
    );
    now.told.push({ ...place(now), is: 'sets', line: { ...line, marks }, ...(own && { group: own }) });
    return [];
  });
  now.last = named;
  if (hasTag(line, 'step'))
    now.rules.lines.push({ ...onlyTags(line, 'exercise', 'step', 'often'), ...place(now) });
  // Exercises without amounts, even from the group, wait in now.open. Once isOpenTold is set, the
  // old names are dropped before new ones join.
  if (!hasTag(said, ...AIMS, 'sets')) {
    if (now.isOpenTold) [now.open, now.isOpenTold] = [[], false];
    now.open.push(...entries.map((entry) => entry.line.text));
  }
  now.told.push({ ...place(now), is: 'entries', entries: named });
  if (comesAgain(line)) now.told.push({ ...place(now), is: 'note', text: line.text.trim() });
  return true;
}

/** "2k row, 100 sit-ups, 2k row" is told in its order, too, since a day has each exercise once. */
function comesAgain(line: PlanLine): boolean {
  const names = listTexts(line, 'exercise').map((name) => name.toLowerCase());
  // The search starts two places on: "row, sit-ups, row" finds row again at 2, which is above 0 +
  // 1, while "row, row" finds -1 and does not count.
  return (
    hasTag(line, 'reps') &&
    !hasTag(line, 'rounds', 'sets') &&
    names.some((name, index) => names.indexOf(name, index + 2) > index + 1)
  );
}

/** "Then stretch" */
export const nameStretch = (entry: PlanEntry): PlanEntry => {
  const [name = ''] = listTexts(entry.line, 'exercise');
  return !entry.exerciseName && isStretch(name)
    ? { ...entry, exerciseName: name, exerciseNotes: null }
    : entry;
};

const MOST_TURNS = 5;

/** "Run 1 min, walk 1 min, run 3 min, walk 3 min, twice" is told as often as it is done: a run stands in a day once. */
function writeOutTurns(line: PlanLine, rounds: number): PlanLine | undefined {
  const names = listTexts(line, 'exercise').map((name) => name.toLowerCase());
  const isInTurn = names.every((name) => ACTIVITY.test(name)) && new Set(names).size < names.length;
  if (!isInTurn || rounds < 2 || rounds > MOST_TURNS) return undefined;
  const once = withoutTags(line, 'rounds');
  // The reduce starts from one copy, so "twice" needs one join, and four exercises become eight.
  return Array.from({ length: rounds - 1 }).reduce<PlanLine>((all) => joinLines(all, once), once);
}

function takeSuperset(now: Telling, letter: string): Group {
  // Each day or week heading told raises the number, so A1 and A2 below one heading share the
  // group "A|2", say, and A1 below the next heading opens "A|3".
  const key = `${letter}|${now.told.filter(({ is }) => is === 'day' || is === 'week').length}`;
  const known = now.supersets.get(key) ?? openGroup('SUPERSET', `Superset ${letter}`);
  now.supersets.set(key, known);
  return known;
}

/**
 * Counts distinct names among entries of the open day, so A1, A2 and B1 make 2. It relies on the
 * name takeSuperset writes.
 */
const countPairs = (now: Telling) =>
  new Set(
    now.told.flatMap((one) =>
      one.is === 'entries' && one.day === now.day
        ? one.entries.flatMap(({ group }) => (group && /^Superset \w$/.test(group.name) ? group.name : []))
        : [],
    ),
  ).size;

/** "Calves 5x12, full stretch": what nobody knows and has no sets behind others that have them tells how these are done. */
function foldAsides(entries: readonly PlanEntry[], isExercise: IsExercise): PlanEntry[] {
  const folded: PlanEntry[] = [];
  for (const entry of entries) {
    // This is the last entry kept, not the last one read, so asides in a row all join the notes of
    // one exercise, as "full stretch. slow".
    const before = folded.at(-1);
    const isAside =
      before &&
      hasTag(before.line, ...AIMS) &&
      !hasTag(entry.line, ...SETS) &&
      entry.exerciseName &&
      !IS_LIFT.test(entry.exerciseName) &&
      !isExercise(entry.exerciseName);
    if (isAside)
      before.exerciseNotes = [before.exerciseNotes, ...listTexts(entry.line, 'exercise')]
        .filter(Boolean)
        .join('. ');
    else folded.push(entry);
  }
  return folded;
}
