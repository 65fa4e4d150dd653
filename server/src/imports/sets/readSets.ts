import { splitLine } from './lineParts.ts';
import { isAmount, isMark, isWeight, type Part } from './Part.ts';
import type { Reading } from './Reading.ts';
import { findGroups, type Load, type SetGroup } from './setGroups.ts';
import { hasLoad, type Target, toLoad, type WrittenSet } from './setTargets.ts';

/** All that a line says of its sets, and what is left of it. */
export interface SetsOfLine {
  sets: WrittenSet[];
  /** "40 minutes" or "12, 10" may be anything, so only an exercise's name makes it one. */
  isVague: boolean;
  /** "Standing march - 30 seconds" names what is done before a dash or a colon, and ends with the amount. */
  isSetApart: boolean;
  /** "20 squats" */
  isCounted: boolean;
  /** Seconds between the sets. */
  rest: number | null;
  tempo: string | null;
  /** "per leg", as it was written. */
  side: string | null;
  /** The weights are those of one hand. */
  isPerHand: boolean;
  /** What its percentages are of. */
  trainingMaxKg: number | null;
  /** How it is done, as it was written. */
  remarks: string[];
  /** What stands between all that was understood. */
  left: string[];
  /** It names no exercise. */
  isNameless: boolean;
}

/** What is carried, pushed or sprinted goes across the floor, and not for half an hour. */
const SHORT_WAY = /carry|farmer|sled|prowler|yoke|sprint|crawl|shuttle|trineo|granjero/i;
const LEAST_REST = 10;
const LONGEST_REST = 360;
/** Reads a line once from the left to the right, and then tells which weight and effort belongs to which sets. */
export function readSets(line: string, reading: Reading, rounds: number): SetsOfLine {
  const context = { ...reading, rounds, leastMetres: SHORT_WAY.test(line) ? 5 : 100 };
  const { parts, asides } = takeAsides(line);
  const { groups, loads, isCounted } = findGroups(parts, context);
  const exact = joinOpenSets(
    groups.filter(({ isVague }) => !isVague),
    parts,
  );
  const vague = fillOpenSets(
    exact,
    groups.filter(({ isVague }) => isVague),
  );
  // "5 min easy, 10x30 s, 5 min easy"
  const isTimed = exact.length > 0 && exact.every(isWithoutReps);
  const isBeside = (group: SetGroup) =>
    isTimed && isWithoutReps(group) && /^(?:remark|kind|of)$/.test(parts[group.to + 1]?.is ?? '');
  repeatAims(exact);
  const lists = vague.filter(
    (group) => (group.sets.length > 1 && group.sets.every(({ target }) => target['REPS'])) || isBeside(group),
  );
  for (const group of lists.filter(isBeside))
    group.sets = group.sets.map((set) => ({ ...set, isWithoutRest: true }));
  const used =
    exact.length > 0 ? [...exact, ...lists].toSorted((a, b) => a.from - b.from) : joinMeasures(vague);
  // Behind repetitions, "60 s" is how long to rest.
  const pause =
    exact.length > 0 ? vague.find((group) => !lists.includes(group) && isPause(group)) : undefined;
  const taken = new Set<Part>();
  const take = ({ from, to }: { from: number; to: number }) =>
    parts.slice(from, to + 1).forEach((part) => taken.add(part));
  for (const group of exact.length > 0 ? [...groups.filter((one) => !vague.includes(one)), ...lists] : groups)
    take(group);
  if (pause) take(pause);
  for (const load of placeLoads(used, loads, parts, reading)) take(load);
  for (const part of placeDetails(used, parts)) taken.add(part);
  const find = <Is extends Part['is']>(is: Is) =>
    parts.find((part): part is Extract<Part, { is: Is }> => part.is === is);
  const once = withoutTotal(used.flatMap((group) => group.sets));
  // "5 @ 75%, 3 @ 80%, repeat twice", and "10 @ 60 kg" within three rounds
  const isOfEachRound = exact.length === 1 && once.length === 1;
  const times = find('again')?.times ?? (isOfEachRound ? rounds : 1);
  const sets = Array.from({ length: times }, () => once).flat();
  const last = sets.at(-1);
  const ending = find('lastSet');
  if (last && ending) sets.splice(-1, 1, { ...last, type: ending.type });
  const textOf = ({ start, end }: Part) => line.slice(start, end).trim();
  const side = find('side') ?? parts.find((part) => isAmount(part) && part.isEachSide);
  return {
    sets: sets.toSorted((a, b) => Number(b.type === 'warmup') - Number(a.type === 'warmup')),
    isVague: exact.length === 0 && used.length > 0,
    isCounted,
    isSetApart:
      isMark(parts[(used[0]?.from ?? 0) - 1], '-:') &&
      !parts.slice((used.at(-1)?.to ?? 0) + 1).some(({ is }) => is === 'word'),
    rest: find('rest')?.seconds ?? (pause ? Number(pause.sets[0]?.target['DURATION']) : null),
    tempo: find('tempo')?.tempo ?? null,
    side: side ? textOf(side) : null,
    trainingMaxKg: toKilos(find('trainingMax'), reading),
    isPerHand: Boolean(find('hand')) || loads.some(({ isPerHand }) => isPerHand),
    remarks: [
      ...parts.filter(({ is }) => is === 'remark' || is === 'complex' || is === 'trainingMax').map(textOf),
      ...parts.filter((part) => part.is === 'rest' && part.isMoving).map(textOf),
      ...parts.filter((part) => isAmount(part) && part.unit === 'steps').map(textOf),
      // "5 in each direction, each leg"
      ...parts.filter((part) => part.is === 'side' && part !== side).map(textOf),
      ...rangesOf(loads, parts).map(textOf),
      ...asides.map(({ text }) => text),
    ],
    isNameless: parts.every(({ is }) => is !== 'word'),
    left: cutOut(line, [...parts.filter((part) => taken.has(part) || ALWAYS_TAKEN.has(part.is)), ...asides]),
  };
}

