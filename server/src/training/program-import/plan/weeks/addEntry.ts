import { isDeepStrictEqual } from 'node:util';
import { findCalled } from '../../names/findCalled.ts';
import { holdsActivity, isActivity } from '../../names/isActivity.ts';
import { holdsName } from '../../names/isCalled.ts';
import type { WrittenSet } from '../../values/WrittenSet.ts';
import { type Entry, type Group, isMeasured, isOpen } from '../Entry.ts';
import type { When } from '../Fact.ts';
import { findWay } from './findWay.ts';
import { giveSets } from './giveSets.ts';
import { isAround, isInTurn, isRun, isSameExercise } from './isSameExercise.ts';
import { tellInWeek } from './tellInWeek.ts';
import type { Session, Subject } from './Week.ts';

export const WARM_UP: Group = { type: 'WARMUP', name: 'Warm-up', rounds: 1, turns: 0, aims: [] };
const COOL_DOWN: Group = { ...WARM_UP, type: 'COOLDOWN', name: 'Cool-down' };

/** Adds an exercise to a session. "Squat 1x5" and further down "squat 3x8" are one, and a week may tell it anew. */
export function addEntry(
  session: Session,
  entry: Entry,
  week: number,
  when: When | undefined,
  subject: Subject,
) {
  if (when && frameRun(session, entry, when)) return;
  if (isDrill(session, entry, subject)) {
    const sets = entry.sets.map((set) => ({
      ...set,
      said: set.said?.includes(entry.called) ? set.said : [set.said, entry.called].filter(Boolean).join(', '),
    }));
    giveSets(session, { ...entry, exerciseName: '', sets }, week, subject);
    return;
  }
  if (when === 'around') {
    const [first, last = first] = entry.sets;
    addEntry(session, { ...structuredClone(entry), sets: first ? [first] : [] }, week, 'before', subject);
    addEntry(session, { ...structuredClone(entry), sets: last ? [last] : [] }, week, 'after', subject);
    return;
  }
  if (isBegunSo(session, entry, when)) return;
  if (!entry.exerciseName) {
    // "Warm up 20 min, then 10 x 400 m" is all of it.
    const isWhole = session.entries.length === 0 && entry.sets.length > 2;
    if (when && !isWhole) session.notes.push(entry.writtenAs ?? '');
    else giveSets(session, entry, week, subject);
    return;
  }
  const same = when && week === 0 ? undefined : findSame(session, entry, week, when);
  if (same) {
    // "Squat on Monday" may have told its name first.
    if (isOpen(same) && /^\p{Lu}/u.test(entry.exerciseName)) same.exerciseName = entry.exerciseName;
    tellInWeek(same, entry, week);
    return;
  }
  const own = {
    ...entry,
    ...(when && { isFrame: true }),
    ...(when && isActivity(entry.exerciseName) && { group: when === 'before' ? WARM_UP : COOL_DOWN }),
    toldIn: week,
  };
  // What a session begins with comes in the order in which it is told.
  const start = session.entries.findIndex(({ isFrame, group }) => !isFrame && group?.type !== 'WARMUP');
  if (when === 'before' && start >= 0) session.entries.splice(start, 0, own);
  else session.entries.push(own);
}

/** "10 min jog" and below it "8x100 m sprints" are one run, and "6x50 m catch up drill" is swum. */
function isDrill(
  { head, entries }: Session,
  { exerciseName, sets }: Entry,
  { titles, isExercise }: Subject,
): boolean {
  if (exerciseName === 'Sprint' && entries.some((one) => isActivity(one.exerciseName))) return true;
  return (
    exerciseName !== '' &&
    sets.some(({ target }) => 'DISTANCE:M' in target) &&
    !isActivity(exerciseName) &&
    !isExercise(exerciseName) &&
    findWay([head.title, ...titles]) === 'Swimming'
  );
}

/** The exercise of a session that is told more of. */
function findSame(session: Session, entry: Entry, week: number, when: When | undefined): Entry | undefined {
  return (
    findReferred(session, entry, week) ??
    session.entries.find(
      (one, index, all) =>
        (isSameExercise(one, entry) || isNamedAhead(one, entry)) &&
        one.group === entry.group &&
        !isInTurn(one) &&
        // "Start and finish with a walk" are two.
        !(when && one.isFrame && one.toldIn === week) &&
        !areTwoWays(one, entry) &&
        !(one.toldIn === week && isDoneAgain(entry, all.slice(index + 1))),
    )
  );
}

