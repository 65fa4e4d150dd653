import { hasTag, joinLine, listTexts, onlyTags } from '../../marks/MarkedLine.ts';
import { SETS } from '../../marks/tags.ts';
import { isActivity } from '../../names/isActivity.ts';
import { takesWeight } from '../../names/takesWeight.ts';
import { listNumbers } from '../../values/numbers.ts';
import { listDaysOf } from '../../values/readOften.ts';
import { readRest } from '../../values/readRest.ts';
import { isHold } from '../../work/isHold.ts';
import {
  type Entry,
  has,
  isAimed,
  isMeasured,
  mergeSets,
  mergeTargets,
  restBehind,
  tellMore as addMore,
} from '../Entry.ts';
import { type PlanLine, onWeekdays } from '../Fact.ts';
import { type Now, placeOf, tell } from './Now.ts';
import { cutHeads } from './cutHeads.ts';
import { noteSteps } from './addWork.ts';
import { readEntries } from './readEntries.ts';
import { nameAbove, tellRests } from './tellRests.ts';
import { tellWeeksOf } from './tellWeek.ts';
import { tellWork } from './tellWork.ts';
import { listOften } from './tellOften.ts';

/** "Start around 70% and go up each set" */
const STARTS = /^\W*(?:start|begin|empieza|empezando)\p{L}*\s.*(?:up|add|more|sub\p{L}+|m[aá]s)(?!\p{L})/iu;
const LEADS_ON = /^\W*(?:(?:and|then|y|luego)\s+)*/iu;
/** "Then take 10% off and do 3x3" */
const THEN = /^\W*(?:and\s+|y\s+)?(?:then|luego|despu[eé]s)(?!\p{L})/iu;

const OF_TOP_SET = /(?<!\p{L})(?:before|after)\s+(?:the\s+|your\s+)?(?:top|heavy|last)\s+sets?(?!\p{L})/iu;
const IS_REST = /^\W*(?:rest|descans\p{L}*)(?!\p{L})/iu;

const BUILD_UP = /^\W*(?:build|work|sub\p{L}*)\s+(?:up\s+)?(?:to|hasta)(?!\p{L})/iu;
const CLAUSE = /^[^,;.()]+/;

const IS_ONE_SET = /(?:is|are|=|makes?|es|son)\s+(?:one|1|an?|una?)\s+(?:set|serie)(?!\p{L})/iu;
/** "7 s on, 3 s off x 6 is one set" and below it "3 sets, 3 min rest between them" */
function repeatSets(entry: Entry, line: PlanLine, above: PlanLine | undefined): boolean {
  const [count = 1] = listTexts(line, 'sets').flatMap(listNumbers);
  if (!above || !IS_ONE_SET.test(above.text)) return false;
  const [rest] = listTexts(line, 'rest').flatMap(readRest);
  const [last = { target: {} }] = entry.sets.slice(-1);
  const ending = rest ? { ...last, target: mergeTargets(last.target, { REST: rest }) } : last;
  const one = [...entry.sets.slice(0, -1), ending];
  entry.sets = Array.from({ length: count }, () => structuredClone(one)).flat();
  return true;
}

/** "Quad sets, hold for 5 s" and below it "10 times" */
function joinHold(above: PlanLine, line: PlanLine): PlanLine | undefined {
  const [time, ...others] = above.marks.filter(({ tag }) => SETS.includes(tag));
  if (!time || others.length > 0 || !isHold(above.text, time)) return undefined;
  return joinLine(above, line);
}

