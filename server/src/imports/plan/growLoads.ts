/*
 * Applies "add this every so many weeks or sessions" to the sets of a plan. For each exercise
 * growLoads picks a single growth, one said of the exercise before one said of all, and skips it
 * if the weeks already show different values. grow then walks the weeks in order, counts the steps
 * and lets changeSets run once per step on each entry meant. Entries are changed in place, so a
 * second run would add everything again.
 */
import { MEASURES } from '../values/measures.ts';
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
/**
 * Also true for an empty list, so a saying that names nothing is said of all.
 */
const isGeneral = ({ saying: { of } }: Growth) => of.every(areAll);

/** What a week writes down for an exercise, of what grows. */
const tellWritten = ({ sessions }: Week, name: string, { saying: { change } }: Growth): string => {
  // A change without a step in some unit is compared by the number of sets.
  const code = change.by ? MEASURES[change.by.unit][0] : 'SETS';
  const sets = sessions.flatMap(({ entries }) => entries.filter((entry) => entry.exerciseName === name).flatMap((entry) => entry.sets));
  return code === 'SETS' ? String(sets.length) : sets.flatMap(({ target }) => Object.entries(target).filter(([key]) => key.startsWith(code)).map(([, value]) => value)).join();
};

/** Who writes down another weight for each week has added it already. */
function isWritten(weeks: readonly Week[], name: string, growth: Growth): boolean {
  const told = weeks.filter(({ isEasier }) => !isEasier).map((week) => tellWritten(week, name, growth));
  // 50, 52.5, 55 is written out, but 50, 50, 55 is not, because two neighbours are the same. A
  // single week never counts as written out.
  return told.length > 1 && told.every((one, index) => index === 0 || one !== told[index - 1]);
}

/** Adds what grows each week or each session. What is said of an exercise counts for it, and not what is said of all. */
export function growLoads(weeks: readonly Week[], facts: readonly Fact[]) {
  // False sorts before true, so what names an exercise comes first; within both groups the order
  // of the facts stays.
  const growths = facts.filter(isGrowth).toSorted((one, other) => Number(isGeneral(one)) - Number(isGeneral(other)));
  if (growths.length === 0) return;
  const names = new Set(weeks.flatMap(({ sessions }) => sessions.flatMap(({ entries }) => entries.map((entry) => entry.exerciseName))));
  for (const name of names) {
    const isMeant = (entry: Entry, session: Session, growth: Growth) =>
      entry.exerciseName === name && isOfDay(growth.head, session) && (isGeneral(growth) || growth.saying.of.some((called) => findMeant(called, weeks[0]?.sessions ?? [])(entry, session)));
    // Only the first growth that meets an entry of this exercise is used, so two of them never add
    // up.
    const [own] = growths.filter((growth) =>
      weeks.some(({ sessions }) => sessions.some((session) => session.entries.some((entry) => isMeant(entry, session, growth)))),
    );
    if (own && !isWritten(weeks, name, own)) grow(weeks, own, name, (entry, session) => isMeant(entry, session, own));
  }
}

function grow(weeks: readonly Week[], growth: Growth, name: string, isMeant: (entry: Entry, session: Session) => boolean) {
  const { change, every } = growth.saying;
  // The steps reached by each week number, for later weeks that take their weights from an earlier
  // one.
  const after: number[] = [0];
  let steps = 0;
  let done = 0;
  // Read before the loop, because changeSets alters the entries and grown weeks would then look
  // like a new block.
  const written = weeks.map((week) => tellWritten(week, name, growth));
  for (const [index, week] of weeks.entries()) {
    // Another block begins with its own weights.
    if (index > 0 && !week.isEasier && written[index] !== written[index - 1] && !weeks[index - 1]?.isEasier) steps = -1;
    const isGrowing = !week.isEasier && (growth.weeks?.(weeks.length).includes(week.number) ?? true);
    // With a step every 2 weeks it rises in weeks 3, 5 and 7. An easier week adds none, and the
    // count goes on after it.
    if ('weeks' in every && week.number > 1 && isGrowing && (week.number - 1) % every.weeks === 0) steps += 1;
    for (const session of week.sessions) {
      const meant = session.entries.filter((entry) => isMeant(entry, session));
      // Counts only sessions that have the exercise. With a step every 2 sessions the first two
      // get 0 and the next two 1.
      if (meant.length > 0 && 'sessions' in every && isGrowing) steps = Math.floor(done++ / every.sessions);
      // A week that was not walked yet has no entry here and gives 0 steps.
      const count = week.weightsOf ? (after[week.weightsOf] ?? 0) : steps;
      for (const entry of meant) for (let step = 0; step < count; step += 1) changeSets(entry, change);
      // Within a single week nothing grows, and whoever repeats it has to know.
      if (weeks.length === 1 && count === 0) for (const entry of meant) entry.notes.push(growth.line.text.trim().replace(/\.$/, ''));
      growth.isHeard ||= meant.length > 0;
    }
    after[week.number] = steps;
  }
}
