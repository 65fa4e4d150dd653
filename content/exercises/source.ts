import type { EquipmentCode } from '@corvanta/shared/src/training/equipment/equipment.table';
import type { ExerciseTagCode } from '@corvanta/shared/src/training/exercises/exerciseTags.table';
import type { ExerciseTypeCode } from '@corvanta/shared/src/training/exercises/exerciseTypes.table';
import type { MuscleCode } from '@corvanta/shared/src/body/muscles/muscles.table';

/** One exercise as it is written down in the tables. Logs name it by its code, which therefore never changes. */
export interface ExerciseSource {
  name: string;
  /** What else people call it, and short forms. */
  also?: string[];
  /** Weight and repetitions when left out. */
  type?: ExerciseTypeCode;
  /** What it is done for, in percent of the work. */
  works: MuscleShares;
  /** What else it takes. With the above it adds up to 100. */
  helps?: MuscleShares;
  /** One of each choice is needed. */
  needs?: EquipmentChoice[];
  uses?: EquipmentChoice[];
  /** Tags that can't be derived from muscles and equipment. */
  tags?: ExerciseTagCode[];
  /** From 0 to 100. Of exercises that fit a search alike, the most common comes first. */
  popularity: number;
  steps: [string, string, ...string[]];
}

/** Variations of one movement, which can stand in for each other. */
export type ExerciseFamily = Record<string, ExerciseSource>;

/** Equipment that serves alike. */
export type EquipmentChoice = readonly EquipmentCode[];

export type MuscleShares = Partial<Record<MuscleName, number>>;
export type MuscleName = keyof typeof MUSCLE_BY_NAME;

/** The tables' short names. */
export const MUSCLE_BY_NAME = {
  abs: 'RECTUS_ABDOMINIS',
  deepAbs: 'TRANSVERSE_ABDOMINUS',
  obliques: 'OBLIQUES',
  biceps: 'BICEPS_BRACHII',
  triceps: 'TRICEPS_BRACHII',
  brachialis: 'BRACHIALIS',
  brachioradialis: 'BRACHIORADIALIS',
  wristExtensors: 'WRIST_EXTENSORS',
  wristFlexors: 'WRIST_FLEXORS',
  frontDelts: 'ANTERIOR_DELTOID',
  sideDelts: 'LATERAL_DELTOID',
  rearDelts: 'POSTERIOR_DELTOID',
  chest: 'PECTORALIS_MAJOR_STERNAL_HEAD',
  upperChest: 'PECTORALIS_MAJOR_CLAVICULAR_HEAD',
  lowerChest: 'PECTORALIS_MINOR',
  lats: 'LATISSIMUS_DORSI',
  upperTraps: 'TRAPEZIUS_UPPER_FIBERS',
  midTraps: 'TRAPEZIUS_MIDDLE_FIBERS',
  lowerTraps: 'TRAPEZIUS_LOWER_FIBERS',
  spine: 'ERECTOR_SPINAE',
  teresMajor: 'TERES_MAJOR',
  rhomboids: 'RHOMBOIDS',
  infraspinatus: 'INFRASPINATUS',
  subscapularis: 'SUBSCAPULARIS',
  supraspinatus: 'SUPRASPINATUS',
  teresMinor: 'TERES_MINOR',
  serratus: 'SERRATUS_ANTERIOR',
  quads: 'QUADRICEPS',
  hamstrings: 'HAMSTRINGS',
  calves: 'GASTROCNEMIUS',
  soleus: 'SOLEUS',
  shins: 'TIBIALIS_ANTERIOR',
  glutes: 'GLUTEUS_MAXIMUS',
  sideGlutes: 'GLUTEUS_MEDIUS',
  smallGlutes: 'GLUTEUS_MINIMUS',
  adductors: 'HIP_ADDUCTORS',
  outerHip: 'TENSOR_FASCIAE_LATAE',
  hipFlexors: 'ILIOPSOAS',
  frontNeck: 'STERNOCLEIDOMASTOID',
  sideNeck: 'LEVATOR_SCAPULAE',
  rearNeck: 'SPLENIUS',
  sideBack: 'QUADRATUS_LUMBORUM',
  hipRotators: 'DEEP_HIP_EXTERNAL_ROTATORS',
} as const satisfies Record<string, MuscleCode>;
