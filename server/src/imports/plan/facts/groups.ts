import { isDeepStrictEqual } from 'node:util';
import { hasTag, listTexts } from '../../marks/MarkedLine.ts';
import { isActivity } from '../../names/isActivity.ts';
import { readReps } from '../../values/readAmounts.ts';
import { isStretching } from '../../names/nameExercise.ts';
import type { Target } from '../../values/WrittenSet.ts';
import { type Entry, type Group, has, isAimed, isMeasured, isOpen, mergeSets } from '../Entry.ts';
import type { Place, PlanLine } from '../Fact.ts';
import { listAbove, type Now } from './Now.ts';
import { readPart } from './readPart.ts';

export const openGroup = (type: Group['type'], name: string, rounds = 1): Group => ({
  type,
  name,
  rounds,
  turns: 0,
  aims: [],
});

/** "A1" and "A2", and "1a" and "1b", take turns, as often as "3 rounds:" above them says. */
export function groupOfNumber(now: Now, line: PlanLine, { weeks, head }: Place): Group | undefined {
  const [number = ''] = listTexts(line, 'number');
  const [, letter, count] = /^\W*(?:([A-G])\d|(\d)[a-d])(?!\p{L})/iu.exec(number) ?? [];
  if (!letter && !count) return undefined;
  const name = letter?.toUpperCase() ?? String.fromCodePoint(64 + Number(count));
  const key = [name, head?.name, head?.title, head?.weekdays, weeks?.(1)].join('|');
  const { pairs, group: held } = now;
  if (held?.clock || held?.name.startsWith('AMRAP')) return held;
  const isEmpty = held && !listAbove(now).some(({ group }) => group === held);
  const own = openGroup('SUPERSET', `Superset ${name}`);
  const known = pairs.get(key) ?? (isEmpty ? { ...held, type: own.type, name: own.name } : own);
  pairs.set(key, known);
  return known;
}

const LEAST_STEPS = 3;
/** "Clean + jerk" is one lift. */
const AT_ONCE = /clean|jerk|snatch|cargada|arrancada|env[ií]on/i;
/** "Curls + dips 3x12", "curls 3x12 with dips 3x10" and "curls 3x12 straight into 10 dips" */
const JOINS =
  /^\s*\+\s*$|(?<!\p{L}|(?:finish|end|start|begin|acab|termin)\p{L}*\s+)(?:with|w\/|con|straight\s+(?:in)?to|no\s+rest,?\s+then|sin\s+descanso,?\s+luego)(?:\s+(?:an?\s+)?\d+)?\s*$/iu;
/** "Clean + jerk, one of each" */
const OF_EACH = /(?<!\p{L})(?:of\s+each|de\s+cada)(?!\p{L})/iu;
const ONE_BY_ONE = /(?<!\p{L})(?:each|(?:de\s+)?cada(?:\s+un[oa])?)\W*$/iu;

/** "Superset with", "straight into" and "no rest" lead to the next one. */
const LEADS_ON = /(?<!\p{L})(?:with|w\/?|into|con|(?:no|sin)\s+(?:rest|descanso))\W*$/iu;

/** "Superset with rows 4x8" and "rows 4x8 (superset)" below "bench 4x8" are done in turn with it. */
export function groupWithAbove(
  line: PlanLine,
  { last, above: before, next: [next] }: Now,
): Group | undefined {
  const { text, marks } = line;
  const [name, second] = marks.filter(({ tag }) => tag === 'exercise');
  const turn = marks.find(({ tag }) => tag === 'turn');
  const above = last.at(-1);
  if (!name || second) return undefined;
  // "Squat 4x8", "superset" and "calf raise 4x15" below each other
  const isBetween =
    before?.role === 'part' &&
    !before.isApart &&
    before.marks.every(({ tag }) => tag === 'turn') &&
    /\p{L}\W*$/u.test(before.text) &&
    !before.text.includes(':');
  const isTold = !line.isApart && (isBetween || (before?.role === 'work' && LEADS_ON.test(before.text)));
  if (!turn && !isTold) return undefined;
  if (turn && !isTold) {
    const behind = marks[marks.indexOf(turn) + 1]?.start;
    const isBehind = turn.start > name.start;
    if (!isBehind && !LEADS_ON.test(text.slice(turn.start, behind))) return undefined;
    // "Curls 3x12 (superset)" above "dips 3x12 (superset)" begins one.
    const isFirst = !(before?.role === 'work' && hasTag(before, 'turn'));
    const leadsOn = LEADS_ON.test(text) || (next?.role === 'work' && hasTag(next, 'turn'));
    if (isBehind && isFirst && leadsOn) return openGroup('SUPERSET', 'Superset');
  }
  if (above) above.group ??= openGroup('SUPERSET', 'Superset');
  return above?.group;
}

