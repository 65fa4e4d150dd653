import { hasTag } from '../../marks/MarkedLine.ts';
import { holdsActivity } from '../../names/isActivity.ts';
import { isCalled } from '../../names/isCalled.ts';
import { toUsualName } from '../../names/usualNames.ts';
import { takesWeight } from '../../names/takesWeight.ts';
import { MEASURES } from '../../values/measures.ts';
import type { WeightChange } from '../../values/readWeightChange.ts';
import { changeSets, isChanged } from './changeSets.ts';
import type { Entry } from '../Entry.ts';
import type { Fact, Saying } from '../Fact.ts';
import { partSentences } from '../lines/partSentences.ts';
import { areAll, findMeant, type IsMeant } from './findMeant.ts';
import { isOfDay, listEntries, type Session, type Week } from './Week.ts';

type Growth = Extract<Fact, { is: 'said' }> & {
  saying: Saying & { change: WeightChange; every: NonNullable<Saying['every']> };
};

const isGrowth = (fact: Fact): fact is Growth =>
  fact.is === 'said' && fact.saying.every !== undefined && fact.saying.change !== undefined;
const isGeneral = ({ saying: { of } }: Growth) => of.every(areAll);

/** What a week writes down for an exercise, of what grows. */
const tellWritten = ({ sessions }: Week, isMeant: IsMeant, { saying: { change } }: Growth): string => {
  const code = change.by ? MEASURES[change.by.unit][0] : 'SETS';
  const entries = sessions.flatMap((session) => session.entries.filter((entry) => isMeant(entry, session)));
  if (code === 'SETS') return String(entries[0]?.sets.length);
  const values = entries
    .flatMap(({ sets }) => sets)
    .flatMap(({ target }) =>
      Object.entries(target).flatMap(([key, value]) => (key.startsWith(code) ? value : [])),
    );
  return [...new Set(values)].join();
};

/** Who writes down another weight for each week has added it already. */
function isWritten(weeks: readonly Week[], isMeant: IsMeant, growth: Growth): boolean {
  const told = weeks.filter(({ isEasier }) => !isEasier).map((week) => tellWritten(week, isMeant, growth));
  return told.length > 1 && told.every((one, index) => index === 0 || one !== told[index - 1]);
}

/** "Add 2.5 kg a week", as it's said beside what it is for */
const listWords = ({ line }: Growth): string[] =>
  partSentences(line)
    .filter((sentence) => hasTag(sentence, 'step'))
    .map(({ role, text, marks }) => {
      const step = marks.find(({ tag }) => tag === 'step');
      return text
        .slice(role === 'rule' ? 0 : step?.start)
        .trim()
        .replace(/\.$/, '');
    });

/** Whether "2.5 kg more" is for an exercise without a weight: for squats that begin with whatever one can lift, and for no plank. */
const isOpenFor = (entry: Entry, { saying }: Growth): boolean =>
  !saying.of.every(areAll) || ((saying.change.by?.unit ?? 'KG') in KILOS && takesWeight(entry, false));
const KILOS = { KG: 1, LB: 1 };

/**
 * Adds what grows each week or each session. What is said of an exercise counts for it, and not what is said of all.
 * It goes on behind a plan that has no end, and so it's also said in words there.
 */
