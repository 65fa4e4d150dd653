/**
 * How each lift is done with each sore part, so that it may be as heavy as ever. A coach has chosen them for just that, and
 * whoever names one of them gets it.
 */
export const OF_SORE_LIFTS = {
  liftSquatShoulder: 'Barbell Squat 5 (high bar)',
  liftSquatHand: 'Barbell Squat 5 (high bar), Barbell Front Squat 5 (crossed arms)',
  liftSquatNeck: 'Leg Press 6, Barbell Hip Thrust 6',
  liftSquatBack:
    'Leg Press 8 (free), Landmine Squat 8 (free), Bulgarian Split Squat 8 (free), Goblet Squat 8 (free)',
  liftSquatHip: 'Barbell Box Squat 5 (free), Barbell Squat 5 (free)',
  liftSquatHamstring: 'Barbell Box Squat 5 (free), Barbell Squat 5 (free)',
  liftSquatThigh: 'Barbell Squat 5 (free)',
  liftSquatKnee: 'Barbell Box Squat 6 (free), Leg Press 8 (free), Hack Squat 8 (free)',
  liftSquatFoot: 'Barbell Squat 5 (heels up), Barbell Box Squat 5 (free)',

  liftDeadShoulder: 'Barbell Deadlift 5 (free), Trap Bar Deadlift 5 (free)',
  liftDeadElbow: 'Barbell Deadlift 5 (straps), Trap Bar Deadlift 5 (straps)',
  liftDeadHand: 'Barbell Deadlift 5 (straps), Trap Bar Deadlift 5 (straps)',
  liftDeadNeck: 'Barbell Hip Thrust 6, Leg Press 6',
  liftDeadBack: 'Trap Bar Deadlift 5 (free), Rack Pull 5 (free)',
  liftDeadHip: 'Trap Bar Deadlift 5 (free), Rack Pull 5 (free)',
  liftDeadHamstring: 'Rack Pull 5 (free), Trap Bar Deadlift 5 (free)',
  liftDeadThigh: 'Barbell Deadlift 5 (free)',
  liftDeadKnee: 'Barbell Deadlift 5 (free), Barbell Romanian Deadlift 6',
  liftDeadFoot: 'Barbell Deadlift 5 (free), Trap Bar Deadlift 5 (free)',

  /** Short, and on straight arms */
  liftSnatchHand: 'Snatch Pull 3 (straps)',
  liftSnatchKnee: 'Snatch Pull 3 (free)',
  liftCleanHand: 'Clean Pull 3 (straps)',
  liftCleanKnee: 'Clean Pull 3 (free)',

  liftThrustHamstring: 'Barbell Hip Thrust 6 (free), Barbell Glute Bridge 8 (free)',
  liftThrustHip: 'Barbell Hip Thrust 6 (free)',
  liftThrustKnee: 'Barbell Hip Thrust 6 (free), Barbell Glute Bridge 8 (free)',

  liftBenchShoulder:
    'Barbell Floor Press 5 (free), Neutral-Grip Dumbbell Bench Press 6 (free), Dumbbell Floor Press 6 (free)',
  liftBenchElbow:
    'Barbell Floor Press 5 (free), Neutral-Grip Dumbbell Bench Press 6 (free), Dumbbell Floor Press 6 (free)',
  liftBenchChest: 'Machine Chest Press 10, Dumbbell Floor Press 10, Seated Dumbbell Shoulder Press 8 (free)',
  liftBenchHand:
    'Neutral-Grip Dumbbell Bench Press 6 (straight), Dumbbell Floor Press 6 (straight), Barbell Bench Press 5 (straight)',
  liftCloseBenchShoulder: 'Barbell Floor Press 5 (free)',
  liftCloseBenchChest:
    'Machine Chest Press 10, Dumbbell Floor Press 10, Seated Dumbbell Shoulder Press 8 (free)',
  liftCloseBenchElbow: 'Neutral-Grip Dumbbell Bench Press 6 (free)',
  liftCloseBenchHand: 'Neutral-Grip Dumbbell Bench Press 6 (straight)',
  liftPressShoulder: 'Landmine Press 6 (free), Neutral-Grip Dumbbell Bench Press 6 (free)',
  liftPressElbow:
    'Landmine Press 6 (free), Seated Dumbbell Shoulder Press 6 (free), Barbell Overhead Press 6 (free)',
  liftPressHand: 'Seated Dumbbell Shoulder Press 6 (straight), Landmine Press 6 (straight)',
  liftPressNeck: 'Barbell Overhead Press 5 (ahead)',
  liftPressChest: 'Seated Dumbbell Shoulder Press 6 (free), Landmine Press 6 (free)',
  liftPressBack: 'Seated Dumbbell Shoulder Press 6',
  /** "My shoulder hurts when I bench, but overhead is fine" */
  liftPressFine: 'Barbell Overhead Press 5, Seated Dumbbell Shoulder Press 6',

  liftPullShoulder: 'Chest-Supported Dumbbell Row 6 (free), Dumbbell Row 6 (free), Barbell Row 6 (free)',
  liftPullElbow: 'Machine Row 8 (free), Chest-Supported Dumbbell Row 8 (straps), Inverted Row 8 (free)',
  liftPullNeck: 'Lat Pulldown 8 (free), Chest-Supported Dumbbell Row 8 (free), Barbell Row 8 (free)',
  liftPullBack: 'Neutral-Grip Pull-Up 6, Lat Pulldown 6',
  liftPullHand: 'Neutral-Grip Pull-Up 6 (free)',
  liftRowShoulder: 'Barbell Row 6 (free), Dumbbell Row 8 (free)',
  liftRowElbow: 'Chest-Supported Dumbbell Row 8 (straps), Machine Row 8 (free), Barbell Row 8 (straps)',
  liftRowHand: 'Machine Row 8 (straps), Chest-Supported Dumbbell Row 8 (straps), Barbell Row 8 (straps)',
  liftRowNeck: 'Chest-Supported Dumbbell Row 8 (free), Machine Row 8 (free), Barbell Row 8 (free)',
  liftRowBack: 'Chest-Supported Dumbbell Row 6, Machine Row 6',
  liftDipElbow: 'Weighted Dip 6 (free), Dip 8 (free)',
  liftDipShoulder: 'Neutral-Grip Dumbbell Bench Press 6 (free), Dumbbell Floor Press 6 (free)',
} as const;
/**
 * The keys are read as a lift's name and a sore part joined without a gap, so their spelling is a
 * rule. For liftSquat and Knee, spareLifts builds "liftSquatKnee", and isSoreLift looks it up here
 * and narrows the string to this type. A pair that has no key, such as liftThrust and Shoulder,
 * adds nothing to the list, and a day left with fewer lifts than it began with becomes null.
 * liftPressFine is not found by joining: spareLifts names it itself when overhead feels fine. Each
 * key must also be a Movement, since the results are handed on as such.
 */
export type SoreLift = keyof typeof OF_SORE_LIFTS;
