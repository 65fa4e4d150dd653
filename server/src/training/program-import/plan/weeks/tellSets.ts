import { hasTag } from '../../marks/MarkedLine.ts';
import { isActivity } from '../../names/isActivity.ts';
import { isStretching } from '../../names/nameExercise.ts';
import { BAND, nameWithBand } from '../../names/nameWithBand.ts';
import { takesWeight } from '../../names/takesWeight.ts';
import { MEASURES } from '../../values/measures.ts';
import { BACK_OFF } from '../../work/readMark.ts';
import { type Entry, has, isAimed, isOpen, mergeTargets, tellMore } from '../Entry.ts';
import { isOneWay, isShare } from './changeSets.ts';
import { areAll, areMost, isSaidSo } from './findMeant.ts';
import { tellAnew } from './tellInWeek.ts';
import type { Told } from './Told.ts';
import { lastWeekOf } from './Week.ts';

/** "60 kg" and nothing else */
const areWeights = ({ sets }: Entry): boolean =>
  sets.length > 0 && sets.every((set) => !isAimed(set) && has(set, 'WEIGHT'));

/** "All 3x8", "squat 60 kg" and "the last set to failure" */
export function tellSets({
  week,
  meant,
  fact,
  saying: { of, sets, isFurther, isAsFirst = false, isTest, last, isBackOff },
}: Told): boolean {
  if (!sets || isTest) return false;
  if (isBackOff) return backOff(meant, sets);
  const isOfAll = of.every(areAll);
  if (sets.sets.length === 0 && isOfAll && hasTag(fact.line, 'load')) return tellTool(meant, sets);
  const isWeight = areWeights(sets);
  const hasWeight = (entry: Entry) => entry.sets.some((set) => has(set, 'WEIGHT'));
  // "With the 8s" is for those that say nothing else themselves.
  const isOwn = (entry: Entry) =>
    isWeight && isOfAll && hasWeight(entry) && (!fact.weeks || entry.toldIn === week.number);
  // "1RM 130" without a name is for the lift that is done in shares of it.
  const isMax = Boolean(sets.trainingMaxKg) && isOfAll;
  const told = listTold(
    meant.filter((entry) => !isOwn(entry) && (!isMax || entry.sets.some(isShare))),
    sets,
    of,
    (fact.weeks ?? fact.head) !== undefined,
  );
  for (const entry of told) {
    // "Squat 140" is the maximum of which "5x5 at 70%" is a share.
    if (isWeight && !sets.sets.some(isShare) && entry.sets.some(isShare)) tellMaximum(entry, sets);
    else if (isFurther) entry.further = { sets: sets.sets, until: lastWeekOf(fact, week.number), isAsFirst };
    else if (last) {
      // "The last set as many as you can, but leave one in the tank"
      const { REPS: _reps, ...how } = sets.sets[0]?.target ?? {};
      entry.sets = entry.sets.map((set, index, all) =>
        index === all.length - 1 ? { ...set, target: mergeTargets(set.target, how), type: last } : set,
      );
      tellMore(entry, { ...sets, sets: [] });
    } else if (!tellPart(entry, sets, of)) {
      // "Weeks 1-4: all 3x12" are the sets that later weeks change.
      if (fact.weeks && isOfAll && isOpen(entry)) entry.isMain = true;
      tellAnew(entry, isOfAll ? { ...sets, notes: [] } : sets, fact.weeks !== undefined);
    }
    if (sets.trainingMaxKg) entry.trainingMaxKg = sets.trainingMaxKg;
    if (hasWeight(sets)) entry.weighedIn = week.number;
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
function tellPart(entry: Entry, { sets: [told] }: Entry, of: readonly string[]): boolean {
  const named = entry.sets.filter((set) => of.some((called) => isSaidSo(set, called)));
  if (!told || named.length === 0) return false;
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
      index === 0 || !less ? set : { ...set, target: mergeTargets(set.target, less.target) },
    );
  return told.length > 0;
}

function tellMaximum(entry: Entry, { sets: [max] }: Entry) {
  const [[key, value] = []] = Object.entries(max?.target ?? {}).filter(([code]) => code.startsWith('WEIGHT'));
  const unit = key === 'WEIGHT:LB' ? 'LB' : 'KG';
  entry.trainingMaxKg = Number(value) * MEASURES[unit][1];
  entry.notes = [...new Set([...entry.notes, `max ${value} ${unit.toLowerCase()}`])];
}

/** Seconds */
const LEAST_RUN = 600;

/** "3x8" without a name is for those that lack it, and "2 sets" for all. */
function listTold(
  all: readonly Entry[],
  sets: Entry,
  of: readonly string[],
  isPlaced: boolean,
): readonly Entry[] {
  if (!of.every(areMost)) return all;
  // Nobody does two runs for "2 sets of everything", or push-ups with the dumbbells of the others.
  const meant = all.filter((entry) =>
    sets.isCounted
      ? !isOneWay(entry) && !isStretching(entry.exerciseName)
      : !areWeights(sets) || takesWeight(entry, true),
  );
  if (!sets.sets.some(isAimed)) {
    // "5 sets" of a whole plan are for those that don't tell how many, and those of a week for all.
    if (!sets.isCounted || isPlaced) return meant;
    // "So that's 5 sets" says what stands there.
    const told = meant.filter((entry) => entry.sets.length === sets.sets.length);
    return told.length > 0 ? told : meant.filter(({ isCounted }) => !isCounted);
  }
  const [main, open] = [meant.filter(({ isMain }) => isMain), meant.filter(isOpen)];
  // "End each session with 5 minutes of your choice" is for nobody who tells what to aim for.
  if (!isPlaced && sets.sets.every(({ target }) => Object.keys(target).join() === 'DURATION')) return open;
  // "In weeks 3 and 4 row 10 x 250 m" is for nobody who squats.
  const isWay = sets.sets.some((set) => has(set, 'DISTANCE') || Number(set.target['DURATION']) >= LEAST_RUN);
  if (isWay)
    return meant.filter(
      (entry) => isActivity(entry.exerciseName) || entry.sets.some((set) => has(set, 'DISTANCE')),
    );
  // "Week 2: 70/80/90%" is for nobody who does pull-ups.
  const shares = sets.sets.some(isShare) ? meant.filter((entry) => entry.sets.some(isShare)) : [];
  // "5x5 for two months" is no matter for a deadlift that says 1x5 itself.
  const own = meant.filter((entry) => (isPlaced ? !entry.isFrame : !entry.sets.some(isAimed)));
  return [main, open, shares, own].find(({ length }) => length > 0) ?? (isPlaced ? meant : []);
}
