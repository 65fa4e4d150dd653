import { hasTag } from '../../marks/MarkedLine.ts';
import { SETS } from '../../marks/tags.ts';
import { holdsName } from '../../names/isCalled.ts';
import { type Entry, mergeTargets, restBehind } from '../Entry.ts';
import type { Fact } from '../Fact.ts';
import { isOneWay } from './changeSets.ts';
import { areAll, areAllOf, findMeant, type IsMeant } from './findMeant.ts';
import { isAround } from './isSameExercise.ts';
import { holdsIn, isOfDay, type Session, type Week } from './Week.ts';

type Rest = Extract<Fact, { is: 'rest' }>;

/** Lets people rest as the plan says. What is said of some counts for them, and not what is said of all. */
export function giveRests(weeks: readonly Week[], facts: readonly Fact[]) {
  const rests = facts.filter((fact) => fact.is === 'rest');
  /** "5 sets, 2 min rest. After each session: dead hang" says nothing of the hang. */
  const isOfBefore = (rest: Rest, { isFrame, writtenAs }: Entry) => {
    const told = facts.findIndex(
      (fact) => fact.is === 'work' && fact.entries.some((entry) => entry.writtenAs === writtenAs),
    );
    return (
      isFrame &&
      isGeneral(rest) &&
      hasTag(rest.line, ...SETS) &&
      facts[told]?.line !== rest.line &&
      told > facts.indexOf(rest)
    );
  };
  // "Weeks 5-8: same exercises, but 5x5" rest as the weeks before.
  const isSame = (week: number) =>
    facts.some((fact) => fact.is === 'same' && fact.weeks?.(weeks.length).includes(week));
  let before: readonly Rest[] = [];
  for (const { sessions, number } of weeks) {
    const own = rests.filter((rest) => holdsIn(rest, number, weeks.length));
    before = own.length > 0 || !isSame(number) ? own : before;
    const held = listHeld(before, sessions);
    for (const session of sessions) {
      const work = session.entries.filter((entry) => !isAround(entry));
      // Those that take turns rest together.
      for (const entries of Map.groupBy(work, (entry) => turnsOf(entry) ?? entry).values())
        letRest(
          entries,
          held.flatMap(({ rest, isMeant }) =>
            entries.some((entry) => isMeant(entry, session) && !isOfBefore(rest, entry)) ? rest : [],
          ),
        );
    }
  }
}

const isGeneral = ({ of }: Rest) => of.every(areAll);
const turnsOf = ({ group }: Entry) => (group?.isOneByOne ? undefined : group);

/** "30 s on planks" is for the side plank of a day that has no other. */
function findRested(name: string, sessions: readonly Session[]): IsMeant {
  const isMeant = findMeant(name, sessions);
  const areSeveral = /[^s]s$/i.test(name);
  return (entry, session) =>
    isMeant(entry, session) ||
    (areSeveral &&
      holdsName(entry.exerciseName, name) &&
      !session.entries.some((one) => isMeant(one, session)));
}

/** The rests of a week with whom they are for, the most special ones first. */
function listHeld(rests: readonly Rest[], sessions: readonly Session[]): { rest: Rest; isMeant: IsMeant }[] {
  const held = rests.map((rest) => {
    const [own, others] = [rest.of, rest.but].map((names) => names.map((name) => findRested(name, sessions)));
    const isMeant: IsMeant = (entry, session) =>
      isOfDay(rest.head, session) &&
      (isGeneral(rest) || own?.some((is) => is(entry, session)) === true) &&
      !others?.some((is) => is(entry, session));
    const isHeld = sessions.some((session) => session.entries.some((entry) => isMeant(entry, session)));
    return { rest, isMeant, isHeld };
  });
  return held
    .map(({ rest, isMeant, isHeld }) => {
      // "3 min on the big lifts, 60 s on the small stuff": whom no exercise is called by are all others.
      const beside = held.filter((one) => one.isHeld);
      const areOthers =
        rest.isKind && !isHeld && beside.length > 0 && !beside.some((one) => isGeneral(one.rest));
      // "En las superseries al terminar las dos"
      const areRounds = !isHeld && rest.behind === 'round';
      const isOther: IsMeant = (entry) => areOthers || (areRounds && turnsOf(entry) !== undefined);
      const rank =
        (isGeneral(rest) ? 8 : 0) +
        (rest.head ? 0 : 4) +
        (rest.weeks ? 0 : 2) +
        // "3 min between all squats, 90 s for the split squats"
        Number(rest.behind === 'exercise' || rest.of.some(areAllOf));
      return { rest, rank, isMeant: isHeld ? isMeant : isOther };
    })
    .toSorted((one, other) => one.rank - other.rank);
}

/** Gives an exercise, or those that it takes turns with, the first rest that there is. */
function letRest([entry]: readonly Entry[], rests: readonly Rest[]) {
  const find = (...behind: readonly Rest['behind'][]) => {
    const rest = rests.find((one) => behind.includes(one.behind));
    if (rest) rest.isHeard = true;
    // "Rest as long as you need on squats" and "200 m jog between the reps"
    if (rest && !rest.seconds && entry?.sets.length !== 1)
      entry?.notes.push(rest.line.text.trim().replace(/\.$/, ''));
    return rest;
  };
  const group = entry && turnsOf(entry);
  if (group) {
    const each = find('each');
    if (each) {
      group.between ??= each.seconds;
      return;
    }
    // "3 min on A, 90 s after each pair": who is named comes first.
    const named = rests.find((one) => !isGeneral(one));
    const round =
      (named?.behind === 'set' ? find('set') : undefined) ??
      find('round') ??
      (group.type === 'CIRCUIT' ? undefined : find('set'));
    const between = round || group.type === 'CIRCUIT' ? find('exercise') : undefined;
    const behind = round ?? find('set', 'exercise');
    // Who starts with a clock rests until it rings.
    if (!group.clock) group.pause = (behind?.weeks ? undefined : group.pause) ?? behind?.seconds;
    // "60 s between sets, 2 min between exercises" are those behind the last set.
    if (Number(between?.seconds) <= Number(behind?.seconds)) group.between ??= between?.seconds;
    return;
  }
  // "After each superset and between planks"
  const rest = find('set', 'exercise', 'each') ?? (rests.every(isGeneral) ? undefined : find('round'));
  // "30 s between exercises and 1 min between sets"
  if (rest) find('exercise');
  // Nobody rests behind 20 minutes on a treadmill.
  if (!entry || !rest?.seconds || (isGeneral(rest) && isOneWay(entry))) return;
  if (entry.isFrame && entry.sets.length < 2) return;
  const { seconds } = rest;
  // "8 rounds each, 1 min between exercises"
  if (entry.group?.isOneByOne && rest.behind === 'exercise') {
    entry.group = { ...entry.group, behind: seconds };
    return;
  }
  // "Week 2: rest only 60 s"
  if (rest.weeks)
    entry.sets = entry.sets.map((set) => ({ ...set, target: mergeTargets(set.target, { REST: seconds }) }));
  else restBehind(entry, seconds);
}
