/*
 * Lists single workouts as data, each a short text with an author and figures beside a plan in the
 * notation of plan.ts. The table does no work of its own: toEntries can turn a plan into template
 * entries, and only there are exercise codes looked up and films read. A misspelt code therefore
 * compiles, and throws once its plan is converted. Between them the workouts use every kind of
 * entry that a plan allows, so they also serve as examples of the notation.
 */
import type { AuthorName } from '../../account/authors.ts';
import type { PlannedEntry } from './plan.ts';

/**
 * A single workout has no weeks, so its plan is a plain list and not a function as in ProgramPlan.
 * None of the plans here carries a prescription: they name sets, targets and rests, and at most
 * warm-ups or a note. An exercise that should get heavier by a rule, or lighter in some weeks,
 * belongs in a program instead.
 */
export interface PublicWorkout {
  /**
   * Differs from workout to workout, and is not derived from the title: 'partner-medicine-ball' is
   * called "Throw It at the Floor". A title can thus be reworded without touching the slug. For
   * the two workouts with a film, the film has the same name as the slug, but it is a separate
   * string that leads to the files of the film. Renaming the slug doesn't rename those, and the
   * film must keep the name of its files.
   */
  slug: string;
  /**
   * A film repeats this title inside its entry, where toFilm uses it for the video and for the
   * circuit below it, so reword both together. Some titles also hold a number that the plan has to
   * keep: "One Kettlebell, Five Rounds" goes with 5 sets of each exercise and with a group that is
   * named "Five rounds".
   */
  title: string;
  /**
   * Often promises numbers that nothing compares with the plan, so check them after each change.
   * "Forty seconds of work, twenty of rest" belongs to 'twenty-minute-sweat', where 4 rounds of 5
   * exercises at 40 + 20 seconds make 1200 seconds, the twenty minutes of its title. In
   * 'core-in-ten' a round is four times 40 + 15 seconds and once 30 + 30, which is 280; two rounds
   * take 560 seconds, a little under the ten minutes. One more round would break either promise.
   */
  description: string;
  /**
   * Has the same type as the author of a program, so both tables draw on one set of names. A new
   * author has to be known to that type first.
   */
  author: AuthorName;
  /**
   * A fixed number written into the table, with underscores that only group the digits: 18_420 is
   * 18420. Nothing here counts it up. The values lie between 3_420 and 24_310.
   */
  views: number;
  /**
   * Also fixed, with one decimal at most. The values here run from 4.2 to 4.9, and the type itself
   * sets no bounds, so a slip such as 47 for 4.7 would compile.
   */
  rating: number;
  /**
   * The order of the list is the order of the workout. In supersets and circuits all exercises
   * have equally many sets and only the last names a rest: bench press 4 sets without, row 4 sets
   * with 120, so the pause follows the pair. A list of targets is as long as its sets, as with 5
   * and [1, 2, 3, 2, 1]; a shorter one would start over. In 'five-kilometres-easy' the groups get
   * the ids 1 and 3, because the run between them takes the second place, and the five entries are
   * ordered 0 to 4.
   */
  plan: readonly PlannedEntry[];
}

