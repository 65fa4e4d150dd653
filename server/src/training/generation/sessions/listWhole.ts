import type { Voice } from './composeSession.ts';
import { countSets, type Demand } from './listDemands.ts';
import { listDayParts, WHOLE } from './namedParts.ts';
import type { SessionWords } from './SessionRequest.ts';
import { isForCardio, isStretch } from './tellKinds.ts';

/** So much of all sets isn't there by chance. */
const LEAST_SHARE = 0.08;

/**
 * Whoever names no part of the body trains the legs, and pushes and pulls, as far as coaches let such people do so. Who has
 * a stiff neck only stretches.
 */
export function listWhole(voices: readonly Voice[], asked: SessionWords): Demand[] {
  const { split, buckets, muscleGroups, wanted, isForStretching } = asked;
  if (split || isForStretching || buckets.length + muscleGroups.length > 0) return [];
  // "Deadlifts, then accessories" has its parts.
  if (wanted.length > 0 && listDayParts(asked).length > 0) return [];
  const all = voices.reduce((sum, { weight }) => sum + weight, 0);
  return WHOLE.map((isForPart): Demand => ({
    isFor: ({ exercise }) => isForPart(exercise) && !isStretch(exercise) && !isForCardio(exercise),
    share: 0,
    within: Infinity,
  })).filter(({ isFor }) => {
    const given = voices.reduce(
      (sum, one) =>
        sum + (one.weight * countSets(one.given.filter(isFor))) / Math.max(1, countSets(one.given)),
      0,
    );
    return given >= LEAST_SHARE * all;
  });
}
