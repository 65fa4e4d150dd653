import { isDeepStrictEqual } from 'node:util';
import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import { readReps } from '../../values/readAmounts.ts';
import { isStretching } from '../../names/nameExercise.ts';
import type { WrittenSet } from '../../values/WrittenSet.ts';
import { type Entry, type Group, has, isAimed, isMeasured, isOpen, mergeSets } from '../Entry.ts';
import type { Place, PlanLine } from '../Fact.ts';
import type { Now } from './Now.ts';
import { readPart } from './readPart.ts';

export const openGroup = (type: Group['type'], name: string, rounds = 1): Group => ({
  type,
  name,
  rounds,
  turns: 0,
  aims: [],
});

/** "A1" and "A2", and "1a" and "1b", take turns, as often as "3 rounds:" above them says. */
export function groupOfNumber(
  { pairs, group }: Now,
  line: PlanLine,
  { weeks, head }: Place,
): Group | undefined {
  const [number = ''] = listTexts(line, 'number');
  const [, letter, count] = /^\W*(?:([A-G])\d|(\d)[a-d])(?!\p{L})/iu.exec(number) ?? [];
  if (!letter && !count) return undefined;
  const name = letter?.toUpperCase() ?? String.fromCodePoint(64 + Number(count));
  const key = [name, head?.name, head?.title, head?.weekdays, weeks?.(1)].join('|');
  const pair = openGroup('SUPERSET', `Superset ${name}`);
  const known = pairs.get(key) ?? { ...pair, ...group, type: pair.type, name: pair.name };
  pairs.set(key, known);
  return known;
}

/** "Superset with", "straight into" and "no rest" lead to the next one. */
const LEADS_ON = /(?<!\p{L})(?:with|w\/?|into|con|(?:no|sin)\s+(?:rest|descanso))\W*$/iu;

/** "Superset with rows 4x8" and "rows 4x8 (superset)" below "bench 4x8" are done in turn with it. */
export function groupWithAbove({ text, marks }: PlanLine, { last, above: before }: Now): Group | undefined {
  const [name, second] = marks.filter(({ tag }) => tag === 'exercise');
  const above = last.at(-1);
  if (!name || second || !above) return undefined;
  const at = marks.findIndex(({ tag }) => tag === 'turn');
  const turn = marks[at];
  const isSaid =
    turn && (turn.start > name.start || LEADS_ON.test(text.slice(turn.start, marks[at + 1]?.start)));
  // "Squat 4x8", "superset" and "calf raise 4x15" below each other
  const isBetween =
    before?.role === 'part' &&
    !before.isApart &&
    before.marks.every(({ tag }) => tag === 'turn') &&
    !before.text.includes(':');
  const isLed = before?.role === 'work' && LEADS_ON.test(before.text);
  if (!isSaid && !isBetween && !isLed) return undefined;
  above.group ??= openGroup('SUPERSET', 'Superset');
  return above.group;
}

const LEAST_STEPS = 3;
/** "Curls + dips 3x12", "curls 3x12 with dips 3x10" and "curls 3x12 straight into 10 dips" */
const JOINS =
  /^\s*\+\s*$|(?<!\p{L}|(?:finish|end|start|begin|acab|termin)\p{L}*\s+)(?:with|w\/|con|straight\s+(?:in)?to|no\s+rest,?\s+then|sin\s+descanso,?\s+luego)(?:\s+(?:an?\s+)?\d+)?\s*$/iu;
const ONE_BY_ONE = /(?<!\p{L})(?:each|(?:de\s+)?cada(?:\s+un[oa])?)\W*$/iu;

/** What the exercises of one line are done in, when they are done in turn. */
export function groupOfLine(line: PlanLine, { group: held, areInPairs, context }: Now): Group | undefined {
  const [first, second] = line.marks.filter(({ tag }) => tag === 'exercise');
  if (!first || !second) return undefined;
  if (hasTag(line, 'turn', 'rounds', 'clock')) {
    const group = readPart(line, context.reading);
    return group && hasTag(line, 'turn') && !/circuit/i.test(group.name)
      ? { ...group, type: 'SUPERSET', name: 'Superset' }
      : group;
  }
  // "Supersets:" and below it "curls 3x12 / dips 3x10"
  if (areInPairs || held?.takes)
    return { ...openGroup('SUPERSET', 'Superset'), ...(held?.pause && { pause: held.pause }) };
  const [reps = ''] = listTexts(line, 'reps');
  if (!hasTag(line, 'sets'))
    return readReps(reps).each.length >= LEAST_STEPS ? openGroup('CIRCUIT', reps) : undefined;
  const isJoined =
    !context.areTold && JOINS.test(line.text.slice(first.end, second.start)) && !ONE_BY_ONE.test(line.text);
  return isJoined ? openGroup('SUPERSET', 'Superset') : undefined;
}

