import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { normalizeExerciseNameCanonical } from '@corvanta/shared/src/exercises/search/searchWords';
import { MUSCLE_BUCKETS, type MuscleBucket } from '@corvanta/shared/src/optim/muscleBuckets';
import type { OptimSplit } from '@corvanta/shared/src/optim/types';
import type { WorkoutWishes } from '@corvanta/shared/src/optim/workoutWishes';
import { NOTHING_HEAVY } from './changeEffort.ts';
import { findMeaning, findMeanings, type Rule } from './findMeanings.ts';
import { fitToGear } from './fitToGear.ts';
import { BENCH, NO_HIGH_RACK, PIECES, readGear } from './readGear.ts';
import { STRETCHED } from './stretched.table.ts';
import { STAY_SEATED, STAY_UPRIGHT } from './sayings.table.ts';
import { findUnwantedNames, isRefusedAt, TROUBLE } from './refusals.ts';
import { isOnFloor } from './isOnFloor.ts';
import { isSeated } from './isSeated.ts';
import { mainBucketOf, mainGroupOf } from './mainMuscle.ts';
import { toKnownWords } from './toKnownWords.ts';

/** What a description asks for, as far as it says so. */
export interface RequestWords {
  wishes: Partial<WorkoutWishes>;
  split: OptimSplit | null;
  buckets: MuscleBucket[];
  /** Single muscles: "triceps" are not just any part of the arms. */
  muscleGroups: string[];
  /** A session that is nothing but this. */
  kind: 'cardio' | 'mobility' | null;
  wanted: Exercise[];
  /** "Only squats": nothing else belongs to them. */
  isAll: boolean;
  /** "5x5" beside named exercises: so many sets of so many repetitions of each. */
  scheme: string | null;
  /** "Then chest accessories": the named exercises aren't all. */
  hasMore: boolean;
  unwanted: Exercise[];
  /** What the names of other exercises must not hold either: "no lunges" means reverse lunges, too. */
  unwantedNames: string[];
}

