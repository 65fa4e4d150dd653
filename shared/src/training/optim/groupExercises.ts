/*
 * Decides which exercises of an ordered workout are done in alternation and rewrites the list in
 * place to form supersets or circuits. Both ways look profiles up by exercise code, test two
 * exercises at a time, and pull a fitting exercise forward when it stands further back. Supersets
 * are formed in a strict pass and then a looser one, while circuits grow from one exercise to at
 * most four. The circuits switch turns supersets off, so only one of the two ever changes a given
 * list. Members of a group end up next to each other with the same number of normal sets.
 */
import { isInferredAccessory, goalTier, mainMuscleGroupOf, type OptimExerciseProfile } from './profiles.ts';
import type { OptimDemoInputs, OptimExercise } from './types.ts';

type Profiles = ReadonlyMap<string, OptimExerciseProfile>;
type Pair = readonly [OptimExercise, OptimExercise];

/** Stays where it stands, and holds the person. */
const STATIONARY: ReadonlySet<string> = new Set([
  'FLAT_BENCH',
  'INCLINE_BENCH',
  'DECLINE_BENCH',
  'ADJUSTABLE_BENCH',
  'PLYOMETRIC_BOX',
  'CHAIR',
  'EXERCISE_MAT',
]);
/** Stays in the hands between two exercises. */
const PORTABLE: ReadonlySet<string> = new Set([
  'DUMBBELLS',
  'KETTLEBELLS',
  'RESISTANCE_BANDS',
  'WEIGHT_PLATES',
  'MEDICINE_BALL',
]);

/**
 * Null as soon as either code has no profile, and the pair tests then refuse the pair.
 */
const profilesOf = ([a, b]: Pair, profiles: Profiles) => {
  const [first, second] = [profiles.get(a.code), profiles.get(b.code)];
  return first && second ? ([first, second] as const) : null;
};

/** It lies flat and stands up, so nobody changes the bench between two sets. */
const ANY_BENCH = 'ADJUSTABLE_BENCH';

/** Where the usual piece is missing, another one of the choice is in the hands. */
const usedEquipment = (
  { equipmentChoices }: OptimExerciseProfile,
  { availableEquipmentCodes }: OptimDemoInputs,
) =>
  equipmentChoices
    .flatMap((choice) =>
      choice.includes(ANY_BENCH)
        ? ANY_BENCH
        : (choice.find((code) => availableEquipmentCodes.includes(code)) ?? choice[0] ?? []),
    )
    .toSorted()
    .join();

/**
 * A bodyweight exercise goes with any equipment. Otherwise the comparison uses what would really
 * be picked from the available equipment, not the full list of choices.
 */
const sameEquipmentList = (a: OptimExerciseProfile, b: OptimExerciseProfile, inputs: OptimDemoInputs) =>
  a.isBodyweight || b.isBodyweight || usedEquipment(a, inputs) === usedEquipment(b, inputs);

/** One needs nothing but a seat, and the other what lies beside it. */
const isBesideSeat = (one: OptimExerciseProfile, other: OptimExerciseProfile) =>
  one.equipmentCodes.length > 0 &&
  one.equipmentCodes.every((code) => STATIONARY.has(code)) &&
  other.equipmentCodes.every((code) => STATIONARY.has(code) || PORTABLE.has(code));

/** One needs what the other does and something more, and only what is held in the hands moves. */
export function supersetStationCompatible(a: OptimExerciseProfile, b: OptimExerciseProfile): boolean {
  // The two supports need not match: FLAT_BENCH alone goes with DUMBBELLS and INCLINE_BENCH. It is
  // tried both ways round because either exercise may be the one that needs only a seat.
  if (isBesideSeat(a, b) || isBesideSeat(b, a)) return true;
  const [fewer, more] = [new Set(a.equipmentCodes), new Set(b.equipmentCodes)].sort(
    (x, y) => x.size - y.size,
  );
  // Lists of equal length end here, since neither can then hold the other and something more.
  if (!fewer || !more || fewer.size === more.size || ![...fewer].every((code) => more.has(code)))
    return false;
  const movable = (codes: ReadonlySet<string>) =>
    [...codes].filter((code) => !STATIONARY.has(code)).toSorted();
  // Equal movable parts mean that whatever is extra is stationary. DUMBBELLS against DUMBBELLS and
  // FLAT_BENCH passes, while BARBELL against BARBELL and FLAT_BENCH fails because a barbell isn't
  // portable.
  const [held, alsoHeld] = [movable(fewer), movable(more)];
  return held.length > 0 && held.join() === alsoHeld.join() && held.every((code) => PORTABLE.has(code));
}

