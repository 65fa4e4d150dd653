import { isCalled } from '../../names/isCalled.ts';
import { isActivity } from '../../names/isActivity.ts';
import { checkTime } from '../../limitTime.ts';
import { readWeekdays } from '../../values/readWeekdays.ts';
import { readWeeks } from '../../values/readWeeks.ts';
import type { Step } from '../../values/readWeightChange.ts';
import { applySaying } from './applySaying.ts';
import { areMost } from './findMeant.ts';
import { type Entry, isMeasured, isOpen } from '../Entry.ts';
import type { Fact, Head, PlanLine } from '../Fact.ts';
import { isCalledSo, isEvent, isRestDay } from '../facts/readHead.ts';
import { addEntry, findTaking, isAround, isSameExercise, type Subject } from './addEntry.ts';
import { doAsBefore, releaseDays } from './doAsBefore.ts';
import { endDays, endSome } from './endSome.ts';
import { callSessions } from './callSessions.ts';
import { holdEvents } from './holdEvents.ts';
import { dayNamed } from './isOfDay.ts';
import { forgetEfforts, isOfEffort } from './forgetEfforts.ts';
import { createCopier, lastWeekOf, openSession, type Session, type Week } from './Week.ts';
import { isRunOf } from './isRunOf.ts';
import { repeatSessions } from './repeatSessions.ts';
import { turnOf } from './takeTurns.ts';

type FactOf<Is extends Fact['is']> = Extract<Fact, { is: Is }>;

/** In this order facts are told: the days, what is done in them, which of them are alike, and what is said of all that. */
const ORDER: readonly Fact['is'][] = ['title', 'day', 'work', 'same', 'said'];

/** "Two-week wave, repeat twice", and not "repeat the circuit" */
const REPEATED =
  /(?<!\p{L})(?:weeks?|wave|cycle|block|semanas?|ciclo|bloque)\W+(?:(?:and|then|y|luego)\s+)*(?:repeat|repite|repetir|run\s+it\s+twice)(?!\p{L})|(?<!\p{L})(?:repeat|repite|run)\s+(?:the|all|el|las|los)\s+(?:\S+\s+)?(?:weeks|wave|cycle|block|semanas|ciclo|bloque)(?!\p{L})/iu;

/** "Then repeat with 2.5 kg more" */
const REPEATED_THEN =
  /^\W*(?:then|luego|despu[eé]s)\s+(?:repeat|start\s+(?:over|again)|repite|repetir)(?!\p{L})/iu;

/** Each week of the plan, with what holds in it. A week that tells no exercises goes on from the one before it. */
export function composeWeeks(facts: readonly Fact[], length: number, subject: Subject): Week[] {
  const weeks: Week[] = [];
  const repeats = facts.filter(({ line: { text } }) => REPEATED.test(text) || REPEATED_THEN.test(text));
  const told = Math.max(1, ...facts.flatMap((fact) => (fact.is === 'work' ? (fact.weeks?.(1) ?? []) : [])));
  for (let number = 1; number <= length; number += 1) {
    const again = repeats.length > 0 && told > 1 ? weeks[number - 1 - told] : undefined;
    const week = again
      ? { ...structuredClone(again), number }
      : composeWeek(facts, number, length, weeks, subject);
    for (const fact of again ? repeats : [])
      if (fact.is === 'said') applySaying(week, { ...fact, weeks: () => [number] }, subject);
    weeks.push(week);
  }
  return weeks;
}

const BACK = /(?<!\p{L})back\s+to(?!\p{L})|(?<!\p{L})(?:vuelv\p{L}+|volvemos)\s+a(?!\p{L})/iu;
const FROM_THERE = /(?<!\p{L})(?:from\s+there|desde\s+ah[ií])(?!\p{L})/iu;
const AGAIN = /again|otra\s+vez|de\s+nuevo/i;

/** "Week 2: +5 kg, week 3: +10 kg" are both more than in week 1. */
const stepOf = (facts: readonly Fact[]): Step | undefined =>
  facts.flatMap((fact) =>
    fact.is === 'said' && fact.saying.of.length === 0 && !fact.saying.every
      ? (fact.saying.change?.by ?? [])
      : [],
  )[0];

const isHeavier = (fact: Fact): boolean =>
  fact.is === 'said' &&
  [fact.saying.change?.by, fact.saying.change?.also].some((step) => step !== undefined && step.amount > 0);

const isNamed = (fact: Fact) =>
  fact.is === 'work'
    ? fact.entries.some(({ exerciseName }) => exerciseName) || fact.head
    : fact.is === 'day' && fact.head?.title;