/** "Week 2: make the planks 20 s" is said of the side planks where there are no others. */
function findReferred({ entries }: Session, entry: Entry, week: number): Entry | undefined {
  const isReferred =
    week > 0 &&
    new RegExp(`(?:the|las|los)\\s+${RegExp.escape(entry.called)}`, 'i').test(entry.writtenAs ?? '');
  const alike = isReferred ? entries.filter((one) => holdsName(one.exerciseName, entry.exerciseName)) : [];
  return alike.length === 1 ? alike[0] : undefined;
}

/** "Start with chair squats" and behind it "sit down and stand up ten times" */
const isNamedAhead = (one: Entry, entry: Entry): boolean => {
  const meant = isOpen(one) && !isOpen(entry) ? findCalled(one.exerciseName) : undefined;
  return meant !== undefined && meant === findCalled(entry.exerciseName);
};

const HAS_WAY = /\s(?:with|con)\s/i;
/** "Heel drops with a straight knee" and "with a bent knee" are two. */
const areTwoWays = ({ called: one }: Entry, { called: other }: Entry): boolean =>
  one.toLowerCase() !== other.toLowerCase() && HAS_WAY.test(one) && HAS_WAY.test(other);

/** "Run 1 km, 10 rounds of squats, run 1 km" and "row 10 min, pull-ups 5x5, to finish row 500 m" */
const isDoneAgain = (entry: Entry, between: readonly Entry[]): boolean => {
  const isMoved = isActivity(entry.exerciseName) && !isOpen(entry);
  const isOther = (next: Entry) =>
    isActivity(next.exerciseName) ? next.sets.some(isMeasured) : !isOpen(next);
  return between.some((next) => isInTurn(next) || (isMoved && isOther(next)));
};

/** "Brisk walk" */
const withoutManner = (entry: Entry): Entry => ({
  ...entry,
  exerciseName: entry.exerciseName.split(/\s+/).find(isActivity) ?? entry.exerciseName,
});

/** "Always start with a 5 min walk" is done by a day that tells it itself. */
function isBegunSo({ entries }: Session, entry: Entry, when: When | undefined): boolean {
  const own = when === 'before' ? entries[0] : when === 'after' ? entries.at(-1) : undefined;
  return (
    own !== undefined &&
    entries.length > 1 &&
    holdsActivity(entry.exerciseName) &&
    isSameExercise(withoutManner(own), withoutManner(entry)) &&
    isDeepStrictEqual(own.sets[0]?.target, entry.sets[0]?.target)
  );
}

/** "10 min easy before and after the intervals" belongs to the run, where it has any. */
function frameRun({ entries }: Session, frame: Entry, when: When): boolean {
  const isMoved = (!frame.exerciseName || isRun(frame)) && frame.sets.some(isMeasured);
  const run = entries.find((entry) => isActivity(entry.exerciseName) && !isInTurn(entry) && !isAround(entry));
  if (!isMoved || !run) return false;
  // "Warm up 10 min" above rounds is no part of what comes behind them.
  if (when === 'before' && entries.slice(0, entries.indexOf(run)).some(isInTurn)) {
    const { exerciseName } = run;
    entries.unshift({ ...frame, exerciseName, called: exerciseName, group: WARM_UP, isFrame: true });
    return true;
  }
  const isOnce = run.sets.filter(isMeasured).length < 2;
  const isEasy = isOnce && !run.sets.some(({ said }) => FAST.test(said ?? ''));
  if (isEasy && !frame.isOwn && !frame.isAlways) return true;
  const [first, last = first] = frame.sets;
  // "Always jog 10 min before" is done by a run that tells its own warm-up.
  const [isBegun, isEnded] = frame.isOwn || isOnce ? [] : [run.sets[0], run.sets.at(-1)].map(isEasyPart);
  if (when !== 'after' && first && !isBegun)
    run.sets.unshift({ ...first, type: 'warmup' }, ...(when === 'before' ? frame.sets.slice(1) : []));
  if (when !== 'before' && last && !isEnded)
    run.sets.push({ target: last.target, ...(last.said && { said: last.said }) });
  run.isCounted = true;
  return true;
}
const isEasyPart = (set: WrittenSet | undefined): boolean =>
  set?.type === 'warmup' || EASY.test(set?.said ?? '');
const EASY = /^(?:very\s+)?(?:easy|gentl|slow|jog|cool|warm|suave|trot|enfri)/i;
const FAST = /tempo|fast|hard|threshold|pace|r[aá]pid|fuerte|ritmo/i;
