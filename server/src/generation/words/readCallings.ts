import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { getOptimExerciseMetadata, isPrimaryLift } from '@corvanta/shared/src/optim/exerciseTraits';
import type { MuscleBucket } from '@corvanta/shared/src/optim/muscleBuckets';
import type { OptimExercise, OptimSet } from '@corvanta/shared/src/optim/types';
import { USUAL_WISHES } from '@corvanta/shared/src/optim/workoutWishes';
import { FIRST_PULL_UP, FIRSTS } from './firsts.table.ts';
import { ofLiftDay } from './ofLiftDay.ts';
import { readMinutes } from './readMinutes.ts';
import { SPLIT_PARTS } from './readParts.ts';
import { ACCESSORIES, isForPosture, readRequestWords, type RequestWords } from './readRequestWords.ts';
import { hasGear } from '../exercises/hasGear.ts';
import { isOnFloor } from '../exercises/isOnFloor.ts';
import { isBesideGroups, mainBucketOf } from '../exercises/mainMuscle.ts';
import {
  BALANCE,
  HEAVIEST_JUMPER_KG,
  isFrailStart,
  isUnsteady,
  LATEST_JUMP_AGE,
  type Trainee,
} from './isUnsteady.ts';
import { isRefusedAt } from './refusals.ts';
import { SPARE_FRONT, STAY_FRESH, STAY_SEATED } from './sayings.table.ts';
import { SPORTS, STRONG_LEGS } from './sports.table.ts';
import { AFTER_SITTING, toKnownWords } from './toKnownWords.ts';
import { FIRST_TIME } from './unfit.table.ts';

const POWER =
  /\b(?:explosive\w*|plyo\w*|vertical jump|sprint(?:s|ing|er)?|run faster|speed|jump(?:s|ing)?(?! ?-?(?:ropes?|jacks?)\b)|power(?= *(?:$|[,.;]|and|for|to|day|workout|training|session|legs?)))\b/;
const WEIGHTS = /^(?:DUMBBELLS|KETTLEBELLS|BARBELL)$/;
const RESISTS = /^RESISTANCE_BANDS$|CABLE_MACHINE$/;

