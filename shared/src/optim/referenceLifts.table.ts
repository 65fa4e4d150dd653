import type { OptimExperience } from './types.ts';

/** The weight for a beginner is estimated from a few lifts with well-known typical values. */
export type ReferenceLift =
  | 'BARBELL.BENCH.PRESS'
  | 'BARBELL.SQUAT'
  | 'BARBELL.DEADLIFT'
  | 'BARBELL.OVERHEAD.PRESS'
  | 'BARBELL.ROW'
  | 'LAT.PULLDOWN'
  | 'BARBELL.CURL'
  | 'TRICEPS.PUSHDOWN'
  | 'CABLE.CRUNCH';

type ByExperience = Readonly<Record<OptimExperience, number>>;

const level = (beginner: number, intermediate: number, advanced: number): ByExperience => ({
  beginner,
  intermediate,
  advanced,
});

/**
 * The first one-rep max as a share of body weight: what most people of that experience exceed, since a first load that is
 * too light costs a set, and one that is too heavy costs trust.
 */
export const FIRST_MAXIMA: Readonly<Record<ReferenceLift, { male: ByExperience; female: ByExperience }>> = {
  'BARBELL.BENCH.PRESS': { male: level(0.55, 0.85, 1.15), female: level(0.32, 0.5, 0.7) },
  'BARBELL.SQUAT': { male: level(0.7, 1.1, 1.5), female: level(0.5, 0.8, 1.1) },
  'BARBELL.DEADLIFT': { male: level(0.9, 1.35, 1.8), female: level(0.6, 1, 1.35) },
  'BARBELL.OVERHEAD.PRESS': { male: level(0.35, 0.52, 0.72), female: level(0.22, 0.33, 0.47) },
  'BARBELL.ROW': { male: level(0.5, 0.75, 1), female: level(0.32, 0.5, 0.68) },
  'LAT.PULLDOWN': { male: level(0.5, 0.72, 0.95), female: level(0.35, 0.5, 0.65) },
  'BARBELL.CURL': { male: level(0.24, 0.34, 0.46), female: level(0.13, 0.2, 0.28) },
  'TRICEPS.PUSHDOWN': { male: level(0.25, 0.36, 0.5), female: level(0.15, 0.22, 0.32) },
  'CABLE.CRUNCH': { male: level(0.3, 0.45, 0.6), female: level(0.2, 0.32, 0.45) },
};

export interface OptimRelationship {
  referenceExerciseCode: ReferenceLift;
  /** Relative to the weight of the reference lift. For dumbbells, the weight of one. */
  relativeWeight: number;
}

const of = (referenceExerciseCode: ReferenceLift, shares: Record<string, number>) =>
  Object.entries(shares).map(([code, relativeWeight]): [string, OptimRelationship] => [
    code,
    { referenceExerciseCode, relativeWeight },
  ]);

