import { isOneWay } from './changeSets.ts';
import { type Entry, mergeTargets, restBehind } from '../Entry.ts';
import type { Fact } from '../Fact.ts';
import { areAll, areRounds, findMeant } from './findMeant.ts';
import { isAround } from './addEntry.ts';
import type { Week } from './Week.ts';

interface Rest {
  fact: Extract<Fact, { is: 'said' }>;
  of: readonly string[];
  seconds: number;
}

const listRests = (facts: readonly Fact[]): Rest[] =>
  facts.flatMap((fact) =>
    fact.is === 'said' && fact.saying.rest ? { fact, of: fact.saying.of, seconds: fact.saying.rest } : [],
  );

/** Lets people rest as the plan says: behind all sets, and longer behind those that it names. */
export function giveRests(weeks: readonly Week[], facts: readonly Fact[]) {
  const rests = listRests(facts);
  const isGeneral = ({ of }: Rest) => of.every(areAll);
  // What is said of some counts for them, and not what is said of all.
  const rankOf = (rest: Rest) => (isGeneral(rest) ? 2 : 0) + (rest.fact.weeks ? 0 : 1);
  const inOrder = rests.toSorted((one, other) => rankOf(one) - rankOf(other));
  const given = new Set<Entry>();
  for (const { sessions, number } of weeks)
    for (const rest of inOrder) {
      if (rest.fact.weeks && !rest.fact.weeks(weeks.length).includes(number)) continue;
      const checks = rest.of.map((called) => findMeant(called, sessions));
      for (const session of sessions)
        for (const entry of session.entries) {
          const isOfRounds = rest.of.some(areRounds);
          const isMeant = isGeneral(rest) || isOfRounds || checks.some((check) => check(entry, session));
          if (!isMeant || isAround(entry)) continue;
          rest.fact.isHeard =
            (!given.has(entry) && letRest(entry, rest, isGeneral(rest), isOfRounds)) ||
            (rest.fact.isHeard ?? false);
          if (!isGeneral(rest)) given.add(entry);
        }
    }
}

function letRest(entry: Entry, { seconds, fact }: Rest, isGeneral: boolean, isOfRounds: boolean): boolean {
  const { group } = entry;
  if (isOfRounds || group?.type === 'SUPERSET') {
    if (group) group.pause ??= seconds;
    return group !== undefined;
  }
  // Who rests between rounds doesn't between their exercises, and nobody does behind 20 minutes on a treadmill.
  if (isGeneral && ((group?.pause ?? group?.clock) || (isOneWay(entry) && entry.sets.length > 0)))
    return true;
  // "Week 2: rest only 60 s"
  if (fact.weeks)
    entry.sets = entry.sets.map((set) => ({ ...set, target: mergeTargets(set.target, { REST: seconds }) }));
  else restBehind(entry, seconds);
  return true;
}
