import { type Aim, type Amount, isAmount, isBare, isMark, isWeight, type Part } from './Part.ts';
import type { Unit } from './lineUnits.ts';
import type { Reading } from './Reading.ts';
import { repeat, toLoad, toSets, type WrittenSet } from './setTargets.ts';

/** Sets that are written together, such as "3x5", from their first part to their last. */
export interface SetGroup {
  from: number;
  to: number;
  sets: WrittenSet[];
  /** "3 sets" don't tell yet of what. */
  isOpen?: boolean;
  isVague?: boolean;
}

export interface Load {
  from: number;
  to: number;
  values: number[];
  unit: Unit | null;
  isPerHand?: boolean;
  /** However light it is. */
  isWeight?: boolean;
}

export type Context = Reading & { rounds: number; leastMetres: number };

/** All sets and weights of a line, from the left to the right. */
export function findGroups(parts: readonly Part[], context: Context) {
  const groups: SetGroup[] = [];
  const loads: Load[] = [];
  const [first, second] = parts;
  const isCounted = isBare(first) && (second?.is === 'word' || second?.is === 'label');
  for (let at = isCounted ? 1 : 0; at < parts.length;) {
    const before = groups.at(-1);
    const isBehind = before?.to === at - 1;
    // "4x6 (60, 65, 70, 75 kg)" has a weight for each set, and no further repetitions.
    const isListed =
      before &&
      before.sets.length > 1 &&
      (readListed(parts, at, before.sets.length) ?? readWeightsOf(parts, at, before));
    const group = isListed
      ? null
      : readGroup(parts, at, context, {
          isBehind,
          isFurther: before !== undefined || isCounted,
          isOpen: before?.isOpen ?? false,
        });
    const load = group ? null : (readWeightsOf(parts, at, before) ?? readLoad(parts, at, before));
    if (group) groups.push(group);
    if (load) loads.push(load);
    at = (group ?? load ?? { to: at }).to + 1;
  }
  const counts = isCounted && groups.every(({ isVague }) => isVague);
  if (counts)
    groups.splice(
      0,
      groups.length,
      { from: 0, to: 0, sets: toSets(first, context.rounds, context) },
      ...groups,
    );
  return { groups, loads, isCounted: counts };
}

/** The sets that begin with this part. */
function readGroup(
  parts: readonly Part[],
  at: number,
  context: Context,
  { isBehind, isFurther, isOpen }: Record<'isBehind' | 'isFurther' | 'isOpen', boolean>,
): SetGroup | null {
  const part = parts[at];
  if (part?.is === 'amount') return readAmounts(parts, at, part, context, isFurther);
  if (part?.is === 'heavy') return { from: at, to: at, sets: repeat({ REPS: part.reps }, part.sets ?? 1) };
  if (part?.is === 'list' && hasName(parts, at)) {
    return { from: at, to: at, sets: part.reps.flatMap((reps) => repeat({ REPS: reps }, 1)), isVague: true };
  }
  if (part?.is === 'bodyweight' && parts[at + 1]?.is === 'x') {
    return readWeightFirst(parts, at, { values: [], unit: null, to: at }, context);
  }
  if (part?.is === 'x' && !isBehind) {
    // "Push-ups x 12" and "dips x10, x10, x8"
    const aims = readAims(parts, at + 1);
    if (!aims) return null;
    // "Push-ups x failure x 2"
    const times = parts[aims.to + 1]?.is === 'x' ? parts[aims.to + 2] : undefined;
    const isRepeated = aims.list.length === 1 && isBare(times);
    const rounds = isRepeated ? times.low : aims.list.length === 1 ? context.rounds : 1;
    const sets = aims.list.flatMap((aim) => toSets(aim, rounds, context));
    return { from: at, to: isRepeated ? aims.to + 2 : aims.to, sets, isVague: true };
  }
  if (part?.is === 'complex') {
    const sets = parts[at + 1]?.is === 'x' ? parts[at + 2] : undefined;
    return isBare(sets) ? { from: at, to: at + 2, sets: repeat({ REPS: null }, sets.low) } : null;
  }
  const times = parts[at + 1]?.is === 'x' ? parts[at + 2] : undefined;
  // "Push-ups to failure x 3"
  if (part?.is === 'max' && isBare(times) && hasName(parts, at))
    return { from: at, to: at + 2, sets: repeat({ REPS: null }, times.low, 'all') };
  const isLast = !parts[at + 1] || isMark(parts[at + 1], ',;).');
  // "Push-ups to failure"
  return part?.is === 'max' && isLast && hasName(parts, at) && (!isFurther || isOpen)
    ? { from: at, to: at, sets: repeat({ REPS: null }, context.rounds, 'all'), isVague: true }
    : null;
}