function composeWeek(
  facts: readonly Fact[],
  number: number,
  length: number,
  before: readonly Week[],
  subject: Subject,
): Week {
  checkTime();
  const holds = (week: number) => (fact: Fact) => fact.weeks?.(length).includes(week) ?? false;
  const told = facts.filter(holds(number));
  const same = told.find((fact): fact is FactOf<'same'> => fact.is === 'same' && !fact.head);
  const called = before.findLast(({ title }) => title !== '' && isCalledSo(same?.as ?? '', title));
  const [as = called?.number] = same && !called ? (readWeeks(same.as)?.(length) ?? []) : [];
  // "Week 2: 5 kg more. Week 3: same again"
  const isAgain = same !== undefined && !as && AGAIN.test(same.as);
  const own =
    isAgain && told.length === 1
      ? facts.filter((fact) => fact.is === 'said' && holds(number - 1)(fact))
      : told;
  const isBack = told.some((fact) =>
    fact.is === 'same' ? BACK.test(fact.as) : fact.is === 'said' && fact.saying.isBack,
  );
  const [step, stepBefore] = [stepOf(told), stepOf(facts.filter(holds(number - 1)))];
  const isFromStart =
    step?.unit !== '%' &&
    step?.unit === stepBefore?.unit &&
    (step?.amount ?? 0) > (stepBefore?.amount ?? Infinity);
  const last =
    before[(isBack || isFromStart ? 1 : (as ?? 0)) - 1] ?? before.findLast(({ isEasier }) => !isEasier);
  const areDays =
    own.length > 0 &&
    own.every(({ is }) => is === 'day' || is === 'often' || is === 'title') &&
    own.some(({ is }) => is === 'day');
  const isAnew =
    (areDays && facts.some((fact) => fact.is === 'work' && !fact.weeks)) ||
    (!same &&
      own.some((fact) => isNamed(fact) && !(last && holds(last.number)(fact))) &&
      (!facts.some((fact) => fact.is === 'work' && !fact.weeks && !fact.when) ||
        before.some((week) => facts.filter(holds(week.number)).some(isNamed))));
  if (!last || isAnew) {
    const week: Week = { number, title: '', notes: [], sessions: [], left: [], isEasier: false };
    const named = own.flatMap((fact) => (fact.is === 'work' && fact.head ? fact.entries : []));
    // "Week 4 is race week: Monday squat 1x3" takes the place of the usual squats.
    const isReplaced = (fact: Fact) =>
      fact.is === 'work' &&
      !fact.head &&
      !fact.when &&
      fact.entries.some((entry) => entry.exerciseName && named.some((one) => isSameExercise(one, entry)));
    tellWeek(
      week,
      facts.filter((fact) => own.includes(fact) || (!fact.weeks && !isReplaced(fact))),
      before,
      subject,
    );
    dropExplained(week, facts);
    if (last) doAsBefore(week, last);
    return week;
  }
  const week: Week = {
    ...structuredClone({ ...last, sessions: [...last.sessions, ...last.left] }),
    left: [],
    number,
    title: '',
    notes: [],
    isEasier: false,
    weightsOf: as ?? (isBack ? 1 : undefined),
  };
  // "Back to 5 reps with 5 kg more" and "back to the weights of week 3, and build up from there" are where the next weeks go on from.
  week.isEasier = isBack && !own.some((fact) => isHeavier(fact) || FROM_THERE.test(fact.line.text));
  endSome(week, facts);
  endDays(week, own);
  // "Week 4: rest" leaves out all that the next one goes on with.
  const isFree = own.length > 0 && own.every((fact) => fact.is === 'title' && isRestDay(fact.title));
  if (isFree) return { ...week, isEasier: true, left: week.sessions, sessions: [] };
  if (called && own.some((fact) => fact.is === 'often' && fact.often.timesAWeek)) releaseDays(week);
  // "Weeks 3 and 4: 5 kg more" are added once.
  tellWeek(
    week,
    [
      ...own.filter((fact) => isAgain || !holds(last.number)(fact) || fact.is === 'title'),
      // "Last set AMRAP every week" is said of the sets that this week tells, too.
      ...facts.filter((fact) => !fact.weeks && fact.is === 'said' && fact.saying.last),
    ],
    before,
    subject,
  );
  // How hard the week before was is no matter in an easier one.
  const deload = own.find((fact) => fact.is === 'said' && fact.saying.change?.isDeload);
  if (deload && !own.some(isOfEffort) && facts.some(isOfEffort)) forgetEfforts(week);
  // Where nothing says how much lighter it is, whoever trains has to know that it is.
  if (deload && listSets(week) === listSets(last))
    for (const session of week.sessions) session.notes.push(deload.line.text.trim());
  return week;
}

const listSets = ({ sessions }: Week): string =>
  JSON.stringify(sessions.map(({ entries }) => entries.map(({ sets, group }) => [sets, group?.rounds])));

