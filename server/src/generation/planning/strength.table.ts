/*
 * Holds the choices for heavy days and for goals such as a first pull-up or a skill, as ordered
 * lists of movement names. The lifts and what goes beside them come first: the type of a lift and
 * the list of all lifts are drawn from that table, and several heavy days reuse its rows, so it
 * has to stand above them when the module loads. The later tables pair patterns for words or
 * exercise codes with movements. Some patterns overlap: "handstand push-up" fits the plain
 * handstand row too, and LEG.CURL also fits CURL$, so the narrower row stands ahead for whoever
 * takes the first match.
 */
import { DAYS, type Movement } from './movements.table.ts';
import { DIPS, PULL_UPS, PUSH_UPS } from '../words/firsts.table.ts';

/** What makes each lift stronger, the most important first. */
export const BESIDE = {
  liftSquat: ['hinge', 'moreLegs', 'legCurl', 'lunge', 'calves', 'crunch'],
  liftDead: ['row', 'moreLegs', 'legCurl', 'fromAbove', 'lunge', 'hold', 'curl'],
  liftBench: ['incline', 'closeBench', 'overhead', 'triceps', 'lateral', 'rear', 'fly'],
  liftPress: ['row', 'incline', 'lateral', 'triceps', 'rear', 'curl', 'pressLow', 'hold'],
  liftThrust: ['hinge', 'squat', 'lunge', 'legCurl', 'sideOfHip', 'backOfHip', 'calves'],
  liftDip: ['incline', 'triceps', 'fly', 'lateral', 'otherTriceps'],
  liftSnatch: ['snatchPull', 'frontSquat', 'hold', 'crunch', 'side'],
  liftClean: ['frontSquat', 'cleanPull', 'hold', 'crunch', 'side'],
  liftCloseBench: ['incline', 'triceps', 'fly', 'otherTriceps', 'lateral'],
  liftRow: ['fromAbove', 'curl', 'otherRow', 'rear', 'otherCurl'],
  liftPull: ['row', 'curl', 'afterPullUps', 'otherCurl', 'rear', 'otherRow'],
} as const satisfies Partial<Record<Movement, readonly Movement[]>>;
/**
 * The table is checked with "satisfies" and not given a declared type, so this stays the union of
 * just the keys written there; a declared Partial Record would widen it to every Movement. A new
 * key becomes a Lift at once, and then needs more than its row: spareLifts takes its exercise name
 * from MOVEMENTS, and for a sore part that it strains it looks for a joined key such as
 * liftRowElbow among the sore lifts. Without that key, a day of this one lift has no spared form.
 */
export type Lift = keyof typeof BESIDE;
/**
 * Object.keys gives plain strings, and the cast holds because the table is a literal with no other
 * keys. They come in the order written, from liftSquat to liftPull. spareLifts goes through all of
 * them, and not only the lifts of the day, to tell what must be left out: on a day of liftBench
 * alone, a sore shoulder that liftPress would strain puts liftPress in "without" as well, so that
 * it can be kept from coming back beside the bench.
 */
export const LIFTS = Object.keys(BESIDE) as Lift[];

/** "Heavy upper body" names no lift, and every coach knows which are meant. "Bench, then arms" tells what comes behind it. */
export const HEAVY_DAYS: readonly (readonly [
  parts: string,
  lifts: readonly Lift[],
  beside: readonly Movement[],
])[] = [
  ['pull', ['liftDead'], ['liftPull', 'row', 'afterPullUps', 'curl', 'rear', 'otherCurl']],
  ['back', ['liftDead'], ['liftPull', 'row', 'afterPullUps', 'rear', 'curl', 'otherCurl']],
  ['back,BICEPS', ['liftPull'], ['row', 'curl', 'afterPullUps', 'otherCurl', 'rear']],
  ['BICEPS', [], ['curl', 'row', 'otherCurl', 'fromAbove']],
  ['upper', ['liftBench', 'liftPull'], ['row', 'overhead', 'curl', 'triceps', 'rear']],
  ['push', ['liftBench'], BESIDE.liftBench],
  ['chest', ['liftBench'], ['incline', 'fly', 'closeBench', 'triceps']],
  ['chest,TRICEPS', ['liftBench'], ['incline', 'triceps', 'fly', 'otherTriceps', 'closeBench']],
  ['chest,back', ['liftBench', 'liftPull'], ['row', 'incline', 'afterPullUps', 'fly']],
  ['TRICEPS', [], ['triceps', 'incline', 'fly', 'otherTriceps', 'closeBench']],
  ['arms', [], ['curl', 'triceps', 'otherCurl', 'otherTriceps']],
  ['shoulders', ['liftPress'], ['lateral', 'rear', 'overhead', 'cuff']],
  ['shoulders,arms', ['liftPress'], ['lateral', 'curl', 'triceps', 'rear', 'otherCurl', 'otherTriceps']],
  ['legs,shoulders', ['liftSquat', 'liftPress'], ['hinge', 'lateral', 'legCurl', 'rear', 'calves']],
  ['lower', ['liftSquat'], BESIDE.liftSquat],
  ['legs', ['liftSquat'], BESIDE.liftSquat],
  ['QUADS', ['liftSquat'], ['lunge', 'squat', 'legExtension', 'stepUp', 'crunch']],
  ['HAMSTRINGS', [], ['hinge', 'legCurl', 'thrust', 'hold', 'backOfHip']],
  ['core', [], DAYS.core],
  ['GLUTES_AND_HIPS', ['liftThrust'], BESIDE.liftThrust],
  ['GLUTES_AND_HIPS,legs', ['liftThrust'], BESIDE.liftThrust],
  ['whole', ['liftSquat', 'liftBench'], ['row', 'hinge', 'overhead', 'hold', 'fromAbove', 'lunge']],
];
/**
 * Both ends are anchored, so only the plain names fit: liftSquat does, liftSquatKnee and liftPull
 * do not. That is why spareLifts tests the lifts it was given and not the spared ones. One match
 * is enough to make it a leg day, and if the sore part is one of the arms, the care is then
 * CARE_OF_ARMS, before a sore hand on a bench day is even considered. A new leg lift has to be
 * added here by hand. The sports table exports a pattern of the same name that fits no name
 * beginning with "lift", so the import decides which is meant.
 */