/** A pair of dumbbells finds room beside a barbell. */
const liesBesideBar = (known: readonly OptimExerciseProfile[]) =>
  known.some(isInHands) && known.some((one) => one.equipmentCodes.includes('BARBELL'));

/** The biceps rest while the triceps work. */
const OPPOSITES = [
  ['BICEPS', 'TRICEPS'],
  ['QUADS', 'HAMSTRINGS'],
  ['QUADS', 'GLUTES_AND_HIPS'],
];
const areOpposite = (known: readonly OptimExerciseProfile[]) =>
  OPPOSITES.some((groups) => groups.every((group) => known.some((one) => mainMuscleGroupOf(one) === group)));

/** With the same dumbbells the chest rests while the back works. A bar would need other plates each time. */
const arePushAndPull = (known: readonly OptimExerciseProfile[]) =>
  ['push', 'pull'].every((way) => known.some((one) => one.movementPattern?.endsWith(way))) &&
  !known.some((one) => one.equipmentCodes.includes('BARBELL'));

/** The legs leave the arms fresh, unless both hold a weight that hangs. */
const leavesGrip = (known: readonly OptimExerciseProfile[]) =>
  known.some((one) => one.primaryBucket === 'legs') &&
  !(
    known.some((one) => one.movementPattern === 'hinge') &&
    known.some((one) => one.movementPattern?.endsWith('pull'))
  ) &&
  !known.some((one) => one.equipmentCodes.includes('BARBELL'));

/** `isForOneMuscle` allows a press and a fly, where nothing better is left. */
export function canSuperset(
  pair: Pair,
  inputs: OptimDemoInputs,
  profiles: Profiles,
  isForOneMuscle = false,
): boolean {
  const known = profilesOf(pair, profiles);
  const [a, b] = pair;
  if (!known || a.phase !== b.phase) return false;
  const isAny = (test: (profile: OptimExerciseProfile) => boolean) => known.some(test);
  // A core pair has its own, milder rules: timed exercises are allowed, a shared muscle bucket
  // doesn't matter, and the goal is not consulted. Equipment still has to fit.
  const isCorePair =
    Boolean(inputs.corePhasePairGroupingEnabled) &&
    a.phase === 'core' &&
    !isAny((one) => one.isPrimaryLift || one.isMainLift);
  if (isAny((one) => one.isCardio || one.isMobility || one.isDistance || !one.primaryBucket)) return false;
  if (isAny((one) => one.isTimed) && !isCorePair) return false;
  if (a.maxEffort || b.maxEffort) return false;
  // Two exercises for one bucket count as the same work unless their main muscle groups are listed
  // as opposites. The looser pass lets them through if at least one isn't a main lift.
  const isSame =
    a.phase !== 'core' && known[0].primaryBucket === known[1].primaryBucket && !areOpposite(known);
  if (isSame && !(isForOneMuscle && known.some((one) => !one.isMainLift))) return false;
  // Unequal equipment is accepted only by sharing a station or, in the looser pass, when one
  // exercise is held in the hands beside a barbell.
  const canStay =
    (Boolean(inputs.supersetStationSharingEnabled) && supersetStationCompatible(...known)) ||
    (isForOneMuscle && liesBesideBar(known));
  if (!sameEquipmentList(...known, inputs) && !canStay) return false;
  if (isCorePair) return true;
  // Outside the three strength goals one good reason is enough, so even two main lifts may pair
  // when they are a push and a pull or when one trains the legs, as long as no barbell is used.
  if (inputs.goal !== 'strength' && inputs.goal !== 'powerlifting' && inputs.goal !== 'olympic') {
    const isLight = isForOneMuscle && !isAny((one) => one.equipmentCodes.includes('BARBELL'));
    return isLight || !known.every((one) => one.isMainLift) || arePushAndPull(known) || leavesGrip(known);
  }
  // For the strength goals both exercises must qualify. Being an inferred accessory excuses the
  // top goal tier, but never a primary lift.
  return !isAny((one) => {
    const isAccessory =
      Boolean(inputs.inferredAccessoryPairGroupingEnabled) && isInferredAccessory(one, inputs.goal);
    return one.isPrimaryLift || (goalTier(one, inputs.goal) === 1 && !isAccessory);
  });
}

/**
 * The target index counts after the removal. Moving from 4 to 2 turns A B C D E into A B E C D, so
 * the others keep their order.
 */
const moveTo = (list: OptimExercise[], from: number, to: number) => {
  const [moved] = list.splice(from, 1);
  if (moved) list.splice(to, 0, moved);
};

