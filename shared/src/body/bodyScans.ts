import type { MuscleMapRow } from './muscles/muscleSections.ts';
import type { BodyRegion, BodyScan, BodyScanList } from './BodyScan.ts';

/** The server's answer, as far as there is one. */
type Answered = { data?: Partial<BodyScanList> | null } | null | undefined;

/** How often the list is read again while the server looks at photos. */
export const BODY_SCAN_POLL_MS = 4000;

/** Whether the server still looks at some photos. */
export const hasPendingBodyScan = (list: Answered): boolean =>
  list?.data?.scans?.some(({ status }) => status === 'PENDING') ?? false;

export const getPhysiqueScore = ({ metrics }: BodyScan): number | undefined =>
  metrics.find(({ key }) => key === 'physiqueScore')?.value;

/** Smaller ones are chance. */
export const listNotableChanges = ({ changes }: BodyScan) =>
  changes.filter(({ delta }) => Math.abs(delta) >= 1);

/** The muscles that stand for each region on the body map. */
const REGION_MUSCLES: Readonly<Record<BodyRegion, readonly string[]>> = {
  CHEST: ['PECTORALIS_MAJOR_CLAVICULAR_HEAD', 'PECTORALIS_MAJOR_STERNAL_HEAD', 'PECTORALIS_MINOR'],
  SHOULDERS: ['ANTERIOR_DELTOID', 'LATERAL_DELTOID', 'POSTERIOR_DELTOID', 'TRAPEZIUS_UPPER_FIBERS'],
  ARMS: ['BICEPS_BRACHII', 'BRACHIALIS', 'TRICEPS_BRACHII', 'WRIST_FLEXORS', 'WRIST_EXTENSORS'],
  BACK: [
    'LATISSIMUS_DORSI',
    'TERES_MAJOR',
    'TRAPEZIUS_MIDDLE_FIBERS',
    'TRAPEZIUS_LOWER_FIBERS',
    'ERECTOR_SPINAE',
  ],
  CORE: ['RECTUS_ABDOMINIS', 'OBLIQUES'],
  LEGS: [
    'QUADRICEPS',
    'HAMSTRINGS',
    'GLUTEUS_MAXIMUS',
    'GLUTEUS_MEDIUS',
    'HIP_ADDUCTORS',
    'SARTORIUS',
    'GASTROCNEMIUS',
    'SOLEUS',
    'TIBIALIS_ANTERIOR',
  ],
};

/** The regions on the body map: the better developed, the stronger. */
export function toScanMuscles({ regions }: BodyScan, fillColor: string): MuscleMapRow[] {
  const scores = regions.map(({ developmentScore }) => developmentScore);
  const [least, most] = [Math.min(...scores), Math.max(...scores)];
  return regions.flatMap(({ regionCode, developmentScore }) =>
    REGION_MUSCLES[regionCode].map((muscleCode) => ({
      muscleCode,
      isPrimary: true,
      opacityValue: most > least ? (developmentScore - least) / (most - least) : 1,
      fillColor,
    })),
  );
}

/** The regions that stand out: the best and the one with the most room to grow. */
export function findStandouts({ regions }: BodyScan) {
  const sorted = regions.toSorted((a, b) => b.developmentScore - a.developmentScore);
  return { strongest: sorted[0], weakest: sorted.length > 1 ? sorted.at(-1) : undefined };
}