/** "rest 3 min" or further sets, as in "bench 60x8, 65x6" and "squat 1x5 @ 120 kg, 3x8 @ 95 kg". */
export const saysOnlySets = (line: string): boolean =>
  splitLine(withoutEase(line)).every(({ is }) => is !== 'word');

const EASE =
  /(?<=\d\s*(?:s|secs?|seconds?|mins?|minutes?|m|km|'|"))\s+(?:easy|hard|fast|steady|tempo|threshold|moderate|umbral|cool[\s-]?down|suaves?|fuertes?|a\s+tope|a\s+fondo|enfriamiento)(?=\s*(?:$|[,;)+]))/gi;
/** "30 s hard" without how hard it is. */
export const withoutEase = (line: string): string => line.replaceAll(EASE, '');
export const listEase = (line: string): string[] => (line.match(EASE) ?? []).map((ease) => ease.trim());

const KG_PER_LB = 0.4536;

function toKilos(
  max: Extract<Part, { is: 'trainingMax' }> | undefined,
  { weightUnit }: Reading,
): number | null {
  if (!max) return null;
  const isInPounds = max.unit ? max.unit === 'lb' : weightUnit === 'LB';
  return isInPounds ? Math.round(max.value * KG_PER_LB * 10) / 10 : max.value;
}

const ALWAYS_TAKEN: ReadonlySet<Part['is']> = new Set([
  'rest',
  'tempo',
  'side',
  'hand',
  'remark',
  'complex',
  'trainingMax',
  'lastSet',
  'again',
]);

/** What stands between the places. */
function cutOut(line: string, places: readonly { start: number; end: number }[]): string[] {
  const left: string[] = [];
  let from = 0;
  for (const { start, end } of places.toSorted((a, b) => a.start - b.start)) {
    left.push(line.slice(from, start));
    from = Math.max(from, end);
  }
  return [...left, line.slice(from)].map((text) => text.trim()).filter((text) => /[\p{L}\d]/u.test(text));
}

/** "Squat (5 sets of 3 at 85%)" has its sets in brackets, and "Squat (slow)" a remark. */
function takeAsides(line: string) {
  const all = splitLine(line);
  const parts: Part[] = [];
  const asides: { start: number; end: number; text: string }[] = [];
  for (let at = 0; at < all.length; at += 1) {
    const part = all[at];
    if (!part) continue;
    const end = isMark(part, '(') ? all.findIndex((one, index) => index > at && isMark(one, ')')) : -1;
    const inside = all.slice(at + 1, end);
    const closing = all[end];
    if (!closing || end < 0) {
      parts.push(part);
      continue;
    }
    const text = line.slice(part.end, closing.start).trim();
    const hasSets = inside.some((one, index) => {
      const aim = inside[index + 2];
      const isWeighed = isAmount(aim) && isWeight(aim.unit);
      return isAmount(one) && (one.unit === 'sets' || (inside[index + 1]?.is === 'x' && !isWeighed));
    });
    const isUnderstood =
      inside.every(({ is }) => is !== 'word') &&
      inside.some(({ is }) => !['mark', 'side', 'label'].includes(is));
    if (hasSets || isUnderstood) {
      // "90x5 (x3)" goes on as if there were no brackets.
      if (inside[0]?.is !== 'x' && parts.at(-1)?.is !== 'x') parts.push(part);
      parts.push(...inside, closing);
    } else {
      const isUnit = /^(?:kgs?|lbs?)?$/i.test(text);
      asides.push({ start: part.start, end: closing.end, text: isUnit ? '' : text });
    }
    at = end;
  }
  return { parts, asides };
}

/** Of "60-65 kg" the lower one is where to begin, and both are kept. */
const rangesOf = (loads: readonly Load[], parts: readonly Part[]) =>
  loads.flatMap(({ from, to }) =>
    parts.slice(from, to + 1).filter((part) => isAmount(part) && part.high !== null && isWeight(part.unit)),
  );

/** "3 sets: 12 reps @ 20 kg" are three of these. */
function joinOpenSets(groups: readonly SetGroup[], parts: readonly Part[]): SetGroup[] {
  const joined: SetGroup[] = [];
  for (const group of groups) {
    const before = joined.at(-1);
    const isNext = before && parts.slice(before.to + 1, group.from).every((part) => isMark(part, ':,'));
    const [set] = group.sets;
    if (before?.isOpen && isNext && set && group.sets.length === 1)
      joined.splice(-1, 1, { from: before.from, to: group.to, sets: before.sets.map(() => set) });
    else joined.push(group);
  }
  return joined;
}

/** "3 sets, 10-12 reps" is one thing, and so is "10 reps each side, 3 sets". Gives back what else was vague. */
function fillOpenSets(exact: readonly SetGroup[], vague: readonly SetGroup[]): SetGroup[] {
  const left = [...vague];
  for (const group of exact.filter(({ isOpen }) => isOpen)) {
    // "3 sets: 12, 10, 8"
    const listed = left.findIndex(({ sets }) => sets.length > 1 && sets.length === group.sets.length);
    if (listed >= 0) {
      group.sets = left.splice(listed, 1).flatMap(({ sets }) => sets);
      continue;
    }
    const ofReps = left.findIndex(({ sets }) => sets.length === 1 && sets[0]?.target['REPS']);
    const place = ofReps < 0 ? left.findIndex(({ sets }) => sets.length === 1) : ofReps;
    const [aim] = place < 0 ? [] : left.splice(place, 1);
    if (aim) group.sets = group.sets.map((set) => ({ ...set, ...aim.sets[0] }));
  }
  return left;
}

/** "3x5 @ RPE 8, then 2 sets with 10% less" are fives as well. */
function repeatAims(groups: readonly SetGroup[]) {
  for (const [index, group] of groups.entries()) {
    const reps = groups[index - 1]?.sets.at(-1)?.target['REPS'];
    const isUnsaid = group.sets.every(
      ({ target, type }) => !type && Object.values(target).every((aim) => aim === null),
    );
    if (group.isOpen && reps && isUnsaid)
      group.sets = group.sets.map((set) => ({ ...set, target: { REPS: reps } }));
  }
}

/** "Run 8 km: 2 km easy, 4 km hard, 2 km easy" is run once. */
function withoutTotal(sets: readonly WrittenSet[]): WrittenSet[] {
  const [total = 0, ...parts] = sets.map(({ target }) => Number(target['DISTANCE'] ?? target['DURATION']));
  const isTotal = parts.length > 1 && parts.reduce((sum, part) => sum + part, 0) === total;
  return sets.slice(isTotal ? 1 : 0);
}

/** "5 km in 30 min" is one run. */
function joinMeasures(groups: readonly SetGroup[]): SetGroup[] {
  const [first, second] = groups;
  const [way, time] = [first?.sets[0]?.target, second?.sets[0]?.target];
  const codes = new Set(Object.keys({ ...way, ...time }).map((code) => code.replace(/:.*/, '')));
  const isOne =
    groups.length === 2 &&
    first?.sets.length === second?.sets.length &&
    codes.size === 2 &&
    !codes.has('REPS');
  return isOne && first
    ? [{ ...first, sets: first.sets.map((set) => ({ ...set, target: { ...way, ...time } })) }]
    : [...groups];
}

const isWithoutReps = ({ sets }: SetGroup) => sets.every(({ target }) => !('REPS' in target));

const isPause = ({ sets: [set] }: SetGroup) => {
  const seconds = set?.target['DURATION'];
  return typeof seconds === 'number' && seconds >= LEAST_REST && seconds <= LONGEST_REST;
};

const isFree = (group: SetGroup | undefined): group is SetGroup =>
  group !== undefined && !group.sets.some(({ target }) => hasLoad(target));

/** Whether something else stands between the two places. */
const isApart = (parts: readonly Part[], from: number, to: number) =>
  parts.slice(from + 1, to).some((part) => part.is === 'word' || part.is === 'label' || isMark(part, ',;|/'));

/** Gives each weight to the sets that it stands at: "60 kg 2x5, 80 kg 2x5" names it first, "2x5 60 kg" behind them. */
function placeLoads(
  groups: readonly SetGroup[],
  loads: readonly Load[],
  parts: readonly Part[],
  reading: Reading,
) {
  const [first] = groups;
  const [firstLoad] = loads;
  if (!first || !firstLoad) return [];
  const comesFirst = firstLoad.to < first.from;
  const comesLast =
    firstLoad.from > (groups.at(-1)?.to ?? 0) &&
    firstLoad.unit !== null &&
    !parts.some(({ is }) => is === 'effort');
  // "Squat 2x5, 1x5+ @ 100 kg"
  const isTop = comesLast && groups.length > 1 && parts[first.from]?.is === 'heavy';
  if ((comesFirst || comesLast) && !isTop && loads.length === 1 && groups.every(isFree)) {
    for (const group of groups) group.sets = withLoads(group.sets, firstLoad, reading);
    return [firstLoad];
  }
  return loads.filter((load) => {
    const before = groups.findLast(({ to }) => to < load.from);
    // "140 kg x 1 @7"
    if (before && !load.unit && !load.isWeight && load.values.every((value) => value <= MOST_EFFORT)) {
      before.sets = withLoads(before.sets, load, reading);
      return true;
    }
    const after = groups.find(({ from }) => from > load.to);
    const isNext = isFree(after) && parts[load.from]?.is !== 'at' && !isApart(parts, load.to, after.from);
    const isPrevious = isFree(before) && (!isNext || !(comesFirst || isApart(parts, before.to, load.from)));
    const group = isPrevious ? before : isFree(after) ? after : undefined;
    if (group) group.sets = withLoads(group.sets, load, reading);
    return group !== undefined;
  });
}

const MOST_EFFORT = 10;

function withLoads(
  sets: readonly WrittenSet[],
  { values, unit, isWeight: isLoad = false }: Load,
  reading: Reading,
): WrittenSet[] {
  const isEffort = !unit && !isLoad && values.every((value) => value <= MOST_EFFORT);
  const all = values.length > sets.length ? values.map((_value, index) => sets[index] ?? sets.at(-1)) : sets;
  return all.map((set, index) => {
    const value = values[index] ?? values.at(-1) ?? 0;
    return {
      ...set,
      target: {
        ...(!isEffort && toLoad(value, unit, reading)),
        ...set?.target,
        ...(isEffort && { RPE: value }),
      },
    };
  });
}

/** One effort for each set. A single set is done as often as there are efforts. */
function giveEfforts([first, ...others]: readonly SetGroup[], each: readonly number[]): boolean {
  if (!first) return false;
  if (others.length === 0 && first.sets.length === 1) {
    first.sets = each.flatMap(() => first.sets);
  }
  let at = 0;
  for (const group of [first, ...others]) {
    group.sets = group.sets.map((set) => {
      const rpe = each[at] ?? each.at(-1) ?? 0;
      at += 1;
      return { ...set, target: { ...set.target, RPE: rpe } };
    });
  }
  return true;
}

/** Gives efforts, shares of the top set and kinds to the sets at which they stand. Returns what was given. */
function placeDetails(groups: readonly SetGroup[], parts: readonly Part[]): Part[] {
  const change = (held: readonly SetGroup[], fields: Partial<WrittenSet>, target: Target = {}) => {
    for (const group of held) {
      group.sets = group.sets.map((set) => ({ ...set, ...fields, target: { ...set.target, ...target } }));
    }
    return held.length > 0;
  };
  return parts.filter((part, at) => {
    const before = groups.findLast(({ to }) => to < at);
    const after = groups.find(({ from }) => from > at);
    const isBehind = before && !parts.slice(before.to + 1, at).some(({ is }) => is === 'word');
    if (part.is === 'effort') {
      const held = isBehind
        ? [before]
        : groups.filter(({ sets }) => !sets.some(({ target }) => 'RPE' in target));
      return part.each ? giveEfforts(held, part.each) : change(held, {}, { RPE: part.rpe });
    }
    if (part.is === 'less') {
      const isOfNext = isFree(after) && (!isFree(before) || isApart(parts, before.to, at));
      const group = isOfNext ? after : before;
      return isFree(group) && change([group], {}, { WEIGHT: `-${part.percent}%` });
    }
    if (part.is !== 'kind') return false;
    const next = parts[at + 1];
    const isEnd = !next || isMark(next, ',;)');
    // "10 kg x 12, 8 kg x 12, 6 kg x 15 drop set" drops twice.
    const isSeries =
      part.type === 'dropset' && groups.length > 1 && groups.every(({ sets }) => sets.length === 1);
    if (isEnd && isBehind && !isApart(parts, before.to, at))
      return change(isSeries ? groups.slice(1) : [before], { type: part.type });
    // "Warm-up: 60x5, 100x3" are both.
    const isOfAll = isMark(next, ':(') || isMark(parts[at - 1], '(') || at === 0;
    const end = parts.findIndex((one, index) => index > at && (isMark(one, ';)') || one.is === 'label'));
    const held = groups.filter(({ from }) => from > at && (end < 0 || from < end));
    const isSeriesAhead =
      part.type === 'dropset' && held.length > 1 && held.every(({ sets }) => sets.length === 1);
    return change(isOfAll || isSeriesAhead ? held : held.slice(0, 1), { type: part.type });
  });
}
