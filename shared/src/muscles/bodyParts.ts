import { groupBy } from '../utils/groupBy.ts';
import { BODY_OUTLINES } from './bodyOutlines.table.ts';

export type BodySide = keyof typeof BODY_OUTLINES;

/** A muscle as the body map shows it. */
export interface MuscleMapRow {
  muscleCode: string;
  isPrimary?: boolean;
  /** Its part of the work, from 0 to 100. */
  targetPercentage?: number | null;
  fillColor?: string;
}

/** Which drawn parts of the body show a muscle. A part that both sides have shows it on both. */
const MUSCLES_OF_PART: Readonly<Record<string, readonly string[]>> = {
  chest: ['PECTORALIS_MAJOR_STERNAL_HEAD', 'PECTORALIS_MAJOR_CLAVICULAR_HEAD', 'PECTORALIS_MINOR'],
  abs: ['RECTUS_ABDOMINIS', 'TRANSVERSE_ABDOMINUS'],
  obliques: ['OBLIQUES', 'SERRATUS_ANTERIOR'],
  biceps: ['BICEPS_BRACHII', 'BRACHIALIS'],
  triceps: ['TRICEPS_BRACHII'],
  forearm: ['BRACHIORADIALIS', 'WRIST_EXTENSORS', 'WRIST_FLEXORS'],
  'front deltoids': ['ANTERIOR_DELTOID', 'LATERAL_DELTOID'],
  'back deltoids': ['POSTERIOR_DELTOID', 'LATERAL_DELTOID', 'INFRASPINATUS', 'SUBSCAPULARIS', 'TERES_MINOR'],
  trapezius: ['TRAPEZIUS_UPPER_FIBERS', 'SUPRASPINATUS', 'LEVATOR_SCAPULAE'],
  upperBack: [
    'LATISSIMUS_DORSI',
    'TERES_MAJOR',
    'RHOMBOIDS',
    'TRAPEZIUS_MIDDLE_FIBERS',
    'TRAPEZIUS_LOWER_FIBERS',
  ],
  lowerBack: ['ERECTOR_SPINAE', 'QUADRATUS_LUMBORUM'],
  neck: ['STERNOCLEIDOMASTOID', 'SPLENIUS'],
  quadriceps: ['QUADRICEPS', 'SARTORIUS', 'TENSOR_FASCIAE_LATAE', 'ILIOPSOAS'],
  adductors: ['HIP_ADDUCTORS', 'PECTINEOUS', 'GRACILIS'],
  hamstring: ['HAMSTRINGS', 'POPLITEUS'],
  gluteal1: ['GLUTEUS_MEDIUS', 'GLUTEUS_MINIMUS', 'DEEP_HIP_EXTERNAL_ROTATORS'],
  gluteal2: ['GLUTEUS_MAXIMUS'],
  calves: ['GASTROCNEMIUS', 'SOLEUS'],
  tibialis: ['TIBIALIS_ANTERIOR'],
};

const partsByMuscle = groupBy(
  Object.entries(MUSCLES_OF_PART).flatMap(([part, muscles]) => muscles.map((muscle) => ({ part, muscle }))),
  ({ muscle }) => muscle,
);

/** What lights each drawn part of one side: the first muscle there, unless a later one does more than help. */
export function findLitParts(rows: readonly MuscleMapRow[], side: BodySide): Map<string, MuscleMapRow> {
  const lit = new Map<string, MuscleMapRow>();
  for (const row of rows) {
    for (const { part } of partsByMuscle.get(row.muscleCode) ?? []) {
      const [place, name = place] = part.split(' ');
      if (!name || (name !== part && place !== side) || !(name in BODY_OUTLINES[side])) continue;
      const before = lit.get(name);
      if (!before || (row.isPrimary && !before.isPrimary)) lit.set(name, row);
    }
  }
  return lit;
}