/** What the exercises of one line are done in, when they are done in turn. */
export function groupOfLine(line: PlanLine, { group: held, areInPairs, context }: Now): Group | undefined {
  const exercises = line.marks.filter(({ tag }) => tag === 'exercise');
  const [first, second] = exercises;
  if (!first || !second) return undefined;
  if (hasTag(line, 'turn', 'rounds', 'clock')) {
    const group = readPart(line, context.reading);
    const pair =
      group?.type === 'SUPERSET' || (group && hasTag(line, 'turn') && !/circuit/i.test(group.name));
    return pair ? { ...group, type: 'SUPERSET', name: 'Superset' } : group;
  }
  // "Supersets:" and below it "curls 3x12 / dips 3x10"
  if (areInPairs || (hasTag(line, 'sets') && held?.takes))
    return { ...openGroup('SUPERSET', 'Superset'), ...(held?.pause && { pause: held.pause }) };
  if (held) return undefined;
  const [reps, ...others] = listTexts(line, 'reps');
  const isLadder =
    reps && others.length === 0 && !hasTag(line, 'sets') && readReps(reps).each.length >= LEAST_STEPS;
  if (isLadder) return openGroup('CIRCUIT', reps);
  const isJoined =
    exercises.length === 2 &&
    hasTag(line, 'sets') &&
    !context.areTold &&
    JOINS.test(line.text.slice(first.end, second.start)) &&
    !ONE_BY_ONE.test(line.text) &&
    (OF_EACH.test(line.text) || !exercises.some(({ text }) => AT_ONCE.test(text)));
  return isJoined ? openGroup('SUPERSET', 'Superset', 1) : undefined;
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
  const names = marks.filter(({ tag }) => tag === 'exercise');
  const behind = names.filter(({ start }) => round && start >= round.end).length;
  return round && behind < names.length && THEN.test(text.slice(round.end)) ? behind : 0;
}

/** "Squat 4x8, rows 4x10 and a superset of curls and dips" has only the last two in it. */
export function withinTurn(line: PlanLine, entries: readonly Entry[]): readonly Entry[] {
  const once = countOnce(line);
  if (once > 0 && entries.length > once) return entries.slice(0, -once);
  const turn = line.marks.find(({ tag }) => tag === 'turn');
  const names = line.marks.filter(({ tag }) => tag === 'exercise');
  // "Curls 4x10 + dips 4x10 as a superset, rows 3x12"
  if (turn && /^\s*[,;.]/.test(line.text.slice(turn.end))) {
    const end = names.filter((name) => name.end <= turn.start).length;
    if (end > 1 && end < names.length) return entries.slice(0, end);
  }
  // "Squat 4x8, leg extensions + leg curls superset 3x12, calves 5x15"
  const last = names.findLastIndex(({ end }) => turn && end <= turn.start);
  const first0 = names.findLastIndex(
    (name, index) => index < last && !IS_JOINED.test(line.text.slice(name.end, names[index + 1]?.start)),
  );
  if (turn && last > 0 && first0 + 1 < last) return entries.slice(first0 + 1, last + 1);
  // "Deadlifts 1x5, then 2 rounds of pull-ups and sit-ups"
  const round = turn ? undefined : line.marks.find(({ tag }) => tag === 'rounds' || tag === 'clock');
  const behind = names.filter(({ start }) => start > ((turn ?? round)?.end ?? Infinity)).length;
  if (round && behind > 1) {
    // "5 rounds of 3 min on the bag, 3x20 sit-ups": what counts its own sets comes behind them.
    const members = entries.slice(names.length - behind);
    const end = members.findIndex((entry, index) => index > 0 && entry.isCounted && !members[0]?.isCounted);
    return end < 0 ? members : members.slice(0, end);
  }
  const first = names.length - (behind > 1 ? behind : behind + 1);
  return turn && behind > 0 ? entries.slice(first) : entries;
}

/** "Curls with dips, 4 rounds, 10 and 8" tells each its own. */
export function partReps(line: PlanLine, entries: readonly Entry[]) {
  const [reps = '', ...others] = listTexts(line, 'reps');
  const { each } = readReps(reps);
  if (others.length > 0 || each.length < 2 || each.length !== entries.length) return;
  for (const [index, entry] of entries.entries())
    Object.assign(entry, { isCounted: false, sets: [{ target: { REPS: each[index] } }] });
}