/** Workouts that all people can find in Discover. */
export const PUBLIC_WORKOUTS: readonly PublicWorkout[] = [
  {
    slug: 'first-day-at-the-gym',
    title: 'First Day at the Gym',
    description: 'Six machines that show you around. Nothing to set up, and nothing to drop.',
    author: 'maya',
    views: 18_420,
    rating: 4.8,
    plan: [
      {
        note: 'Before you begin',
        text: 'Choose a weight with which the last two repetitions are **hard, not ugly**.',
      },
      ['LEG.PRESS', 2, '10-12', 90],
      ['MACHINE.CHEST.PRESS', 2, '10-12', 90],
      ['LAT.PULLDOWN', 2, '10-12', 90],
      ['SEATED.LEG.CURL', 2, '12-15', 60],
      ['MACHINE.SHOULDER.PRESS', 2, '10-12', 60],
      ['PLANK', 2, '30s', 45],
    ],
  },
  {
    slug: 'push-and-pull-supersets',
    title: 'Push & Pull Supersets',
    description: 'Chest and back take turns, so you rest half as long and do as much.',
    author: 'theo',
    views: 12_960,
    rating: 4.7,
    plan: [
      {
        group: 'SUPERSET',
        name: 'Heavy pair',
        of: [
          ['BARBELL.BENCH.PRESS', 4, '6-8'],
          ['BARBELL.ROW', 4, '6-8', 120],
        ],
      },
      {
        group: 'SUPERSET',
        name: 'Up and down',
        of: [
          ['DUMBBELL.SHOULDER.PRESS', 3, '8-10'],
          ['LAT.PULLDOWN', 3, '10-12', 90],
        ],
      },
      {
        group: 'SUPERSET',
        name: 'Arms to finish',
        of: [
          ['DUMBBELL.CURL', 3, '10-12'],
          ['ROPE.PUSHDOWN', 3, '10-12', 60],
        ],
      },
    ],
  },
  {
    slug: 'kettlebell-circuit',
    title: 'One Kettlebell, Five Rounds',
    description: 'A single weight and a patch of floor. Go round five times.',
    author: 'ines',
    views: 9_310,
    rating: 4.6,
    plan: [
      {
        group: 'CIRCUIT',
        name: 'Five rounds',
        of: [
          ['KETTLEBELL.SWING', 5, 15],
          ['GOBLET.SQUAT', 5, 10],
          ['KETTLEBELL.PRESS', 5, 6],
          ['KETTLEBELL.CLEAN', 5, 6, 90],
        ],
      },
    ],
  },
  {
    slug: 'twenty-minute-sweat',
    title: 'Twenty-Minute Sweat',
    description: 'Forty seconds of work, twenty of rest. The timer counts, you move.',
    author: 'ines',
    views: 21_740,
    rating: 4.5,
    plan: [
      {
        group: 'INTERVAL',
        name: 'Four rounds',
        of: [
          ['JUMPING.JACK', 4, '40s', 20],
          ['BODYWEIGHT.SQUAT', 4, '40s', 20],
          ['MOUNTAIN.CLIMBER', 4, '40s', 20],
          ['PUSH-UP', 4, '40s', 20],
          ['HIGH.KNEES', 4, '40s', 20],
        ],
      },
    ],
  },
  {
    slug: 'your-way-full-body',
    title: 'Your Way Full Body',
    description: 'You decide which squat, which press and which row. The rest is planned.',
    author: 'maya',
    views: 7_080,
    rating: 4.4,
    plan: [
      {
        choice: 'A squat',
        of: ['BARBELL.SQUAT', 'GOBLET.SQUAT', 'HACK.SQUAT'],
        sets: 3,
        target: '8-10',
        rest: 120,
      },
      {
        choice: 'A press',
        of: ['BARBELL.BENCH.PRESS', 'DUMBBELL.BENCH.PRESS', 'MACHINE.CHEST.PRESS'],
        sets: 3,
        target: '8-10',
        rest: 90,
      },
      {
        choice: 'A row',
        of: ['DUMBBELL.ROW', 'SEATED.CABLE.ROW', 'T.BAR.ROW'],
        sets: 3,
        target: '8-10',
        rest: 90,
      },
      ['HANGING.KNEE.RAISE', 3, '10-15', 60],
    ],
  },
  {
    slug: 'watch-the-squat',
    title: 'Watch: The Squat',
    description: 'One movement, slowly. Watch it twice, then try it without weight.',
    author: 'theo',
    views: 5_230,
    rating: 4.9,
    plan: [
      {
        video: 'The squat',
        caption: 'Hips back, chest up, knees over the toes.',
        address: 'content://exercises/BODYWEIGHT.SQUAT.mp4',
      },
    ],
  },
  {
    slug: 'twelve-moves',
    title: 'Twelve Moves',
    description: 'Four minutes with a video that shows you what to do. Nothing to read, nothing to count.',
    author: 'ines',
    views: 22_410,
    rating: 4.8,
    plan: [{ film: 'twelve-moves', title: 'Twelve Moves', caption: 'Press play and train along.' }],
  },
  {
    slug: 'two-minutes-awake',
    title: 'Two Minutes Awake',
    description: 'Four exercises with a video, before the first coffee.',
    author: 'maya',
    views: 9_120,
    rating: 4.6,
    plan: [{ film: 'two-minutes-awake', title: 'Two Minutes Awake', caption: 'Press play and train along.' }],
  },
  {
    slug: 'heavy-singles',
    title: 'Heavy Singles',
    description: 'Work up to one heavy squat, one heavy bench press and one heavy deadlift.',
    author: 'theo',
    views: 6_650,
    rating: 4.6,
    plan: [
      ['BARBELL.SQUAT', 5, [5, 3, 2, 1, 1], 180, { warmups: 2 }],
      ['BARBELL.BENCH.PRESS', 5, [5, 3, 2, 1, 1], 180, { warmups: 2 }],
      ['BARBELL.DEADLIFT', 4, [3, 2, 1, 1], 210, { warmups: 2 }],
    ],
  },
  {
    slug: 'lunch-break-upper-body',
    title: 'Lunch-Break Upper Body',
    description: 'Two dumbbells, twenty-five minutes, and back at your desk.',
    author: 'maya',
    views: 10_120,
    rating: 4.5,
    plan: [
      ['DUMBBELL.BENCH.PRESS', 3, '8-12', 60],
      ['DUMBBELL.ROW', 3, '8-12', 60],
      ['LATERAL.RAISE', 3, '12-15', 45],
      ['HAMMER.CURL', 2, '10-12', 45],
      ['OVERHEAD.TRICEPS.EXTENSION', 2, '10-12', 45],
    ],
  },
  {
    slug: 'glutes-and-hamstrings',
    title: 'Glutes & Hamstrings',
    description: 'Everything that drives you forward, from heavy thrusts to light kicks.',
    author: 'ines',
    views: 16_870,
    rating: 4.8,
    plan: [
      ['BARBELL.HIP.THRUST', 4, '8-10', 120, { warmups: 1 }],
      ['DUMBBELL.ROMANIAN.DEADLIFT', 3, '8-10', 90],
      ['BULGARIAN.SPLIT.SQUAT', 3, '8-10', 90],
      ['CABLE.GLUTE.KICKBACK', 3, '12-15', 60],
      ['HIP.ABDUCTION', 3, '15-20', 45],
    ],
  },
  {
    slug: 'shoulders-like-boulders',
    title: 'Shoulders, All Three Parts',
    description: 'Front, side and back, in the order in which they tire.',
    author: 'theo',
    views: 8_440,
    rating: 4.5,
    plan: [
      ['BARBELL.OVERHEAD.PRESS', 4, '5-8', 150, { warmups: 2 }],
      ['ARNOLD.PRESS', 3, '8-10', 90],
      ['CABLE.LATERAL.RAISE', 3, '12-15', 60],
      ['REVERSE.FLY', 3, '12-15', 60],
      ['FACE.PULL', 3, '15-20', 60],
    ],
  },
  {
    slug: 'core-in-ten',
    title: 'Core in Ten',
    description: 'Ten minutes on a mat. Breathe out when it gets hard.',
    author: 'maya',
    views: 24_310,
    rating: 4.6,
    plan: [
      {
        group: 'INTERVAL',
        name: 'Two rounds',
        of: [
          ['PLANK', 2, '40s', 15],
          ['DEAD.BUG', 2, '40s', 15],
          ['SIDE.PLANK', 2, '40s', 15],
          ['BICYCLE.CRUNCH', 2, '40s', 15],
          ['HOLLOW.HOLD', 2, '30s', 30],
        ],
      },
    ],
  },
  {
    slug: 'five-kilometres-easy',
    title: 'Five Kilometres, Easy',
    description: 'Slow enough to talk all the way. That is the point.',
    author: 'ines',
    views: 4_980,
    rating: 4.3,
    plan: [
      {
        group: 'WARMUP',
        of: [
          ['LEG.SWING', 1, 10],
          ['HIGH.KNEES', 1, '30s'],
        ],
      },
      ['RUNNING', 1, '5km'],
      {
        group: 'COOLDOWN',
        of: [
          ['WALKING', 1, '5min'],
          ['CALF.STRETCH', 2, '30s'],
        ],
      },
    ],
  },
  {
    slug: 'run-walk-run',
    title: 'Run, Walk, Run',
    description: 'Two minutes each, eight times. Nobody needs to see how slow you are.',
    author: 'ines',
    views: 11_570,
    rating: 4.7,
    plan: [
      {
        group: 'INTERVAL',
        name: 'Eight rounds',
        of: [
          ['RUNNING', 8, '2min'],
          ['WALKING', 8, '2min'],
        ],
      },
    ],
  },
  {
    slug: 'pull-up-ladder',
    title: 'Pull-Up Ladder',
    description: 'From the first one to the tenth: hang, pull a little, pull more.',
    author: 'theo',
    views: 9_890,
    rating: 4.7,
    plan: [
      ['DEAD.HANG', 3, '30s', 60],
      ['ASSISTED.PULL-UP', 3, '6-8', 90],
      ['PULL-UP', 5, [1, 2, 3, 2, 1], 90],
      ['INVERTED.ROW', 3, '8-12', 60],
    ],
  },
  {
    slug: 'barbell-basics',
    title: 'Barbell Basics',
    description: 'Squat, press, pull. Learn three lifts, and skip the rest of the gym.',
    author: 'theo',
    views: 14_200,
    rating: 4.8,
    plan: [
      ['BARBELL.SQUAT', 3, 5, 180, { warmups: 2 }],
      ['BARBELL.BENCH.PRESS', 3, 5, 180, { warmups: 2 }],
      ['BARBELL.ROW', 3, 5, 150, { warmups: 1 }],
    ],
  },
  {
    slug: 'hotel-room',
    title: 'Hotel Room',
    description: 'No equipment, no jumping: the people below you will sleep on.',
    author: 'maya',
    views: 8_760,
    rating: 4.4,
    plan: [
      {
        group: 'CIRCUIT',
        name: 'Three rounds',
        of: [
          ['PUSH-UP', 3, '8-15'],
          ['BODYWEIGHT.REVERSE.LUNGE', 3, 12],
          ['PIKE.PUSH-UP', 3, '6-10'],
          ['SINGLE.LEG.GLUTE.BRIDGE', 3, 10],
          ['PLANK.SHOULDER.TAP', 3, 20, 60],
        ],
      },
    ],
  },
  {
    slug: 'arms-race',
    title: 'Arms Race',
    description: 'Curls against pushdowns. Everybody wins.',
    author: 'theo',
    views: 13_050,
    rating: 4.5,
    plan: [
      {
        group: 'SUPERSET',
        of: [
          ['EZ.BAR.CURL', 4, '8-10'],
          ['SKULL.CRUSHER', 4, '8-10', 75],
        ],
      },
      {
        group: 'SUPERSET',
        of: [
          ['INCLINE.DUMBBELL.CURL', 3, '10-12'],
          ['CABLE.OVERHEAD.TRICEPS.EXTENSION', 3, '10-12', 60],
        ],
      },
      {
        group: 'SUPERSET',
        of: [
          ['CABLE.HAMMER.CURL', 2, '12-15'],
          ['TRICEPS.PUSHDOWN', 2, '12-15', 45],
        ],
      },
    ],
  },
  {
    slug: 'morning-mobility',
    title: 'Morning Mobility',
    description: 'Eight minutes between the bed and the coffee.',
    author: 'ines',
    views: 19_640,
    rating: 4.9,
    plan: [
      ['CAT.COW', 1, 10],
      ['WORLDS.GREATEST.STRETCH', 1, 6],
      ['HIP.FLEXOR.STRETCH', 2, '30s'],
      ['DOWNWARD.DOG', 2, '30s'],
      ['THORACIC.ROTATION', 1, 8],
      ['CHILDS.POSE', 1, '60s'],
    ],
  },
  {
    slug: 'back-that-holds',
    title: 'A Back That Holds',
    description: 'For people who sit all day, and notice.',
    author: 'maya',
    views: 15_330,
    rating: 4.8,
    plan: [
      ['BIRD.DOG', 2, 10, 30],
      ['BACK.EXTENSION', 3, '10-12', 60],
      ['CHEST.SUPPORTED.ROW', 3, '10-12', 75],
      ['FACE.PULL', 3, '12-15', 60],
      ['FARMERS.CARRY', 3, '40s', 60],
    ],
  },
  {
    slug: 'olympic-taster',
    title: 'Olympic Taster',
    description: 'Clean, jerk and snatch with an empty bar. Speed comes before weight.',
    author: 'theo',
    views: 3_420,
    rating: 4.2,
    plan: [
      ['HANG.CLEAN', 4, 3, 120, { notes: 'Jump the bar up; the arms only guide it.' }],
      ['PUSH.PRESS', 4, 3, 120],
      ['SNATCH', 5, 2, 150],
      ['FRONT.SQUAT', 3, 5, 150],
    ],
  },
  {
    slug: 'rowing-pyramid',
    title: 'Rowing Pyramid',
    description: 'One minute, two, three, two, one. The middle is where it happens.',
    author: 'ines',
    views: 4_110,
    rating: 4.4,
    plan: [
      {
        group: 'INTERVAL',
        name: 'Pyramid',
        of: [['ROWING', 5, ['1min', '2min', '3min', '2min', '1min'], 60]],
      },
    ],
  },
  {
    slug: 'bands-only',
    title: 'Bands Only',
    description: 'Fits into a coat pocket, and your shoulders will still know about it.',
    author: 'maya',
    views: 6_290,
    rating: 4.3,
    plan: [
      ['BAND.SQUAT', 3, '15-20', 45],
      ['BAND.ROW', 3, '12-15', 45],
      ['BAND.CHEST.FLY', 3, '12-15', 45],
      ['BAND.PULL.APART', 3, '15-20', 45],
      ['BANDED.SIDE.STEP', 2, 12, 45],
    ],
  },
  {
    slug: 'leg-day-long',
    title: 'Leg Day, the Long One',
    description: 'Sixty minutes. Plan nothing with stairs afterwards.',
    author: 'theo',
    views: 12_010,
    rating: 4.6,
    plan: [
      ['BARBELL.SQUAT', 4, '6-8', 180, { warmups: 2 }],
      ['ROMANIAN.DEADLIFT', 3, '8-10', 120],
      ['LEG.PRESS', 3, '10-12', 120],
      ['WALKING.LUNGE', 3, 12, 90],
      ['LYING.LEG.CURL', 3, '10-12', 60],
      ['STANDING.CALF.RAISE', 4, '12-15', 60],
    ],
  },
  {
    slug: 'partner-medicine-ball',
    title: 'Throw It at the Floor',
    description: 'A heavy ball, a bad day, fifteen minutes.',
    author: 'ines',
    views: 5_760,
    rating: 4.7,
    plan: [
      {
        group: 'CIRCUIT',
        name: 'Four rounds',
        of: [
          ['MEDICINE.BALL.SLAM', 4, 12],
          ['WALL.BALL', 4, 12],
          ['BURPEE', 4, 8],
          ['RUSSIAN.TWIST', 4, 20, 75],
        ],
      },
    ],
  },
  {
    slug: 'stretch-after-anything',
    title: 'Stretch After Anything',
    description: 'Six stretches that fit behind any workout.',
    author: 'maya',
    views: 17_980,
    rating: 4.7,
    plan: [
      ['STANDING.QUAD.STRETCH', 2, '30s'],
      ['STANDING.HAMSTRING.STRETCH', 2, '30s'],
      ['FIGURE.FOUR.STRETCH', 2, '30s'],
      ['DOORWAY.CHEST.STRETCH', 2, '30s'],
      ['SHOULDER.CROSS.BODY.STRETCH', 2, '30s'],
      ['CHILDS.POSE', 1, '60s'],
    ],
  },
];