export function growLoads(weeks: readonly Week[], facts: readonly Fact[], hasEnd: boolean) {
  const growths = facts
    .filter(isGrowth)
    .toSorted((one, other) => Number(isGeneral(one)) - Number(isGeneral(other)));
  if (growths.length === 0) return;
  const names = new Set(
    weeks.flatMap(({ sessions }) => listEntries(sessions).map(({ exerciseName }) => exerciseName)),
  );
  for (const name of names) {
    const isMeant = (entry: Entry, session: Session, growth: Growth) =>
      entry.exerciseName === name &&
      isOfDay(growth.head, session) &&
      // Runs get longer, and not the walk that they begin with.
      ((isGeneral(growth) && !(entry.isFrame && holdsActivity(name))) ||
        growth.saying.of.some((called) => findMeant(called, weeks[0]?.sessions ?? [])(entry, session)));
    const candidates = growths.filter((growth) =>
      weeks.some(({ sessions }) =>
        sessions.some((session) => session.entries.some((entry) => isMeant(entry, session, growth))),
      ),
    );
    const own =
      candidates.find(({ saying }) =>
        saying.of.some((called) => isCalled(name, toUsualName(called) ?? called)),
      ) ?? candidates[0];
    // "2 min to the Tuesday run and 5 min to the Saturday run"
    const areOfDays = candidates.every(({ head }) => head);
    for (const one of areOfDays ? candidates : own ? [own] : []) {
      const isOwn: IsMeant = (entry, session) => isMeant(entry, session, one);
      if (one.saying.isPerhaps || !isWritten(weeks, isOwn, one))
        grow(weeks, one, isOwn, findGoingOn(facts, weeks.length), hasEnd);
    }
  }
}

const GOES_ON =
  /(?<!\p{L})(?:(?:carry|go)\s+on|continue|resume|build(?:ing)?\s+again|keep\s+(?:going|building|adding)|sigue|contin[uú]a)(?!\p{L}|\s+(?:with|at|con))/iu;

/** "Week 4 carry on" and "week 3 back to 5 reps, then build again": from there on it grows as in the weeks before. */
const findGoingOn = (facts: readonly Fact[], length: number): number =>
  Math.min(
    ...facts.flatMap(({ weeks, line }) =>
      weeks && GOES_ON.test(line.text) ? weeks(length).slice(0, 1) : [],
    ),
  );

function grow(weeks: readonly Week[], growth: Growth, isMeant: IsMeant, goesOnFrom: number, hasEnd: boolean) {
  const { change, every, isPerhaps = false } = growth.saying;
  const after: number[] = [0];
  let steps = 0;
  let done = 0;
  const written = weeks.map((week) => tellWritten(week, isMeant, growth));
  for (const [index, week] of weeks.entries()) {
    // "Mon squat 100 kg, Thu squat 105 kg" have grown within the week.
    const from = written[0]?.includes(',') ? done : undefined;
    // Another block begins with its own weights, also behind an easier week.
    const before = weeks.slice(0, index).findLastIndex((one) => !one.isEasier);
    if (before >= 0 && !week.isEasier && written[index] !== written[before]) steps = -1;
    const own = growth.weeks?.(weeks.length);
    const isOn = !own || own.includes(week.number) || week.number >= Math.max(goesOnFrom, ...own);
    const isGrowing = !week.isEasier && isOn && !isPerhaps;
    if ('weeks' in every && week.number > 1 && isGrowing && (week.number - 1) % every.weeks === 0) steps += 1;
    if (week.weightsOf && !week.isEasier) steps = after[week.weightsOf] ?? 0;
    for (const session of week.sessions) {
      const meant = session.entries.filter((entry) => isMeant(entry, session));
      if (meant.length > 0 && 'sessions' in every && isGrowing) {
        steps = Math.floor((from ?? done) / every.sessions);
        done += 1;
      }
      const count = week.weightsOf ? (after[week.weightsOf] ?? 0) : steps;
      for (const entry of meant) {
        // "Week 4 only 2 sets with 40 kg"
        if (week.isEasier && entry.weighedIn === week.number) continue;
        const isGrown = isChanged(entry, change);
        // "Week 4: deload, 3x5 @ 60%" says it all.
        const isTold = week.isEasier && entry.toldIn === week.number;
        for (let step = 0; step < count && !isTold; step += 1) changeSets(entry, change, session.entries);
        const isSaid = isGrown ? isPerhaps || !hasEnd || weeks.length === 1 : isOpenFor(entry, growth);
        if (isSaid) entry.notes.push(...listWords(growth));
        growth.isHeard ||= isGrown || isSaid;
      }
    }
    after[week.number] = steps;
  }
}
