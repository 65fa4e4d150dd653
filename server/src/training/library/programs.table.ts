/*
 * Holds the training programs as data, with small helpers that work out how a lift changes from
 * week to week. A program maps the letters of its pattern to functions, and calling one with a
 * week gives that day in the short form of plan.ts. heavy and wave build the main lifts; eased
 * then goes over the whole day and lightens the rest, relying on the deload mark that both leave
 * in a light week. Nothing is kept between calls, so a week can be asked for in any order. Weeks
 * count from 1, which puts the light ones at 4, 8 and 12.
 */
import type { ProgramResource } from '@corvanta/shared/src/training/programs/ProgramResource';
import type { ExercisePrescription } from '@corvanta/shared/src/training/progression/progressionEntry';
import { roundTo } from '@corvanta/shared/src/units/numberText';
import type { AuthorName } from '../../account/authors.ts';
import type { PlannedEntry, PlannedExercise, Target } from './plan.ts';
import { toDocument } from '../../utils/toDocument.ts';

export interface ProgramPlan {
  /**
   * Also the key into PROGRAM_FITS. That table accepts any string as a key, so a slug renamed in
   * only one place causes no compile error.
   */
  slug: string;
  title: string;
  description: string;
  level: string;
  tags?: readonly string[];
  author: AuthorName;
  views: number;
  rating: number;
  /**
   * The two programs with light weeks run for 12 and 8 weeks, multiples of four, so both end on a
   * light one.
   */
  weeks: number;
  /** A sign for each day of the week: one of `days`, or "-" for rest. */
  pattern: string;
  /** What is done on a day, counted from week 1. */
  days: Readonly<Record<string, (week: number) => DayPlan>>;
  /** Lines that begin with "# " are headings, with "- " items of a list. */
  about: string;
  /**
   * The entries have no programResourceId, and bring a displayOrder that need not follow the list:
   * the first resource of 'three-days-strong' has 2, the second has 1.
   */
  resources?: readonly Omit<ProgramResource, 'programResourceId'>[];
  /** Some authors don't number their weeks and days. */
  isUnnumbered?: boolean;
  /** The author plans a break after so many weeks. */
  breakAfterWeeks?: number;
}

/**
 * Only the title is required. Since a day is made by a function of the week, its description can
 * change with the week just as its plan can.
 */
export interface DayPlan {
  title: string;
  description?: string;
  /** "Workout" unless told otherwise. */
  type?: 'Cardio' | 'ActiveRecovery';
  /** A day without a plan is done without the app's lead. */
  plan?: readonly PlannedEntry[];
}

/**
 * heavy spreads this into a new object to add the deload mark, so the shared one stays unchanged.
 */
const linear: ExercisePrescription = { rule: 'linear' };
/**
 * Nothing compares these bounds with the target of the sets, so '8-12' and double(8, 12) have to
 * be changed together.
 */
const double = (minReps: number, maxReps: number): ExercisePrescription => ({
  rule: 'double',
  minReps,
  maxReps,
});

/** Every fourth week is lighter, and counts for nothing. */
const isDeload = (week: number) => week % 4 === 0;

/**
 * A light week ignores the number of sets asked for: 4 sets of 5 become 2 sets of 5, with 120
 * seconds of rest instead of 180 and no warm-ups. The deload mark tells eased that this lift has
 * been dealt with.
 */
const heavy = (code: string, week: number, sets: number, reps: Target): PlannedExercise =>
  isDeload(week)
    ? [code, 2, reps, 120, { prescription: { ...linear, deload: true } }]
    : [code, sets, reps, 180, { prescription: linear, warmups: 2 }];

/** Shares of the training max, and the repetitions that they are lifted for, in turns of four weeks. */
const WAVES: readonly [percents: number[], reps: number[]][] = [
  [
    [0.65, 0.75, 0.85],
    [5, 5, 5],
  ],
  [
    [0.7, 0.8, 0.9],
    [3, 3, 3],
  ],
  [
    [0.75, 0.85, 0.95],
    [5, 3, 1],
  ],
  [
    [0.4, 0.5, 0.6],
    [5, 5, 5],
  ],
];

/**
 * A share of the training max, added once for each full turn of four weeks.
 */
const WAVE_RISE = 0.025;