/** It tells its own sets, or goes on for long, and is done by itself. */
export const isAlone = ({ isCounted, sets }: Entry): boolean =>
  isCounted ||
  sets.some(
    ({ target }) => Number(target['DURATION']) >= LEAST_ALONE || Number(target['DISTANCE']) >= FAR_ALONE,
  );
/** Seconds */
const LEAST_ALONE = 240;
/** Kilometres */
const FAR_ALONE = 2;

const IS_JOINED = /^\s*[+&/]\s*$/;

/** How many exercises of "run 10 min, walk 2 min x 2, then run 5 min" are done once, behind those that go round. */
export function countOnce({ text, marks }: PlanLine): number {
  const round = marks.find(({ tag }) => tag === 'rounds');
  return round && THEN.test(text.slice(round.end))
    ? marks.filter(({ tag, start }) => tag === 'exercise' && start >= round.end).length
    : 0;
}

/** "Squat 4x8, rows 4x10 and a superset of curls and dips" has only the last two in it. */
export function withinTurn({ text, marks }: PlanLine, entries: readonly Entry[]): readonly Entry[] {
  const names = marks.filter(({ tag }) => tag === 'exercise');
  const turn = marks.find(({ tag }) => tag === 'turn');
  const opening = turn ?? marks.find(({ tag }) => tag === 'rounds' || tag === 'clock');
  const behind = names.filter(({ start }) => opening && start > opening.end).length;
  if (!turn) {
    if (behind < 2) return entries;
    // "Deadlifts 1x5, then 2 rounds of pull-ups and sit-ups"
    const members = entries.slice(names.length - behind);
    // "5 rounds of 3 min on the bag, 3x20 sit-ups": what counts its own sets comes behind them.
    const end = members.findIndex(({ isCounted }) => isCounted);
    return end > 0 ? members.slice(0, end) : members;
  }
  const ahead = names.filter(({ end }) => end <= turn.start).length;
  // "Curls 4x10 + dips 4x10 as a superset, rows 3x12"
  if (ahead > 1 && /^\s*[,;.]/.test(text.slice(turn.end))) return entries.slice(0, ahead);
  // "Squat 4x8, leg extensions + leg curls superset 3x12, calves 5x15"
  const from = names.findLastIndex(
    ({ start }, index) => index < ahead && !IS_JOINED.test(text.slice(names[index - 1]?.end, start)),
  );
  if (ahead - from > 1) return entries.slice(from, ahead);
  return behind > 0 ? entries.slice(names.length - Math.max(2, behind)) : entries;
}

/** "Curls with dips, 4 rounds, 10 and 8" tells each its own. */
export function partReps(line: PlanLine, entries: readonly Entry[]) {
  const { each } = readReps(listTexts(line, 'reps')[0] ?? '');
  if (each.length < 2 || each.length !== entries.length) return;
  for (const [index, entry] of entries.entries())
    Object.assign(entry, { isCounted: false, sets: [{ target: { REPS: each[index] } }] });
}

/** "Legs (3 sets each)" and "1x8-12 @ RIR 2:" are told once for several exercises. */
export function shareSets(entry: Entry, { sets, isCounted }: Pick<Entry, 'sets' | 'isCounted'>) {
  if (isOpen(entry)) entry.sets = mergeSets(sets, entry.sets, false);
  else if (isCounted && !entry.isCounted) entry.sets = sets.flatMap(() => structuredClone(entry.sets));
  entry.isCounted ||= isCounted;
}

const isLetter = (number = '') => /^\W*[A-G]\W*$/.test(number);
const BULLET = /^\W*[-•*–]\s/;

const THEN =
  /^\W*(?:then|finish|end|after(?:wards)?|luego|despu[eé]s|acaba\p{L}*|termina\p{L}*|(?:to|para)\s+(?:finish|acabar|terminar)|(?:if|si)\s.*(?:time|tiempo))(?!\p{L})/iu;
