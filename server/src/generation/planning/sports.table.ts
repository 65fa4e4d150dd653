import type { Movement } from './movements.table.ts';

type Movements = readonly Movement[];
const list = (...movements: readonly Movement[]) => movements;

/** What makes somebody strong for their sport, the most important first. */
export const SPORTS: readonly (readonly [sport: string, who: string, needs: Movements])[] = [
  // Every step is done on one leg, and the calves bear most of it.
  [
    'running|marathon|triathlon|iron ?man|(?:first )?\\d+ ?k(?! run)|(?:trail |5k |10k )?race|the hills|hik(?:e|ing)|trek(?:king)?|mountains|correr|marat[oó]n|carrera',
    "hiker|i hike|runners?(?! knee|')|i run(?! (?:an?|out|my own)\\b)|i(?:'m| am) running(?! (?:late|low|out)\\b)",
    list('squat', 'hinge', 'oneLeg', 'calfOnOne', 'side', 'sideOfHip'),
  ],
  // The back holds still for hours.
  [
    'cycling|biking|ciclismo|rowing',
    'cyclist|ciclista|i cycle|rower(?= at (?!home|work|the|my)| for (?!\\d))|i row',
    list('squat', 'hinge', 'oneLeg', 'row', 'side', 'trunk'),
  ],
  // The thighs burn, and the knees are held from the side.
  [
    'ski(?:ing)?|snowboard(?:ing)?|skating|esqu[ií]\\w*',
    'skier|i ski',
    list('squat', 'hinge', 'sideLunge', 'oneLeg', 'side', 'calfOnOne'),
  ],
  // All of it comes from the hips, through the trunk.
  [
    'golf|tennis(?! elbow)|p[aá]del|pickleball|squash|badminton',
    "golfer(?!'?s)|off the tee|(?:my|golf) swing",
    list('squat', 'chop', 'hinge', 'openBook', 'row', 'press', 'sideOfHip'),
  ],
  // A throw begins in the legs, and the shoulder has to stop it.
  [
    'baseball|softball|cricket|javelin',
    'pitcher|bowler|i (?:pitch|bowl)|throw (?:harder|faster|further)',
    list('throw', 'squat', 'row', 'chop', 'hinge', 'cuff'),
  ],
  // They pull enough, and need what keeps the shoulders straight.
  [
    'climbing(?! (?:the )?stairs)|bouldering|escalada',
    'climber|i climb|escalador\\w*',
    list('press', 'oneLeg', 'rear', 'overhead', 'hinge', 'hold'),
  ],
  [
    'swimming|surf(?:ing)?|kayaking|paddling|nataci[oó]n',
    'swimmer|surfer|i swim|i surf',
    list('pulldown', 'press', 'squat', 'row', 'trunk', 'rear'),
  ],
  // Half of it is running, and the other half pushes, pulls and carries.
  [
    '(?:fire ?fight(?:er|ing)|fire|police|army|military)(?: fitness)?(?: (?:test|exam|selection|academy|training))?|fitness (?:test|exam)|selection|boot ?camp',
    'bomber[oa]s?|oposiciones',
    list('squat', 'stepUp', 'carry', 'row', 'press', 'hinge', 'trunk'),
  ],
  ['hyrox', 'hyrox', list('sledPush', 'squat', 'row', 'lunge', 'carry', 'press')],
  [
    'rugby|football|soccer|f[uú]tbol|hurling|camogie|gaa|lacrosse|hockey|netball|basketball|volleyball|handball|judo|bjj|mma|boxing|wrestling|(?:my )?sport',
    'boxer|footballer|futbolista',
    list('squat', 'press', 'row', 'hinge', 'side', 'oneLeg', 'carry'),
  ],
];

/** "For my marathon", "marathon in ten weeks" */
const FOR =
  '(?:for|back (?:to|into)|better at|play|para|volver a)(?: (?:the|my|an?|half|trail|local|playing))*';