export const RELATIONSHIPS: ReadonlyMap<string, OptimRelationship> = new Map([
  ...of('BARBELL.BENCH.PRESS', {
    'BARBELL.BENCH.PRESS': 1,
    'BARBELL.WIDE.BENCH.PRESS': 0.95,
    'INCLINE.BARBELL.BENCH.PRESS': 0.8,
    'DECLINE.BARBELL.BENCH.PRESS': 1,
    'CLOSE.GRIP.BENCH.PRESS': 0.82,
    'SMITH.MACHINE.BENCH.PRESS': 0.9,
    'MACHINE.CHEST.PRESS': 0.85,
    'DUMBBELL.BENCH.PRESS': 0.38,
    'INCLINE.DUMBBELL.BENCH.PRESS': 0.33,
    'DECLINE.DUMBBELL.BENCH.PRESS': 0.38,
    'DUMBBELL.FLOOR.PRESS': 0.36,
    'DUMBBELL.FLY': 0.2,
    'INCLINE.DUMBBELL.FLY': 0.18,
    'PEC.DECK.FLY': 0.6,
    'CABLE.CROSSOVER': 0.2,
    'LOW.CABLE.FLY': 0.15,
    'DUMBBELL.PULLOVER': 0.3,
    'LATERAL.RAISE': 0.134558991,
    'SKULL.CRUSHER': 0.35,
  }),
  ...of('BARBELL.SQUAT', {
    'BARBELL.SQUAT': 1,
    'FRONT.SQUAT': 0.8,
    'BOX.SQUAT': 0.85,
    'OVERHEAD.SQUAT': 0.5,
    'ZERCHER.SQUAT': 0.7,
    'SMITH.MACHINE.SQUAT': 0.9,
    'HACK.SQUAT': 1,
    'LEG.PRESS': 1.7,
    'GOBLET.SQUAT': 0.3,
    'SUMO.SQUAT': 0.32,
    'BULGARIAN.SPLIT.SQUAT': 0.16,
    'SPLIT.SQUAT': 0.17,
    'DUMBBELL.LUNGE': 0.16,
    'WALKING.LUNGE': 0.16,
    'REVERSE.LUNGE': 0.16,
    'STEP.UP': 0.15,
    'LEG.EXTENSION': 0.5,
    'HIP.ABDUCTION': 0.45,
    'HIP.ADDUCTION': 0.45,
    'STANDING.CALF.RAISE': 0.8,
    'SEATED.CALF.RAISE': 0.45,
    'LEG.PRESS.CALF.RAISE': 1,
    'DUMBBELL.CALF.RAISE': 0.22,
    THRUSTER: 0.35,
    'WALL.BALL': 0.08,
    'SLED.PUSH': 0.7,
  }),
  ...of('BARBELL.DEADLIFT', {
    'BARBELL.DEADLIFT': 1,
    'SUMO.DEADLIFT': 1,
    'TRAP.BAR.DEADLIFT': 1.05,
    'RACK.PULL': 1.1,
    'ROMANIAN.DEADLIFT': 0.68,
    'STIFF.LEG.DEADLIFT': 0.65,
    'GOOD.MORNING': 0.35,
    'DUMBBELL.ROMANIAN.DEADLIFT': 0.24,
    'SINGLE.LEG.ROMANIAN.DEADLIFT': 0.13,
    'BARBELL.HIP.THRUST': 0.85,
    'DUMBBELL.HIP.THRUST': 0.3,
    'KETTLEBELL.SWING': 0.17,
    'CABLE.PULL.THROUGH': 0.3,
    'SEATED.LEG.CURL': 0.35,
    'LYING.LEG.CURL': 0.3,
    'POWER.CLEAN': 0.5,
    'HANG.CLEAN': 0.47,
    'CLEAN.AND.JERK': 0.5,
    'CLEAN.AND.PRESS': 0.4,
    SNATCH: 0.4,
    CLUSTER: 0.35,
    'BARBELL.SHRUG': 0.75,
    'DUMBBELL.SHRUG': 0.24,
    'FARMERS.CARRY': 0.25,
    'SUITCASE.CARRY': 0.2,
    'DUMBBELL.SNATCH': 0.14,
    'KETTLEBELL.CLEAN': 0.13,
    'KETTLEBELL.SNATCH': 0.12,
    'CABLE.GLUTE.KICKBACK': 0.1,
  }),
  ...of('BARBELL.OVERHEAD.PRESS', {
    'BARBELL.OVERHEAD.PRESS': 1,
    'SEATED.BARBELL.SHOULDER.PRESS': 1,
    'PUSH.PRESS': 1.15,
    'SMITH.MACHINE.SHOULDER.PRESS': 0.95,
    'MACHINE.SHOULDER.PRESS': 0.95,
    'DUMBBELL.SHOULDER.PRESS': 0.4,
    'ARNOLD.PRESS': 0.35,
    'KETTLEBELL.PRESS': 0.35,
    'LANDMINE.PRESS': 0.5,
    'DUMBBELL.CLEAN.AND.PRESS': 0.32,
    'DUMBBELL.DEVILS.PRESS': 0.22,
    'UPRIGHT.ROW': 0.6,
    'FRONT.RAISE': 0.17,
    'PLATE.FRONT.RAISE': 0.25,
    'CABLE.LATERAL.RAISE': 0.14,
    'MACHINE.LATERAL.RAISE': 0.45,
    'KETTLEBELL.HALO': 0.18,
    'TURKISH.GET.UP': 0.25,
  }),
  ...of('BARBELL.ROW', {
    'BARBELL.ROW': 1,
    'PENDLAY.ROW': 0.95,
    'T.BAR.ROW': 0.75,
    'SMITH.MACHINE.ROW': 0.9,
    'SEATED.CABLE.ROW': 0.9,
    'SINGLE.ARM.CABLE.ROW': 0.4,
    'DUMBBELL.ROW': 0.42,
    'CHEST.SUPPORTED.ROW': 0.33,
    'RENEGADE.ROW': 0.25,
    'REVERSE.FLY': 0.1,
    'REVERSE.PEC.DECK': 0.45,
    'FACE.PULL': 0.35,
    'CABLE.REAR.DELT.FLY': 0.1,
    'INCLINE.Y.RAISE': 0.05,
  }),
  ...of('LAT.PULLDOWN', {
    'LAT.PULLDOWN': 1,
    'CLOSE.GRIP.LAT.PULLDOWN': 1,
    'SINGLE.ARM.LAT.PULLDOWN': 0.45,
    'STRAIGHT.ARM.PULLDOWN': 0.4,
  }),
  ...of('BARBELL.CURL', {
    'BARBELL.CURL': 1,
    'EZ.BAR.CURL': 1,
    'PREACHER.CURL': 0.8,
    'CABLE.CURL': 0.85,
    'DUMBBELL.CURL': 0.4,
    'HAMMER.CURL': 0.43,
    'INCLINE.DUMBBELL.CURL': 0.33,
    'CONCENTRATION.CURL': 0.35,
    'SPIDER.CURL': 0.33,
    'ZOTTMAN.CURL': 0.3,
    'CABLE.HAMMER.CURL': 0.85,
    'REVERSE.CURL': 0.6,
    'WRIST.CURL': 0.3,
    'REVERSE.WRIST.CURL': 0.17,
  }),
  ...of('TRICEPS.PUSHDOWN', {
    'TRICEPS.PUSHDOWN': 1,
    'ROPE.PUSHDOWN': 0.85,
    'CABLE.OVERHEAD.TRICEPS.EXTENSION': 0.75,
    'OVERHEAD.TRICEPS.EXTENSION': 0.6,
    'TRICEPS.KICKBACK': 0.22,
    'CABLE.EXTERNAL.ROTATION': 0.15,
  }),
  ...of('CABLE.CRUNCH', {
    'CABLE.CRUNCH': 1,
    'CABLE.WOODCHOPPER': 0.4,
    'PALLOF.PRESS': 0.35,
    'DUMBBELL.SIDE.BEND': 0.45,
    'WEIGHTED.DECLINE.SIT.UP': 0.2,
    'DUMBBELL.DECLINE.SIT.UP': 0.2,
    'WEIGHTED.PLANK': 0.3,
    'MEDICINE.BALL.SLAM': 0.15,
  }),
]);

