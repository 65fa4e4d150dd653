import { getRequiredEquipment } from '../equipment/impliedEquipment.ts';
import type { Exercise } from '../exercises/Exercise.ts';
import { findMuscleGroup } from '../../body/muscles/muscleGroups.ts';
import { normalizeCode } from '../../utils/normalizeCode.ts';
import { type MuscleBucket, getMuscleBucket } from './muscleBuckets.ts';
import {
  BODYWEIGHT_LOADS,
  type OptimBodyweightProfile,
  type OptimPrescriptionRecord,
  type OptimRelationship,
  PRESCRIPTIONS,
  type ReferenceLift,
  RELATIONSHIPS,
} from './referenceLifts.table.ts';

type Coded = Pick<Exercise, 'exerciseCode'>;

/** 1 belongs first in a session, 4 last. Absent where nothing tells. */
export type Tier = 1 | 2 | 3 | 4;

export interface OptimExerciseMetadata {
  tier?: Tier;
  bodyTier?: Tier;
  powerTier?: Tier;
  olympicTier?: Tier;
  movementPattern?: string;
}

/** The lifts that a program is built around. */
const PRIMARY_LIFTS: ReadonlySet<string> = new Set([
  'BARBELL.SQUAT',
  'BARBELL.BENCH.PRESS',
  'BARBELL.DEADLIFT',
  'BARBELL.OVERHEAD.PRESS',
  'SUMO.DEADLIFT',
  'SNATCH',
  'CLEAN.AND.JERK',
]);

export const isPrimaryLift = (exercise: Coded) => PRIMARY_LIFTS.has(normalizeCode(exercise.exerciseCode));

/** A session may begin with a common exercise even if it has no barbell. */
const COMMON = 85;

/** Works the exercise's place in a session out of what the catalogue says of it, so that new exercises have one, too. */
export function getOptimExerciseMetadata(
  exercise: Exercise | null | undefined,
): OptimExerciseMetadata | null {
  const tags = new Set(exercise?.exerciseTags);
  const isCompound = tags.has('COMPOUND');
  if (!exercise || (!isCompound && !tags.has('ISOLATION') && !tags.has('ABS_CORE'))) return null;
  const movementPattern = isCompound ? findMovementPattern(exercise) : null;
  const equipment = getRequiredEquipment(exercise).flat();
  const popularity = exercise.popularityRating ?? 0;
  const isQuick = tags.has('PLYOMETRIC') || tags.has('ENDURANCE');
  const isMain = movementPattern !== null && !isQuick;
  const leads = isMain && (equipment.includes('BARBELL') || popularity >= COMMON || isPrimaryLift(exercise));
  const tier: Tier = leads ? 1 : isMain ? 2 : popularity >= 50 ? 3 : 4;
  const isOlympic = tags.has('OLYMPIC_LIFTING');
  return {
    tier,
    ...(!isQuick && { bodyTier: isMain ? (1 as const) : (2 as const) }),
    ...((tags.has('POWERLIFTING') || isMain) && {
      powerTier: tags.has('POWERLIFTING') && (isPrimaryLift(exercise) || popularity >= 60) ? 1 : 2,
    }),
    olympicTier: isOlympic && popularity >= 50 ? 1 : isOlympic ? 2 : isMain ? 3 : 4,
    ...(movementPattern && { movementPattern }),
  };
}

function findMovementPattern(exercise: Exercise): string | null {
  const primary = (exercise.exerciseMuscles ?? []).filter(({ isPrimary }) => isPrimary);
  const groups = primary.map(({ muscleCode }) => findMuscleGroup(muscleCode)?.muscleGroupCode);
  const tags = exercise.exerciseTags ?? [];
  const code = normalizeCode(exercise.exerciseCode);
  const [group = ''] = groups;
  if (code === 'RACK.PULL') return 'hinge';
  if (code === 'JM.PRESS') return null;
  const isOnOneLeg = tags.includes('UNILATERAL');
  switch (group) {
    case 'CHEST':
    case 'TRICEPS':
      return 'horizontal push';
    case 'SHOULDERS':
      return /REAR\.DELT|FACE\.PULL/.test(code) ? null : 'vertical push';
    case 'BACK':
    case 'TRAPEZIUS':
      // Nothing is pulled here.
      if (/SNOW\.ANGEL|PRONE|HANG$/.test(code)) return null;
      return /PULL-?UP|CHIN-?UP|PULLDOWN/.test(code) ? 'vertical pull' : 'horizontal pull';
    case 'QUADS':
      return isOnOneLeg ? 'lunge' : 'squat';
    case 'HAMSTRINGS':
    case 'GLUTES_AND_HIPS':
      if (/KICK$|WALKOUT|LEG\.CURL/.test(code)) return null;
      if (isOnOneLeg) return code.includes('DEADLIFT') ? 'hinge' : 'lunge';
      return code.includes('SQUAT') ? 'squat' : 'hinge';
    default:
      return null;
  }
}

export const getOptimExerciseBodyweightMetadata = (exercise: Coded): OptimBodyweightProfile | null =>
  BODYWEIGHT_LOADS.get(normalizeCode(exercise.exerciseCode)) ?? null;

/** The lift from which the first weight is estimated, for exercises without one of their own. */
const REFERENCE_BY_BUCKET: Readonly<Record<MuscleBucket, ReferenceLift>> = {
  chest: 'BARBELL.BENCH.PRESS',
  back: 'BARBELL.ROW',
  shoulders: 'BARBELL.OVERHEAD.PRESS',
  arms: 'BARBELL.CURL',
  legs: 'BARBELL.SQUAT',
  core: 'CABLE.CRUNCH',
};

/** What the exercise takes of a lift that people's strength is known in. Null for one without muscles. */
export function getOptimExerciseRelationshipMetadata(exercise: Exercise): OptimRelationship | null {
  const known = RELATIONSHIPS.get(normalizeCode(exercise.exerciseCode));
  if (known) return known;
  const muscle = exercise.exerciseMuscles?.find(({ isPrimary }) => isPrimary)?.muscleCode;
  const bucket = muscle ? getMuscleBucket(muscle) : null;
  if (!bucket) return null;
  const equipment = getRequiredEquipment(exercise).flat();
  const isHandWeight = equipment.some((code) => code === 'DUMBBELLS' || code === 'KETTLEBELLS');
  const isCompound = exercise.exerciseTags?.includes('COMPOUND') ?? false;
  // Rather too little: the first set shows how much more it can be.
  const relativeWeight = isHandWeight ? (isCompound ? 0.2 : 0.1) : isCompound ? 0.6 : 0.3;
  return { referenceExerciseCode: REFERENCE_BY_BUCKET[bucket], relativeWeight };
}

/** A ceiling for the repetitions, while the record is still the exercise it was written for. */
export function getOptimExercisePrescriptionMetadata(exercise: Exercise): OptimPrescriptionRecord | null {
  const record = PRESCRIPTIONS.get(normalizeCode(exercise.exerciseCode));
  const tags = new Set((exercise.exerciseTags ?? []).map(normalizeCode));
  const measurements = new Set((exercise.exerciseMeasurements ?? []).map(normalizeCode));
  const { requiredTags = [], requiredMeasurements = [] } = record?.provenance ?? {};
  const isTheSame =
    requiredTags.every((tag) => tags.has(tag)) &&
    requiredMeasurements.every((code) => measurements.has(code)) &&
    !tags.has('BODYWEIGHT_ONLY');
  return record && isTheSame ? record : null;
}