const SPLITS: readonly Rule<OptimSplit>[] = [
  [/\bsquat (?:day|session|workout)\b/, 'lower'],
  [/(?<!\b(?:and|&) )\bbench(?: press)? (?:day|session|workout)\b/, 'push'],
  [/(?<!\b(?:and|&) )\bdeadlift (?:day|session|workout)\b/, 'pull'],
  [/\bpush\b(?! ?-?ups?\b)/, 'push'],
  [/\bpull\b(?! ?-?ups?\b)/, 'pull'],
  [/\b(?:lower body|legs?|lower(?=$|[,.;]| (?:day|workout|session|today|but|and)\b))\b/, 'lower'],
  [/\b(?:upper body|upper(?=$|[,.;]| (?:day|workout|session|today|but|and)\b))\b/, 'upper'],
  [/\b(?:full|whole|total)[ -]body\b/, 'fullBody'],
];
const BUCKETS: readonly Rule<MuscleBucket>[] = [
  [/\b(?:chest|pecs?)\b/, 'chest'],
  [
    /\b(?:lats?|posture|(?<!\blower )back(?! (?:squat|from|to|after|in|on)\b)|traps(?! (?:is|are|feel|get)\b))\b/,
    'back',
  ],
  [/\b(?:shoulders?|delts?|posture)\b/, 'shoulders'],
  [/\b(?:arms?|biceps?|triceps?|forearms?)\b/, 'arms'],
  [/\b(?:legs?|glutes?|hips|butt|booty|quads?|hamstrings?|calves)\b/, 'legs'],
  [/\b(?:core|abs?(?! (?:roller|wheel)\b)|lower back)\b/, 'core'],
];
const MUSCLE_GROUPS: readonly Rule<string>[] = [
  [/\bbiceps?\b/, 'BICEPS'],
  [/\btriceps?\b/, 'TRICEPS'],
  [/\bforearms?\b/, 'FOREARMS'],
  [/^(?!.*\b(?:back|lats?|posture)\b).*\btraps(?! (?:is|are|feel|get)\b)/, 'TRAPEZIUS'],
  [/\b(?:glutes?|hips|butt|booty)\b/, 'GLUTES_AND_HIPS'],
  [/\bquads?\b/, 'QUADS'],
  [/\bhamstrings?\b/, 'HAMSTRINGS'],
  [/\bcalves\b/, 'CALVES_SHINS'],
];
const KINDS: readonly Rule<NonNullable<RequestWords['kind']>>[] = [
  [
    /\b(?:yoga(?! (?:mat|ball)\b)|stretch(?:es|ing)?|mobility|flexib(?:ility|le)|loosen(?: up)?|limber up|(?:rest|recovery) (?:day|session|workout)|active recovery|fall asleep|(?:can't|cannot|to) sleep|relax|unwind|calm down|move (?:gently|a (?:bit|little)|around)|gentle movement)\b|\b(?:energi[sz]er?|wake me up|(?:to|a|quick|morning) wake[- ]?up|wind(?:ing)? down|before bed)\b|^(?!.*\b(?:lift|train|work(?: ?out)?|exercise|weights)\b).*\b(?:tight|stiff(?:ness)?|loose)\b/,
    'mobility',
  ],
  [
    /^(?!.*(?<!\blos(?:e|ing) )\b(?:weights|lift(?:ing)?)\b).*\b(?:cardio|endurance|(?<!\b(?:when i|from|after|since|before|without|no|for|school) )(?:run|running|jog|jogging)(?! (?:faster|better)))\b/s,
    'cardio',
  ],
];
const STRENGTH = /\b(?:strength|strong(?:er)?(?! (?:core|abs|bones|knees)\b)|heavy)\b/g;
const GENTLE = /\bgentle\b/;
const GOALS: readonly Rule<NonNullable<WorkoutWishes['goal']>>[] = [
  [/\bpowerlifting\b/, 'powerlifting'],
  [/\bolympic\b/, 'olympic'],
  [new RegExp(STRENGTH, ''), 'strength'],
  [/\b(?:muscle|hypertrophy|size|mass)\b/, 'bodybuilding'],
  [/\b(?:tone|toned|fat|lean|belly|conditioning|weight loss|los(?:e|ing) weight)\b/, 'muscleTone'],
];
const GROUPINGS: readonly Rule<WorkoutWishes['grouping']>[] = [
  [/\bsupersets?\b/, 'supersets'],
  [/\b(?:circuits?|\d+ rounds|hiit|tabata|emom|amrap|metcon|conditioning)\b/, 'circuits'],
];
/** "…, 40 min" is for all of it, and tells of no exercise how it is done. */
const ONLY_TIME = /(?<=^\D*), ?\d+ ?-?min\w*\.?\s*$/i;
export const hasCounts = (prompt: string) => /[\d\n]/.test(prompt.replace(ONLY_TIME, ''));

const LONGEST_MINUTES = 180;
const LONGEST_HOURS = 3; // more are those of somebody's sleep or work
const SHORTEST_MINUTES = 10;

export function readMinutes(text: string): number | undefined {
  const [, wholeHours, further] =
    /\b(\d|an?) ?-?h(?:ours?|rs?)?(?: and)? ?(\d{1,2})(?! ?(?:kg|lb|x|reps|sets))\b/.exec(text) ?? [];
  const minutes = further
    ? (Number(wholeHours) || 1) * 60 + Number(further) // "1 hour 15 min", "1h15"
    : /(\d+)\s*-?\s*min/.exec(text)?.[1];
  const hours = [...text.matchAll(/(\d+(?:\.\d+)?)\s*-?\s*(?:h\b|hours?)/g)]
    .map(([, count]) => Number(count))
    .find((count) => count <= LONGEST_HOURS);
  const read = minutes
    ? Number(minutes)
    : hours
      ? hours * 60
      : findMeaning(text, [
          [/\bhalf an hour\b/, 30],
          [/\ban hour\b/, 60],
          [/\b(?:quick|short)\b(?! (?:rests?|breaks?)\b)/, 25],
        ]);
  return read && Math.min(LONGEST_MINUTES, Math.max(SHORTEST_MINUTES, Math.round(read)));
}

/** Reads what a person wrote. This server knows words, not sentences. */
export function readRequestWords(wish: string, exercises: readonly Exercise[]): RequestWords {
  const prompt = toKnownWords(wish);
  const { text, refused, refusedGroups } = takeOutRefusedMuscles(
    prompt.replace(DONE_BEFORE, ' ').replace(EITHER_REFUSED, '$1 $2 or $1 '),
  );
  const named = findNamedExercises(prompt, exercises);
  const minutes = readMinutes(text);
  // "Strength work that won't wreck me" is nothing heavy.
  const isLight = GENTLE.test(text) || NOTHING_HEAVY.test(text);
  const goal = findMeaning(isLight ? text.replace(STRENGTH, ' ') : text, GOALS);
  const grouping = findMeaning(text, GROUPINGS);
  const isOn = (words: RegExp) =>
    words.test(text) ? !new RegExp(`\\b(?:no|without) (?:${words.source})`).test(text) : null;
  const [cardio, cooldown, warmup] = [isOn(/cardio/), isOn(/cool-?down|stretch/), isOn(/warm-?up/)];
  // The equipment of an exercise that is named isn't all that there is.
  const besideNames = named.reduce((rest, { words }) => rest.replaceAll(words, ' '), text);
  const isBodyweight = named.some(({ words }) => /^body ?weight\b/.test(words));
  const gear = readGear(isBodyweight ? text : besideNames, [], exercises);
  const wanted = [
    ...new Set(
      named
        .filter(({ isRefused }) => !isRefused)
        .map(({ exercise, words }) => fitToGear(exercise, words, gear, exercises)),
    ),
  ];
  // In a list of exercises, "leg curls" call for no day for the legs.
  const isList = wanted.length > 2;
  const besideRefused = named.reduce(
    (rest, { words, isRefused }) => (isRefused ? rest.replaceAll(words, ' ') : rest),
    text,
  );
  const { split, buckets, muscleGroups } = readParts(
    besideFocus(isList ? besideNames : besideRefused),
    refused,
  );
  const isForPosture = POSTURE.test(text) && !split && /^back,shoulders(?:,core)?$/.test(buckets.join());
  const stretched = isForPosture ? [] : findMeanings(text, STRETCHED).flat();
  const isOpen = !split && !goal && !grouping && buckets.length === 0 && wanted.every(isForCardio);
  const kind =
    (isOpen && cardio !== false && findMeaning(text, KINDS)) ||
    (!goal && wanted.length === 0 && stretched.length > 0 ? 'mobility' : null);
  const unfit = findMeanings(text, UNFIT);
  return {
    wishes: {
      ...(minutes && { durationMinutes: minutes }),
      ...(goal && { goal }),
      ...(grouping && { grouping }),
      ...(cardio !== null && { cardio }),
      ...(cooldown !== null && { cooldown }),
      ...(warmup !== null && { warmup }),
      ...readGear(besideNames, wanted, exercises),
    },
    split,
    buckets,
    muscleGroups,
    kind,
    wanted,
    isAll: named.some(
      ({ words, isRefused }) =>
        (!isRefused && NOTHING_ELSE.test(text)) ||
        ['only', 'just'].some((only) => text.includes(`${only} ${words}`)),
    ),
    scheme: SCHEME.exec(text)?.[0] ?? null,
    hasMore:
      ACCESSORIES.test(besideNames) ||
      besideNames
        .split(FURTHER)
        .slice(1)
        .some((part) => !/\d/.test(part) && findMeanings(part, BUCKETS).length > 0),
    unwanted: [
      ...named.filter(({ isRefused }) => isRefused).map(({ exercise }) => exercise),
      ...exercises.filter((one) => refusedGroups.includes(mainGroupOf(one) ?? '') && !wanted.includes(one)),
      ...(kind === 'mobility' && stretched.length > 0
        ? exercises.filter((one) => !stretched.some((group) => group === mainGroupOf(one)))
        : []),
      ...exercises.filter(
        (one) =>
          !wanted.includes(one) &&
          (unfit.some((isUnfit) => isUnfit(one)) ||
            (isForPosture && drawsForward(one)) ||
            (gear.gymChoice === 'home' && ON_BARS.some((piece) => needs(one, piece)))),
      ),
    ],
    unwantedNames: findUnwantedNames(text, exercises),
  };
}

const isForCardio = ({ exerciseTags }: Exercise) => exerciseTags?.includes('CARDIO') === true;

/** "Full body, focus on legs" trains all of it, and so does "arms, focus on triceps". */
function besideFocus(text: string) {
  const rest = text.replace(/\bfocus on (?:(?:upper|lower) body|\w+)/g, ' ');
  const isWhole = findMeanings(rest, BUCKETS).join() === findMeanings(text, BUCKETS).join();
  return findMeaning(rest, SPLITS) || isWhole ? rest : text;
}

const NOTHING_ELSE = /\b(?:(?:nothing|anything) (?:else|more|besides)|that's (?:it|all))\b/;
const FURTHER = /\b(?:then|plus|and|after|followed by)\b|,/;
export const ACCESSORIES =
  /\b(?:accessor(?:y|ies)|assistance|whatever|(?:some|any)thing else|(?:other|more) stuff|you (?:pick|choose|decide))\b/;

/** Whoever wants machines wants no push-ups. */
const ON_MACHINES =
  /\b(?:only|just|with|on|in|using) (?:the )?(?:cables and )?machines\b|\bmachines only\b|, machines(?=,|$)/;
const isFreeOfGear = ({ exerciseEquipment, exerciseTags }: Exercise) =>
  (exerciseEquipment?.required ?? []).length === 0 && !exerciseTags?.includes('ABS_CORE');

/** They learn the movements first, with what is easy to hold. */
const FIRST_TIME =
  /\b(?:never (?:been|set foot) (?:to|in|inside) (?:a|the) gym|(?:absolute|total|complete) (?:beginner|newbie|noob)|first (?:ever )?(?:workout|time|day|week)(?: ever)?(?: (?:at|in) (?:the|a) gym)?|never (?:trained|lifted|worked out|exercised)|nothing (?:complicated|scary|intimidating)|new to (?:the gym|this|lifting|training))\b/;
const isHardToLearn = (exercise: Exercise) =>
  /LUNGE|SPLIT\.SQUAT|^PUSH-UP$/.test(exercise.exerciseCode) || needs(exercise, 'BARBELL');

/** "One dumbbell", "a 12 kg kettlebell" and "kettlebell 16 kg", but not "a dumbbell workout" or "two 8 kg dumbbell". */
export const ONE_WEIGHT =
  /\b(?:an?|one|single|1) (?:single )?(?:kettlebell|dumbbell)\b(?= *(?:$|[^\w\s-]|(?:and|of|with|at|for|that|only|to|weighing)\b))|(?<!\b(?:two|2|pairs?(?: of)?|both) )\b\d+(?:[.,]\d+)? ?-?(?:kg|kilos?|lbs?|pounds?) (?:kettlebell|dumbbell)\b(?! (?:set|pair)\b)|\b(?:kettlebell|dumbbell) (?:(?:of|with|at) )?\d+(?:[.,]\d+)? ?-?(?:kg|kilos?|lbs?|pounds?)\b/;
const NEEDS_TWO = /^(?:DOUBLE\.KETTLEBELL|GORILLA|FARMERS|FRONT\.RACK\.CARRY)/;

/** An adjustable bench lies flat, too, but whoever refuses that wants another press. */
const NO_FLAT_BENCH =
  /\b(?:no|not|without|skip|avoid|(?:don't|do not) have)(?: an?| any| the)? flat(?: (?:bench|press|barbell|dumbbell)|(?= *(?:$|[,.;])))/;
const needs = ({ exerciseEquipment }: Exercise, equipment: string) =>
  (exerciseEquipment?.required ?? []).some(([usual]) => usual === equipment);
const isFlat = (exercise: Exercise) => needs(exercise, 'FLAT_BENCH');

/** "Hurts when I bench", "bench press bothers my shoulder": the floor is no lighter than the bar. */
const PAIN_AT_PRESSES =
  /\b(?:hurt|pain|ach|bother|click|pinch)\w*\b[^.;]*\b(?:when|while|during|from|with)\b[^.;]*\b(?:bench|(?<!\bleg )press)|\b(?:bench(?:ing)?|(?<!\bleg )press(?:es|ing)?) (?:hurt|bother|aggravat|irritat)/;

/** Who trains at home and has one of these says so. */
const ON_BARS = ['PULL_UP_BAR', 'DIP_BARS'];

/** Rounded shoulders are drawn back by pulls, and further forward by presses. */
const POSTURE = /\bposture\b/;
const drawsForward = ({ exerciseCode, exerciseTags }: Exercise) =>
  exerciseTags?.includes('PUSH_SPLIT') || /SHRUG$|HALO$/.test(exerciseCode);

const OUTSIDE = /\b(?:park|garden|beach|back ?yard|playground|outdoors|outside(?! of\b))\b/;

/** What doesn't suit whoever says so, unless they ask for it by name. */
const UNFIT: readonly Rule<(exercise: Exercise) => boolean>[] = [
  [/\bno floor\b/, isOnFloor],
  [NO_FLAT_BENCH, isFlat],
  [NO_HIGH_RACK, (one) => mainBucketOf(one) === 'legs' && needs(one, 'SQUAT_RACK')],
  [new RegExp(STAY_SEATED), (one) => !isSeated(one)],
  [new RegExp(STAY_UPRIGHT), (one) => isFlat(one) || /^(?:DECLINE|LYING)/.test(one.exerciseCode)],
  [ON_MACHINES, isFreeOfGear],
  [PAIN_AT_PRESSES, ({ exerciseCode }) => /PUSH-UP|DIP$/.test(exerciseCode)],
  [FIRST_TIME, isHardToLearn],
  [OUTSIDE, ({ exerciseCode }) => exerciseCode.startsWith('DOORWAY')],
  [ONE_WEIGHT, ({ exerciseCode }) => NEEDS_TWO.test(exerciseCode)],
];

/** "No legs or back" refuses both. */
const EITHER_REFUSED = /\b(no|not|without|skip|avoid) (?!more\b)(\w+),? n?or /g;
/** "I went heavy on back yesterday" wishes for neither. */
const DONE_BEFORE = /[^,.;]*\b(?:went|did|hit|was|lifted|trained|worked)\b[^,.;]*\byesterday\b/g;

/** "No legs" must not bring legs, and "no calves" leaves all others of the legs. */
function takeOutRefusedMuscles(text: string) {
  const [besideGroups, refusedGroups] = takeOutRefused(text, MUSCLE_GROUPS);
  const [rest, refused] = takeOutRefused(besideGroups, BUCKETS);
  return { text: rest, refused, refusedGroups };
}

/** "No leg press" leaves the legs. */
const NOT_IN_NAME = String.raw`(?! (?:press|curl|extension|raise|thrust|squat|fl(?:y|ie)|dip|row)(?:e?s)?\b)`;

function takeOutRefused<Part>(text: string, parts: readonly Rule<Part>[]): [text: string, refused: Part[]] {
  const refused: Part[] = [];
  const rest = parts.reduce((left, [words, part]) => {
    const without = left.replace(
      new RegExp(
        `\\b(?:no|not|without|skip|avoid|except(?: for)?|nothing (?:for|on))\\s+(?:my |the )?${words.source}${NOT_IN_NAME}`,
        'g',
      ),
      ' ',
    );
    if (without !== left) refused.push(part);
    return without;
  }, text);
  return [rest, refused];
}

/** What a day of each kind trains. */
export const SPLIT_PARTS: Readonly<Record<OptimSplit, readonly MuscleBucket[]>> = {
  fresh: [],
  fullBody: ['legs', 'back', 'chest', 'shoulders', 'arms', 'core'],
  upper: ['back', 'chest', 'shoulders', 'arms'],
  lower: ['legs', 'core'],
  push: ['chest', 'shoulders', 'arms'],
  pull: ['back', 'arms'],
};

/** Of the arms, those that push or pull. */
const ARM_MUSCLES: Readonly<Record<OptimSplit, string[]>> = {
  fresh: [],
  fullBody: [],
  upper: [],
  lower: [],
  push: ['TRICEPS'],
  pull: ['BICEPS'],
};

/** "Legs" are a day of their own, but "legs and shoulders" or "push and biceps" are all that was named. */
function readParts(text: string, refused: readonly MuscleBucket[]) {
  const split = findMeaning(text, SPLITS) ?? null;
  const named = findMeanings(text, BUCKETS);
  const groups = findMeanings(text, MUSCLE_GROUPS);
  if (!split) return { split, buckets: wantedBuckets(named, refused), muscleGroups: groups };
  const arms = ARM_MUSCLES[split];
  const hasOtherArms =
    arms.length > 0 && groups.some((group) => group.endsWith('CEPS') && !arms.includes(group));
  if (hasOtherArms || named.some((part) => !SPLIT_PARTS[split].includes(part))) {
    const ofDay = SPLIT_PARTS[split].filter((part) => part !== 'core' && !refused.includes(part));
    return {
      split: null,
      buckets: [...new Set([...ofDay, ...named])],
      // Presses train the triceps anyway, so the room for arms is that of the biceps.
      muscleGroups: hasOtherArms ? groups : [...arms, ...groups],
    };
  }
  const buckets = partsOf(split, refused);
  return { split, buckets, muscleGroups: buckets.length > 0 ? arms : [] };
}

/** "Upper body without shoulders" names all that is left. */
const partsOf = (split: OptimSplit, refused: readonly MuscleBucket[]) =>
  SPLIT_PARTS[split].some((part) => refused.includes(part))
    ? SPLIT_PARTS[split].filter((part) => !refused.includes(part))
    : [];

const wantedBuckets = (wanted: MuscleBucket[], refused: readonly MuscleBucket[]) =>
  wanted.length > 0 || refused.length === 0
    ? wanted
    : MUSCLE_BUCKETS.map(({ key }) => key).filter((bucket) => !refused.includes(bucket));

interface NamedExercise {
  exercise: Exercise;
  /** As they stand in the text. */
  words: string;
  isRefused: boolean;
}

/** They name a day's training or a piece of equipment, not an exercise. */
const DAY_WORDS: ReadonlySet<string> = new Set(
  'push,pull,fly,cycle,bridge,get up,skip,ab wheel,ab roller,swimmer'.split(','),
);
/** Beside other exercises, or with sets and repetitions, these are short for one. */
const SHORT_NAMES: Readonly<Record<string, string>> = {
  bench: 'BARBELL.BENCH.PRESS',
  row: 'BARBELL.ROW',
  press: 'BARBELL.OVERHEAD.PRESS',
  dip: 'CHEST.DIP',
  clean: 'POWER.CLEAN',
  curl: 'DUMBBELL.CURL',
};
const SCHEME = /\b\d{1,2} ?[x×] ?\d{1,3}\b/;
/** "A bench" stands in the gym, and so does a "pull-up bar". */
const BEFORE_EQUIPMENT = /\b(?:an?|my|the|with|weight|flat|adjustable|incline)\s+$/;
const AFTER_EQUIPMENT = /^\s+(?:bars?|racks?)\b/;

/** The exercises that a text names, the longest names first, so that "front squat" is no squat. */
function findNamedExercises(prompt: string, exercises: readonly Exercise[]): NamedExercise[] {
  const named = findNames(prompt, exercises, {});
  if (named.length > 0 || SCHEME.test(prompt)) return findNames(prompt, exercises, SHORT_NAMES);
  // "Bench day" is no day with a bench alone.
  const [piece, ...others] = findMeanings(prompt.toLowerCase(), PIECES);
  const { bench = '' } = SHORT_NAMES;
  return piece === BENCH && others.length === 0 ? findNames(prompt, exercises, { bench }) : named;
}

function findNames(
  prompt: string,
  exercises: readonly Exercise[],
  shortNames: typeof SHORT_NAMES,
): NamedExercise[] {
  const names = new Map<string, Exercise>();
  for (const [name, code] of Object.entries(shortNames)) {
    const exercise = exercises.find(({ exerciseCode }) => exerciseCode === code);
    if (exercise) names.set(name, exercise);
  }
  for (const exercise of exercises) {
    const all = [exercise, ...(exercise.exerciseTranslations ?? [])].map((one) => one.exerciseName ?? '');
    for (const name of all.map(normalizeExerciseNameCanonical)) {
      const isExercise = name.length > 3 && !DAY_WORDS.has(name) && !(name in SHORT_NAMES);
      if (isExercise && !names.has(name)) names.set(name, exercise);
    }
  }
  const words = [...prompt.toLowerCase().matchAll(/[a-z0-9]+(?:[-'’][a-z0-9]+)*/g)];
  const found: NamedExercise[] = [];
  /** Where the last one ended, if it was refused. */
  let lastEnd = -1;
  for (let start = 0; start < words.length; start += 1) {
    for (let count = Math.min(LONGEST_NAME, words.length - start); count > 0; count -= 1) {
      const [first, last] = [words[start], words[start + count - 1]];
      if (!first || !last || first[0] === 'and' || last[0] === 'and') continue; // no name begins or ends so
      const text = prompt.toLowerCase().slice(first.index, last.index + last[0].length);
      const name = normalizeExerciseNameCanonical(text);
      const exercise = names.get(name);
      const isEquipment =
        AFTER_EQUIPMENT.test(prompt.slice(last.index + last[0].length)) ||
        (name === 'bench' && BEFORE_EQUIPMENT.test(prompt.toLowerCase().slice(0, last.index)));
      const isBackground =
        exercise?.exerciseTags?.includes('CARDIO') &&
        /\b(?:from|after|since|between|training for)(?: my| the| all the| an?)? $/.test(
          prompt.slice(0, last.index), // names are found with the small words before them
        );
      if (!exercise || isEquipment || isBackground) continue;
      const after = prompt.toLowerCase().slice(last.index + last[0].length);
      const isRefused =
        isRefusedAt(prompt.toLowerCase(), first.index, lastEnd) ||
        TROUBLE.test(after) ||
        /\byesterday['’]?s $/.test(prompt.toLowerCase().slice(0, first.index));
      found.push({ exercise, words: text, isRefused });
      lastEnd = isRefused ? last.index + last[0].length : -1;
      start += count - 1;
      break;
    }
  }
  return found;
}

const LONGEST_NAME = 6;
