import { hasTag } from '../../marks/MarkedLine.ts';
import { holdsName } from '../../names/isCalled.ts';
import { isActivity } from '../../names/isActivity.ts';
import { isStretching } from '../../names/nameExercise.ts';
import { BAND, nameWithBand } from '../../names/nameWithBand.ts';
import { takesWeight } from '../../names/takesWeight.ts';
import { changeSets, isChanged, isOneWay } from './changeSets.ts';
import { ALL_DAYS } from '../../values/readWeekdays.ts';
import { MEASURES } from '../../values/measures.ts';
import type { WrittenSet } from '../../values/WrittenSet.ts';
import { BACK_OFF } from '../../work/readMark.ts';
import { type Entry, has, isAimed, isOpen, mergeTargets, tellMore } from '../Entry.ts';
import type { Saying } from '../Fact.ts';
import { areAll, areMost, findMeant, type IsMeant, isSaidSo } from './findMeant.ts';
import { isOfDay } from './isOfDay.ts';
import { swapExercise } from './swapExercise.ts';
import type { Said, Told } from './Told.ts';
import { testMax } from './testMax.ts';
import { tellRounds } from './tellRounds.ts';
import { addEntry, isAround, isSameExercise, type Subject, tellAnew } from './addEntry.ts';
import { lastWeekOf, type Session, type Week } from './Week.ts';

const LONGEST = 52;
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

