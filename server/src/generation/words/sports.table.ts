const TURN = [
  'MEDICINE.BALL.ROTATIONAL.THROW',
  'CABLE.WOODCHOPPER',
  'DUMBBELL.WOODCHOPPER',
  'BAND.WOODCHOPPER',
];
/** What the sport adds to is a strong lift. */
export const STRONG_LEGS = ['BARBELL.SQUAT', 'TRAP.BAR.DEADLIFT', 'GOBLET.SQUAT', 'BODYWEIGHT.SQUAT'];
const SIDEWAYS = ['DUMBBELL.LATERAL.LUNGE', 'LATERAL.LUNGE'];
const ONE_LEG_BENT = ['SINGLE.LEG.ROMANIAN.DEADLIFT', 'BODYWEIGHT.SINGLE.LEG.DEADLIFT'];
const STEP = ['STEP.UP', 'BODYWEIGHT.SPLIT.SQUAT'];
const CALVES = ['SINGLE.LEG.DUMBBELL.CALF.RAISE', 'SINGLE.LEG.CALF.RAISE'];
const SQUAT = ['LEG.PRESS', 'GOBLET.SQUAT', 'BODYWEIGHT.SQUAT'];
const HINGE = ['ROMANIAN.DEADLIFT', 'DUMBBELL.ROMANIAN.DEADLIFT', 'BODYWEIGHT.GOOD.MORNING'];
const BRIDGE = ['BARBELL.HIP.THRUST', 'DUMBBELL.HIP.THRUST', 'DUMBBELL.GLUTE.BRIDGE', 'KETTLEBELL.SWING'];
const SPLIT_SQUAT = ['BULGARIAN.SPLIT.SQUAT', 'SPLIT.SQUAT', 'BODYWEIGHT.SPLIT.SQUAT'];
const PULL = ['LAT.PULLDOWN', 'BAND.LAT.PULLDOWN', 'PULL-UP', 'DUMBBELL.ROW', 'TABLE.ROW'];

/**
 * What a sport asks of the body, beside what makes everybody strong. Of each line the first exercise is taken that the
 * equipment allows.
 */
