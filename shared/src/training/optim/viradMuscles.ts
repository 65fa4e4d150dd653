/*
 * Ties each training split to parts of the body and to single muscles, as fixed tables that are
 * built once on loading. Most splits get their muscles by joining the lists of their parts, while
 * push and pull have lists written out by hand. A muscle added to a part therefore reaches the
 * joined splits by itself, but push and pull only if it is added there too.
 */
import type { MuscleMapRow } from '../../body/muscles/muscleSections.ts';
import type { MuscleCode } from '../../body/muscles/muscles.table.ts';
import { MUSCLE_BUCKETS, type MuscleBucket } from './muscleBuckets.ts';
import type { OptimSplit } from './types.ts';

/** The muscles that stand for each part of the body when a split is drawn. */
export const VIRAD_BUCKET_MUSCLES: Readonly<Record<MuscleBucket, readonly MuscleCode[]>> = {
  chest: ['PECTORALIS_MAJOR_STERNAL_HEAD', 'PECTORALIS_MAJOR_CLAVICULAR_HEAD', 'PECTORALIS_MINOR'],
  shoulders: ['ANTERIOR_DELTOID', 'LATERAL_DELTOID', 'POSTERIOR_DELTOID'],
  arms: ['BICEPS_BRACHII', 'TRICEPS_BRACHII', 'WRIST_FLEXORS', 'WRIST_EXTENSORS'],
  back: [
    'LATISSIMUS_DORSI',
    'TRAPEZIUS_UPPER_FIBERS',
    'TRAPEZIUS_MIDDLE_FIBERS',
    'TRAPEZIUS_LOWER_FIBERS',
    'ERECTOR_SPINAE',
    'TERES_MAJOR',
  ],
  legs: [
    'QUADRICEPS',
    'HAMSTRINGS',
    'GLUTEUS_MAXIMUS',
    'GLUTEUS_MEDIUS',
    'GASTROCNEMIUS',
    'SOLEUS',
    'HIP_ADDUCTORS',
    'TIBIALIS_ANTERIOR',
  ],
  core: ['RECTUS_ABDOMINIS', 'OBLIQUES'],
};

/**
 * Taken from the shared list, so a new part joins the "fresh" and "fullBody" splits without a
 * change here.
 */
const ALL_BUCKETS = MUSCLE_BUCKETS.map(({ key }) => key);

/**
 * Coarser than the muscle lists below: arms stand under both push and pull, and pull has no
 * shoulders although its muscles include the rear deltoid.
 */
export const VIRAD_SPLIT_BUCKETS: Readonly<Record<OptimSplit, readonly MuscleBucket[]>> = {
  fresh: ALL_BUCKETS,
  fullBody: ALL_BUCKETS,
  upper: ['chest', 'shoulders', 'arms', 'back'],
  lower: ['legs'],
  push: ['chest', 'shoulders', 'arms'],
  pull: ['back', 'arms'],
};

/**
 * Keeps the order of the parts and then of their muscles; "upper" gives 3 + 3 + 4 + 6 = 16.
 */
const musclesOf = (split: OptimSplit) =>
  VIRAD_SPLIT_BUCKETS[split].flatMap((bucket) => VIRAD_BUCKET_MUSCLES[bucket]);

export const VIRAD_SPLIT_MUSCLES: Readonly<Record<OptimSplit, readonly MuscleCode[]>> = {
  fresh: musclesOf('fresh'),
  fullBody: musclesOf('fullBody'),
  upper: musclesOf('upper'),
  lower: musclesOf('lower'),
  // An arm bends to pull and stretches to push, so these two are no sums of their parts.
  push: [
    'PECTORALIS_MAJOR_STERNAL_HEAD',
    'PECTORALIS_MAJOR_CLAVICULAR_HEAD',
    'PECTORALIS_MINOR',
    'ANTERIOR_DELTOID',
    'LATERAL_DELTOID',
    'TRICEPS_BRACHII',
  ],
  pull: [
    'LATISSIMUS_DORSI',
    'TRAPEZIUS_UPPER_FIBERS',
    'TRAPEZIUS_MIDDLE_FIBERS',
    'TRAPEZIUS_LOWER_FIBERS',
    'POSTERIOR_DELTOID',
    'BICEPS_BRACHII',
    'WRIST_FLEXORS',
  ],
};

/** For the drawing of the body. */
export const toViradFocusDiagramMuscles = (muscleCodes: readonly string[]): MuscleMapRow[] =>
  muscleCodes.map((muscleCode) => ({ muscleCode, isPrimary: true, targetPercentage: 30 }));
