import { isDeepStrictEqual } from 'node:util';
import type { When } from '../Fact.ts';
import { type Entry, type Group, has, isAimed, isMeasured, isOpen, tellMore } from '../Entry.ts';
import { findSubject } from './findSubject.ts';
import { toEnglishExercise } from '../../names/spanishExercises.ts';
import { holdsName } from '../../names/isCalled.ts';
import { findCalled } from '../../names/findCalled.ts';
import { holdsActivity, isActivity } from '../../names/isActivity.ts';
import type { IsExercise } from '../../values/Reading.ts';
import { INDOORS, nameSession } from './nameSession.ts';
import type { Session } from './Week.ts';
import type { WrittenSet } from '../../values/WrittenSet.ts';

export interface Subject {
  /** Of the plan, which may name its only lift. */
  titles: readonly string[];
  isExercise: IsExercise;
}

const RACE =
  /^\W*(?:race|carrera(?!\s+(?:continua|suave))|competici[oó]n|parkrun|marathon|marat[oó]n|half\s+marathon)(?!\p{L})/iu;
export const isRace = ({ called, notes }: Pick<Entry, 'called' | 'notes'>): boolean =>
  [called, ...notes].some((said) => RACE.test(said));

const RUN = /^(?:runs?|running|jogs?|jogging|correr)$/i;
const WALK = /^walk(?:s|ing)?$/i;
export const isRun = ({ exerciseName }: Entry): boolean => RUN.test(exerciseName);
export const isAround = ({ group }: Entry): boolean => group?.type === 'WARMUP' || group?.type === 'COOLDOWN';
const isInTurn = ({ group }: Entry): boolean => group?.type === 'CIRCUIT';

export const WARM_UP: Group = { type: 'WARMUP', name: 'Warm-up', rounds: 1, turns: 0, aims: [] };
const COOL_DOWN: Group = { ...WARM_UP, type: 'COOLDOWN', name: 'Cool-down' };

/** "Deadlift" and "deadlifts" */
const toKey = ({ exerciseName }: Entry) => exerciseName.toLowerCase().replaceAll(/s(?!\p{L})/gu, '');
export const isSameExercise = (one: Entry, other: Entry): boolean =>
  toKey(one) === toKey(other) ||
  [RUN, WALK].some((way) => [one, other].every((entry) => way.test(entry.exerciseName)));

/** "Start with chair squats" and behind it "sit down and stand up ten times" */
const isNamedAhead = (one: Entry, entry: Entry): boolean => {
  const meant = isOpen(one) && !isOpen(entry) ? findCalled(one.exerciseName) : undefined;
  return meant !== undefined && meant === findCalled(entry.exerciseName);
};

/** "Week 2: make the planks 20 s" is said of the side planks where there are no others. */
function findReferred({ entries }: Session, entry: Entry, week: number): Entry | undefined {
  const isReferred =
    week > 0 &&
    new RegExp(`(?:the|las|los)\\s+${RegExp.escape(entry.called)}`, 'i').test(entry.writtenAs ?? '');
  const alike = isReferred
    ? entries.filter((one) => !isInTurn(one) && holdsName(one.exerciseName, entry.exerciseName))
    : [];
  return alike.length === 1 ? alike[0] : undefined;
}

const HAS_WAY = /\s(?:with|con)\s/i;
/** "Heel drops with a straight knee" and "with a bent knee" are two. */
const areTwoWays = ({ called: one }: Entry, { called: other }: Entry): boolean =>
  one.toLowerCase() !== other.toLowerCase() && HAS_WAY.test(one) && HAS_WAY.test(other);

/** A ride beside a run */
const isOtherWay = (one: Entry, entry: Entry): boolean =>
  [one, entry].every(({ exerciseName, sets }) => isActivity(exerciseName) && sets.some(isMeasured)) &&
  !isSameExercise(one, entry) &&
  !isAround(one);

/** "Run 1 km, 10 rounds of squats, run 1 km" and "row 10 min, pull-ups 5x5, to finish row 500 m" */
const isDoneAgain = (entry: Entry, between: readonly Entry[]): boolean =>
  between.some(
    (next) =>
      isInTurn(next) ||
      isOtherWay(next, entry) ||
      (isActivity(entry.exerciseName) &&
        !isOpen(entry) &&
        !isActivity(next.exerciseName) &&
        next.exerciseName !== '' &&
        !isOpen(next)),
  );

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
    own.sets.length === 1 &&
    isDeepStrictEqual(own.sets[0]?.target, entry.sets[0]?.target)
  );
}