const countWork = ({ sets }: OptimExercise) => sets.filter(({ setType }) => setType === 'normal').length;

/**
 * Pairs neighbouring exercises that go together, and moves a more distant partner up. Their
 * weights and rests don't change, and both have as many sets.
 */
export function applySupersets(list: OptimExercise[], inputs: OptimDemoInputs, profiles: Profiles): void {
  if (!inputs.supersetsEnabled || inputs.circuitsEnabled) return;
  // The strict pass must come first, because the looser one only takes exercises that are still
  // without a group.
  pairUp(list, inputs, profiles, false);
  pairUp(list, inputs, profiles, true);
  // The second pass can form a pair that stands before those of the first, so groups standing as
  // 3, 1, 2 are renumbered 1, 2, 3. The trace lines that quote the number have to change with it.
  const inOrder = [...new Set(list.flatMap(({ groupId }) => groupId ?? []))];
  for (const one of list) {
    if (one.groupId === null) continue;
    const groupId = inOrder.indexOf(one.groupId) + 1;
    one.groupId = groupId;
    one.trace = one.trace.map((line) => line.replace(/^Superset \d+:/, `Superset ${groupId}:`));
  }
}

function pairUp(
  list: OptimExercise[],
  inputs: OptimDemoInputs,
  profiles: Profiles,
  isForOneMuscle: boolean,
): void {
  // Carries on after the highest number in use, so the second pass doesn't merge its pairs with
  // earlier ones.
  let groupId = 1 + Math.max(0, ...list.map((one) => one.groupId ?? 0));
  for (let index = 0; index + 1 < list.length;) {
    const first = list[index] as OptimExercise;
    const fits = (other: OptimExercise | undefined) =>
      other?.groupId === null &&
      first.groupId === null &&
      canSuperset([first, other], inputs, profiles, isForOneMuscle);
    if (!fits(list[index + 1])) {
      // The direct neighbour has just failed, so the search starts one further on. A pinned
      // exercise is not pulled forward. With no match the index is -1, the lookup gives undefined,
      // and the first exercise stays single in this pass.
      const place = inputs.groupPartnerReorderEnabled
        ? list.findIndex((other, at) => at >= index + 2 && !other.isPinned && fits(other))
        : -1;
      const partner = list[place];
      if (!partner) {
        index += 1;
        continue;
      }
      moveTo(list, place, index + 1);
      partner.trace.push(
        `Superset partner ordering moved ${partner.name} adjacent to ${first.name}; prescriptions unchanged`,
      );
    }
    const second = list[index + 1] as OptimExercise;
    const known = profilesOf([first, second], profiles);
    // The shorter exercise sets the rounds. With 4 and 3 normal sets, one that has 2 warm-ups and
    // 4 normal sets keeps 6 - 4 + 3 = 5. The cut is made at the end, so it relies on warm-ups
    // standing first.
    const rounds = Math.min(...[first, second].map(countWork));
    for (const one of [first, second])
      one.sets = one.sets.slice(0, one.sets.length - countWork(one) + rounds);
    for (const one of [first, second]) {
      one.groupId = groupId;
      one.groupType = 'superset';
      one.trace.push(
        `Superset ${groupId}: adjacent compatible pair; rest prescriptions remain unchanged for Corvanta set-major execution`,
      );
      if (known && !sameEquipmentList(...known, inputs)) {
        one.trace.push(
          `Superset ${groupId}: portable implement stays put while stationary support remains available`,
        );
      }
    }
    groupId += 1;
    index += 2;
  }
}

/** It is lighter in a circuit, and put down at once. */
const isInHands = ({ equipmentCodes }: OptimExerciseProfile) =>
  equipmentCodes.length > 0 && equipmentCodes.every((code) => PORTABLE.has(code));

export function canCircuit(pair: Pair, inputs: OptimDemoInputs, profiles: Profiles): boolean {
  const known = profilesOf(pair, profiles);
  const [a, b] = pair;
  if (!known || a.phase !== b.phase || known.some((one) => one.isCardio)) return false;
  // The top goal tier counts as heavy only if something other than portable equipment is needed; a
  // primary lift always does.
  const isHeavy = known.some(
    (one) => one.isPrimaryLift || (goalTier(one, inputs.goal) === 1 && !isInHands(one)),
  );
  // Being admitted lifts only the ban on heavy exercises. The equipment must match even then, and
  // station sharing doesn't help as it does for supersets.
  return (!isHeavy || isAdmitted(pair, known, inputs)) && sameEquipmentList(...known, inputs);
}

