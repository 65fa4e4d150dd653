/*
 * Applies one statement from a plan's text to the exercises of a week, changing the week in place.
 * It narrows the week to the sessions and then to the entries that are meant, and works through
 * rounds, tests, omissions, new sets and weight changes in that order. The result says whether
 * anything took effect or is left for later, so a caller can tell when a statement reached
 * nothing.
 */
import { IS_BODYWEIGHT } from '../names/lifts.ts';
import { takesWeight } from '../names/takesWeight.ts';
import { changeSets, isChanged, isOneWay } from './changeSets.ts';
import { type Entry, type Group, has, isAimed, isOpen, tellMore } from './Entry.ts';
import type { Fact } from './Fact.ts';
import { areAll, findMeant, type IsMeant } from './findMeant.ts';
import { addEntry, isAround, type Subject } from './tellSession.ts';
import type { Session, Week } from './Week.ts';

type Said = Extract<Fact, { is: 'said' }>;

/**
 * Without a head the statement is for every session. Weekdays, if told, decide alone; otherwise
 * the head's id or a name that is not empty must agree.
 */
const isOf = ({ head }: Said, session: Session): boolean =>
  !head ||
  (head.weekdays.length > 0
    ? head.weekdays.includes(session.weekday ?? 0)
    : head.id === session.head.id || (head.name !== '' && head.name === session.head.name));

/** Tells the exercises of a week what is said of them, and whether there are any. What grows and rests is told later. */
export function applySaying(week: Week, fact: Said, subject: Subject): boolean {
  const { of, sets, change, every, rounds, group, isFurther, isTest, isOff } = fact.saying;
  const sessions = week.sessions.filter((session) => isOf(fact, session));
  const checks = of.map((called) => findMeant(called, sessions));
  // A change that recurs counts as heard although it is not applied here; the condition on change
  // below skips it.
  let isHeard = every !== undefined;
  // The week is marked even if no exercise is touched afterwards.
  if (change?.isDeload && fact.weeks) week.isEasier = isHeard = true;
  for (const session of sessions) {
    const work = session.entries.filter((entry) => !isAround(entry));
    const meant = of.length > 0 ? work.filter((entry) => checks.some((isMeant) => isMeant(entry, session))) : work;
    // The call stands before ||, so it runs even if something was heard already. Turned round,
    // later sessions would be skipped.
    if (rounds ?? group) isHeard = goInRounds(session, meant, rounds ?? group?.rounds ?? 1, group) || isHeard;
    // A test needs a week, a head or a name to belong to. If no exercise is named, only the first
    // of the session is tested.
    if (isTest && (fact.weeks ?? fact.head ?? of[0])) for (const entry of of.length > 0 ? meant : meant.slice(0, 1)) isHeard = test(entry);
    if (isOff && of.length > 0) isHeard = leaveOut(session, checks) || isHeard;
    if (sets && !isTest) for (const entry of listTold(meant, sets, of, isFurther)) isHeard = tellEntry(entry, sets, isFurther);
    // "Then 50 reps of rows" is told of rows that no day has.
    const isNew = sets?.exerciseName && meant.length === 0 && !isOff && (isTest ?? sets.sets.some(isAimed));
    // Each session needs its own copy, or a later change to one would show in the others.
    if (isNew) addEntry(session, structuredClone(sets), week.number, 'after', subject);
    isHeard ||= Boolean(isNew);
    if (change && !every && (fact.weeks ?? fact.head))
      for (const entry of meant)
        if (isChanged(entry, change)) {
          changeSets(entry, change);
          isHeard = true;
        }
  }
  return isHeard;
}

/** "3x8" without a name is for those that lack it, and "2 sets" for all. */
const listTold = (all: readonly Entry[], sets: Entry, of: readonly string[], isFurther = false): readonly Entry[] => {
  const isWeight = !sets.isCounted && sets.sets.every((set) => !isAimed(set) && has(set, 'WEIGHT'));
  // Nobody does two runs for "2 sets of everything", or push-ups with the dumbbells of the others.
  const meant = of.every(areAll)
    ? all.filter((entry) => (sets.isCounted ? !isOneWay(entry) : !isWeight || takesWeight(entry, true)))
    : all;
  // Further sets belong to the main exercises, or to the first one if none is marked as main.
  if (isFurther) return meant.some(({ isMain }) => isMain) ? meant.filter(({ isMain }) => isMain) : meant.slice(0, 1);
  const open = meant.filter((entry) => isOpen(entry));
  // Unnamed sets with an aim fill the open entries if there are any, so that exercises with their
  // own sets are not overwritten.
  return of.length === 0 && sets.sets.some(isAimed) && open.length > 0 ? open : meant;
};

function tellEntry(entry: Entry, sets: Entry, isFurther = false): true {
  // Appended and not replaced, so several statements can add further sets in turn.
  if (isFurther) entry.further = [...(entry.further ?? []), ...sets.sets];
  else tellMore(entry, sets);
  if (sets.trainingMaxKg) entry.trainingMaxKg = sets.trainingMaxKg;
  return true;
}

/** Nobody does a pull-up once to see how many are possible. */
function test(entry: Entry): true {
  const isMost = IS_BODYWEIGHT.test(entry.exerciseName);
  entry.sets = [isMost ? { target: {}, type: 'failure' } : { target: { REPS: 1 } }];
  // Otherwise the further sets would still follow the test.
  delete entry.further;
  return true;
}

function leaveOut(session: Session, checks: readonly IsMeant[]): boolean {
  const left = session.entries.filter((entry) => !checks.some((isMeant) => isMeant(entry, session)));
  const isLess = left.length < session.entries.length;
  session.entries = left;
  return isLess;
}

/** "Weeks 3 and 4: 5 rounds instead of 4" */
function goInRounds(session: Session, meant: readonly Entry[], rounds: number, told?: Group): boolean {
  // Entries of one circuit share the same Group object. The Set finds each group once, and
  // changing it changes it for all its members.
  const known = new Set<Group>(meant.flatMap(({ group }) => group ?? []));
  if (told) for (const group of known) Object.assign(group, { rounds, aims: told.aims }, told.pause && { pause: told.pause }, told.between && { between: told.between });
  // A group with several rounds takes the new number itself. With one round, its counted entries
  // get that many sets without a target instead.
  for (const group of known) if (group.rounds > 1) group.rounds = rounds;
    else for (const entry of meant) if (entry.group === group && entry.isCounted) tellMore(entry, { ...entry, notes: [], sets: Array.from({ length: rounds }, () => ({ target: {} })) });
  if (known.size > 0) return true;
  const once = meant.filter(({ isCounted }) => !isCounted);
  // One exercise alone makes no circuit.
  if (once.length < 2) return false;
  // Rounds come last so that they win over those in told.
  const group: Group = { type: 'CIRCUIT', name: 'Circuit', turns: 0, aims: [], ...told, rounds };
  for (const entry of session.entries) if (once.includes(entry)) entry.group = group;
  return true;
}