const hasName = (parts: readonly Part[], at: number) => parts.slice(0, at).some(({ is }) => is === 'word');

function readAmounts(
  parts: readonly Part[],
  at: number,
  first: Amount,
  context: Context,
  isFurther: boolean,
): SetGroup | null {
  const [next, behind] = [parts[at + 1], parts[at + 2]];
  const weights = readSlashed(parts, at);
  if (isWeight(weights.unit)) return readWeightFirst(parts, at, weights, context);
  const isOfReps = first.unit === null || first.unit === 'reps';
  if (isOfReps && (next?.is === 'x' || next?.is === 'at') && isAmount(behind) && isWeight(behind.unit)) {
    // "5 @ 70%" and "5x 60 kg", but "2x24 kg" is one for each hand.
    const isPair =
      next.is === 'x' &&
      first.low === 2 &&
      behind.unit !== '%' &&
      (isFurther || hasSetsBehind(parts, at + 3));
    return isPair ? null : { from: at, to: at, sets: toSets(first, 1, context) };
  }
  if (
    isOfReps &&
    (next?.is === 'at' || next?.is === 'effort' || (next?.is === 'label' && behind?.is === 'effort'))
  ) {
    return { from: at, to: at, sets: toSets(first, 1, context) };
  }
  // "Set 1: 10 reps, 60 kg" below the exercise's name
  if (first.unit === 'reps' && at === 0 && isMark(next, ',-') && isAmount(behind) && isWeight(behind.unit)) {
    return { from: at, to: at, sets: toSets(first, 1, context) };
  }
  // "Dips 3 to failure"
  if (isBare(first) && next?.is === 'max' && hasName(parts, at))
    return { from: at, to: at + 1, sets: repeat({ REPS: null }, first.low, 'all') };
  if (first.unit === 'sets') {
    const count = context.pick(first.low, first.high ?? first.low);
    const from = [next, behind].findIndex((part) => part?.is !== 'of' && part?.is !== 'x');
    const aims = from < 0 ? null : readAims(parts, at + 1 + from);
    return aims
      ? { from: at, ...toGroup(aims, at + 1 + from, count, context) }
      : { from: at, to: at, sets: repeat({ REPS: null }, count), isOpen: true };
  }
  const [sign, sets] = next?.is === 'side' ? [behind, parts[at + 3]] : [next, behind];
  if (next?.is === 'side' && sign?.is === 'x' && isBare(sets)) {
    // "10 each leg x 3"
    return { from: at, to: at + 3, sets: toSets(first, sets.low, context) };
  }
  if (next?.is === 'x') {
    if (first.unit === null) return readSetsFirst(parts, at, first, context);
    // "500m x 4" and "10 reps x 3 sets"
    if (first.unit !== 'rm' && isAmount(behind) && (behind.unit === null || behind.unit === 'sets')) {
      return { from: at, to: at + 2, sets: toSets(first, behind.low, context) };
    }
  }
  if (first.unit === 'rm') return { from: at, to: at, sets: repeat({ REPS: first.low }, 1) };
  // "Row 3x12 50 per arm"
  if (isFurther && isBare(first) && first.low >= LEAST_BARE_LOAD && !isMark(parts[at - 1], ',;('))
    return null;
  if (first.unit || next?.is === 'side')
    return { from: at, to: at, sets: toSets(first, context.rounds, context), isVague: true };
  const list = readAims(parts, at);
  return list && list.list.length > 1 && hasName(parts, at)
    ? { from: at, to: list.to, sets: list.list.flatMap((aim) => toSets(aim, 1, context)), isVague: true }
    : null;
}