/** Tells the exercises of a week what is said of them, and whether there are any. What grows and rests is told later. */
export function applySaying(week: Week, fact: Said, subject: Subject): boolean {
  const { saying } = fact;
  const sessions = week.sessions.filter((session) => isOfDay(fact.head, session));
  const checks = saying.of.map((called) => findFitting(called, sessions, saying));
  const { isDeload = false, volume = 1, way = 1, moreSets = 0, by } = saying.change ?? {};
  // "Weeks 2 and 4: 30% less" and "drop a set" are easier, too.
  const isLess = volume < 1 || way < 1 || moreSets < 0 || (by?.unit === '%' && by.isAdded && by.amount < 0);
  // "Only 2 sets the first two weeks" ends with them.
  const isPassing = saying.isPassing && !(fact.weeks?.(LONGEST).includes(LONGEST) ?? true);
  if ((isDeload || isLess || isPassing) && fact.weeks) week.isEasier = true;
  let isHeard = saying.every !== undefined || (week.isEasier && saying.change?.isDeload === true);
  const isKnown = sessions.some((session) =>
    session.entries.some(
      (entry) =>
        (saying.sets && isSameExercise(entry, saying.sets)) ||
        checks.some((isMeant) => isMeant(entry, session)),
    ),
  );
  for (const session of sessions) {
    const work = session.entries.filter((entry) => !isAround(entry));
    const others = (saying.but ?? []).map((called) => findMeant(called, sessions));
    const named = work.filter(
      (entry) => checks.length === 0 || checks.some((isMeant) => isMeant(entry, session)),
    );
    const alike = saying.insteadOf === undefined ? [] : named.filter((entry) => isReplaced(entry, saying));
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
function endFurther({ session, meant, saying: { of, isOff } }: Told): boolean {
  const ended = session.entries.filter(
    (entry) =>
      isOff &&
      entry.further &&
      !meant.includes(entry) &&
      of.some((called) =>
        findMeant(called, [session])({ ...entry, sets: [...(entry.further?.sets ?? [])] }, session),
      ),
  );
  for (const entry of ended) delete entry.further;
  return ended.length > 0;
}

/** "No accessories" isn't said of what the week tells by itself. */
function leaveOut({ week, session, meant, saying: { of, isOff } }: Told): boolean {
  const left = meant.filter(({ toldIn }) => toldIn !== week.number);
  if (!isOff || of.length === 0 || left.length === 0) return false;
  // A day that a week leaves out comes back in the next.
  if (left.length === session.entries.length) {
    week.left.push({ ...session, entries: session.entries });
    week.sessions = week.sessions.filter((one) => one !== session);
  }
  session.entries = session.entries.filter((entry) => !left.includes(entry));
  return true;
}

/** "Only the main lift", and "only the three sets" that the week tells */
function keepOnly({ week, session, meant, isKnown, fact: { weeks }, saying: { of, isOnly } }: Told): boolean {
  const kept = of.length > 0 ? meant : session.entries.filter(({ toldIn }) => toldIn === week.number);
  if (!isOnly || !weeks || (kept.length === 0 && !(of.length > 0 && isKnown))) return false;
  if (kept.length === 0) {
    week.left.push({ ...session });
    week.sessions = week.sessions.filter((one) => one !== session);
    return true;
  }
  session.entries = session.entries.filter((entry) => kept.includes(entry) || isAround(entry));
  for (const entry of kept) delete entry.further;
  week.isEasier = true;
  return true;
}

function tellSets({
  week,
  meant,
  fact,
  saying: { of, sets, isFurther, isAsFirst = false, isTest, isInstead, last, isBackOff },
}: Told): boolean {
  if (!sets || isTest || isInstead) return false;
  if (isBackOff) return backOff(meant, sets);
  // "Start with the yellow band, after 2 weeks take the red one" stays whole.
  if (sets.sets.length === 0 && of.every(areAll) && hasTag(fact.line, 'load'))
    return !(hasTag(fact.line, 'week') && !fact.weeks) && tellTool(meant, sets);
  const isWeight = (set: WrittenSet) => !isAimed(set) && has(set, 'WEIGHT');
  const areWeights = sets.sets.length > 0 && sets.sets.every(isWeight);
  // "With the 8s" is for those that say nothing else themselves.
  const isOwn = (entry: Entry) =>
    areWeights &&
    of.every(areAll) &&
    entry.sets.some((set) => has(set, 'WEIGHT')) &&
    (!fact.weeks || (entry.toldIn === week.number && !sets.sets.some(isShare)));
  // "1RM 130" without a name is for the lift that is done in shares of it.
  const isMax = Boolean(sets.trainingMaxKg) && of.every(areAll);
  const told = listTold(
    meant.filter((entry) => !isOwn(entry) && (!isMax || entry.sets.some(isShare))),
    sets,
    of,
    (fact.weeks ?? fact.head) !== undefined,
  );
  const main = told.filter(({ isMain }) => isMain);
  for (const entry of isFurther ? (main.length > 0 ? main : told.slice(0, 1)) : told) {
    // "Squat 140" is the maximum of which "5x5 at 70%" is a share.
    if (areWeights && !sets.sets.some(isShare) && entry.sets.some(isShare)) tellMaximum(entry, sets);
    else if (isFurther) entry.further = { sets: sets.sets, until: lastWeekOf(fact, week.number), isAsFirst };
    else if (last) {
      // "The last set as many as you can, but leave one in the tank"
      const { REPS: _reps, ...how } = sets.sets[0]?.target ?? {};
      entry.sets = entry.sets.map((set, index, all) =>
        index === all.length - 1 ? { ...set, target: mergeTargets(set.target, how), type: last } : set,
      );
      tellMore(entry, { ...sets, sets: [] });
    } else if (!tellPart(entry, sets, of)) {
      const isOfAll = of.every(areAll);
      // "Weeks 1-4: all 3x12" are the sets that later weeks change.
      if (fact.weeks && isOfAll && isOpen(entry) && sets.sets.some(isAimed)) entry.isMain = true;
      tellAnew(entry, isOfAll ? { ...sets, notes: [] } : sets, fact.weeks !== undefined);
    }
    if (sets.trainingMaxKg) entry.trainingMaxKg = sets.trainingMaxKg;
    if (sets.sets.some((set) => has(set, 'WEIGHT') && !isShare(set))) entry.weighedIn = week.number;
  }
  return told.length > 0 || isMax;
}

/** "Use the red band" weighs nothing, and stands beside what is done with a band. */
function tellTool(meant: readonly Entry[], told: Entry): boolean {
  const tools = told.notes.flatMap((note) => note.match(TOOL) ?? []);
  const isBand = told.notes.some((note) => BAND.test(note));
  const own = meant.filter((entry) => {
    const banded =
      isBand && !entry.sets.some((set) => has(set, 'WEIGHT')) && nameWithBand(entry.exerciseName);
    if (banded) entry.exerciseName = banded;
    return banded || tools.some((tool) => entry.called.toLowerCase().includes(tool));
  });
  for (const entry of own) tellMore(entry, told, true);
  return own.length > 0;
}

const TOOL = /(?<=\s)\p{L}{3,}(?<!s)(?=s?$)/u;

/** "The tempo 25 min" is told of these minutes, and not of the easy ones around them. */
function tellPart(entry: Entry, { sets: [told, ...others] }: Entry, of: readonly string[]): boolean {
  const named = entry.sets.filter((set) => of.some((called) => isSaidSo(set, called)));
  if (!told || others.length > 0 || named.length === 0 || named.length === entry.sets.length) return false;
  entry.sets = entry.sets.map((set) =>
    named.includes(set) ? { ...set, target: mergeTargets(set.target, told.target) } : set,
  );
  return true;
}

/** "Back-off sets are 10% less": all but the top set of those that are written so */
function backOff(meant: readonly Entry[], { sets: [less] }: Entry): boolean {
  const told = meant.filter(({ writtenAs }) => BACK_OFF.test(writtenAs ?? ''));
  for (const entry of told)
    entry.sets = entry.sets.map((set, index) =>
      index === 0 || has(set, 'WEIGHT') || !less
        ? set
        : { ...set, target: mergeTargets(set.target, less.target) },
    );
  return told.length > 0;
}

function tellMaximum(entry: Entry, { sets: [max] }: Entry) {
  const [[key, value] = []] = Object.entries(max?.target ?? {}).filter(([code]) => code.startsWith('WEIGHT'));
  const unit = key?.split(':')[1] === 'LB' ? 'LB' : 'KG';
  entry.trainingMaxKg = Number(value) * MEASURES[unit][1];
  entry.notes = [...new Set([...entry.notes, `max ${value} ${unit.toLowerCase()}`])];
}

/** Seconds */
const LEAST_RUN = 600;

const isShare = ({ target }: WrittenSet) => String(target['WEIGHT']).endsWith('%');

/** "3x8" without a name is for those that lack it, and "2 sets" for all. */
function listTold(
  all: readonly Entry[],
  sets: Entry,
  of: readonly string[],
  isPlaced: boolean,
): readonly Entry[] {
  const isWeight =
    !sets.isCounted && sets.sets.length > 0 && sets.sets.every((set) => !isAimed(set) && has(set, 'WEIGHT'));
  // Nobody does two runs for "2 sets of everything", or push-ups with the dumbbells of the others.
  const meant = of.every(areMost)
    ? all.filter((entry) =>
        sets.isCounted
          ? !isOneWay(entry) && !isStretching(entry.exerciseName)
          : !isWeight || takesWeight(entry, true),
      )
    : all;
  if (!of.every(areMost) || isWeight) return meant;
  // "5 sets" of a whole plan are for those that don't tell how many, and those of a week for all.
  if (!sets.isCounted && !sets.sets.some(isAimed)) return meant;
  if (!sets.sets.some(isAimed)) {
    // "So that's 5 sets" says what stands there.
    const told = meant.filter(({ isCounted, sets: own }) => isCounted && own.length === sets.sets.length);
    return isPlaced ? meant : told.length > 0 ? told : meant.filter(({ isCounted }) => !isCounted);
  }
  const [main, open] = [meant.filter(({ isMain }) => isMain), meant.filter(isOpen)];
  // "End each session with 5 minutes of your choice" is for nobody who tells what to aim for.
  if (!isPlaced && sets.sets.every(({ target }) => Object.keys(target).join() === 'DURATION')) return open;
  // "In weeks 3 and 4 row 10 x 250 m" is for nobody who squats.
  const isLong = sets.sets.some(({ target }) => Number(target['DURATION']) >= LEAST_RUN);
  if (isLong || sets.sets.some((set) => has(set, 'DISTANCE')))
    return meant.filter(
      (entry) =>
        entry.sets.some((set) => has(set, 'DISTANCE')) ||
        (isActivity(entry.exerciseName) && (isLong || isOpen(entry))),
    );
  // "Week 2: 70/80/90%" is for nobody who does pull-ups.
  const shares = sets.sets.some(isShare) ? meant.filter((entry) => entry.sets.some(isShare)) : [];
  // "5x5 for two months" is no matter for a deadlift that says 1x5 itself.
  const own = meant.filter((entry) => (isPlaced ? !entry.isFrame : !entry.sets.some(isAimed)));
  return [main, open, shares, own].find(({ length }) => length > 0) ?? (isPlaced ? meant : []);
}

const HANDED =
  /\s+(?:(?:one|single|two|both|1|2)[-\s](?:hand|arm|leg|side)\p{L}*|alternating|slow\p{L}*|paused)\W*$/iu;

/** "Then 50 reps of rows" is told of rows that no day has. */
function addNew({
  week,
  session,
  isKnown,
  saying: { sets, isOff, isTest, isInstead },
  fact: { line },
  ...subject
}: Told): boolean {
  const isNew = sets?.exerciseName && !isKnown && !isOff && !isTest && !isInstead && sets.sets.some(isAimed);
  const base = sets?.called.replace(HANDED, '') ?? '';
  // "In week 3 do the swings one-handed" is another way to do the usual ones.
  const isBase = (entry: Entry) => base !== sets?.called && holdsName(entry.exerciseName, base);
  if (isNew && week.sessions.some(({ entries }) => entries.some(isBase))) {
    for (const entry of session.entries.filter(isBase)) entry.notes.push(line.text.trim());
    return true;
  }
  // Beside what is done every day, "from week 5 add leg press 3x12" is for the days that have more.
  const isCommon = (entry: Entry) =>
    week.sessions.every(({ entries }) => entries.some((one) => isSameExercise(one, entry)));
  const isLess =
    week.sessions.length === ALL_DAYS.length &&
    session.entries.every(isCommon) &&
    week.sessions.some(({ entries }) => !entries.every(isCommon));
  if (isNew && !isLess) addEntry(session, structuredClone(sets), week.number, 'after', subject);
  return Boolean(isNew);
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
