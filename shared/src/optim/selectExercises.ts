import { chooseSeededCandidate, type ScoredCandidate } from './chooseCandidate.ts';
import { type FullBodyRole, fullBodyRolesOf, positionValid } from './positions.ts';
import { type OptimExerciseProfile, sameMovementFamily } from './profiles.ts';
import type { RankedProfile } from './scoreCandidates.ts';
import type { OptimDemoInputs, OptimSplit } from './types.ts';

/** A place in the session, and what was chosen for it. */
export interface OptimSlot {
  scored: ScoredCandidate;
  position: number;
  core: boolean;
  /** Pinned by the person. */
  starting: boolean;
  /** No exercise fitted, so the best of the others was taken. */
  loadFallback: boolean;
}

const BUCKET_CAPS: Readonly<Record<OptimSplit, number>> = {
  fresh: 2,
  fullBody: 8,
  upper: 6,
  lower: 3,
  push: 3,
  pull: 3,
};

/** Chooses the strength exercises, then the core ones. */
export function selectExercises(
  ranked: readonly RankedProfile[],
  inputs: OptimDemoInputs,
  counts: { nonCore: number; core: number },
  events: string[],
): OptimSlot[] {
  const slots: OptimSlot[] = [];
  const equipment = new Set<string>();
  const patterns = new Set<string>();
  const buckets = new Set<string>();
  const wantedRoles = new Set<FullBodyRole>(inputs.split === 'fullBody' ? ['lower', 'push', 'pull'] : []);

  const take = (scored: ScoredCandidate, how: Partial<OptimSlot> = {}) => {
    const { exercise } = scored;
    const core = how.core ?? false;
    const position = slots.filter((slot) => slot.core === core).length;
    slots.push({ scored, position, core, starting: false, loadFallback: false, ...how });
    for (const code of exercise.equipmentCodes) equipment.add(code);
    if (exercise.movementPattern) patterns.add(exercise.movementPattern);
    if (exercise.primaryBucket) buckets.add(exercise.primaryBucket);
    for (const role of fullBodyRolesOf(exercise)) wantedRoles.delete(role);
  };
  const isTaken = ({ code }: OptimExerciseProfile) =>
    slots.some(({ scored }) => scored.exercise.code === code);
  const isVariant = (exercise: OptimExerciseProfile) =>
    slots.some(
      ({ scored: { exercise: other } }) =>
        other.variantKey === exercise.variantKey || sameMovementFamily(other.familyKey, exercise.familyKey),
    );

  for (const code of inputs.startingExerciseCodes) {
    if (slots.length >= counts.nonCore) break;
    const scored = ranked.find(({ exercise }) => exercise.code === code && !isTaken(exercise));
    if (scored) {
      take(scored, { starting: true });
      events.push(`Pinned starting exercise ${scored.exercise.name}.`);
    } else {
      events.push(`Starting exercise ${code || '(blank)'} was unavailable or filtered.`);
    }
  }

  const strength = ranked.filter(({ exercise }) => exercise.primaryBucket !== 'core');
  const isCompetition = inputs.goal === 'olympic' || inputs.goal === 'powerlifting';
  const fitsBuckets = ({ primaryBucket }: OptimExerciseProfile) =>
    !primaryBucket || buckets.has(primaryBucket) || buckets.size < BUCKET_CAPS[inputs.split];
  const hasWantedRole = (exercise: OptimExerciseProfile) =>
    fullBodyRolesOf(exercise).some((role) => wantedRoles.has(role));
  const choose = (isAcceptable: (exercise: OptimExerciseProfile) => boolean, slot: number) =>
    chooseSeededCandidate(strength, (one) => !isTaken(one) && isAcceptable(one), inputs.seed, slot, {
      equipment,
      patterns: isCompetition ? new Set() : patterns,
    });

  while (slots.length < counts.nonCore) {
    const position = slots.length;
    const fits = (isRelaxed: boolean, needsRole: boolean) => (exercise: OptimExerciseProfile) =>
      fitsBuckets(exercise) &&
      positionValid(exercise, inputs.goal, position, counts.nonCore, isRelaxed) &&
      (!needsRole || hasWantedRole(exercise)) &&
      !isVariant(exercise);
    const passes = wantedRoles.size > 0 ? [true, false] : [false];
    const scored = passes
      .flatMap((needsRole) => [fits(false, needsRole), fits(true, needsRole)])
      .reduce<ScoredCandidate | null>((found, accept) => found ?? choose(accept, position), null);
    // A place is never left empty while anything is there: first other movements, then variants of those taken.
    const fallback =
      scored ??
      choose((exercise) => fitsBuckets(exercise) && !isVariant(exercise), position) ??
      choose((exercise) => !isVariant(exercise), position) ??
      choose(() => true, position);
    if (!fallback) break;
    take(fallback, { loadFallback: scored === null });
    if (!scored) events.push(`${fallback.exercise.name} fills place ${position + 1}, which nothing fitted.`);
  }

  const core = ranked.filter(({ exercise }) => exercise.primaryBucket === 'core');
  for (let position = 0; position < counts.core; position += 1) {
    const pick = (isAcceptable: (exercise: OptimExerciseProfile) => boolean) =>
      chooseSeededCandidate(
        core,
        (one) => !isTaken(one) && isAcceptable(one),
        inputs.seed,
        counts.nonCore + position,
        {
          equipment,
          patterns: new Set(),
        },
      );
    const scored = pick((exercise) => !isVariant(exercise)) ?? pick(() => true);
    if (!scored) break;
    take(scored, { core: true });
  }
  return slots;
}