/** Sets look for the exercises that are told, and what each session ends with comes last. */
const rankOf = (fact: Fact, isNamed: (fact: Fact) => boolean): number =>
  // "First lift RPE 7, everything else RPE 8": who is named is told last.
  fact.is === 'said'
    ? 2 * Number(fact.weeks !== undefined) + Number(!fact.saying.of.every(areMost))
    : fact.is !== 'work'
      ? 0
      : isNamed(fact)
        ? -1
        : fact.when
          ? 2
          : fact.entries.some(
                ({ exerciseName, sets }) =>
                  exerciseName || (sets.some(isMeasured) && (fact.head ?? !fact.weeks)),
              )
            ? 0
            : 1;

function tellWeek(week: Week, facts: readonly Fact[], before: readonly Week[], subject: Subject) {
  const copy = createCopier();
  const isOpenDay = (fact: Fact) =>
    fact.is === 'work' &&
    fact.head !== undefined &&
    !fact.when &&
    fact.entries.every((entry) => entry.exerciseName && !entry.group && isOpen(entry));
  const open = new Set(facts.filter(isOpenDay).map(({ head }) => head));
  // What stands beside them keeps its place.
  const isNamed = (fact: Fact) =>
    fact.is === 'work' &&
    open.has(fact.head) &&
    !fact.when &&
    fact.entries.every(({ exerciseName, sets }) => exerciseName || (!fact.weeks && sets.some(isMeasured)));
  for (const is of ORDER) {
    if (is === 'same') callSessions(week, facts);
    for (const fact of facts
      .filter((one) => one.is === is)
      .toSorted((one, other) => rankOf(one, isNamed) - rankOf(other, isNamed)))
      if (fact.is === 'same' && fact.head) repeatSessions(week, listSessions(week, fact.head), fact, before);
      else tellFact(week, fact, copy, subject);
  }
  holdEvents(week, subject);
}

const DELOAD = /(?<!\p{L})(?:deload|descarga)(?!\p{L})/iu;

function tellFact(week: Week, fact: Fact, copy: (entry: Entry) => Entry, subject: Subject) {
  switch (fact.is) {
    case 'title':
      week.title ||= fact.title;
      break;
    case 'day':
      listSessions(week, fact.head);
      break;
    case 'work':
      addWork(week, { ...fact, entries: fact.entries.map(copy) }, subject);
      break;
    case 'said':
      if (applySaying(week, fact, subject)) fact.isHeard = true;
      // "5 weeks, then deload" says no more than that.
      if (fact.saying.change?.isDeload && fact.weeks) week.title ||= DELOAD.exec(fact.line.text)?.[0] ?? '';
      break;
    case 'daily':
    case 'same':
    case 'often':
    case 'rest':
    case 'note':
      break;
  }
}

/** The sessions that a head opens, or that are called so by now. Without one, all that there are. */
function listSessions(week: Week, head: Head | undefined): Session[] {
  const { sessions } = week;
  if (!head) {
    if (sessions.every((session) => isRestDay(session.head.title)))
      sessions.push(openSession({ id: 0, weekdays: [], name: '', title: '' }));
    return sessions;
  }
  const { numbers, ...own } = head;
  if (numbers) {
    const days = numbers.map((number) =>
      listSessions(week, { ...own, id: head.id + number / 100, name: dayNamed(number) }),
    );
    const placeOf = ({ head: { name } }: Session) => Number(/\d+/.exec(name)?.[0] ?? 0);
    sessions.sort((one, other) => placeOf(one) - placeOf(other));
    return days.flat();
  }
  const find = (weekday?: number) =>
    sessions.find((one) =>
      weekday
        ? one.weekday === weekday
        : one.head.id === head.id || (head.name !== '' && one.head.name === head.name),
    );
  return (head.weekdays.length > 0 ? head.weekdays : [undefined]).map((weekday) => {
    const known = find(weekday);
    if (known) {
      const isHeld = isEvent(head.title) && !isEvent(known.head.title);
      // The race takes the place of the usual long run.
      if (isHeld) known.entries = [];
      known.head = { ...known.head, title: (!isHeld && known.head.title) || head.title };
      return known;
    }
    const session = openSession(head, weekday);
    sessions.push(session);
    return session;
  });
}

