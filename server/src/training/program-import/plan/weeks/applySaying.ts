import { holdsName } from '../../names/isCalled.ts';
import { ALL_DAYS } from '../../values/readWeekdays.ts';
import type { WeightChange } from '../../values/readWeightChange.ts';
import { type Entry, isAimed } from '../Entry.ts';
import type { Saying } from '../Fact.ts';
import { addEntry } from './addEntry.ts';
import { changeSets, isChanged, isShare } from './changeSets.ts';
import { findMeant, type IsMeant } from './findMeant.ts';
import { isAround, isSameExercise } from './isSameExercise.ts';
import { swapExercise } from './swapExercise.ts';
import { tellRounds } from './tellRounds.ts';
import { tellSets } from './tellSets.ts';
import { testMax } from './testMax.ts';
import type { Said, Told } from './Told.ts';
import { isOfDay, listEntries, MOST_WEEKS, type Session, type Subject, type Week } from './Week.ts';

/** What may be said of exercises, in the order in which they are told. Each knows whether there were any to tell. */
const TELLERS: readonly ((told: Told) => boolean)[] = [
  tellRounds,
  testMax,
  swapExercise,
  endFurther,
  leaveOut,
  keepOnly,
  tellSets,
  addNew,
  tellChange,
];

/** "Weeks 2 and 4: 30% less" and "drop a set" are as easy as a deload. */
const isLighter = ({ isDeload, volume = 1, way = 1, moreSets = 0, by }: WeightChange): boolean =>
  isDeload || volume < 1 || way < 1 || moreSets < 0 || (by?.unit === '%' && by.amount < 0);

/** Tells the exercises of a week what is said of them, and whether there are any. What grows and rests is told later. */
export function applySaying(week: Week, fact: Said, subject: Subject): boolean {
  const { saying } = fact;
  const { change, sets, of, but = [], insteadOf, isPassing } = saying;
  const sessions = week.sessions.filter((session) => isOfDay(fact.head, session));
  // "Only 2 sets the first two weeks" ends with them.
  const isOver = isPassing && !fact.weeks?.(MOST_WEEKS).includes(MOST_WEEKS);
  if (fact.weeks && ((change && isLighter(change)) || isOver)) week.isEasier = true;
  let isHeard = saying.every !== undefined || (week.isEasier && change?.isDeload === true);
  const [checks, others] = [
    of.map((called) => findFitting(called, sessions, saying)),
    but.map((called) => findMeant(called, sessions)),
  ];
  const isKnown = sessions.some((session) =>
    session.entries.some(
      (entry) => (sets && isSameExercise(entry, sets)) || checks.some((isMeant) => isMeant(entry, session)),
    ),
  );
  for (const session of sessions) {
    const named = session.entries.filter(
      (entry) =>
        !isAround(entry) && (checks.length === 0 || checks.some((isMeant) => isMeant(entry, session))),
    );
    const alike = insteadOf === undefined ? [] : named.filter((entry) => isReplaced(entry, saying));
    const meant = alike.length > 0 ? alike : named;
    const changed = meant.filter((entry) => !others.some((isMeant) => isMeant(entry, session)));
    for (const tellOne of TELLERS)
      isHeard = tellOne({ ...subject, week, session, fact, saying, meant, changed, isKnown }) || isHeard;
  }
  return isHeard;
}

/** Whether an exercise has the sets or the reps instead of which others are told. */
const isReplaced = ({ sets, group }: Entry, { insteadOf, sets: told }: Saying): boolean =>
  told?.isCounted === false
    ? sets.some(({ target }) => target['REPS'] === insteadOf)
    : Math.max(sets.length, group?.rounds ?? 1) === insteadOf;