/** Limits for lifts whose technique fails before the strength does. */
export interface OptimPrescriptionRecord {
  maxReps: number;
  confidence: 'high';
  provenance: {
    rule: string;
    sourceName: string;
    requiredTags: readonly string[];
    requiredMeasurements: readonly string[];
  };
}

const ceiling = (
  maxReps: number,
  rule: string,
  sourceName: string,
  requiredTags: readonly string[],
): OptimPrescriptionRecord => ({
  maxReps,
  confidence: 'high',
  provenance: { rule, sourceName, requiredTags, requiredMeasurements: ['REPS', 'WEIGHT'] },
});

export const PRESCRIPTIONS: ReadonlyMap<string, OptimPrescriptionRecord> = new Map([
  [
    'WEIGHTED.DECLINE.SIT.UP',
    ceiling(20, 'loaded_trunk_flexion_bodyweight_floor', 'Decline Weighted Sit-Up', [
      'ABS_CORE',
      'ENDURANCE',
    ]),
  ],
  [
    'DUMBBELL.DECLINE.SIT.UP',
    ceiling(20, 'loaded_trunk_flexion_bodyweight_floor', 'Dumbbell Decline Sit-Up', [
      'ABS_CORE',
      'ENDURANCE',
    ]),
  ],
  [
    'DUMBBELL.DEVILS.PRESS',
    ceiling(20, 'complex_conditioning_cadence_floor', 'Dumbbell Devil Press', ['ENDURANCE', 'PLYOMETRIC']),
  ],
  [
    'CLUSTER',
    ceiling(5, 'opaque_olympic_complex_technical_ceiling', 'Cluster', [
      'OLYMPIC_LIFTING',
      'POWERLIFTING',
      'PLATE_LOADED',
      'COMPOUND',
    ]),
  ],
]);

/** For exercises with the person's own weight. */
export interface OptimBodyweightProfile {
  /** The part of the body weight that is moved. */
  bodyweightContribution: number;
  /** Whether further load adds to it, or assistance takes from it. */
  loadMode: 'added' | 'assisted';
}

const body = (loadMode: OptimBodyweightProfile['loadMode'], shares: Record<string, number>) =>
  Object.entries(shares).map(([code, bodyweightContribution]): [string, OptimBodyweightProfile] => [
    code,
    { bodyweightContribution, loadMode },
  ]);

export const BODYWEIGHT_LOADS: ReadonlyMap<string, OptimBodyweightProfile> = new Map([
  ...body('added', {
    'PULL-UP': 0.95,
    'CHIN-UP': 0.95,
    'NEUTRAL.GRIP.PULL-UP': 0.95,
    'WEIGHTED.PULL-UP': 0.95,
    'MUSCLE-UP': 0.95,
    'CHEST.DIP': 0.95,
    'WEIGHTED.DIP': 0.95,
    'BENCH.DIP': 0.55,
    'PUSH-UP': 0.64,
    'DIAMOND.PUSH-UP': 0.64,
    'WIDE.PUSH-UP': 0.64,
    'DECLINE.PUSH-UP': 0.72,
    'INCLINE.PUSH-UP': 0.45,
    'KNEE.PUSH-UP': 0.5,
    'PIKE.PUSH-UP': 0.65,
    'HANDSTAND.PUSH-UP': 0.92,
    'INVERTED.ROW': 0.6,
    'PISTOL.SQUAT': 0.85,
    'NORDIC.CURL': 0.6,
  }),
  ...body('assisted', { 'ASSISTED.PULL-UP': 0.95, 'ASSISTED.DIP': 0.95 }),
]);