const TO_FINISH =
  /(?<!\p{L})(?:cool|warm)[\s-]*down(?!\p{L})|vuelta\s+a\s+la\s+calma|(?<!\p{L})(?:to\s+(?:finish|end)|when\s+you['’]?re\s+(?:done|finished)|after(?:wards)?|at\s+the\s+end|(?:para|al)\s+(?:acabar|terminar|final)|despu[eé]s)\W*$/iu;

/** "Then 10 min on the bike", "stretch when you're done" */
export const comesBehind = ({ text }: PlanLine): boolean => THEN.test(text) || TO_FINISH.test(text);

/** What ends a session comes behind a circuit, and so does the run that came before it. */
function isBehind(line: PlanLine, [entry]: readonly Entry[], members: readonly Entry[], before?: Entry) {
  const isAgain =
    before?.exerciseName === entry?.exerciseName && isDeepStrictEqual(before?.sets, entry?.sets);
  // "Stretch off"
  const isAfterAll = entry !== undefined && isOpen(entry) && isStretching(entry.called);
  return members.length > 1 && (comesBehind(line) || isAgain || isAfterAll);
}

/** Whether a line below "3 rounds:" is still one of them. */
export function belongsTo(
  group: Group,
  line: PlanLine,
  entries: readonly Entry[],
  above: readonly Entry[],
  next?: PlanLine,
): boolean {
  const members = above.filter((entry) => entry.group === group);
  if ((group.isNumbered || !group.clock) && isLetter(listTexts(line, 'number')[0])) return false;
  if (isBehind(line, entries, members, above[above.length - members.length - 1])) return false;
  // "3 rounds of 600 m and 200 m" and below them "10 min easy"
  const areShort = members.length > 0 && members.every(({ sets }) => sets.every(isMeasured));
  if (areShort && entries.every(isLong)) return false;
  if (entries.some(({ isCounted }) => isCounted)) return Number(group.takes) > members.length;
  // "3 min rounds", "heavy bag, 6 rounds"
  if (group.aims.some((aim) => 'DURATION' in aim))
    return !entries.some(({ sets }) => sets.some((set) => has(set, 'DURATION')));
  // "Russian twist" and below it "time: 30 s"
  const isAimedHere = entries.some(({ sets }) => sets.some(isAimed)) || next?.role === 'more';
  if (group.aims.length > 0) return !isAimedHere;
  // "Finish with stretching"
  const areAimed = members.some(({ sets }) => sets.some(isAimed));
  const areListed = members.some(({ writtenAs }) => BULLET.test(writtenAs ?? ''));
  return !areAimed || (isAimedHere && (BULLET.test(line.text) || !areListed));
}

/** Seconds */
const LONG = 600;
const isLong = ({ sets }: Entry): boolean => sets.some(({ target }) => Number(target['DURATION']) >= LONG);

/** Seconds. Nobody rows 15 calories and does burpees in a minute. */
const LONGEST_TURN = 60;

export function countByClock(group: Group, members: readonly Entry[]) {
  if (!group.clock?.total || group.rounds > 1) return;
  const isInTurn =
    /altern|turn|odd/i.test(group.name) ||
    (group.clock.every <= LONGEST_TURN && members.some(({ sets }) => sets.some(isMeasured)));
  const turns = group.turns || (isInTurn ? members.length : 1);
  group.rounds = Math.max(1, Math.floor(group.clock.total / group.clock.every / turns));
}

const onlyAims = ({ target }: WrittenSet): WrittenSet => ({
  target: Object.fromEntries(Object.entries(target).filter(([code]) => !/^(?:WEIGHT|REST)/.test(code))),
});

/** How often a circuit is done whose clock tells it, and without what takes turns with nothing. */
export function settleGroups(entries: readonly Entry[]) {
  for (const [group, members] of Map.groupBy(entries, (entry) => entry.group)) {
    if (!group) continue;
    countByClock(group, members);
    // "Keep going round for 15 minutes"
    if (group.lasts && group.rounds < 2) group.name = `AMRAP ${group.lasts / 60} min`;
    if (group.type !== 'SUPERSET') continue;
    if (members.length < 2) for (const entry of members) delete entry.group;
    // "Curls superset with dips 3x12" and "superset: curls 3x12 + plank 30 s" tell both how often.
    const told = members.find(({ isCounted }) => isCounted);
    if (told && group.rounds === 1)
      for (const entry of members) shareSets(entry, { sets: told.sets.map(onlyAims), isCounted: true });
  }
}