/** Beside a circuit with squats, "6 sets on the squats" is said of the goblet squats, and "12 swings instead of 10" of those that are ten. */
function findFitting(called: string, sessions: readonly Session[], saying: Saying): IsMeant {
  const { insteadOf, sets, change } = saying;
  const isOfSets = Boolean(sets?.isCounted ?? (change?.sets || change?.moreSets));
  const fits = (entry: Entry) =>
    insteadOf === undefined ? !isOfSets || entry.group?.type !== 'CIRCUIT' : isReplaced(entry, saying);
  const areFound = (isMeant: IsMeant, all: readonly Session[]) =>
    all.some((session) => session.entries.some((entry) => fits(entry) && isMeant(entry, session)));
  const isMeant = findMeant(called, sessions);
  if (areFound(isMeant, sessions))
    return (entry, session) =>
      isMeant(entry, session) && (fits(entry) || !holdsName(entry.exerciseName, called));
  const left = sessions.map((session) => ({ ...session, entries: session.entries.filter(fits) }));
  const isOther = findMeant(called, left);
  return areFound(isOther, left) ? (entry, session) => fits(entry) && isOther(entry, session) : isMeant;
}

/** "Deload, no 2x10" leaves out what is done behind the main sets. */
function endFurther({ session, saying: { of, isOff } }: Told): boolean {
  const ended = session.entries.filter(
    ({ further, ...entry }) =>
      isOff &&
      further &&
      of.some((called) => findMeant(called, [session])({ ...entry, sets: [...further.sets] }, session)),
  );
  for (const entry of ended) delete entry.further;
  return ended.length > 0;
}

/** A day that a week leaves out comes back in the next. */
function leaveDay(week: Week, session: Session) {
  week.left.push({ ...session });
  week.sessions = week.sessions.filter((one) => one !== session);
}

/** "No accessories" isn't said of what the week tells by itself. */
function leaveOut({ week, session, meant, saying: { of, isOff } }: Told): boolean {
  const left = meant.filter(({ toldIn }) => toldIn !== week.number);
  if (!isOff || of.length === 0 || left.length === 0) return false;
  if (left.length === session.entries.length) leaveDay(week, session);
  session.entries = session.entries.filter((entry) => !left.includes(entry));
  return true;
}

/** "Only the main lift", and "only the three sets" that the week tells */
function keepOnly({ week, session, meant, isKnown, fact: { weeks }, saying: { of, isOnly } }: Told): boolean {
  if (!isOnly || !weeks) return false;
  const kept = of.length > 0 ? meant : session.entries.filter(({ toldIn }) => toldIn === week.number);
  if (kept.length === 0) {
    if (of.length > 0 && isKnown) leaveDay(week, session);
    return of.length > 0 && isKnown;
  }
  session.entries = session.entries.filter((entry) => kept.includes(entry) || isAround(entry));
  for (const entry of kept) delete entry.further;
  week.isEasier = true;
  return true;
}

const HANDED =
  /\s+(?:(?:one|single|two|both|1|2)[-\s](?:hand|arm|leg|side)\p{L}*|alternating|slow\p{L}*|paused)\W*$/iu;

/** "Then 50 reps of rows" is told of rows that no day has. */
function addNew({ week, session, isKnown, saying: { sets }, fact: { line }, ...subject }: Told): boolean {
  if (!sets?.exerciseName || isKnown || !sets.sets.some(isAimed)) return false;
  const base = sets.called.replace(HANDED, '');
  // "In week 3 do the swings one-handed" is another way to do the usual ones.
  const isBase = (entry: Entry) => base !== sets.called && holdsName(entry.exerciseName, base);
  if (listEntries(week.sessions).some(isBase)) {
    for (const entry of session.entries.filter(isBase)) entry.notes.push(line.text.trim());
    return true;
  }
  // Beside what is done every day, "from week 5 add leg press 3x12" is for the days that have more.
  const isCommon = (entry: Entry) =>
    week.sessions.every(({ entries }) => entries.some((one) => isSameExercise(one, entry)));
  const isLess =
    week.sessions.length === ALL_DAYS.length &&
    session.entries.every(isCommon) &&
    !listEntries(week.sessions).every(isCommon);
  if (!isLess) addEntry(session, structuredClone(sets), week.number, 'after', subject);
  return true;
}

function tellChange({ week, fact, changed: meant, saying: { change, every } }: Told): boolean {
  if (!change || every || !(fact.weeks ?? fact.head)) return false;
  const changed = meant.filter((entry) => isChanged(entry, change));
  for (const entry of changed) {
    changeSets(entry, change, changed);
    // "Deload at 60%"
    if (change.by?.unit === '%' && !change.by.isAdded && entry.sets.some(isShare))
      entry.weighedIn = week.number;
  }
  return changed.length > 0;
}