/** Each wave is a little higher than the one before it. */
function wave(code: string, week: number): PlannedExercise {
  // Week 1 takes the first row, week 4 the last, and week 5 the first again. There must be four
  // rows with the light one last, or they drift apart from isDeload, which does its own counting.
  // The fallback satisfies the type of an index that might miss; whole weeks from 1 on never reach
  // it.
  const [percents, reps] = WAVES[(week - 1) % WAVES.length] ?? [[0.65], [5]];
  const deload = isDeload(week);
  // Weeks 1 to 3 add nothing and weeks 5 to 7 add 0.025, so the 0.95 of week 3 is 0.975 in week 7.
  // Light weeks stay at 0.4 to 0.6, however far the program has come.
  const rise = deload ? 0 : WAVE_RISE * Math.floor((week - 1) / WAVES.length);
  // Rounded because sums of binary fractions, such as 0.65 + 0.025, can come out with stray
  // digits.
  const trainingMaxPercents = percents.map((share) => roundTo(share + rise, 3));
  const prescription: ExercisePrescription = {
    rule: 'percentTrainingMax',
    trainingMaxPercents,
    ...(deload && { deload }),
  };
  // The repetitions go in as a list, one target for each set: week 3 gives 5, 3 and 1 beside the
  // shares 0.75, 0.85 and 0.95. Both lists of a row must therefore be equally long.
  return [code, reps.length, reps, 180, { prescription }];
}

/** In a light week everything is light: half of the sets, with less weight. */
const eased = (week: number, plan: readonly PlannedExercise[]): readonly PlannedExercise[] =>
  isDeload(week)
    ? plan.map((exercise): PlannedExercise => {
        // The rest needs a value here, because the new tuple below has to fill that place before
        // it can add options.
        const [code, sets, target, rest = 0, more] = exercise;
        const { prescription } = more ?? {};
        // heavy and wave have already lightened their own lifts. Without this line the 2 sets of a
        // light squat would be halved again to 1, and a light wave would lose its third set.
        if (prescription?.deload) return exercise;
        // Rounding up keeps a single set from vanishing: 3 sets become 2, and 1 stays 1. Spreading
        // a missing prescription adds nothing, so such an exercise gets the deload mark alone. The
        // options are built anew, and notes or warm-ups don't pass into a light week.
        return [code, Math.ceil(sets / 2), target, rest, { prescription: { ...prescription, deload: true } }];
      })
    : plan;

/**
 * Each letter of a pattern needs a function under the same letter in days, which the types don't
 * check. A letter may stand more than once in a pattern, and then means the same workout.
 */