/** Adds an exercise to a session. "Squat 1x5" and further down "squat 3x8" are one, and a week may tell it anew. */
export function addEntry(
  session: Session,
  entry: Entry,
  week: number,
  when: When | undefined,
  subject: Subject,
) {
  if (when && frameRun(session, entry, when)) return;
  // "10 min jog" and below it "8x100 m sprints" are one run.
  if (entry.exerciseName === 'Sprint' && session.entries.some((one) => isActivity(one.exerciseName))) {
    const sets = entry.sets.map((set) => ({
      ...set,
      said: [entry.called, set.said].filter(Boolean).join(', '),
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
  const isSwum =
    entry.sets.some(({ target }) => 'DISTANCE:M' in target) &&
    !isActivity(entry.exerciseName) &&
    !subject.isExercise(entry.exerciseName) &&
    findSubject([session.head.title, ...subject.titles], true, subject.isExercise) === 'Swimming';
  // "6x50 m catch up drill"
  if (entry.exerciseName && isSwum) {
    giveSets(
      session,
      {
        ...entry,
        exerciseName: '',
        sets: entry.sets.map((set) => ({
          ...set,
          said: [set.said, entry.called].filter(Boolean).join(', '),
        })),
      },
      week,
      subject,
    );
    return;
  }
  // "Warm up 20 min, then 10 x 400 m" is all of it.
  const isWhole = session.entries.length === 0 && entry.sets.length > 2;
  if (!entry.exerciseName && when && !isWhole) {
    session.notes.push(entry.writtenAs ?? '');
    return;
  }
  if (!entry.exerciseName) {
    giveSets(session, entry, week, subject);
    return;
  }
  const around =
    when && isActivity(entry.exerciseName) ? { group: when === 'before' ? WARM_UP : COOL_DOWN } : {};
  const same =
    when && week === 0
      ? undefined
      : (findReferred(session, entry, week) ??
        session.entries.find(
          (one, index, all) =>
            (isSameExercise(one, entry) || isNamedAhead(one, entry)) &&
            one.group === entry.group &&
            !isInTurn(one) &&
            // "Start and finish with a walk" are two.
            !(when && one.isFrame && one.toldIn === week) &&
            !areTwoWays(one, entry) &&
            !(one.toldIn === week && isDoneAgain(entry, all.slice(index + 1))),
        ));
  if (same) {
    // "Squat on Monday" may have told its name first.
    if (isOpen(same) && /^\p{Lu}/u.test(entry.exerciseName)) same.exerciseName = entry.exerciseName;
    // How far the long run of last week was is no matter for the race.
    if (isRace(entry) && isOpen(entry) && same.toldIn !== week) same.sets = [];
    tellSets(same, entry, week);
    return;
  }
  const own = { ...entry, ...around, ...(when && { isFrame: true }), toldIn: week };
  // What a session begins with comes in the order in which it is told.
  const isBegun = ({ isFrame, group }: Entry) => isFrame === true || group?.type === 'WARMUP';
  const start = session.entries.findIndex((one) => !isBegun(one));
  if (when === 'before' && start >= 0) session.entries.splice(start, 0, own);
  else session.entries.push(own);
}

/** "10 min easy before and after the intervals" belongs to the run, where it has any. */
function frameRun({ entries }: Session, frame: Entry, when: When): boolean {
  const isMoved = !frame.exerciseName || isRun(frame);
  const run = entries.find((entry) => isActivity(entry.exerciseName) && !isInTurn(entry) && !isAround(entry));
  if (!isMoved || !run || !frame.sets.some(isMeasured)) return false;
  // "Warm up 10 min" above rounds is no part of what comes behind them.
  if (when === 'before' && entries.slice(0, entries.indexOf(run)).some(isInTurn)) {
    const { exerciseName } = run;
    entries.unshift({ ...frame, exerciseName, called: exerciseName, group: WARM_UP, isFrame: true });
    return true;
  }
  const isEasy =
    run.sets.filter(isMeasured).length < 2 &&
    run.sets.every(({ said }) => !FAST.test(said ?? '')) &&
    !FAST.test(run.notes.join());
  if (isEasy && !frame.isOwn && !frame.isAlways) return true;
  const [first, last = first] = frame.sets;
  // "Always jog 10 min before" is done by a run that tells its own warm-up.
  const [isBegun, isEnded] =
    frame.isOwn || run.sets.filter(isMeasured).length < 2
      ? []
      : [run.sets[0], run.sets.at(-1)].map(isEasyPart);
  if (when !== 'after' && first && !isBegun)
    run.sets.unshift({ ...first, type: 'warmup' }, ...(when === 'before' ? frame.sets.slice(1) : []));
  if (when !== 'before' && last && !isEnded)
    run.sets.push({ target: last.target, ...(last.said && { said: last.said }) });
  run.isCounted = true;
  return true;
}
const isEasyPart = (set: WrittenSet | undefined): boolean =>
  set !== undefined && isMeasured(set) && (set.type === 'warmup' || EASY.test(set.said ?? ''));
const EASY = /^(?:very\s+)?(?:easy|gentl|slow|jog|cool|warm|suave|trot|enfri)/i;
const FAST = /tempo|fast|hard|threshold|pace|r[aá]pid|fuerte|ritmo/i;

const THEN = /^\W*(?:and\s+|y\s+)?(?:then|luego|despu[eé]s)(?!\p{L})/iu;

/** Sets that were told in the same weeks come one after the other, and those of another week take their place. */
function tellSets(entry: Entry, told: Entry, week: number) {
  if (entry.toldIn === week && !isOpen(entry)) {
    entry.sets.push(...told.sets);
    entry.isCounted = true;
    if (THEN.test(told.writtenAs ?? '')) entry.ending = told.sets.length;
    entry.notes = [...new Set([...entry.notes, ...told.notes])];
  } else tellAnew(entry, told, week > 0);
  entry.toldIn = week;
}

const WORKS_UP = /(?<!\p{L})(?:work|build)\s+(?:up\s+)?to\s+an?\s+heavy(?!\p{L})/iu;

/** "3 @ 70%" is all that a week asks for. */
export function tellAnew(entry: Entry, told: Entry, isOfWeek: boolean) {
  // "Work up to a heavy triple" ends with one set, at whatever weight that is.
  if (WORKS_UP.test(told.writtenAs ?? '') && !told.sets.some((set) => has(set, 'WEIGHT')))
    Object.assign(entry, { sets: [], isCounted: false });
  const isWhole = entry.isMain === true && told.sets.every((set) => isAimed(set) && has(set, 'WEIGHT'));
  const isOfMain = isOfWeek && !told.exerciseName && told.sets.some(isAimed);
  const main = entry.sets.length - (isOfMain ? (entry.ending ?? 0) : 0);
  const ending = entry.sets.slice(main);
  entry.sets = entry.sets.slice(0, main);
  tellMore(entry, { ...told, isCounted: told.isCounted || isWhole }, isOfWeek);
  entry.sets.push(...ending);
}

/** "Week 3 go to 3x12" */
const GOES_TO = /(?<!\p{L})(?:go|move|switch|change|pasa|cambia)\p{L}*\s+(?:up\s+)?(?:to|al?)(?!\p{L})/iu;

/** Whom sets that stand alone are for: those that lack them, or what the day or the plan is called by. */
export function findTaking(
  session: Session,
  told: Entry,
  week: number,
): { meant?: readonly Entry[] | undefined; isMain: boolean } {
  const work = session.entries.filter((entry) => !isAround(entry));
  const main = work.filter(({ isMain }) => isMain);
  const isWay = told.sets.some((set) => has(set, 'DISTANCE'));
  const isRan = work.some((entry) => isActivity(entry.exerciseName));
  // "Drills" beside a run aren't what 6x800 m are.
  const open = work.filter((entry) => isOpen(entry) && (!isWay || !isRan || isActivity(entry.exerciseName)));
  const ways = work.filter((entry) => isActivity(entry.exerciseName) && !isInTurn(entry));
  // Nobody walks 4x200 m in 40 s behind a run.
  const runs = ways.filter(({ exerciseName }) => !/^walk/i.test(exerciseName));
  const [last] = (runs.length > 0 ? runs : ways).slice(-1);
  // "Warm up 10 min", "3 rounds of 400 m and 200 m" and "10 min easy"
  const isOver = week === 0 && last !== undefined && work.slice(work.indexOf(last)).some(isInTurn);
  const moved = told.sets.some(isMeasured) && last && !isOver ? [last] : [];
  // "Week 1: 3x8" names those that are done so, and the weeks behind it change them.
  const alike =
    week > 0 && moved.length === 0 ? work.filter(({ sets }) => isDeepStrictEqual(sets, told.sets)) : [];
  // "Week 4: deload, 3x5 @ 60%" is for those that lift shares by now.
  const isShared = ({ sets }: Entry) => sets.some(({ target }) => String(target['WEIGHT']).endsWith('%'));
  const shares = week > 0 && isShared(told) ? work.filter(isShared) : [];
  // "Week 2: 10 reps"
  const others =
    week > 0 && (!told.isCounted || GOES_TO.test(told.writtenAs ?? ''))
      ? work.filter(({ sets, isFrame }) => !isFrame && sets.some((set) => has(set, 'REPS')))
      : [];
  // "Next week 7 x 3" is said of 6 x 3 min.
  const repeated =
    week > 0 ? work.filter((entry) => isActivity(entry.exerciseName) && entry.sets.length > 1) : [];
  // "100 swings a day" and "week 1: 10x10"
  const isOnce = ({ isCounted, sets }: Entry) => !isCounted && sets.some((set) => has(set, 'REPS'));
  const only = week > 0 && work.length === 1 && told.isCounted ? work.filter(isOnce) : [];
  const meant = [main, open, moved, alike, shares, others, repeated, only].find(({ length }) => length > 0);
  return { meant, isMain: [main, open, alike, only].some((all) => all === meant) };
}

const DOWNHILL = /(?<!\p{L})(?:walk|jog)\p{L}*\s+(?:back\s+)?down|(?:andando|trotando)/iu;
const FARTHEST_RUN = 50;
/** Seconds */
const LONGEST_MOMENT = 60;

/** Gives sets that stand alone to the exercises that they are for, or makes one of them. */
function giveSets(session: Session, told: Entry, week: number, { titles, isExercise }: Subject) {
  const { meant, isMain } = findTaking(session, told, week);
  for (const entry of meant ?? []) {
    tellSets(entry, told, week);
    if (isMain) entry.isMain = true;
  }
  if (meant) return;
  // "Week 3: make them 25 s" below planks is no run.
  const isMoment =
    week > 0 &&
    (told.sets.length === 1 || told.sets.some((set) => has(set, 'REPS'))) &&
    told.sets.some(({ target }) => Number(target['DURATION']) <= LONGEST_MOMENT);
  if (isMoment && session.entries.length > 0) {
    session.notes.push(told.writtenAs ?? '');
    return;
  }
  const isWay = told.sets.some(isMeasured);
  const isFar = told.sets.some(({ target }) => Number(target['DISTANCE']) >= FARTHEST_RUN);
  // People sprint on bikes and in pools, too, and a "club run" of 80 km may be a ride.
  const called = told.called.replaceAll(isFar ? /sprints?|runs?/gi : /sprints?/gi, '');
  // Who walks back down ran up the hill, whatever is ridden on other days.
  const isHill = /hill|cuesta/i.test(called) && DOWNHILL.test(told.writtenAs ?? '');
  const names = isHill ? ['run'] : [session.head.title, called, ...titles];
  const { title } = session.head;
  // "Wednesday: strength 40 min" is no run.
  const isOther =
    told.sets.every(({ target }) => Object.keys(target).join() === 'DURATION') && INDOORS.test(title);
  const subject =
    isWay && isOther
      ? (findSubject([title], true, isExercise, true) ?? nameSession(title))
      : findSubject(isWay ? names : [title, ...titles], isWay, isExercise);
  const exerciseName = subject && (toEnglishExercise(subject) ?? subject);
  const name = exerciseName ?? '';
  const own = { ...told, exerciseName: name, called: name, toldIn: week, notesOfWeek: told.notes };
  // "3 rounds: 400 m, 200 m" keeps its order.
  if (exerciseName && (told.group || session.entries.some(isInTurn))) session.entries.push(own);
  else if (exerciseName) session.entries.unshift({ ...own, isMain: !isWay });
  else session.notes.push(told.writtenAs ?? '');
}