const LATER =
  '(?: \\w+)? (?:(?:in|en) (?:\\d+|an?\\b|[a-z]{3,})|next|season|trials|try-?outs|coming|player|(?:\\d|two|three|four|five)(?: times|x)|on \\w+day)';
const PREPARES = 'pre-?season|try-?outs|(?:in|en) (?:\\d+|[a-z]{3,6}) (?:weeks|months|semanas|meses)';
export const NAMED_SPORTS = SPORTS.map(
  ([sport, who, needs]) =>
    [
      new RegExp(
        `\\b(?:${FOR} (?:${sport})|(?:${sport})${LATER}|${who})\\b|^(?=.*\\b(?:${PREPARES})\\b).*\\b(?:${sport})\\b`,
        'i',
      ),
      needs,
    ] as const,
);

const REST = list('loosenBack', 'stretchSeat');
const LOOSE = list('rollBackOfLegs', ...REST, 'stretchCalves', 'rollCalves', 'lightHinge');

export const DAYS_OF_SPORT = {
  /** High and fast, then strong: tired legs learn neither. */
  power: list('jump', 'squat', 'throw', 'hinge', 'calfOnOne', 'oneLeg', 'side'),
  /** Whoever plays needs the arms and the trunk for it as well. */
  powerOfAll: list('jump', 'powerClean', 'liftSquat', 'liftBench', 'liftPull', 'hinge', 'side'),
  speed: list('sprint', 'jumpUp', 'oneLeg', 'bridgeOnOne', 'calfOnOne', 'side'),
  /** Whoever trains or plays tomorrow jumps a little, and leaves the legs alone. */
  quick: list('jump', 'throw', 'lightSquat', 'press', 'trunk', 'swingUp', 'row'),
  quickOutside: list('jumpUp', 'pushUp', 'row', 'overhead', 'trunk'),
  /** The day before a match or a race, all is moved and nothing gets tired. */
  fresh: list('lightBridge', 'trunk', 'onAllFours', 'openHips', 'stretchHips', 'kneelingSide', ...REST),
  mild: list('row', 'lightSquat', 'press', 'openHips', 'onAllFours', 'stretchHips', 'loosenBack'),
  /** What a match, a ride or a race has made stiff. */
  loose: list('rollLegs', 'openHips', 'stretchHips', 'stretchBackOfLegs', ...LOOSE),
  /** Runners' knees and heels grow strong by what strains them, done with care. */
  runnersKnee: list('hinge', 'sideOfHip', 'calfOnOne', 'side', 'bridgeOneLeg'),
  runnersHeel: list('squat', 'hinge', 'calfHeld', 'sideOfHip', 'side', 'legCurl'),
  hipsAndCore: list('lightBridge', 'trunk', 'sideOfHip', 'side', 'onAllFours', 'crunch'),
  upper: list('press', 'row', 'overhead', 'pulldown', 'rear', 'curl', 'triceps'),
  core: list('trunk', 'side', 'hold'),
  /** Whoever climbs tomorrow grips nothing today. */
  gripFree: list('squatHigh', 'pressUpright', 'legCurl', 'trunk', 'sideOfHip', 'calfOnOne'),
  /** A kettlebell lies in the hands, and a bar on the hips. */
  gripFreeWithBells: list('squatHeld', 'splitSquat', 'bridgeOneLeg', 'trunk', 'calfOnOne', 'side'),
  hardCore: list('hollow', 'side', 'bicycle'),
  gripFreeWithBar: list('splitSquat', 'thrust', 'trunk', 'calfOnOne', 'side', 'legCurl'),
  /** Whoever ran far yesterday spares the thighs, and makes strong what holds the hips. */
  runnersNext: list('hinge', 'sideOfHip', 'side', 'stepUp', 'trunk', 'row'),
  /** All that somebody can do, less what is tired. */
  around: list(
    'squat',
    'row',
    'press',
    'hinge',
    'lunge',
    'legCurl',
    'overhead',
    'straightArms',
    'fly',
    'lateral',
  ),
  rounds: list('drive', 'sitUp', 'raiseHips', 'leap', 'step'),
  /** Three minutes in the ring are hard on the lungs, and on what holds the guard up. */
  boxing: list('bag', 'rope', 'burpee', 'push', 'leap', 'hold'),
  /** Before a round of golf, the back has to turn. */
  looseBack: list('rollBack', 'loosenBack', 'openHips', 'turnLying', 'stretchHips', 'twist', 'stretchSeat'),
} as const;