/** Says more of the exercises above: "3 sets of 12", "elbows in" */
export function tellMore(now: Now, line: PlanLine) {
  const above = now.last.at(-1);
  if (!above || hasTag(line, 'exercise')) {
    tellWork(now, line);
    return;
  }
  if (repeatSets(above, line, now.above)) return;
  // "Lift the hand" and below it "15 times, once a day"
  const weekdays = listOften(now, line).flatMap(listDaysOf);
  const own = now.facts.findLast(({ is }) => is === 'work');
  if (weekdays.length > 0 && own) own.head ??= onWeekdays(weekdays);
  // "4 min before the top set, 2 min for the others"
  if (hasTag(line, 'rest') && !hasTag(line, 'sets', 'reps') && OF_TOP_SET.test(line.text)) {
    above.notes.push(line.text.trim());
    return;
  }
  // "5-3-1" and below it "build to a heavy single"
  if (BUILD_UP.test(line.text) && hasTag(line, ...SETS)) {
    above.notes.push(...(CLAUSE.exec(line.text.trim()) ?? []));
    if (hasTag(line, 'rest')) tellMore(now, onlyTags(line, 'rest'));
    return;
  }
  const held = now.above && joinHold(now.above, line);
  if (held) {
    const [{ sets, isCounted, notes } = above] = readEntries(held, now.context);
    Object.assign(above, { sets, isCounted, notes: [...above.notes, ...notes], writtenAs: held.text });
    return;
  }
  // "Jog" and below it "25 min in the first week, 30 min in the second"
  const clauses = cutHeads(line);
  if (clauses.length > 1) {
    tellWeeksOf(now, clauses, placeOf(now), line);
    return;
  }
  above.writtenAs = `${above.writtenAs}, ${line.text.trim().replace(/^[-•*–]\s+/, '')}`;
  // "2 rounds of swings, push-ups and a run" and below it "use a 16 kg bell"
  if (hasTag(line, 'load') && !hasTag(line, ...SETS) && now.last.length > 1) {
    const [all] = readEntries(
      { ...line, marks: line.marks.filter(({ tag }) => tag === 'load').slice(0, 1) },
      now.context,
    );
    for (const entry of now.last)
      if (takesWeight(entry, true)) entry.sets = mergeSets(entry.sets, all?.sets ?? [], false);
    return;
  }
  const [more] = readEntries(line, now.context);
  const isTold =
    above.sets.some(isAimed) &&
    (above.isCounted ||
      THEN.test(line.text) ||
      now.above?.role === 'more' ||
      above.sets.some((set) => has(set, 'WEIGHT')) ||
      !more?.sets.some((set) => has(set, 'WEIGHT')));
  const [rest] = listTexts(line, 'rest').flatMap(readRest);
  if (rest && !hasTag(line, ...SETS, 'load')) restAbove(now, line, above, rest);
  else if (!more || more.sets.length === 0)
    above.notes.push(line.text.trim().replaceAll(/^[-•*–\s]+|[.!]$/g, ''));
  // "15 min jog" and below it "6 x 800 m"
  else if (
    more.sets.some(isMeasured) &&
    now.last.some((entry) => entry.sets.some(isMeasured) && isRan(entry))
  )
    tell(now, line, placeOf(now), { is: 'work', entries: [more], when: undefined });
  // "4x5" and below it each of the four
  else if (isTotal(above, more)) above.sets = mergeSets(above.sets.slice(0, 1), more.sets, true);
  // "1 clean + 1 jerk" and below it "5 sets @ 60%"
  else if (areInTurn(now.last) && more.isCounted)
    for (const entry of now.last) addMore(entry, { ...more, notes: [] });
  // "3 @ 70%" and below it "3 @ 80%"
  else if (isTold && more.sets.some(isAimed)) {
    // "Rest a minute and do 10 more" rests in between.
    if (rest && IS_REST.test(line.text)) restBehind(above, rest);
    above.sets.push(...more.sets);
    above.isCounted = true;
    above.notes.push(...more.notes);
  } else if (above.sets.length > 1 && STARTS.test(line.text)) {
    above.sets = [...mergeSets(above.sets.slice(0, 1), more.sets, false), ...above.sets.slice(1)];
    const behind = line.text.slice(line.marks.find(({ tag }) => tag === 'load')?.end);
    above.notes.push(behind.replace(LEADS_ON, '').replace(/[\s.!]+$/, ''));
  } else addMore(above, more);
}

/** "Rest 90 s" below what is done */
function restAbove(now: Now, line: PlanLine, above: Entry, rest: number) {
  noteSteps(line, [above]);
  const last = above.sets.at(-1);
  // "Bike 1 km", "rest 30 s", "row 500 m"
  const isBetween =
    IS_REST.test(line.text) || (above.group?.type === 'CIRCUIT' && now.next[0]?.role === 'work');
  // "3 x 400 m, 1 min rest" and below it "5 min rest"
  if (last && now.above && hasTag(now.above, 'rest'))
    above.sets = [...above.sets.slice(0, -1), { ...last, target: mergeTargets(last.target, { REST: rest }) }];
  else if (isBetween) restBehind(above, rest);
  // "Week 1 2x400 m, week 2 2x800 m" and below it "90 s between them"
  else if (!above.exerciseName) tellRests(now, line, placeOf(now), line, nameAbove(now));
  // "Squats 3x10, rows 3x10" and below them "rest 90 s after every set"
  else for (const entry of now.last) if (entry === above || entry.isCounted) restBehind(entry, rest);
}

const isRan = ({ exerciseName }: Entry): boolean => !exerciseName || isActivity(exerciseName);

/** Exercises of one line that tell no sets by themselves. */
const areInTurn = (entries: readonly Entry[]): boolean =>
  entries.length > 1 && entries.every(({ group }) => group);

/** "4x5" above "5x 60 kg" and three more counts all of them. */
const isTotal = ({ sets, isCounted }: Entry, more: Entry): boolean =>
  isCounted &&
  !more.isCounted &&
  sets.every((set) => !has(set, 'WEIGHT')) &&
  more.sets.every((set) => isAimed(set) && has(set, 'WEIGHT'));