/** Heavy lifts go round only where a rule expressly allows it. */
function isAdmitted(
  [a, b]: Pair,
  known: readonly [OptimExerciseProfile, OptimExerciseProfile],
  inputs: OptimDemoInputs,
): boolean {
  const isNone = (test: (profile: OptimExerciseProfile) => boolean) => !known.some(test);
  const isPlain = !a.maxEffort && !b.maxEffort;
  const isLight = isPlain && !a.weightedBodyweight && !b.weightedBodyweight;
  const isStill = isNone((one) => one.isMobility || one.isTimed || one.isDistance);
  // Each of the four ways needs its own switches and is enough by itself. Timed exercises can pass
  // here and by the core way, but not by the other two.
  const byBodyweight =
    inputs.bodyweightCircuitPatternGroupingEnabled &&
    inputs.bodyweightOnly &&
    known.every((one) => one.isBodyweight) &&
    (inputs.goal === 'general' || inputs.goal === 'bodybuilding' || inputs.goal === 'muscleTone') &&
    isLight;
  const byAccessory =
    inputs.generalAccessoryCircuitGroupingEnabled &&
    inputs.circuitLoadGuidanceEnabled &&
    inputs.goal === 'general' &&
    isNone((one) => one.isMainLift) &&
    isStill &&
    isLight;
  const byCore =
    inputs.corePhasePairGroupingEnabled &&
    a.phase === 'core' &&
    isNone((one) => one.isPrimaryLift || one.isMainLift) &&
    isPlain;
  const byInference =
    inputs.inferredAccessoryPairGroupingEnabled &&
    inputs.circuitLoadGuidanceEnabled &&
    known.every((one) => isInferredAccessory(one, inputs.goal)) &&
    isStill &&
    isLight;
  return Boolean(byBodyweight || byAccessory || byCore || byInference);
}

const MOST_IN_CIRCUIT = 4;
/**
 * This rest follows every member but the last, which gets the round rest: three exercises rest 20,
 * 20 and 90 seconds.
 */
const CIRCUIT_REST_SECONDS = 20;
const ROUND_REST_SECONDS = 90;

/** Forms circuits of two to four exercises that follow one another with the same equipment. */
export function applyCircuits(
  list: OptimExercise[],
  inputs: OptimDemoInputs,
  profiles: Profiles,
  lighten: (exercise: OptimExercise, weightKg: number) => number,
): void {
  if (!inputs.circuitsEnabled) return;
  let groupId = 1;
  for (let index = 0; index < list.length;) {
    const first = list[index] as OptimExercise;
    const members = [first];
    // Counts what fits the first exercise. Four candidates make five with it, so the limit drops
    // to three and two remain for the next circuit.
    const possible = list.slice(index + 1).filter((other) => canCircuit([first, other], inputs, profiles));
    // Of five, none is left alone.
    const most = possible.length === MOST_IN_CIRCUIT ? MOST_IN_CIRCUIT - 1 : MOST_IN_CIRCUIT;
    for (let at = index + 1; at < list.length && members.length < most; at += 1) {
      const other = list[at] as OptimExercise;
      // Fitting the first member isn't enough: a bodyweight exercise matches both a barbell and a
      // dumbbell exercise, which don't match each other.
      const fits = members.every((member) => canCircuit([member, other], inputs, profiles));
      // A pinned exercise joins only if it already stands in the next free place, so it isn't
      // moved forward.
      if (!fits || (other.isPinned && at !== index + members.length)) continue;
      moveTo(list, at, index + members.length);
      members.push(other);
    }
    if (members.length >= 2) {
      const rounds = Math.min(
        ...members.map(({ sets }) => sets.filter((set) => set.setType === 'normal').length),
      );
      for (const member of members) {
        const restSeconds = member === members.at(-1) ? ROUND_REST_SECONDS : CIRCUIT_REST_SECONDS;
        member.groupId = groupId;
        member.groupType = 'circuit';
        // Unlike in a superset, warm-up sets are dropped. The remaining sets are numbered from 1
        // again, and a set without a weight stays without one.
        member.sets = member.sets
          .filter((set) => set.setType === 'normal')
          .slice(0, rounds)
          .map((set, place) => ({
            ...set,
            setNumber: place + 1,
            restSeconds,
            weightKg: set.weightKg === null ? null : lighten(member, set.weightKg),
          }));
        member.trace.push(`Circuit ${groupId}: ${rounds} rounds with short rests`);
      }
      groupId += 1;
    }
    // The members now stand together, so this steps over the whole circuit, or over one exercise
    // if none was formed.
    index += members.length;
  }
}