export const OF_LEGS = /^lift(?:Squat|Dead|Thrust|Snatch|Clean)$/;

/** What leads to the first one, and to more of them. */
export const COUNTED = [
  {
    begins: PULL_UPS.words,
    codes: /^(?:PULL|CHIN)-UP$/,
    parts: /^(?:whole|pull|back|upper)$/,
    first: ['helpedPullUp', 'loweredPullUp', 'row', 'fromAbove', 'curlOnly', 'hang'],
    more: ['pullUp', 'helpedPullUp', 'row', 'curlOnly', 'rear', 'hang'],
  },
  {
    begins: PUSH_UPS.words,
    codes: /^PUSH-UP$/,
    parts: /^(?:whole|push|chest|upper)$/,
    first: ['easyPushUp', 'kneePushUp', 'rowAnywhere', 'hold', 'bridge'],
    more: ['fullPushUp', 'lighterPushUp', 'rowAnywhere', 'hold', 'bridge'],
  },
  {
    begins: DIPS.words,
    codes: /^DIP$/,
    parts: /^(?:whole|push|chest|upper|TRICEPS|chest,TRICEPS)$/,
    first: ['helpedDip', 'press', 'incline', 'triceps', 'otherTriceps'],
    more: ['dipOften', 'helpedDip', 'incline', 'triceps', 'fly'],
  },
] as const;

/** Before a record, it is done fresh, and little else tires for it. */
export const BEFORE_RECORD: readonly Movement[] = ['pullUp', 'row', 'legRaise', 'hold', 'hang'];

/** Whoever is sore in an arm keeps the rest of it strong for their skill. */
export const SORE_SKILL: readonly Movement[] = [
  'barRow',
  'hollow',
  'oneLegFree',
  'bridgeOneLeg',
  'side',
  'skillPistol',
];

/** What takes months to learn is done fresh, and then what makes strong for it. */
export const SKILLS: readonly (readonly [
  words: RegExp,
  learns: readonly Movement[],
  can?: readonly [code: string, movements: readonly Movement[]],
])[] = [
  [
    /\bmuscle[- ]?ups?\b/i,
    ['skillHighPull', 'barDip', 'loweredPullUp', 'barRow', 'legRaise', 'hollow', 'pullUpOften'],
    ['MUSCLE-UP', ['skillMuscleUp', 'pullUpOften', 'barRow', 'chinUp', 'legRaise', 'hollow']],
  ],
  [/\bhand ?stand push/i, ['skillHandstand', 'pike', 'overhead', 'lateral', 'hollow', 'shoulderTap']],
  [
    /\bhand ?stands?\b|\bhacer el pino\b/i,
    ['skillHandstand', 'wallWalk', 'pike', 'hollow', 'shoulderTap', 'fullPushUp', 'side'],
  ],
  [/\bfront lever/i, ['skillLever', 'pullUpOften', 'barRow', 'legRaise', 'hollow', 'chinUp']],
  [/\bplanche\b/i, ['skillPlanche', 'leanPushUp', 'barDip', 'legRaise', 'pike', 'hollow', 'fullPushUp']],
  [/\bpistols?\b/i, ['skillPistol', 'oneLegFree', 'bridgeOneLeg', 'hollow', 'side']],
];

/** What isn't lifted heavy, and is named all the same: "squats, then lunges and calves" */
export const BESIDE_THEM: readonly (readonly [codes: RegExp, movement: Movement])[] = [
  [/LUNGE|SPLIT\.SQUAT/, 'lunge'],
  [/STEP\.?-?UP/, 'stepUp'],
  [/ROMANIAN|GOOD\.MORNING/, 'hinge'],
  [/LEG\.PRESS|HACK/, 'moreLegs'],
  [/LEG\.CURL/, 'legCurl'],
  [/LEG\.EXTENSION/, 'legExtension'],
  [/CALF/, 'calves'],
  [/INCLINE.*PRESS/, 'incline'],
  [/SHOULDER\.PRESS/, 'overhead'],
  [/FLY$|CROSSOVER/, 'fly'],
  [/LATERAL\.RAISE/, 'lateral'],
  [/PULLDOWN$/, 'fromAbove'],
  [/ROW$/, 'row'],
  [/FACE\.PULL/, 'rear'],
  [/CURL$/, 'curl'],
  [/PUSHDOWN|SKULL|TRICEPS/, 'triceps'],
];