function addWork(week: Week, fact: FactOf<'work'>, subject: Subject) {
  const { entries, head, when, weeks, line } = fact;
  const runs = entries.map((entry) =>
    head || when || !weeks ? [] : week.sessions.filter((session) => isRunOf(session, entry)),
  );
  // "Week 1: 6x400 m, long run 7 km" is done on two days.
  if (runs.every(({ length }) => length > 0)) {
    for (const [index, sessions] of runs.entries())
      for (const session of sessions)
        for (const entry of entries.slice(index, index + 1))
          addEntry(session, structuredClone(entry), week.number, when, subject);
    return;
  }
  const listed = listSessions(week, head).filter(
    (session) =>
      (head ?? !(isRestDay(session.head.title) || session.head.isOff)) &&
      !(when && (isExcepted(line, session) || (OF_INTERVALS.test(line.text) && isPlainRun(session)))) &&
      // What is done on all Saturdays isn't done on that of the competition, or on one that is off.
      !(isTaken(session.head.title) && !(head && (weeks ?? isTaken(head.title)))),
  );
  const all = head ? listed : listBehind(listed, line);
  // "Squat on Monday, bench on Friday" has told who does them where.
  const isTold = (entry: Entry, session: Session) =>
    session.entries.some((one) => isOpen(one) && isSameExercise(one, entry));
  const named = all.filter((session) => entries.some((entry) => isTold(entry, session)));
  // "Week 3: 7 x 3 min" is for the day that has such runs.
  const taking = entries.every(({ exerciseName }) => !exerciseName)
    ? all.filter((session) => entries.some((entry) => findTaking(session, entry, week.number).meant))
    : [];
  const own = named.length > 0 ? named : taking;
  const sessions = head || when || own.length === 0 ? all : own;
  // "Week 1: 1x8, deadlift 1x5": who is named isn't one of the others.
  const isKnown = (entry: Entry) => sessions.some((session) => isTold(entry, session));
  const turn = head && turnOf(head);
  const inOrder = entries.toSorted((one, other) => Number(isKnown(other)) - Number(isKnown(one)));
  // "Week 1: squat 5x5, bench 5x5" are done on a day each where these are told.
  const placed = sessions.map((session) =>
    inOrder.filter((entry) => isTold(entry, session) || !isKnown(entry) || head || when),
  );
  for (const [index, session] of sessions.entries())
    for (const { sets, notes, ...entry } of placed[index] ?? []) {
      const own = {
        ...entry,
        sets: [...sets],
        notes: [...notes],
        until: lastWeekOf({ weeks }, week.number),
        ...(turn && { turn }),
      };
      addEntry(session, own, weeks ? week.number : 0, when, subject);
    }
}

const isTaken = (title: string): boolean => isEvent(title) || isRestDay(title);

const BEHIND =
  /(?<!\p{L})(?:after|tras|despu[eé]s\s+de)\s+(?:the\s+|your\s+|los\s+|las?\s+|el\s+)?(\p{L}[\p{L}\s-]*)/iu;

/** "After the squats: dips" is for the days that have squats. */
function listBehind(sessions: readonly Session[], { text }: PlanLine): readonly Session[] {
  const [, name = ''] = BEHIND.exec(text) ?? [];
  const own = sessions.filter(({ entries }) =>
    entries.some(({ exerciseName, called }) => isCalled(exerciseName, name) || isCalled(called, name)),
  );
  return name && own.length > 0 ? own : sessions;
}

/** "2 km warm-up before the intervals" and "when there are intervals" */
const OF_INTERVALS =
  /(?<!\p{L})(?:intervals?|track|reps|repeats|(?:las|de)\s+series|pista)(?!\p{L})(?!.*(?:tempo|threshold|umbral|race\s+pace))/iu;
const isPlainRun = ({ entries }: Session): boolean => {
  const runs = entries.filter((entry) => isActivity(entry.exerciseName) && !isAround(entry));
  return runs.length > 0 && runs.every(({ sets }) => sets.filter(isMeasured).length < 2);
};

const EXCEPT =
  /(?<!\p{L})(?:except|but\s+not|not|menos|salvo|excepto)\s+(?:on\s+|after\s+|the\s+|los\s+|el\s+)*(.+)$/iu;

/** "20 min of cardio after weights, except legs" */
function isExcepted({ text }: PlanLine, { head, weekday }: Session): boolean {
  const [, but = ''] = EXCEPT.exec(text) ?? [];
  const name = but.replaceAll(/[).!]+$/g, '');
  return (
    name !== '' &&
    (isCalledSo(name, head.title) ||
      isCalledSo(head.title, name) ||
      readWeekdays(name).includes(weekday ?? 0))
  );
}

/** "Strength is squats and rows" opens no day in a week without any strength, where other weeks have it on Mondays. */
function dropExplained(week: Week, facts: readonly Fact[]) {
  const days = facts.flatMap(({ is, weeks, head }) =>
    is === 'day' && weeks && head && head.weekdays.length > 0 ? head.title : [],
  );
  week.sessions = week.sessions.filter(
    ({ head, weekday }) =>
      weekday !== undefined || !head.title || !days.some((title) => isCalledSo(title, head.title)),
  );
}
