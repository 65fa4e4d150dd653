import type { MuscleMapRow } from '@corvanta/shared/src/body/muscles/muscleSections';

/** An exercise of the catalogue, as its page shows it. */
export const BENCH_PRESS = {
  code: 'BARBELL.BENCH.PRESS',
  name: 'Barbell Bench Press',
  muscles: [
    { muscleCode: 'PECTORALIS_MAJOR_STERNAL_HEAD', isPrimary: true, targetPercentage: 50 },
    { muscleCode: 'TRICEPS_BRACHII', isPrimary: false, targetPercentage: 25 },
    { muscleCode: 'ANTERIOR_DELTOID', isPrimary: false, targetPercentage: 15 },
    { muscleCode: 'PECTORALIS_MAJOR_CLAVICULAR_HEAD', isPrimary: false, targetPercentage: 10 },
  ] satisfies MuscleMapRow[],
  steps: [
    'Lie with your eyes under the bar, feet flat and shoulder blades pulled together.',
    'Lower the bar to the middle of your chest, elbows at about 45 degrees to your sides.',
    'Press it back up until your arms are straight.',
  ],
};