const hasSetsBehind = (parts: readonly Part[], from: number) =>
  parts.some(
    (part, index) =>
      index >= from && isAmount(part) && (part.unit === 'sets' || parts[index + 1]?.is === 'x'),
  );

/** "100 kg x 5 x 3", "65% x 5+" and "100/110/120 kg x 5/3/1" */
function readWeightFirst(
  parts: readonly Part[],
  at: number,
  { values, unit, to }: Slashed,
  context: Context,
): SetGroup | null {
  const aims = parts[to + 1]?.is === 'x' ? readAims(parts, to + 2) : null;
  if (!aims) return null;
  const sets = parts[aims.to + 1]?.is === 'x' ? parts[aims.to + 2] : undefined;
  const count = isAmount(sets) && (sets.unit === null || sets.unit === 'sets') ? sets.low : null;
  const isList = values.length > 1 || aims.list.length > 1;
  const length = isList ? Math.max(values.length, aims.list.length) : (count ?? 1);
  return {
    from: at,
    to: count !== null && !isList ? aims.to + 2 : aims.to,
    sets: Array.from({ length }, (_none, index) => {
      const aim = aims.list[index] ?? aims.list.at(-1);
      const [set] = aim ? toSets(aim, 1, context) : [];
      const isOpen = set?.type === 'failure' && index < length - 1 && !isList;
      const value = values[index] ?? values.at(-1);
      return {
        ...(set?.type && !isOpen && { type: set.type }),
        target: { ...(value !== undefined && toLoad(value, unit, context)), ...set?.target },
      };
    }),
  };
}

/** "3x8", "3x12, 10, 8" and "60x5x3" */
function readSetsFirst(parts: readonly Part[], at: number, first: Amount, context: Context): SetGroup | null {
  const aims = readAims(parts, at + 2);
  const [aim] = aims?.list ?? [];
  if (!aims || !aim) return null;
  const isCount = isAmount(aim) && (aim.unit === null || aim.unit === 'reps');
  if (isCount && !first.high && isLoadNumber(first.low, aim.low)) {
    const weights = { values: [first.low], unit: null, to: at };
    return readWeightFirst(parts, at, weights, context);
  }
  const count = context.pick(first.low, first.high ?? first.low);
  const hasManySets =
    context.swapsManySets && isBare(aim) && !aim.high && !first.high && count >= MANY_SETS && aim.low <= 5;
  if (hasManySets && aims.list.length === 1)
    return { from: at, to: aims.to, sets: repeat({ REPS: count }, aim.low) };
  return { from: at, ...toGroup(aims, at + 2, count, context) };
}

const MANY_SETS = 10;

/** "21 x 10" is a weight and its repetitions. */
const isLoadNumber = (number: number, reps: number) =>
  number > 20 || !Number.isInteger(number) || (number > 12 && reps > 5);

interface Aims {
  list: Aim[];
  isSlashed: boolean;
  /** "1-2-3", which is done as often as there are sets. */
  isLadder?: boolean;
  to: number;
}

const isAim = (part: Part | undefined): part is Aim =>
  part?.is === 'max' ||
  part?.is === 'bodyweight' ||
  part?.is === 'complex' ||
  (isAmount(part) && !isWeight(part.unit) && part.unit !== 'sets' && part.unit !== 'rm');

