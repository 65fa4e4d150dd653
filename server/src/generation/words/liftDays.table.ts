import type { MuscleBucket } from '@corvanta/shared/src/optim/muscleBuckets';
import type { OptimGoal } from '@corvanta/shared/src/progression/goals';
import type { OptimSplit } from '@corvanta/shared/src/optim/types';

export interface LiftDay {
  split?: OptimSplit;
  buckets?: MuscleBucket[];
  muscleGroups?: string[];
  goal?: OptimGoal;
  /** They make the lift grow. Of each line the first exercise is taken that the equipment allows. */
  helpers: readonly (readonly string[])[];
}

/** The day of whoever names one great lift, and no part of the body. */
export const LIFT_DAYS: readonly (readonly [lift: RegExp, LiftDay])[] = [
  [
    /^(?:BARBELL|SUMO|TRAP\.BAR)\.DEADLIFT$/,
    {
      buckets: ['back'],
      helpers: [
        ['BARBELL.ROW', 'DUMBBELL.ROW'],
        ['SEATED.LEG.CURL', 'BARBELL.HIP.THRUST', 'DUMBBELL.GLUTE.BRIDGE'],
        ['BACK.EXTENSION', 'PLANK'],
      ],
    },
  ],
  [
    /^(?:(?:HANG\.|POWER\.)*(?:SNATCH|CLEAN)|CLEAN\.AND\.JERK|OVERHEAD\.SQUAT)$/,
    {
      split: 'lower',
      goal: 'strength',
      helpers: [['FRONT.SQUAT'], ['ROMANIAN.DEADLIFT'], ['BARBELL.OVERHEAD.PRESS']],
    },
  ],
  [/^(?:BARBELL|DUMBBELL)\.BENCH\.PRESS$/, { split: 'push', helpers: [] }],
  [
    /^(?:BARBELL\.OVERHEAD|PUSH)\.PRESS$/,
    {
      buckets: ['shoulders', 'arms'],
      muscleGroups: ['TRICEPS'],
      helpers: [
        ['LATERAL.RAISE', 'BARBELL.FRONT.RAISE'],
        ['OVERHEAD.TRICEPS.EXTENSION', 'EZ.BAR.OVERHEAD.EXTENSION'],
      ],
    },
  ],
  [/^(?:WEIGHTED\.)?(?:PULL|CHIN)-UP$/, { split: 'pull', helpers: [['LAT.PULLDOWN', 'CHIN-UP']] }],
  [/^BARBELL\.HIP\.THRUST$/, { buckets: ['legs'], muscleGroups: ['GLUTES_AND_HIPS'], helpers: [] }],
  [/^HANDSTAND\.PUSH-UP$/, { split: 'push', helpers: [] }],
];