export const CONTEST =
  /\b(?:match|game|race|run|marathon|triathlon|tournament|rugby|football|hurling|camogie|hockey|netball|tennis|p[aá]del|squash|golf|ride|basketball|softball|pickleball|volleyball|futsal|(?:5|five)[- ]?a[- ]?side|sparring|recital|open workout|practice|training|(?:kick)?boxing|muay thai|intervals|regatta|partido|carrera)\b/i;
/** All of these are done with the legs. */
export const DID =
  /\b(?:ran|run|sprint\w*|cycled|rode|ride|hiked?|played(?! (?:\d+ holes|golf|a round))|cross ?fit|bjj|match|game|race|marathon|football|rugby|hurling|squats?|squatted|sentadillas?|lunges|partido|did \d+ ?k)\b|\bcorr(?:í|i\b)/i;
export const LEGS_ARE_TIRED =
  /\b(?:legs|quads|piernas)\b[^.,]{0,12} (?:heavy|tired|dead|toast|cooked|wrecked|destroyed|sore|cansadas|cargadas|muertas)\b|\b(?:wrecked|destroyed|killed) my (?:legs|quads)\b/i;

const IS_TIRED =
  '(?:sore|tired|pumped|dead|toast|fried|cooked|wrecked|destroyed|smoked|trashed|shot|ripped|raw|shredded|killing me)';
const tired = (part: string, why = `(?:${IS_TIRED}|did)`) =>
  new RegExp(`\\b(?:(?:${part})(?: \\w+){0,3}? ${IS_TIRED}|${why}(?: from| my)? (?:${part}))\\b`, 'i');
export const OF_LEGS = /^(?:squat|hinge|lunge|leg|bridge|calf|bend|leap|step|raise|swing)/;
const OF_HANDS = /^(?!leg|bridge|calf|drive|sitUp|raise|leap|step|trunk|side|hold)/;
const OF_SHOULDERS = /^(?:row|press|overhead|straight|lateral|fly|swing|push|pull)/;
/** What can be tired, which movements need it, and which pain is nothing but that. */
export const TIRED = {
  /** "Did whole body yesterday" makes nobody sore all over. */
  all: tired('everything|everywhere|all over|whole body', IS_TIRED),
  grip: new RegExp(
    `\\b(?:no|nothing)\\b[^.,]*\\bgrip|\\b(?:grip|forearms?|fingers?)\\b[^.,]* ${IS_TIRED}\\b`,
    'i',
  ),
  parts: [
    [tired('legs?|quads?|hamstrings?|glutes?'), OF_LEGS, /^(?:Thigh|Hamstring)/],
    [tired('hands?|palms?|skin|fingers?|grip|forearms?'), OF_HANDS, /^Hand/],
    [tired('arms?|biceps|triceps'), /^(?:row|press|overhead|push|pull|straight)/],
    [tired('shoulders?|delts'), OF_SHOULDERS],
    [tired('chest|pecs?'), /^(?:press|fly|push|incline)/, /^Chest/],
    [tired('back(?! (?:from|to|in|into|at|home)\\b)|lats'), /^(?:row|hinge|straight|swing|pull)/],
    [tired('abs|core|stomach'), /^(?:trunk|side|hold|sitUp)$/, /^Abdominal/],
  ] satisfies readonly (readonly [RegExp, strained: RegExp, pain?: RegExp])[],
};

/** For whoever has nothing to lift. */
type Others = Partial<Record<Movement, Movement>>;
export const WITHOUT_WEIGHTS: Others = {
  squat: 'oneLeg',
  hinge: 'bridgeOnOne',
  press: 'pushUp',
  row: 'lowRow',
};