/** "8", "8-10", "45 s" or "failure", and further ones for the sets behind: "12, 10, 8". */
function readAims(parts: readonly Part[], at: number): Aims | null {
  const first = parts[at];
  if (first?.is === 'list') {
    const list = first.reps.map((low): Aim => ({
      ...first,
      is: 'amount',
      low,
      high: null,
      isOpen: false,
      unit: null,
    }));
    return { list, isSlashed: true, isLadder: true, to: at };
  }
  if (!isAim(first)) return null;
  const aims: Aims = { list: [first], isSlashed: false, to: at };
  while (isMark(parts[aims.to + 1], ',/')) {
    const isSlash = isMark(parts[aims.to + 1], '/');
    const place = aims.to + (parts[aims.to + 2]?.is === 'x' ? 3 : 2);
    const more = parts[place];
    const next = parts[place + 1];
    const isRep = isAmount(more) ? more.unit === null || more.unit === 'reps' || isSlash : more?.is === 'max';
    // "…, 3x5" and "…, 5 @ 80%" are the next sets, and "…, 20 squats" the next exercise.
    const isNext =
      next?.is === 'word' || ((next?.is === 'at' || next?.is === 'effort') && aims.list.length === 1);
    const isOther = next?.is === 'x' || (!isSlash && isNext);
    if (!isAim(more) || !isRep || isOther) break;
    aims.list.push(more);
    aims.isSlashed ||= isSlash;
    aims.to = place;
  }
  return aims;
}

/** So many sets of what is aimed for. */
function toGroup(
  { list, isSlashed, isLadder = false, to }: Aims,
  at: number,
  count: number,
  context: Context,
) {
  const [first, second] = list;
  if (!first) return { to, sets: [] };
  // "8 x 20s/10s"
  const isWorkAndRest = isSlashed && list.length === 2 && count > 2 && [first, second].every(isInSeconds);
  if (isWorkAndRest && isAmount(second)) {
    const sets = toSets(first, count, context);
    return { to, sets: sets.map((set) => ({ ...set, target: { ...set.target, REST: second.low } })) };
  }
  // "3x12/15"
  if (
    isSlashed &&
    list.length === 2 &&
    count !== 2 &&
    isAmount(first) &&
    isAmount(second) &&
    first.low < second.low
  ) {
    return { to, sets: toSets({ ...second, low: first.low, high: second.low }, count, context) };
  }
  if (list.length > 1 && (isSlashed || list.length === count)) {
    const last = list.at(-1);
    const unit = isAmount(last) ? last.unit : null;
    const times = isLadder && count !== list.length ? count : 1;
    return {
      to,
      sets: Array.from({ length: times }, () => list)
        .flat()
        .flatMap((aim) => toSets(isAmount(aim) ? { ...aim, unit } : aim, 1, context)),
    };
  }
  return { to: at, sets: toSets(first, count, context) };
}

const isInSeconds = (aim: Aim | undefined) => isAmount(aim) && aim.unit === 's';

interface Slashed {
  values: number[];
  unit: Unit | null;
  to: number;
}

/** "60 kg" and "60/65/70 kg", or "60, 65, 70 kg" where there are as many sets. */
function readSlashed(parts: readonly Part[], at: number, sets = 0): Slashed {
  const listed = sets > 1 ? readListed(parts, at, sets) : undefined;
  if (listed) return listed;
  const slashed: Slashed = { values: [], unit: null, to: at - 1 };
  for (let place = at; ; place += 2) {
    const part = parts[place];
    if (!isAmount(part) || (part.unit !== null && !isWeight(part.unit))) break;
    slashed.values.push(part.low);
    slashed.to = place;
    slashed.unit = part.unit;
    if (part.unit || !isMark(parts[place + 1], '/')) break;
  }
  return slashed;
}

function readListed(parts: readonly Part[], at: number, sets: number): Slashed | undefined {
  const listed = readNumbers(parts, at, sets);
  return listed && isWeight(listed.unit) ? listed : undefined;
}