export const PROGRAMS: readonly ProgramPlan[] = [
  {
    slug: 'three-days-strong',
    title: 'Three Days Strong',
    description: 'Three full-body days a week, with a day of rest after each. For your first months.',
    level: 'Beginner',
    author: 'maya',
    views: 42_300,
    rating: 4.9,
    weeks: 6,
    pattern: 'A-B-A--',
    days: {
      // Comes on the first and the fifth day of 'A-B-A--', with B between them. The three weighted
      // lifts carry a rule for progress; the plank has none and stays at 30 seconds.
      A: () => ({
        title: 'Full Body A',
        plan: [
          ['GOBLET.SQUAT', 3, '8-12', 90, { prescription: double(8, 12) }],
          ['DUMBBELL.BENCH.PRESS', 3, '8-12', 90, { prescription: double(8, 12) }],
          ['SEATED.CABLE.ROW', 3, '8-12', 90, { prescription: double(8, 12) }],
          ['PLANK', 2, '30s', 45],
        ],
      }),
      B: () => ({
        title: 'Full Body B',
        plan: [
          ['DUMBBELL.ROMANIAN.DEADLIFT', 3, '8-12', 90, { prescription: double(8, 12) }],
          ['DUMBBELL.SHOULDER.PRESS', 3, '8-12', 90, { prescription: double(8, 12) }],
          ['LAT.PULLDOWN', 3, '8-12', 90, { prescription: double(8, 12) }],
          ['GLUTE.BRIDGE', 2, '12-15', 45],
        ],
      }),
    },
    about: `# Who it is for
You have trained a little or not at all, and want to know what to do when you walk in.

# What you need
- Dumbbells
- A cable machine
- Three free hours a week

# How it goes on
When you reach the upper end of a range in all sets, take the next heavier weight.`,
    resources: [
      {
        title: 'How a goblet squat looks',
        resourceType: 'ExternalLink',
        url: 'https://example.com/goblet-squat',
        access: 'Free',
        displayOrder: 2,
      },
      {
        title: 'Shopping list for the first month',
        resourceType: 'Resource',
        contentDocumentId: 'three-days-strong-food',
        contentTipTapJson: toDocument(`Food for four weeks of training, and two recipes to begin with.

# Every week
- Eggs, yoghurt or tofu for the mornings
- Rice, potatoes or bread
- Two kinds of vegetables that you really eat
- Fruit for the way to the gym

# Once, for the whole month
- Oats and nuts
- Frozen vegetables for late evenings
- Salt, oil and one spice that you like

# Before you train
Eat something light an hour or two before. A banana is enough.

# After you have trained
= chicken-broccoli-rice
= sheet-pan-salmon`),
        access: 'Free',
        displayOrder: 1,
      },
      {
        title: 'Call the coach',
        resourceType: 'ExternalLink',
        url: 'tel:+4612345678',
        access: 'Free',
        displayOrder: 3,
      },
      {
        title: 'The next six weeks',
        resourceType: 'ExternalLink',
        url: 'https://example.com/next',
        access: 'Paid',
        displayOrder: 4,
      },
    ],
  },
  {
    slug: 'twelve-weeks-to-heavy',
    title: 'Twelve Weeks to Heavy',
    description: 'Four days a week, a little more on the bar each time, and a light week when you need one.',
    level: 'Intermediate',
    author: 'theo',
    views: 35_840,
    rating: 4.8,
    weeks: 12,
    pattern: 'SB-DP--',
    days: {
      // eased wraps the whole day, main lift included. An ordinary week has 4 heavy sets and 3 of
      // each other exercise; in weeks 4, 8 and 12 everything is down to 2.
      S: (week) => ({
        title: 'Squat',
        plan: eased(week, [
          heavy('BARBELL.SQUAT', week, 4, 5),
          ['LEG.PRESS', 3, '8-10', 120],
          ['LYING.LEG.CURL', 3, '10-12', 75],
          ['STANDING.CALF.RAISE', 3, '12-15', 60],
        ]),
      }),
      B: (week) => ({
        title: 'Bench',
        plan: eased(week, [
          heavy('BARBELL.BENCH.PRESS', week, 4, 5),
          ['DUMBBELL.ROW', 3, '8-10', 90],
          ['CHEST.DIP', 3, '6-10', 90],
          ['FACE.PULL', 3, '12-15', 60],
        ]),
      }),
      // The heavy lift has one set fewer than on the other three days. A light week still gives 2,
      // since heavy fixes that number itself.
      D: (week) => ({
        title: 'Deadlift',
        plan: eased(week, [
          heavy('BARBELL.DEADLIFT', week, 3, 5),
          ['FRONT.SQUAT', 3, '6-8', 120],
          ['BACK.EXTENSION', 3, '10-12', 60],
          ['HANGING.LEG.RAISE', 3, '8-12', 60],
        ]),
      }),
      P: (week) => ({
        title: 'Press',
        plan: eased(week, [
          heavy('BARBELL.OVERHEAD.PRESS', week, 4, 5),
          ['PULL-UP', 3, '5-10', 120],
          ['INCLINE.DUMBBELL.BENCH.PRESS', 3, '8-10', 90],
          ['LATERAL.RAISE', 3, '12-15', 60],
        ]),
      }),
    },
    about: `# The idea
Four lifts, each once a week, heavy. Everything else is there to help them.

# The weeks
Three weeks go up, the fourth is light. Don't skip the light one: it is when you grow.

# When you miss a set
Stay at the weight for the next time. Miss it three times and take a tenth off.

# Before you start
- You can squat, bench and deadlift with good form
- You sleep most nights
- You have a rack with safety bars, and use them`,
  },
  {
    slug: 'training-max-waves',
    title: 'Training Max Waves',
    description:
      'Heavier and fewer for three weeks, then a light one. All of it follows from one number for each lift.',
    level: 'IntermediateAdvanced',
    author: 'theo',
    views: 21_070,
    rating: 4.7,
    weeks: 8,
    pattern: 'S-B-D-P',
    days: {
      // Unlike heavy, wave plans no warm-ups. The squat goes 5, 5, 5 in week 1, then 3, 3, 3, then
      // 5, 3, 1. Week 4 keeps three sets at low shares, while the other exercises drop from 3 sets
      // to 2.
      S: (week) => ({
        title: 'Squat',
        plan: eased(week, [
          wave('BARBELL.SQUAT', week),
          ['ROMANIAN.DEADLIFT', 3, '8-10', 120],
          ['PLANK', 3, '45s', 60],
        ]),
      }),
      B: (week) => ({
        title: 'Bench',
        plan: eased(week, [
          wave('BARBELL.BENCH.PRESS', week),
          ['BARBELL.ROW', 3, '8-10', 90],
          ['DUMBBELL.CURL', 3, '10-12', 60],
        ]),
      }),
      // The knee raise aims for exactly 12 and not for a range. eased hands targets on as they are
      // and lowers only the sets.
      D: (week) => ({
        title: 'Deadlift',
        plan: eased(week, [
          wave('BARBELL.DEADLIFT', week),
          ['LEG.PRESS', 3, '10-12', 120],
          ['HANGING.KNEE.RAISE', 3, 12, 60],
        ]),
      }),
      P: (week) => ({
        title: 'Press',
        plan: eased(week, [
          wave('BARBELL.OVERHEAD.PRESS', week),
          ['CHIN-UP', 3, '5-8', 120],
          ['TRICEPS.PUSHDOWN', 3, '10-12', 60],
        ]),
      }),
    },
    about: `# Your training max
Nine tenths of what you could lift once today. The app proposes it from your workouts, and you may change it.

# The wave
Five repetitions, then three, then five, three and one. The fourth week is for your joints.`,
  },
  {
    slug: 'engine-room',
    title: 'Engine Room',
    description: 'Four weeks of intervals. The work gets longer, the breaks do not.',
    level: 'Universal',
    author: 'ines',
    views: 18_650,
    rating: 4.6,
    weeks: 4,
    pattern: 'L-S-C--',
    days: {
      // The rounds grow from 4 in week 1 to 7 in week 4, while each bout stays at 2 minutes and
      // each rest at 60 seconds. That is 24 minutes at first and 42 at the end. Both exercises
      // need the same number of sets, or the last rounds would be incomplete.
      L: (week) => ({
        title: 'Long Intervals',
        plan: [
          {
            group: 'INTERVAL',
            name: 'Row and ride',
            of: [
              ['ROWING', 3 + week, '2min', 60],
              ['CYCLING', 3 + week, '2min', 60],
            ],
          },
        ],
      }),
      // Here the 4 rounds stay and the work grows, from 25 seconds in week 1 to 40 in week 4,
      // against 20 seconds of rest. With three exercises that makes 9 minutes at first and 12 at
      // the end. The same sum stands in all three lines, so change them together.
      S: (week) => ({
        title: 'Short Intervals',
        plan: [
          {
            group: 'INTERVAL',
            name: 'All out',
            of: [
              ['BURPEE', 4, `${20 + week * 5}s`, 20],
              ['KETTLEBELL.SWING', 4, `${20 + week * 5}s`, 20],
              ['JUMP.ROPE', 4, `${20 + week * 5}s`, 20],
            ],
          },
        ],
      }),
      // From 3 rounds in week 1 to 6 in week 4. Only the last exercise names a rest, which puts
      // the 90 seconds at the end of a round and none within it.
      C: (week) => ({
        title: 'Against the Clock',
        plan: [
          {
            group: 'CIRCUIT',
            name: 'Rounds',
            of: [
              ['THRUSTER', 2 + week, 10],
              ['PULL-UP', 2 + week, 5],
              ['BOX.JUMP', 2 + week, 10, 90],
            ],
          },
        ],
      }),
    },
    about: `# How hard
When the timer says work, you should not be able to tell a story. When it says rest, you should want to.

# If you have no rower
Any machine will do, and so will a hill.`,
  },
  {
    slug: 'run-and-lift',
    title: 'Run & Lift',
    description: 'Two runs and two short strength days a week, for runners who want to stay in one piece.',
    level: 'Intermediate',
    author: 'ines',
    views: 15_420,
    rating: 4.7,
    weeks: 6,
    pattern: 'ARM-BL-',
    days: {
      // Takes no week: both strength days stay the same for six weeks, and only the runs get
      // longer.
      A: () => ({
        title: 'Strength for Runners A',
        plan: [
          ['BULGARIAN.SPLIT.SQUAT', 3, '6-8', 90],
          ['SINGLE.LEG.CALF.RAISE', 3, '10-12', 45],
          ['SIDE.PLANK', 2, '30s', 30],
        ],
      }),
      B: () => ({
        title: 'Strength for Runners B',
        plan: [
          ['SINGLE.LEG.ROMANIAN.DEADLIFT', 3, '6-8', 90],
          ['STEP.UP', 3, '8-10', 60],
          ['DEAD.BUG', 2, 10, 30],
        ],
      }),
      // 12 minutes in week 1 and 22 in week 6, which toMeasurements turns into 720 and 1320
      // seconds. Neither entry names a rest, so the walk follows directly.
      R: (week) => ({
        title: 'Tempo Run',
        type: 'Cardio',
        plan: [
          ['RUNNING', 1, `${10 + week * 2}min`],
          ['WALKING', 1, '5min'],
        ],
      }),
      // There is no plan and so there are no sets. The minutes stand only in the text: 45 in week
      // 1, 70 in week 6.
      L: (week) => ({
        title: 'Long Run',
        type: 'Cardio',
        description: `${40 + week * 5} minutes, slow enough to talk.`,
      }),
      // The stretches leave out the rest, which then counts as 0 and adds no REST value to their
      // sets.
      M: () => ({
        title: 'Easy Legs',
        type: 'ActiveRecovery',
        plan: [
          ['HIP.FLEXOR.STRETCH', 2, '30s'],
          ['CALF.STRETCH', 2, '30s'],
          ['PIGEON.POSE', 2, '45s'],
        ],
      }),
    },
    about: `# The runs
The tempo run is led by the app. For the long one you only need shoes: do it, and tick it off.

# The lifting
Short and heavy. It won't make you slower.`,
  },
  {
    slug: 'anywhere-at-all',
    title: 'Anywhere at All',
    description: 'Twelve workouts without equipment. Do the next one whenever you have half an hour.',
    level: 'Universal',
    tags: ['Inspired'],
    author: 'maya',
    views: 27_990,
    rating: 4.5,
    weeks: 4,
    pattern: 'UCL',
    isUnnumbered: true,
    days: {
      // 'UCL' has three signs and no day of rest, which over 4 weeks makes the twelve workouts
      // that the description promises. Push-ups grow from 3 sets to 6, and the other two exercises
      // stay at 3.
      U: (week) => ({
        title: 'Upper Body',
        plan: [
          ['PUSH-UP', 2 + week, '8-15', 60],
          ['PIKE.PUSH-UP', 3, '5-10', 60],
          ['SUPERMAN', 3, 12, 45],
        ],
      }),
      // Only the plank grows here, and by its time instead of its sets: 30 seconds in week 1, 45
      // in week 4.
      C: (week) => ({
        title: 'Core',
        plan: [
          ['PLANK', 3, `${25 + week * 5}s`, 30],
          ['V.UP', 3, '8-12', 45],
          ['RUSSIAN.TWIST', 3, 20, 45],
        ],
      }),
      // The squats gain a set each week, from 3 to 6, as the push-ups do on the first day.
      L: (week) => ({
        title: 'Legs',
        plan: [
          ['BODYWEIGHT.SQUAT', 2 + week, '15-20', 60],
          ['BODYWEIGHT.LUNGE', 3, 12, 60],
          ['WALL.SIT', 3, '40s', 45],
        ],
      }),
    },
    about: `# No calendar
These workouts have an order, but no days. Miss a week, and nothing is lost.`,
  },
  {
    slug: 'summer-build',
    title: 'Summer Build',
    description: 'Eight weeks of muscle with a week off in the middle, because you will take one anyway.',
    level: 'Intermediate',
    author: 'theo',
    views: 24_110,
    rating: 4.6,
    weeks: 8,
    pattern: 'PLS-PL-',
    breakAfterWeeks: 4,
    days: {
      // P and L stand twice in 'PLS-PL-', S once. On each of the three days the first lift alone
      // has a rule for progress, with the bounds of its own range. No day looks at the week, so
      // the weeks before and after the break are planned alike.
      P: () => ({
        title: 'Push',
        plan: [
          ['INCLINE.BARBELL.BENCH.PRESS', 3, '6-10', 120, { prescription: double(6, 10) }],
          ['MACHINE.SHOULDER.PRESS', 3, '8-12', 90],
          ['CABLE.CROSSOVER', 3, '10-15', 60],
          ['ROPE.PUSHDOWN', 3, '10-15', 60],
        ],
      }),
      L: () => ({
        title: 'Pull',
        plan: [
          ['LAT.PULLDOWN', 3, '6-10', 120, { prescription: double(6, 10) }],
          ['T.BAR.ROW', 3, '8-12', 90],
          ['REVERSE.PEC.DECK', 3, '12-15', 60],
          ['PREACHER.CURL', 3, '8-12', 60],
        ],
      }),
      // The squat rests for 150 seconds, longer than any other exercise of this program.
      S: () => ({
        title: 'Legs',
        plan: [
          ['HACK.SQUAT', 3, '6-10', 150, { prescription: double(6, 10) }],
          ['SEATED.LEG.CURL', 3, '8-12', 90],
          ['LEG.EXTENSION', 3, '10-15', 60],
          ['SEATED.CALF.RAISE', 3, '12-15', 60],
        ],
      }),
    },
    about: `# The week off
After four weeks there is a break. Swim, sleep, eat ice cream. Then take up where you were.`,
  },
  {
    slug: 'strong-after-fifty',
    title: 'Strong After Fifty',
    description: 'Two calm days a week that keep you on your feet, with everything explained at length.',
    level: 'Beginner',
    author: 'maya',
    views: 19_730,
    rating: 4.9,
    weeks: 8,
    pattern: 'A--B-M-',
    days: {
      // No exercise of this program has a rule for progress and no day uses the week, so all eight
      // weeks are planned alike. 'A--B-M-' leaves two free days between this workout and the next.
      A: () => ({
        title: 'Stand Up',
        plan: [
          ['CHAIR.SQUAT', 3, '8-12', 90],
          ['SEATED.CABLE.ROW', 3, '10-12', 90],
          ['WALL.PUSH-UP', 3, '8-12', 60],
          ['BODYWEIGHT.CALF.RAISE', 2, 15, 45],
        ],
      }),
      // The carry aims for a time, so its sets get a duration and no repetitions, unlike the
      // exercises around it.
      B: () => ({
        title: 'Carry On',
        plan: [
          ['LEG.PRESS', 3, '10-12', 90],
          ['LAT.PULLDOWN', 3, '10-12', 90],
          ['FARMERS.CARRY', 3, '30s', 75],
          ['BIRD.DOG', 2, 8, 30],
        ],
      }),
      // Three ways to write a target meet here: '20min' becomes 1200 seconds, the plain 10 becomes
      // repetitions, and '30s' stays at 30 seconds.
      M: () => ({
        title: 'A Walk and a Stretch',
        type: 'ActiveRecovery',
        plan: [
          ['WALKING', 1, '20min'],
          ['CAT.COW', 1, 10],
          ['DOORWAY.CHEST.STRETCH', 2, '30s'],
        ],
      }),
    },
    about: `# Why lift at all
From forty on we lose a little muscle every year, and with it the stairs, the shopping bags and the good balance. It comes back at any age. It only takes longer to notice.

# Is it safe for me?
Ask your doctor first if you have had heart trouble, a new joint or a fall. Most people hear a yes, and a number to keep in mind.

# How it should feel
- The last two repetitions are work
- Nothing is sharp
- The day after, you feel that you did something
- Two days after, you don't

# When something hurts
Leave that exercise out and do the others. Pain that stays for a week wants somebody to look at it.

# Balance
The carries and the standing exercises train it without saying so. Keep a wall within reach in the first weeks.

# Food
A palm of fish, eggs, beans or meat with each meal is enough. You need no powder.

# After the eight weeks
Begin again, a little heavier. Many people have been doing this program for years.`,
  },
];