export const SPORTS: readonly (readonly [words: RegExp, needs: readonly (readonly string[])[]])[] = [
  [
    /\b(?:padel|tennis|badminton|pickleball|racquetball|golf\w*|baseball|softball|cricket|throw(?:ing)? (?:harder|farther|further))\b/,
    [TURN, SIDEWAYS, ['SINGLE.ARM.CABLE.ROW', 'DUMBBELL.ROW', 'BAND.ROW']],
  ],
  [
    /\b(?:runners?|marathon|half[- ]marathon|ultra ?marathon|triathl\w+|ironman|\d+ ?k(?= (?:race|run|time|training)\b|$|[,.;])|run faster|better at running|for (?:my )?(?:running|runs)|trail running)\b/,
    [STRONG_LEGS, ONE_LEG_BENT, CALVES, STEP],
  ],
  [
    /\bhik(?:e|es|ing)\b|\btrek\w*|\bmountaineer\w*/,
    [STRONG_LEGS, STEP, CALVES, ['REVERSE.LUNGE', 'BODYWEIGHT.REVERSE.LUNGE']],
  ],
  [
    /\b(?:ski|skiing|skiers?|snowboard\w*|(?:ice |roller )?skat(?:ing|ers?)|surf\w*)\b/,
    [STRONG_LEGS, SIDEWAYS, ['WALL.SIT'], STEP],
  ],
  [
    /\b(?:soccer|football|rugby|hockey|basketball|handball|volleyball|lacrosse|futsal|ultimate frisbee)\b/,
    [['BROAD.JUMP'], STRONG_LEGS, ONE_LEG_BENT, SIDEWAYS],
  ],
  [
    /\bposture\b/,
    [
      ['FACE.PULL', 'BAND.FACE.PULL', 'REVERSE.FLY', 'PRONE.W.RAISE'],
      ['SEATED.CABLE.ROW', 'BAND.ROW', 'DUMBBELL.ROW', 'DOORWAY.ROW'],
      ['CABLE.EXTERNAL.ROTATION', 'BAND.EXTERNAL.ROTATION', 'SIDE.LYING.EXTERNAL.ROTATION'],
    ],
  ],
  [/\bstrong knees\b/, [STEP, BRIDGE, CALVES]],
  [/\bankles\b/, [CALVES, ['TIBIALIS.RAISE'], ONE_LEG_BENT]],
  [
    /\b(?:spartan|obstacle|tough mudder|hyrox|firefighters?|military(?! press)|army(?! crawl)|police)\b/,
    [['PULL-UP', 'LAT.PULLDOWN', 'TABLE.ROW'], ['FARMERS.CARRY', 'BEAR.CRAWL'], STEP],
  ],
  [
    /\b(?:swimm(?:ing|ers?)|kayak\w*|canoe\w*|paddl\w+)\b/,
    [PULL, ['CABLE.EXTERNAL.ROTATION', 'BAND.EXTERNAL.ROTATION', 'SIDE.LYING.EXTERNAL.ROTATION']],
  ],
  [/\b(?:cyclists?|for (?:my )?cycling|road bike|mountain bik\w+)\b/, [STRONG_LEGS, ONE_LEG_BENT, STEP]],
  [
    /\b(?:punch\w*|(?:kick)?box(?:ing|ers?)|mma|martial arts|judo|karate|bjj|jiu[- ]jitsu|wrestling|muay thai|(?:let|blow|burn|work)(?:ing)? off (?:some )?steam|hit something|stressed|(?:i'm|im|i am|so|very|really|feel(?:ing)?) angry|rage)\b/,
    [['MEDICINE.BALL.SLAM', 'KETTLEBELL.SWING', 'BURPEE'], TURN, ['PUSH-UP']],
  ],
  [
    /\b(?:(?:make it|something|a) fun|fun (?:workout|session|stuff)|something (?:new|different|fresh)|mix (?:it|things) up|surprise me|same (?:old )?(?:boring )?(?:stuff|things?|routine|workouts?)|variety)\b/,
    [
      ['KETTLEBELL.SWING', 'MEDICINE.BALL.SLAM'],
      ['RENEGADE.ROW', 'DUMBBELL.ROW'],
    ],
  ],
  [/\bhandstands?\b/, [['WALL.WALK'], ['PIKE.PUSH-UP'], ['HANDSTAND.HOLD']]],
  [
    /\b(?:medicine|med|slam) ?balls?\b/,
    [['WALL.BALL'], ['MEDICINE.BALL.CHEST.PASS'], ['MEDICINE.BALL.SLAM']],
  ],
  // What others wish for is a part of a muscle.
  [
    /\bupper (?:chest|pecs)\b/,
    [
      ['INCLINE.BARBELL.BENCH.PRESS', 'INCLINE.DUMBBELL.BENCH.PRESS', 'DECLINE.PUSH-UP'],
      ['INCLINE.DUMBBELL.FLY', 'INCLINE.DUMBBELL.BENCH.PRESS'],
    ],
  ],
  [
    /\b(?:side|lateral|medial|middle) (?:delts?|shoulders?)\b/,
    [
      ['LATERAL.RAISE', 'RESISTANCE.BAND.LATERAL.RAISE'],
      ['CABLE.LATERAL.RAISE', 'LEANING.LATERAL.RAISE'],
    ],
  ],
  [/^(?!.*\b(?:back|lats?|posture)\b).*\btraps\b/, [['BARBELL.SHRUG', 'DUMBBELL.SHRUG']]],
  [
    /\blower (?:chest|pecs)\b/,
    [
      ['CHEST.DIP', 'DECLINE.DUMBBELL.BENCH.PRESS', 'INCLINE.PUSH-UP'],
      ['CABLE.CROSSOVER', 'DUMBBELL.FLY'],
    ],
  ],
  [/\blower abs\b/, [['LYING.LEG.RAISE'], ['REVERSE.CRUNCH'], ['DEAD.BUG']]],
  [
    /\bstrong ?m[ae]n\b/,
    [['TRAP.BAR.DEADLIFT', 'BARBELL.DEADLIFT', 'DUMBBELL.DEADLIFT'], ['PUSH.PRESS'], ['FARMERS.CARRY']],
  ],
  [
    /\b(?:abs|core) with (?:a )?(?:weights?|plates?|cables?)\b|\b(?:weighted|loaded) (?:abs|core)\b/,
    [['CABLE.CRUNCH'], ['CABLE.WOODCHOPPER', 'DUMBBELL.WOODCHOPPER'], ['DUMBBELL.SIDE.BEND']],
  ],
  [/\b(?:rear delts?|rear shoulders?)\b/, [['FACE.PULL', 'BAND.FACE.PULL'], ['REVERSE.FLY']]],
  [
    /\b(?:inner thighs?|adductors)\b/,
    [['SUMO.SQUAT', 'BODYWEIGHT.SUMO.SQUAT'], SIDEWAYS, ['HIP.ADDUCTION', 'SIDE.LYING.INNER.THIGH.RAISE']],
  ],
  [/\bobliques\b/, [['SIDE.PLANK'], TURN, ['RUSSIAN.TWIST'], ['SIDE.PLANK.HIP.DIP']]],
  // What a day has most of comes first.
  [
    /\bfocus on biceps\b/,
    [
      ['BARBELL.CURL', 'DUMBBELL.CURL', 'BAND.CURL'],
      ['PREACHER.CURL', 'INCLINE.DUMBBELL.CURL', 'CONCENTRATION.CURL'],
    ],
  ],
  [
    /\bfocus on triceps\b/,
    [
      ['TRICEPS.PUSHDOWN', 'TRICEPS.KICKBACK', 'BAND.PUSHDOWN'],
      ['SKULL.CRUSHER', 'BENCH.DIP'],
    ],
  ],
  [/\bfocus on (?:glutes?|hips|butt)\b/, [BRIDGE, SPLIT_SQUAT]],
  [/\b(?:glutes?|butt)\b/, [BRIDGE]],
  [/\bfocus on quads?\b/, [SQUAT, SPLIT_SQUAT]],
  [/\bfocus on hamstrings?\b/, [HINGE, ['SEATED.LEG.CURL', 'DUMBBELL.LEG.CURL', 'HAMSTRING.WALKOUT']]],
  [/\bfocus on (?:legs?|lower body)\b/, [SQUAT, HINGE]],
  [
    /\bfocus on (?:back|lats)\b/,
    [
      ['LAT.PULLDOWN', 'BAND.LAT.PULLDOWN', 'CHEST.SUPPORTED.ROW', 'DOORWAY.ROW'],
      ['DUMBBELL.ROW', 'BAND.ROW'],
    ],
  ],
  [
    /\bfocus on (?:chest|pecs)\b/,
    [['DUMBBELL.BENCH.PRESS', 'DUMBBELL.FLOOR.PRESS'], ['INCLINE.DUMBBELL.BENCH.PRESS']],
  ],
  [
    /\bfocus on (?:shoulders?|delts)\b/,
    [
      ['DUMBBELL.SHOULDER.PRESS', 'RESISTANCE.BAND.SHOULDER.PRESS'],
      ['LATERAL.RAISE', 'RESISTANCE.BAND.LATERAL.RAISE'],
    ],
  ],
];
