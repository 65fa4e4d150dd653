import type { WeightChange } from '../values/readWeightChange.ts';
import { changeSets } from './changeSets.ts';
import type { Entry } from './Entry.ts';
import type { Fact, Saying } from './Fact.ts';
import { areAll, findMeant } from './findMeant.ts';
import { isOfDay } from './isOfDay.ts';
import type { Session, Week } from './Week.ts';

type Growth = Extract<Fact, { is: 'said' }> & { saying: Saying & { change: WeightChange; every: NonNullable<Saying['every']> } };

const isGrowth = (fact: Fact): fact is Growth =>
  fact.is === 'said' && fact.saying.every !== undefined && fact.saying.change !== undefined;
const isGeneral = ({ saying: { of } }: Growth) => of.every(areAll);

/** Who writes down each weight has added it already. */
const isWritten = (weeks: readonly Week[], name: string): boolean => {
  const all = weeks
    .filter(({ isEasier }) => !isEasier)
    .map(({ sessions }) =>
      sessions.flatMap(({ entries }) => entries.filter((entry) => entry.exerciseName === name)).flatMap(({ sets }) => sets.map(({ target }) => JSON.stringify(target))),
    );
  const first = new Set(all.find(({ length }) => length > 0));
  return all.flat().some((target) => !first.has(target));
};

/** Adds what grows each week or each session. What is said of an exercise counts for it, and not what is said of all. */
export function growLoads(weeks: readonly Week[], facts: readonly Fact[]) {
  const growths = facts.filter(isGrowth).toSorted((one, other) => Number(isGeneral(one)) - Number(isGeneral(other)));
  if (growths.length === 0) return;
  const names = new Set(weeks.flatMap(({ sessions }) => sessions.flatMap(({ entries }) => entries.map((entry) => entry.exerciseName))));
  for (const name of names) {
    const isMeant = (entry: Entry, session: Session, growth: Growth) =>
      entry.exerciseName === name && isOfDay(growth.head, session) && (isGeneral(growth) || growth.saying.of.some((called) => findMeant(called, weeks[0]?.sessions ?? [])(entry, session)));
    const [own] = growths.filter((growth) =>
      weeks.some(({ sessions }) => sessions.some((session) => session.entries.some((entry) => isMeant(entry, session, growth)))),
    );
    if (own && !isWritten(weeks, name)) grow(weeks, own, (entry, session) => isMeant(entry, session, own));
  }
}

function grow(weeks: readonly Week[], growth: Growth, isMeant: (entry: Entry, session: Session) => boolean) {
  const { change, every } = growth.saying;
  const after: number[] = [0];
  let steps = 0;
  let done = 0;
  for (const week of weeks) {
    const isGrowing = !week.isEasier && (growth.weeks?.(weeks.length).includes(week.number) ?? true);
    if ('weeks' in every && week.number > 1 && isGrowing && (week.number - 1) % every.weeks === 0) steps += 1;
    for (const session of week.sessions) {
      const meant = session.entries.filter((entry) => isMeant(entry, session));
      if (meant.length > 0 && 'sessions' in every && isGrowing) steps = Math.floor(done++ / every.sessions);
      const count = week.weightsOf ? (after[week.weightsOf] ?? 0) : steps;
      for (const entry of meant) for (let step = 0; step < count; step += 1) changeSets(entry, change);
      growth.isHeard ||= meant.length > 0;
    }
    after[week.number] = steps;
  }
}
