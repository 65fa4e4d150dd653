import { isDeepStrictEqual } from 'node:util';
import { isActivity } from '../../names/isActivity.ts';
import { isMainLift } from '../../names/isCalled.ts';
import { toEnglishExercise } from '../../names/spanishExercises.ts';
import { type Entry, has, isMeasured, isOpen } from '../Entry.ts';
import { isShare } from './changeSets.ts';
import { findLift } from './findLift.ts';
import { findWay } from './findWay.ts';
import { isAround, isInTurn } from './isSameExercise.ts';
import { INDOORS, nameSession } from './nameSession.ts';
import { tellInWeek } from './tellInWeek.ts';
import type { Session, Subject } from './Week.ts';

/** "Week 3 go to 3x12" */
const GOES_TO = /(?<!\p{L})(?:go|move|switch|change|pasa|cambia)\p{L}*\s+(?:up\s+)?(?:to|al?)(?!\p{L})/iu;

/** Whom sets that stand alone are for: those that lack them, or what the day or the plan is called by. */
export function findTaking(
  session: Session,
  told: Entry,
  week: number,
): { meant?: readonly Entry[] | undefined; isMain: boolean } {
  const work = session.entries.filter((entry) => !isAround(entry));
  // Weeks change what stands there by now.
  const changing = week > 0 ? work : [];
  const hasReps = ({ sets }: Entry) => sets.some((set) => has(set, 'REPS'));
  const isShared = ({ sets }: Entry) => sets.some(isShare);
  const main = work.filter(({ isMain }) => isMain);
  // "Main lifts 5x3 @ 82.5%" leaves the others alone, also those in percent.
  const called = (told.writtenAs ?? '').replace(/^\W+/, '');
  const named = changing.filter(({ exerciseName }) => isMainLift(exerciseName, called));
  const isWay = told.sets.some((set) => has(set, 'DISTANCE'));
  const isRan = work.some((entry) => isActivity(entry.exerciseName));
  // "Drills" beside a run aren't what 6x800 m are.
  const open = work.filter((entry) => isOpen(entry) && (!isWay || !isRan || isActivity(entry.exerciseName)));
  const ways = work.filter((entry) => isActivity(entry.exerciseName) && !isInTurn(entry));
  // Nobody walks 4x200 m in 40 s behind a run.
  const last = ways.findLast(({ exerciseName }) => !/^walk/i.test(exerciseName)) ?? ways.at(-1);
  // "Warm up 10 min", "3 rounds of 400 m and 200 m" and "10 min easy"
  const isOver = week === 0 && last !== undefined && work.slice(work.indexOf(last)).some(isInTurn);
  const moved = told.sets.some(isMeasured) && last && !isOver ? [last] : [];
  // "Week 1: 3x8" names those that are done so, and the weeks behind it change them.
  const alike = changing.filter(({ sets }) => isDeepStrictEqual(sets, told.sets));
  // "Week 4: deload, 3x5 @ 60%" is for those that lift shares by now.
  const shares = isShared(told) ? changing.filter(isShared) : [];
  // "Week 2: 10 reps"
  const others =
    !told.isCounted || GOES_TO.test(told.writtenAs ?? '')
      ? changing.filter((entry) => !entry.isFrame && hasReps(entry))
      : [];
  // "Next week 7 x 3" is said of 6 x 3 min.
  const repeated = changing.filter((entry) => isActivity(entry.exerciseName) && entry.sets.length > 1);
  // "100 swings a day" and "week 1: 10x10"
  const only =
    work.length === 1 && told.isCounted ? changing.filter((entry) => !entry.isCounted && hasReps(entry)) : [];
  const meant = [main, named, open, moved, alike, shares, others, repeated, only].find(
    ({ length }) => length > 0,
  );
  return { meant, isMain: [main, named, open, alike, only].some((all) => all === meant) };
}

const DOWNHILL = /(?<!\p{L})(?:walk|jog)\p{L}*\s+(?:back\s+)?down|(?:andando|trotando)/iu;
const FARTHEST_RUN = 50;
/** Seconds */
const LONGEST_MOMENT = 60;

/** Gives sets that stand alone to the exercises that they are for, or makes one of them. */
export function giveSets(session: Session, told: Entry, week: number, subject: Subject) {
  const { meant, isMain } = findTaking(session, told, week);
  for (const entry of meant ?? []) {
    tellInWeek(entry, told, week);
    if (isMain) entry.isMain = true;
  }
  if (meant) return;
  const isWay = told.sets.some(isMeasured);
  // "Week 3: make them 25 s" below planks is no run.
  const isMoment =
    week > 0 &&
    (told.sets.length === 1 || told.sets.some((set) => has(set, 'REPS'))) &&
    told.sets.some(({ target }) => Number(target['DURATION']) <= LONGEST_MOMENT);
  const name =
    isMoment && session.entries.length > 0
      ? undefined
      : isWay
        ? nameWay(session, told, subject)
        : findLift({ ...subject, titles: [session.head.title, ...subject.titles] });
  if (!name) {
    session.notes.push(told.writtenAs ?? '');
    return;
  }
  const exerciseName = toEnglishExercise(name) ?? name;
  const own = { ...told, exerciseName, called: exerciseName, toldIn: week, notesOfWeek: told.notes };
  // "3 rounds: 400 m, 200 m" keeps its order.
  if (told.group || session.entries.some(isInTurn)) session.entries.push(own);
  else session.entries.unshift({ ...own, isMain: !isWay });
}

function nameWay(
  { head: { title } }: Session,
  { called, sets, writtenAs }: Entry,
  { titles }: Subject,
): string {
  // "Wednesday: strength 40 min" is no run.
  if (INDOORS.test(title) && sets.every(({ target }) => Object.keys(target).join() === 'DURATION'))
    return findWay([title]) ?? nameSession(title);
  // Who walks back down ran up the hill, whatever is ridden on other days.
  if (/hill|cuesta/i.test(called) && DOWNHILL.test(writtenAs ?? '')) return 'run';
  // People sprint on bikes and in pools, too, and a "club run" of 80 km may be a ride.
  const isFar = sets.some(({ target }) => Number(target['DISTANCE']) >= FARTHEST_RUN);
  const said = called.replaceAll(isFar ? /sprints?|runs?/gi : /sprints?/gi, '');
  return findWay([title, said, ...titles]) ?? 'run';
}