const isLetter = (number = '') => /^\W*[A-G]\W*$/.test(number);
const isBullet = ({ text }: PlanLine) => /^\W*[-•*–]\s/.test(text);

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
  const areShort =
    members.length > 0 && members.every((entry) => entry.sets.every(isMeasured) && !isLong(entry));
  if (areShort && entries.every(isLong)) return false;
  if (entries.some(({ isCounted }) => isCounted))
    return Number(group.takes) > members.length && (members.length === 0 || !line.isApart);
  const isTimed = group.aims.some((aim) => 'DURATION' in aim);
  // "Russian twist" and below it "time: 30 s"
  const isAimedHere =
    entries.some(({ sets }) => sets.some(isAimed)) || (next?.role === 'more' && hasTag(next, 'reps', 'time'));
  // "3 min rounds", "heavy bag, 6 rounds" and "then 100 sit-ups"
  if (isTimed && members.length === 0 && above.length > 0 && comesBehind(line)) return false;
  if (isTimed) return !entries.some(({ sets }) => sets.some((set) => has(set, 'DURATION')));
  if (group.aims.length > 0) return !isAimedHere;
  // "Finish with stretching"
  const areAimed = members.some(({ sets }) => sets.some(isAimed));
  return (
    !areAimed ||
    (isAimedHere &&
      (isBullet(line) || !members.some(({ writtenAs }) => /^\W*[-•*–]\s/.test(writtenAs ?? ''))))
  );
}

/** Seconds */
const LONG = 600;
const isLong = ({ sets }: Entry): boolean => sets.some(({ target }) => Number(target['DURATION']) >= LONG);

const onlyAims = (target: Target): Target =>
  Object.fromEntries(Object.entries(target).filter(([code]) => !/^(?:WEIGHT|REST)/.test(code)));

const LONGEST_TURN = 60;

export function countByClock(group: Group, members: readonly Entry[]) {
  if (!group.clock?.total || group.rounds > 1) return;
  // Nobody rows 15 calories and does burpees in a minute.
  const isInTurn =
    /altern|turn|odd/i.test(group.name) ||
    (group.clock.every <= LONGEST_TURN && members.some(({ sets }) => sets.some(isMeasured)));
  const turns = group.turns || (isInTurn ? members.length : 1);
  group.rounds = Math.max(1, Math.floor(group.clock.total / group.clock.every / turns));
}

/** How often a circuit is done whose clock tells it, and without what takes turns with nothing. */
export function settleGroups(entries: readonly Entry[]) {
  for (const entry of entries) {
    const { group } = entry;
    const members = entries.filter((one) => one.group === group);
    if (group) countByClock(group, members);
    // A ride "straight into" a run is two exercises, and no superset.
    const areOnce = members.every(
      (one) => !one.isCounted && isActivity(one.exerciseName) && one.sets.every(isMeasured),
    );
    if (group?.lasts && group.rounds < 2) {
      // "Alternate 60 s of jogging and 90 s of walking for 20 min"
      const times = members.map(({ sets: [set] }) =>
        Number(set?.target['DURATION'] ?? group.aims[0]?.['DURATION']),
      );
      const once = times.reduce((sum, time) => sum + time + (group.between ?? 0), 0);
      if (once > 0) group.rounds = Math.max(1, Math.floor(group.lasts / once));
      // "Keep going round for 15 minutes"
      else if (members.length > 1) group.name = `AMRAP ${group.lasts / 60} min`;
    }
    if (group?.type === 'SUPERSET' && (members.length < 2 || (group.rounds === 1 && areOnce)))
      delete entry.group;
    // "Curls superset with dips 3x12" tells both.
    const told = members.find(({ isCounted }) => isCounted);
    if (group?.type === 'SUPERSET' && group.rounds === 1 && told && isOpen(entry)) {
      const sets = told.sets.map(({ target }) => ({ target: onlyAims(target) }));
      Object.assign(entry, { sets: mergeSets(sets, entry.sets, false), isCounted: true });
    }
    // "Superset: curls 3x12 + plank 30 s"
    const [count = 1, ...others] = new Set(members.flatMap((one) => (one.isCounted ? one.sets.length : [])));
    const [set, ...further] = entry.sets;
    const isOnce =
      group?.type === 'SUPERSET' && group.rounds === 1 && !entry.isCounted && further.length === 0;
    if (isOnce && others.length === 0 && count > 1 && set && isAimed(set))
      Object.assign(entry, {
        sets: Array.from({ length: count }, () => structuredClone(set)),
        isCounted: true,
      });
  }
}