/** As many numbers as there are sets. */
function readNumbers(parts: readonly Part[], at: number, sets: number): Slashed | undefined {
  const places = Array.from({ length: sets }, (_none, index) => at + 2 * index);
  const numbers = places.map((place) => parts[place]).filter(isAmount);
  const to = places.at(-1) ?? at;
  const unit = numbers.at(-1)?.unit ?? null;
  const isList =
    numbers.length === sets &&
    numbers.every((one) => one.unit === null || one.unit === unit) &&
    places.slice(1).every((place) => isMark(parts[place - 1], ',/')) &&
    parts[to + 1]?.is !== 'x';
  return isList ? { values: numbers.map(({ low }) => low), unit, to } : undefined;
}

/** Weights that begin with this part: one for all, one for each set, or two dumbbells as "2x24 kg". */
function readLoad(parts: readonly Part[], at: number, before: SetGroup | undefined): Load | null {
  const part = parts[at];
  const isBehind = before?.to === at - 1;
  const isInBrackets = before?.to === at - 2 && isMark(parts[at - 1], '(');
  const isLed = part?.is === 'at' || (part?.is === 'x' && isBehind);
  const isDash = isMark(part, '-') && isBehind;
  let from = isLed || isDash ? at + 1 : at;
  const two = parts[from];
  const isPerHand = isBare(two) && two.low === 2 && parts[from + 1]?.is === 'x';
  if (isPerHand) from += 2;
  const { values, unit, to } = readSlashed(
    parts,
    from,
    isBehind || isInBrackets ? (before?.sets.length ?? 0) : 0,
  );
  const [value] = values;
  if (value === undefined) return null;
  if (!unit && !isLed) {
    const next = parts[to + 1];
    const reps = Number.parseInt(String(before?.sets[0]?.target['REPS']), 10) || 0;
    // "3x5 100" ends with the weight, or with how hard it is, and "4x8 - 80" with the weight.
    // "Bench 155 3x8"
    const isAhead =
      !before && value >= LEAST_BARE_LOAD && isBare(next) && parts[to + 2]?.is === 'x' && hasName(parts, at);
    if (isAhead) return { from: at, to, values, unit };
    const isEnd =
      (!next || isMark(next, ',;|()') || (next.is === 'side' && value >= LEAST_BARE_LOAD)) &&
      value >= (isInBrackets ? LEAST_IN_BRACKETS : LEAST_EFFORT);
    const isPlace = isBehind || isInBrackets;
    if (isDash ? value < Math.max(LEAST_BARE_LOAD, 3 * reps) : !isPlace || !isEnd) return null;
  }
  const hasGear = parts[to + 1]?.is === 'gear' && (isLed || isPerHand);
  // "3x12x10" ends with the weight.
  const isWeightLed = part?.is === 'x' || (part?.is === 'at' && Boolean(part.isWeight));
  return { from: at, to: hasGear ? to + 1 : to, values, unit, isPerHand, isWeight: isWeightLed };
}

/** "4x8 (60-65-70-70)", "3x5 (80, 90, 100)" and "3x5 @ 80, 90, 100" */
function readWeightsOf(parts: readonly Part[], place: number, before: SetGroup | undefined): Load | null {
  const at = parts[place]?.is === 'at' ? place + 1 : place;
  const part = parts[at];
  const count = before?.sets.length ?? 0;
  const listed =
    part?.is === 'list'
      ? { values: part.reps, unit: null, to: at }
      : count > 1 && before?.sets.every(({ target }) => 'REPS' in target)
        ? readNumbers(parts, at, count)
        : undefined;
  const isOfSets =
    listed?.unit === null &&
    listed.values.length === count &&
    listed.values.every((weight) => weight >= LEAST_BARE_LOAD);
  return isOfSets ? { from: place, to: listed.to, values: listed.values, unit: null, isWeight: true } : null;
}

const LEAST_EFFORT = 6;
/** "Curls 3x10 (12)" */
const LEAST_IN_BRACKETS = 11;
const LEAST_BARE_LOAD = 20;
