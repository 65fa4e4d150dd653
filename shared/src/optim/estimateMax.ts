import type { Exercise } from '../exercises/Exercise.ts';
import { normalizeCode } from '../utils/normalizeCode.ts';
import { getOptimExerciseRelationshipMetadata } from './exerciseTraits.ts';
import type { OptimHistory } from './history.ts';
import { FIRST_MAXIMA } from './referenceLifts.table.ts';
import type { OptimExerciseProfile } from './profiles.ts';
import { loadForTarget, smoothedHistoricalMax } from './smoothing.ts';
import type { OptimDemoContext, OptimDemoInputs } from './types.ts';

/** Used if the person hasn't entered their weight. */
const USUAL_BODY_WEIGHT_KG = { male: 78, female: 65 } as const;

const MASCULINE: ReadonlySet<string> = new Set(['Male', 'FTM']);
const FEMININE: ReadonlySet<string> = new Set(['Female', 'MTF']);

/** The lightest bar that most gyms have. */
export const EMPTY_BAR_KG = 20;

/** What the person can lift once, in an exercise that they have done. */
export const getKnownMax = (code: string, history: OptimHistory, nowMs: number) =>
  smoothedHistoricalMax(history.get(normalizeCode(code)), nowMs)?.maxKg ?? null;

/** Estimates the maximum for an exercise without history: from a known lift, or from body weight and experience. */
export function guessMax(
  exercise: Exercise,
  { experience }: Pick<OptimDemoInputs, 'experience'>,
  context: OptimDemoContext,
  history: OptimHistory,
  nowMs: number,
): number | null {
  const relationship = getOptimExerciseRelationshipMetadata(exercise);
  if (!relationship) return null;
  const { referenceExerciseCode, relativeWeight } = relationship;
  const known = getKnownMax(referenceExerciseCode, history, nowMs);
  return (known ?? firstMax(referenceExerciseCode, experience, context)) * relativeWeight;
}

function firstMax(
  lift: keyof typeof FIRST_MAXIMA,
  experience: OptimDemoInputs['experience'],
  { gender, bodyWeightKg, ageYears }: OptimDemoContext,
): number {
  const { male, female } = FIRST_MAXIMA[lift];
  const isMale = MASCULINE.has(gender ?? '');
  const isFemale = FEMININE.has(gender ?? '');
  const share = isMale
    ? male[experience]
    : isFemale
      ? female[experience]
      : (male[experience] + female[experience]) / 2;
  const weightKg = bodyWeightKg || (isMale ? USUAL_BODY_WEIGHT_KG.male : USUAL_BODY_WEIGHT_KG.female);
  const yearsPast50 = Math.max(0, (ageYears ?? 0) - 50);
  return weightKg * share * Math.max(0.6, 1 - yearsPast50 * 0.008);
}

/** A dozen repetitions with nothing on the bar would be too many. */
export function isBarTooHeavy(
  { source, equipmentCodes }: Pick<OptimExerciseProfile, 'source' | 'equipmentCodes'>,
  inputs: Pick<OptimDemoInputs, 'experience'>,
  context: OptimDemoContext,
  history: OptimHistory,
  nowMs: number,
): boolean {
  if (!equipmentCodes.includes('BARBELL') || history.has(normalizeCode(source.exerciseCode))) return false;
  const maxKg = guessMax(source, inputs, context, history, nowMs);
  return maxKg !== null && loadForTarget(maxKg, 12, 1) < EMPTY_BAR_KG;
}
