/** Every muscle that exercises name, by its code. */
const NAMES = {
  RECTUS_ABDOMINIS: 'Rectus Abdominis',
  TRANSVERSE_ABDOMINUS: 'Transverse Abdominis',
  OBLIQUES: 'Obliques',
  BICEPS_BRACHII: 'Biceps',
  TRICEPS_BRACHII: 'Triceps',
  BRACHIALIS: 'Brachialis',
  BRACHIORADIALIS: 'Brachioradialis',
  WRIST_EXTENSORS: 'Wrist Extensors',
  WRIST_FLEXORS: 'Wrist Flexors',
  ANTERIOR_DELTOID: 'Front Deltoid',
  LATERAL_DELTOID: 'Side Deltoid',
  POSTERIOR_DELTOID: 'Rear Deltoid',
  PECTORALIS_MAJOR_STERNAL_HEAD: 'Mid Chest',
  PECTORALIS_MAJOR_CLAVICULAR_HEAD: 'Upper Chest',
  PECTORALIS_MINOR: 'Pectoralis Minor',
  LATISSIMUS_DORSI: 'Lats',
  TRAPEZIUS_UPPER_FIBERS: 'Upper Traps',
  TRAPEZIUS_MIDDLE_FIBERS: 'Middle Traps',
  TRAPEZIUS_LOWER_FIBERS: 'Lower Traps',
  ERECTOR_SPINAE: 'Spinal Erectors',
  TERES_MAJOR: 'Teres Major',
  RHOMBOIDS: 'Rhomboids',
  INFRASPINATUS: 'Infraspinatus',
  SUBSCAPULARIS: 'Subscapularis',
  SUPRASPINATUS: 'Supraspinatus',
  TERES_MINOR: 'Teres Minor',
  SERRATUS_ANTERIOR: 'Serratus Anterior',
  QUADRICEPS: 'Quadriceps',
  HAMSTRINGS: 'Hamstrings',
  GASTROCNEMIUS: 'Gastrocnemius',
  SOLEUS: 'Soleus',
  TIBIALIS_ANTERIOR: 'Tibialis Anterior',
  GLUTEUS_MAXIMUS: 'Gluteus Maximus',
  GLUTEUS_MEDIUS: 'Gluteus Medius',
  GLUTEUS_MINIMUS: 'Gluteus Minimus',
  HIP_ADDUCTORS: 'Adductors',
  TENSOR_FASCIAE_LATAE: 'Tensor Fasciae Latae',
  ILIOPSOAS: 'Hip Flexors',
  PECTINEOUS: 'Pectineus',
  SARTORIUS: 'Sartorius',
  GRACILIS: 'Gracilis',
  STERNOCLEIDOMASTOID: 'Front Neck',
  LEVATOR_SCAPULAE: 'Levator Scapulae',
  SPLENIUS: 'Rear Neck',
  QUADRATUS_LUMBORUM: 'Quadratus Lumborum',
  POPLITEUS: 'Popliteus',
  DEEP_HIP_EXTERNAL_ROTATORS: 'Deep Hip Rotators',
};

export type MuscleCode = keyof typeof NAMES;

export interface Muscle {
  muscleCode: MuscleCode;
  muscleName: string;
}

export const MUSCLES: readonly Muscle[] = Object.entries(NAMES).map(([muscleCode, muscleName]) => ({
  muscleCode: muscleCode as MuscleCode,
  muscleName,
}));