/** "Injured playing tennis" asks for no better serve. */
const NO_PURPOSE =
  /\b(?:hurt|injur|sprain|strain|tore|torn|twist|broke|pull|bent|jammed|heart rate|out of breath)\w*\b[^,.;]*|\b(?:years of|used to play|quit|from|no|not|without|after|can['’]?t|cannot)(?: any)? \w+(?:,? n?or \w+)*/g;
/** Whoever can't climb any tomorrow has trained hard. */
const STAIRS = /^(?!.*\btomorrow\b).*\b(?:climb|up|take|with|on) (?:the )?stairs\b/;
const CALVES = /\bcalves\b/;
/** Also for whoever climbs, but not with "don't kill my grip". */
const GRIP =
  /^(?!.*\b(?:don['’]?t|not|without|save|saving|spare|rest)\b[^,.;]*\b(?:grip|forearms?)\b).*(?:\bgrip(?: strength)?\b(?= *(?:$|[,.;]|and|for|to|day|training|workout))|\b(?:bouldering|(?<!stairs? )climb(?:ing|ers?)(?! (?:the )?stairs)|(?:strong|stronger) fingers|finger strength)\b)/s;
/** They are trained by all that is pulled apart or raised to the side, and by no press. */
const REAR = /^(?!.*(?<!\brear )\b(?:delts?|shoulders?)\b).*\brear (?:delts?|shoulders?)\b/s;
const SIDE =
  /^(?!.*(?<!\b(?:rear|side|lateral|medial|middle) )\b(?:delts?|shoulders?)\b).*\b(?:side|lateral|medial|middle) (?:delts?|shoulders?)\b/s;
const isInFront = (one: Exercise) =>
  getOptimExerciseMetadata(one)?.movementPattern === 'vertical push' ||
  /FRONT\.RAISE$|HALO$|^CUBAN/.test(one.exerciseCode);
/** Whoever wants it strong, and says nothing of the abs, holds it still and straightens it. */
const LOWER_BACK = /^(?!.*\b(?:core|abs?)\b).*\blower back\b/s;
const BENDS = /SIT\.UP|CRUNCH|TWIST|(?:LEG|KNEE)\.RAISE|SIDE\.BEND|SCISSOR|FLUTTER/;
/** For whoever wants it stronger, and not for a stiff one. */
const NECK = /^(?!.*\b(?:hurt|pain|ach|sore|stiff|tight|tens|stretch)\w*).*\bneck\b/s;
/** Nobody's bar feels light then. */
const TIRED = /\btired\b/;
/** What ends a session: without a grip or a steady back, nothing else is lifted well. */
const ENDINGS: readonly (readonly [RegExp, readonly string[]])[] = [
  [GRIP, ['FARMERS.CARRY', 'DEAD.HANG']],
  [FIRST_PULL_UP, ['DEAD.HANG']],
  [BALANCE, ['TREE.POSE']],
  [NECK, ['NECK.CURL', 'LYING.NECK.EXTENSION']],
  [new RegExp(AFTER_SITTING), ['GLUTE.BRIDGE', 'BIRD.DOG']],
  [/\blower back\b/, ['BACK.EXTENSION', 'SUPERMAN']],
  [/\bfocus on (?:arms|biceps)\b/, ['HAMMER.CURL']],
  [/\bfocus on (?:arms|triceps)\b/, ['OVERHEAD.TRICEPS.EXTENSION']],
  [/\bfocus on (?:core|abs)\b/, ['DEAD.BUG', 'SIDE.PLANK']],
];
/** "Finish with lateral raises" */
const FINISH = /\b(?:finish|end)(?:ing)?(?: it| off| up| the \w+)* (?:with|on) ([^.;]+)/;

/** The thighs alone would fill a day for the legs. */
function findCalfRaise(text: string, { split, muscleGroups, wishes }: RequestWords): readonly string[] {
  if (!CALVES.test(text) || (split !== 'lower' && muscleGroups.length < 2)) return [];
  const hasDumbbells = (wishes.gymChoice ?? 'gym') === 'gym' || wishes.customEquipment?.includes('DUMBBELLS');
  return [hasDumbbells ? 'DUMBBELL.CALF.RAISE' : 'BODYWEIGHT.CALF.RAISE'];
}

/** A band weighs nothing, and has exercises of its own. */
const isWithBandForCable = ({ exerciseEquipment }: Exercise, there: readonly string[]) =>
  (exerciseEquipment?.required ?? []).some(
    ([usual = '', ...others]) =>
      usual.includes('CABLE') &&
      others.includes('RESISTANCE_BANDS') &&
      !there.some((code) => code.includes('CABLE')),
  );

/** What keeps people on their feet: one leg, and the toes, with a hand on something steady. */
const ON_FEET = ['STANDING.HIP.ABDUCTION', 'BODYWEIGHT.CALF.RAISE'];
/** Nobody who may fall stands on a chair, or far out on one leg. */
const CAN_TOPPLE = /STEP\.UP$|SPLIT\.SQUAT$|LUNGE|SINGLE\.LEG\.(?:\w+\.)?DEADLIFT$/;

/** Exercises that a purpose calls for, whatever part of the body it is for: jumps for power, one leg for balance. */
function findCalledFor(
  text: string,
  { split, buckets, muscleGroups, wishes, kind, unwanted }: RequestWords,
  trainee: Trainee,
  exercises: readonly Exercise[],
) {
  const { age, weightKg, experienceLevel } = trainee;
  if (kind) return [];
  const isForLegs = split === 'lower' || (buckets.length === 0 && (split ?? 'fullBody') === 'fullBody');
  if (isUnsteady(text, wishes, trainee))
    return isForLegs || BALANCE.test(text) ? ['CHAIR.SQUAT', ...ON_FEET] : [];
  // What makes a player better does so in weeks, and not before a match.
  if (text.includes(STAY_FRESH)) return [];
  const purpose = text.replace(NO_PURPOSE, ' ');
  const isYoung = (age ?? 0) < LATEST_JUMP_AGE;
  const hasChair = wishes.customEquipment?.includes('CHAIR') || isFrailStart(trainee);
  if (!isYoung && isForLegs && hasChair) return ['CHAIR.SQUAT', ...ON_FEET];
  if (STAIRS.test(purpose)) return [isYoung ? 'STEP.UP' : 'BODYWEIGHT.STEP.UP', 'BODYWEIGHT.CALF.RAISE'];
  const { gymChoice = 'gym', customEquipment = [] } = wishes;
  if (customEquipment.includes('MINI-LOOP_BANDS') && !customEquipment.some((code) => WEIGHTS.test(code))) {
    return ['MINI.BAND.GLUTE.BRIDGE', 'BANDED.SIDE.STEP'];
  }
  const parts = buckets.length > 0 ? buckets : SPLIT_PARTS[split ?? 'fullBody'];
  // Whoever begins can't pull themselves up yet, and has bought the bar to learn it.
  const isLearning = isYoung && experienceLevel === 'Beginner' && (weightKg ?? 0) < HEAVIEST_JUMPER_KG;
  if (isLearning && customEquipment.includes('PULL_UP_BAR') && parts.includes('back'))
    return [customEquipment.includes('RESISTANCE_BANDS') ? 'BAND.ASSISTED.PULL-UP' : 'NEGATIVE.PULL-UP'];
  const canJump = isYoung && (weightKg ?? 0) < HEAVIEST_JUMPER_KG;
  // No other lifts with a bar are light enough to go round.
  const isBarAlone = customEquipment.filter((code) => WEIGHTS.test(code)).join() === 'BARBELL';
  if (wishes.grouping === 'circuits' && isBarAlone && canJump && !isLearning && parts.includes('legs'))
    return ['THRUSTER', experienceLevel === 'Advanced' ? 'HANG.POWER.CLEAN' : [], 'BURPEE'].flat();
  // A runner's core needs what every core does.
  const isForCore =
    buckets.length > 0 &&
    parts.every((part) => part === 'core') &&
    !/\b(?:obliques|lower abs|weighted|loaded|(?:abs|core) with)\b/.test(purpose) &&
    !POWER.test(purpose);
  const findOne = (codes: readonly string[]) => {
    const fitting = exercises.filter(
      (one) =>
        codes.includes(one.exerciseCode) &&
        !unwanted.includes(one) &&
        (canJump || !one.exerciseTags?.includes('PLYOMETRIC')) &&
        (experienceLevel !== 'Beginner' || one.exerciseCode !== 'BARBELL.SQUAT') &&
        (parts.every((part) => part === 'core') || parts.some((part) => part === mainBucketOf(one))) &&
        // A runner's calves need no squats.
        !isBesideGroups(one, muscleGroups) &&
        hasGear(one, wishes),
    );
    return codes.find((code) => fitting.some(({ exerciseCode }) => exerciseCode === code)) ?? [];
  };
  // What a sport needs of other muscles than those that are named says nothing of these.
  const forSport =
    (isForCore ? [] : SPORTS)
      .filter(([sport]) => sport.test(purpose))
      .map(([, needs]) => needs.flatMap(findOne))
      .find((found) => found.length > 0) ?? [];
  // The whole body has a press and a pull, too.
  const isWhole = parts.includes('legs') && parts.includes('back');
  const hasTime = (wishes.durationMinutes ?? USUAL_WISHES.durationMinutes) >= AMPLE_MINUTES;
  const most = isWhole ? (hasTime ? 3 : 2) : Infinity;
  if (!POWER.test(purpose) || !canJump) return forSport.slice(0, most);
  if (!parts.includes('legs') && parts.some((part) => part !== 'core')) return ['MEDICINE.BALL.CHEST.PASS'];
  const jumps = [gymChoice === 'gym' ? 'BOX.JUMP' : 'JUMP.SQUAT', 'BROAD.JUMP'];
  // Who jumps far is strong before all.
  const lift = STRONG_LEGS.find((code) =>
    exercises.some((one) => one.exerciseCode === code && hasGear(one, wishes)),
  );
  const besides = [lift ?? [], ...forSport.filter((code) => !code.endsWith('JUMP'))].flat();
  return [...new Set([...jumps.slice(0, isWhole ? 1 : 2), ...besides])].slice(0, most);
}

const AMPLE_MINUTES = 50;

export interface Machine {
  exerciseCode: string;
  equipment: string;
  minutes: number | null;
  isFirst: boolean;
  /** What was said besides. */
  rest: string;
}

const MACHINES: readonly (readonly [words: string, exerciseCode: string, equipment: string])[] = [
  [
    '(?<!(?:dumbbell|barbell|cable|band) )rowing(?: machine)?|row machine|rowers?|row(?= (?:for )?\\d+ ?(?:min|k|m)\\w*)',
    'ROWING',
    'ROWING_MACHINE',
  ],
  [
    'turbo(?: trainer)?|(?:stationary|exercise|spin|indoor|the|a|my) bike|bikes|bike(?= at home)|bike(?= (?:intervals|sprints|(?:for )?\\d+ ?min))|(?<=\\d+ ?-?min\\w* )bike',
    'CYCLING',
    'STATIONARY_BIKE',
  ],
  ['treadmill', 'TREADMILL.RUNNING', 'TREADMILL'],
  ['elliptical|cross ?trainer', 'ELLIPTICAL', 'ELLIPTICAL'],
  ['stair ?-?(?:climber|master|stepper)', 'STAIR.CLIMBER', 'STAIR_CLIMBER'],
  ['(?:jump|jumping|skipping) ropes?', 'JUMP.ROPE', 'JUMP_ROPE'],
  ['walk(?:ing)?(?= (?:for )?\\d+ ?min)|(?<=\\d+ ?-?min\\w* )walk', 'WALKING', ''],
  ['dance (?:cardio|workout|fitness)|zumba', 'DANCING', ''],
];
const REFUSED = /\b(?:no|not|without|avoid|hate|skip|except|off|away from|instead of)(?: the| an?| any)? *$/;

const RUN = /\b(?:run|running|jog|jogging)\b/;
const ON_FOOT: Machine = { exerciseCode: 'RUNNING', equipment: '', minutes: null, isFirst: false, rest: '' };

/** "Cardio and abs" wants as much of the one as of the other. */
const isHalfCardio = ({ wishes: { cardio }, split, buckets, wanted }: RequestWords) =>
  cardio === true && !split && buckets.join() === 'core' && wanted.length === 0;
const halfOfTime = ({
  durationMinutes: minutes = USUAL_WISHES.durationMinutes,
  gymChoice = 'gym',
}: RequestWords['wishes']): Machine => ({
  ...(gymChoice === 'gym'
    ? { exerciseCode: 'CYCLING', equipment: 'STATIONARY_BIKE' }
    : { exerciseCode: 'WALKING', equipment: '' }),
  minutes: Math.round(minutes / 2),
  isFirst: false,
  rest: `${Math.round(minutes / 2)} min`,
});

/** The machine for endurance that somebody names, with how long they want to be on it. */
function readMachine(text: string): Machine | null {
  for (const [words, exerciseCode, equipment] of MACHINES) {
    const found = new RegExp(`\\b(?:${words})\\b`).exec(text);
    if (!found) continue;
    const [before, after] = [text.slice(0, found.index), text.slice(found.index + found[0].length)];
    if (REFUSED.test(before) || isRefusedAt(text, found.index, -1)) continue;
    const isFirst = /\bwarm/.test(text) || /\b(?:then|after|first|before|followed)\b/.test(after);
    // "30 min rower and dumbbells" says it of both, and "30 min of weights, 15 min bike" doesn't.
    const isTimed = isFirst || (text.match(/\d ?-?min/g) ?? []).length > 1;
    const [ago, ahead] = isTimed
      ? [/(\d+) ?-?min\w* (?:(?:of|on|in|with) )?(?:the |an? |my )?$/, /^ (?:for )?(\d+) ?-?min\w*/]
      : [/(\d+) ?-?min\w* (?:of|on) (?:the |an? |my )?$/, /^ for (\d+) ?-?min\w*/];
    const joined = /^ (?:for )?(\d+) ?-?min\w*(?=,| (?:and|plus)\b)/;
    // "25 min of jump rope and bodyweight" is for both.
    const isForBoth = equipment === 'JUMP_ROPE' && !isTimed && /^ (?:and|&|plus|with)\b/.test(after);
    const minutes = isForBoth ? null : (ago.exec(before) ?? ahead.exec(after) ?? joined.exec(after));
    const isWalk =
      exerciseCode.startsWith('TREADMILL') && /\bwalk|\b(?:no|not|without) running\b|\btired\b/.test(text);
    return {
      exerciseCode: isWalk ? 'TREADMILL.WALKING' : exerciseCode,
      equipment,
      minutes: minutes ? Number(minutes[1]) : null,
      isFirst,
      rest: `${before.replace(ago, ' ')} ${after.replace(ahead, ' ').replace(joined, ' ')}`,
    };
  }
  return null;
}

/** Few do eight of them who haven't trained for it. */
const WHOLE_BODY_HELD = /^(?:SUSPENSION\.CHEST\.FLY|GLUTE\.HAM\.RAISE|(?:REVERSE\.)?NORDIC\.CURL)$/;

/** "Squat and bench day" or "squats 5x5, then accessories": no other great lift belongs to it. */
const isForLifts = (text: string, { wanted }: RequestWords) =>
  wanted.length > 1 || (wanted.length > 0 && ACCESSORIES.test(text));

/** What goes round without a change of place has the same in the hands, and nothing heavy. */
const CIRCUIT_GEAR = { gymChoice: 'custom', customEquipment: ['EXERCISE_MAT', 'DUMBBELLS'] } as const;
/** Whoever names a rope has it with them, wherever they are. */
const ROPE_GEAR = { gymChoice: 'custom', customEquipment: ['EXERCISE_MAT', 'JUMP_ROPE'] } as const;
/** More pieces are never listed, but left over. */
const MOST_NAMED = 15;
/** With dumbbells at one bench all parts of the body take turns. */
const SUPERSET_GEAR = {
  gymChoice: 'custom',
  customEquipment: ['EXERCISE_MAT', 'DUMBBELLS', 'FLAT_BENCH', 'INCLINE_BENCH'],
} as const;
const isWithBar = ({ exerciseEquipment }: Exercise) =>
  (exerciseEquipment?.required ?? []).some(([usual]) => usual === 'BARBELL');
const isTooHeavyForCircuits = (exercise: Exercise) =>
  exercise.exerciseCode !== 'PUSH-UP' && getOptimExerciseMetadata(exercise)?.tier === 1;

/** With weights in reach, shoulders and arms need no push-ups, which are for the chest, and no turns, which make nobody strong. */
const isForSmallParts = ({ split, buckets }: RequestWords) =>
  split === null && buckets.length > 0 && buckets.every((part) => part === 'shoulders' || part === 'arms');

/** Hips and a core are made strong without the heaviest lifts, and the chest and arms without carries. */
const isBeside = ({ split, buckets, muscleGroups }: RequestWords, { exerciseCode }: Exercise) =>
  split === null &&
  ((buckets.includes('core') &&
    muscleGroups.join() === 'GLUTES_AND_HIPS' &&
    exerciseCode.endsWith('DEADLIFT')) ||
    (buckets.length > 0 &&
      buckets.every((part) => part === 'chest' || part === 'arms') &&
      exerciseCode.endsWith('CARRY')));

/** Where no part of the body is named, lifts are for their own, and a grip is for what pulls. */
function partsFor(text: string, wanted: readonly Exercise[], hasLifts: boolean): MuscleBucket[] {
  if (hasLifts) {
    const parts = wanted.flatMap((one) => mainBucketOf(one) ?? []);
    // A deadlift is as much of a pull.
    return wanted.some(({ exerciseCode }) => exerciseCode.endsWith('DEADLIFT')) ? [...parts, 'back'] : parts;
  }
  return GRIP.test(text) ? ['back', 'arms'] : [];
}

/** A machine leads the weight, so whoever comes to a gym for the first time can't do much wrong. */
const LEADS_WEIGHT = /^(?:(?:LEG|CHEST|SHOULDER)_PRESS|LAT_PULLDOWN|SEATED_ROW)_MACHINE$/;
const isFreeLift = (exercise: Exercise) =>
  Boolean(getOptimExerciseMetadata(exercise)?.movementPattern) &&
  !(exercise.exerciseEquipment?.required ?? []).some(([usual = '']) => LEADS_WEIGHT.test(usual));

/** What every session keeps for endurance. The told time is that of the lifts. */
const PLANNED_MINUTES = 10;
const LIFTS = /(?<!\blos(?:e|ing) )\b(?:weights|lift(?:ing)?)\b/;

/** Rounded shoulders are drawn back by pulls, and further forward by presses. */
const drawsForward = ({ exerciseCode, exerciseTags }: Exercise) =>
  exerciseTags?.includes('PUSH_SPLIT') || /SHRUG$|HALO$/.test(exerciseCode);

export interface Callings {
  words: RequestWords;
  /** Exercises that nobody has named. */
  called: readonly string[];
  /** They lead to what somebody can't do yet. */
  hasSteps: boolean;
  /** Those of them that come after all others. */
  last: readonly Exercise[];
  /** Those that were named for the end. */
  finishing: readonly Exercise[];
  machine: Machine | null;
}

/** The words, with what they call for and don't name. */
export function readCallings(
  wish: string,
  read: RequestWords,
  exercises: readonly Exercise[],
  trainee: Trainee,
): Callings {
  const text = toKnownWords(wish);
  const machine =
    readMachine(text) ??
    (read.kind === 'cardio' && RUN.test(text) ? ON_FOOT : null) ??
    (isHalfCardio(read) ? halfOfTime(read.wishes) : null);
  const [, tooHard, steps = [], partsOfGoal] = FIRSTS.find(([asked]) => asked.test(text)) ?? [];
  const wanted = read.wanted.filter(
    ({ exerciseCode, exerciseTags }) =>
      !tooHard?.test(exerciseCode) && (!machine || !exerciseTags?.includes('CARDIO')),
  );
  // Nobody jumps for ten minutes.
  const isInBouts = machine?.equipment === 'JUMP_ROPE' && !machine.minutes && !machine.isFirst;
  const wishes = { ...read.wishes, ...(isInBouts && { grouping: 'circuits' as const }) };
  const asked = { ...read, wishes, wanted };
  const words = steps.length > 0 ? asked : ofLiftDay(asked, exercises);
  const hasParts = words.split !== null || words.buckets.length > 0;
  const hasLifts = isForLifts(text, words);
  const isCircuit = words.wishes.grouping === 'circuits';
  const { gymChoice = 'gym', customEquipment: there = [] } = words.wishes;
  // Nobody walks to a bench and back in each round.
  const customEquipment =
    isCircuit && wanted.length === 0 ? there.filter((code) => !code.endsWith('_BENCH')) : there;
  const isAnyGear = gymChoice === 'gym' && wanted.length === 0;
  const isPaired =
    words.wishes.grouping === 'supersets' &&
    !words.wishes.goal &&
    (words.buckets.length !== 1 || words.buckets[0] === 'arms');
  const circuitGear = machine?.equipment === 'JUMP_ROPE' ? ROPE_GEAR : CIRCUIT_GEAR;
  // "No cardio machines" leaves all the rest of a gym, and nobody goes round that.
  const isGymWithout = there.length > MOST_NAMED && there.includes('DUMBBELLS') && wanted.length === 0;
  const gear =
    (isAnyGear || isGymWithout) && isCircuit ? circuitGear : isAnyGear && isPaired ? SUPERSET_GEAR : {};
  const called = [...steps, ...findCalledFor(text, words, trainee, exercises)].flatMap(
    (code) => exercises.find(({ exerciseCode }) => exerciseCode === code) ?? [],
  );
  const hasWeights = gymChoice === 'gym' || customEquipment.some((code) => WEIGHTS.test(code));
  const hasResistance = hasWeights || customEquipment.some((code) => RESISTS.test(code));
  const isFrail =
    isFrailStart(trainee) ||
    ((trainee.age ?? 0) >= LATEST_JUMP_AGE &&
      (text.includes(STAY_SEATED) || isUnsteady(text, words.wishes, trainee)));
  const isUnfit = (one: Exercise) =>
    (trainee.experienceLevel !== 'Advanced' && WHOLE_BODY_HELD.test(one.exerciseCode)) ||
    (hasResistance && one.exerciseCode === 'FLOOR.DIP') ||
    ((!isCircuit || hasWeights) &&
      /^(?:BUTT\.KICK|CRAB\.WALK|STEP\.(?:BACK\.BURPEE|JACK)|SQUAT\.THRUST)$/.test(one.exerciseCode)) || // makes warm, and nobody strong
    (gymChoice === 'custom' && isWithBandForCable(one, customEquipment)) ||
    (hasResistance &&
      isForSmallParts(words) &&
      /PUSH-UP$|ROTATION$|^(?:WALL\.WALK|FROG|HANDSTAND)/.test(one.exerciseCode)) ||
    (isFrail &&
      (isOnFloor(one) || CAN_TOPPLE.test(one.exerciseCode) || /DIP$|^HANGING/.test(one.exerciseCode))) ||
    (isCircuit && hasWeights && isTooHeavyForCircuits(one)) ||
    (isForPosture(text, words) && drawsForward(one)) ||
    (LOWER_BACK.test(text) && BENDS.test(one.exerciseCode)) ||
    ((REAR.test(text) || SIDE.test(text) || text.includes(SPARE_FRONT)) && isInFront(one)) ||
    (REAR.test(text) && one.exerciseCode.endsWith('LATERAL.RAISE')) ||
    (isAnyGear && FIRST_TIME.test(text) && isFreeLift(one) && !called.includes(one)) ||
    (hasLifts && isPrimaryLift(one)) ||
    (TIRED.test(text) && !customEquipment.includes('BARBELL') && isWithBar(one)) ||
    (TIRED.test(text) && one.exerciseCode.endsWith('DIP')) ||
    tooHard?.test(one.exerciseCode) ||
    isBeside(words, one);
  const isOnlyMachine =
    machine &&
    !hasParts &&
    wanted.length === 0 &&
    called.length === 0 &&
    // "Rowing machine and nothing else, to burn fat"
    (words.isAll || (!LIFTS.test(text) && !words.wishes.goal && !isCircuit));
  // A climber's push day rests it.
  const isForGrip = words.split !== 'push' || /\bgrip\b/.test(text);
  const endings = [
    ...findCalfRaise(text, words),
    ...ENDINGS.flatMap(([asked, codes]) =>
      asked.test(text) &&
      (asked !== GRIP || isForGrip) &&
      (asked !== BALANCE || (words.wishes.durationMinutes ?? 30) >= 30)
        ? codes
        : [],
    ),
  ];
  const isForPulls = GRIP.test(text) && !hasParts && !hasLifts && !partsOfGoal;
  const isForNeck = NECK.test(text) && !hasParts && called.length === 0 && wanted.length === 0;
  const finish = FINISH.exec(text)?.[1];
  return {
    machine,
    hasSteps: steps.length > 0,
    finishing: finish ? readRequestWords(finish, exercises).wanted : [],
    last: exercises.filter(({ exerciseCode }) => endings.includes(exerciseCode)),
    called: called.map(({ exerciseCode }) => exerciseCode),
    words: {
      ...words,
      kind: isOnlyMachine && gymChoice !== 'custom' ? 'cardio' : words.kind,
      wishes: {
        ...words.wishes,
        ...(machine?.minutes &&
          !isOnlyMachine && {
            durationMinutes:
              (readMinutes(machine.rest) ?? USUAL_WISHES.durationMinutes - PLANNED_MINUTES) + PLANNED_MINUTES,
          }),
        customEquipment: machine ? [...customEquipment, machine.equipment] : customEquipment,
        ...(machine && { cardio: true }),
        ...gear,
      },
      ...(isForNeck && { muscleGroups: ['TRAPEZIUS'] }),
      ...(isForPulls && { muscleGroups: ['BICEPS', 'FOREARMS'] }),
      buckets: isForNeck
        ? ['back']
        : hasParts
          ? words.buckets
          : (partsOfGoal ?? partsFor(text, wanted, hasLifts)),
      wanted: [...called, ...words.wanted],
      unwanted: [...words.unwanted, ...exercises.filter((one) => isUnfit(one) && !wanted.includes(one))],
    },
  };
}

const JUMPS = 5; // the sixth is no longer fast

/** Few jumps in a set, and a machine where and for as long as somebody said. */
export function arrangeCalled(exercises: readonly OptimExercise[], { called, machine, finishing }: Callings) {
  const isMachine = ({ phase }: OptimExercise) => phase === 'cardio';
  const withSets = (one: OptimExercise, set: Partial<OptimSet>) => ({
    ...one,
    sets: one.sets.map((planned) => ({ ...planned, ...set })),
  });
  const rest = exercises
    .filter((one) => !isMachine(one))
    .map((one) =>
      called.includes(one.code) && one.code.includes('JUMP') ? withSets(one, { reps: JUMPS }) : one,
    );
  const endurance = exercises
    .filter(isMachine)
    .map((one) => (machine?.minutes ? withSets(one, { durationSeconds: machine.minutes * 60 }) : one));
  const isAtEnd = ({ code, groupId }: OptimExercise) =>
    groupId === null && finishing.some(({ exerciseCode }) => exerciseCode === code);
  const inOrder = [...rest.filter((one) => !isAtEnd(one)), ...rest.filter(isAtEnd)];
  return machine?.isFirst ? [...endurance, ...inOrder] : [...inOrder, ...endurance];
}
