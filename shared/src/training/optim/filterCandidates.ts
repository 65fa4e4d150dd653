import { FEMININE, isBarTooHeavy } from './estimateMax.ts';
import { sameEquipment } from './homeEquipment.ts';
import type { OptimHistory } from './history.ts';
import { LEAST_EXPERIENCE } from './leastExperience.table.ts';
import type { MuscleBucket } from './muscleBuckets.ts';
import { mainMuscleGroupOf, type OptimExerciseProfile } from './profiles.ts';
import { piecesFor, usesBarbell } from './snapLoad.ts';
import type {
  OptimDemoContext,
  OptimDemoInputs,
  OptimExperience,
  OptimRejectedCandidate,
  OptimSplit,
} from './types.ts';

const SPLIT_BUCKETS: Readonly<Record<OptimSplit, readonly MuscleBucket[] | null>> = {
  fresh: null,
  fullBody: null,
  upper: ['chest', 'back', 'shoulders', 'arms'],
  lower: ['legs'],
  push: null,
  pull: null,
};

const isLowerPart = (bucket: MuscleBucket) => bucket === 'legs' || bucket === 'core';

const LEVELS: readonly OptimExperience[] = ['beginner', 'intermediate', 'advanced'];

/** What goes over the head can be lifted to the shoulders before, and on the floor a bar rolls over the hips. */
const needsNoRack = ({ code }: OptimExerciseProfile) => /^BARBELL\.(?:OVERHEAD|FLOOR)\.PRESS$/.test(code);

/** One piece of each choice is there, or one that serves as well. */
export const hasEquipment = (exercise: OptimExerciseProfile, available: ReadonlySet<string>) =>
  exercise.equipmentChoices.every(
    (choice) =>
      choice.some((code) => sameEquipment(code).some((one) => available.has(one))) ||
      (choice[0] === 'SQUAT_RACK' && needsNoRack(exercise)),
  );

export const availableEquipment = ({ bodyweightOnly, availableEquipmentCodes }: OptimDemoInputs) =>
  new Set(bodyweightOnly ? [] : availableEquipmentCodes);

/** Nobody squats or pulls heavy on two days in a row. */
const HEAVY_AGAIN_MS = 36 * 3_600_000;
export const HEAVY_KG = 120;

/** Machines, dumbbells and two feet on the floor ask for less skill and balance. */
export const LATE_AGE = 65;

/** Until then, movements are learnt with what is light and held close. */
const CHILD_AGE = 16;

/** All of the weight lands, or rests on one leg or arm. */
const isHardOnJoints = ({ code, primaryBucket, tags }: OptimExerciseProfile) =>
  tags.includes('PLYOMETRIC') ||
  (primaryBucket === 'legs' && tags.includes('UNILATERAL')) ||
  code.startsWith('SIDE.PLANK');

/** Most of the body hangs from the arms, or a rounded back lifts it. */
const isHardToHold = ({ code }: OptimExerciseProfile) =>
  /^(?:TABLE|INVERTED|SUSPENSION)\.ROW|^(?:BAND\.ASSISTED|NEGATIVE|HANGING)\.|HANG$|DIP$|WALKOUT|PLANK\.(?:REACH|HIP)|CRAB|SIT\.?UP|CRUNCH|TWIST|LEG\.RAISE|V\.UP|TOE\.TOUCH|HOLLOW|SCISSOR|FLUTTER|WIPER|HUNDRED|TUCK$|ROLLOUT/.test(
    code,
  ) && !/^(?:CABLE|SIDE|ASSISTED)\./.test(code);

/** A dumbbell squat may be done with a kettlebell, but nobody looks for it under this name. */
const NAMED_PIECES: readonly (readonly [RegExp, string])[] = [
  [/\bdumbbell\b/i, 'DUMBBELLS'],
  [/\bbarbell\b/i, 'BARBELL'],
  [/\bEZ bar\b/i, 'EZ_CURL_BAR'],
];

const STIFF_AGE = 60;
const HEAVY_ON_HANDS_KG = 100;

/** Whoever has one of these can press less than their body. */
const WEIGHTS: readonly string[] = ['DUMBBELLS', 'KETTLEBELLS', 'BARBELL', 'RESISTANCE_BANDS'];

/** Of those who begin, only young and light men do eight full push-ups, and only the weakest need a wall. */
function pushUpFault(
  code: string,
  { experience, bodyweightOnly, availableEquipmentCodes }: OptimDemoInputs,
  { gender, ageYears, bodyWeightKg }: OptimDemoContext,
): string | false {
  const isBeginner = experience === 'beginner';
  const isWeakest = isBeginner && ((ageYears ?? 0) >= STIFF_AGE || (bodyWeightKg ?? 0) >= HEAVY_ON_HANDS_KG);
  if (!code.includes('PUSH-UP') || /INCLINE|SCAPULAR/.test(code)) return false;
  if (code === 'WALL.PUSH-UP') return !isWeakest && 'Too light a push-up';
  const canKneel = (ageYears ?? 0) < LATE_AGE && (bodyWeightKg ?? 0) < HEAVY_KG;
  if (code === 'KNEE.PUSH-UP' && canKneel) return !isBeginner && 'Too light a push-up';
  const isFeminine = FEMININE.has(gender ?? '');
  const hasWeights = !bodyweightOnly && availableEquipmentCodes.some((piece) => WEIGHTS.includes(piece));
  if (isFeminine && experience !== 'advanced' && hasWeights && code !== 'PUSH-UP')
    return 'Too heavy a push-up';
  return (isWeakest || (isBeginner && isFeminine)) && 'Too heavy a push-up';
}

/** Parts every strength and core exercise into those that may be chosen, and those that may not, with the reasons. */
export function filterCandidates(
  profiles: readonly OptimExerciseProfile[],
  inputs: OptimDemoInputs,
  context: OptimDemoContext,
  history: OptimHistory,
  nowMs: number,
): { eligible: OptimExerciseProfile[]; rejected: OptimRejectedCandidate[] } {
  const available = availableEquipment(inputs);
  const excluded = new Set(inputs.excludedExerciseCodes);
  const wanted = new Set([...inputs.startingExerciseCodes, ...inputs.focusExerciseCodes]);
  const level = LEVELS.indexOf(inputs.experience);
  const isBeginner = inputs.experience === 'beginner';
  const isHeavyBeginner = isBeginner && (context.bodyWeightKg ?? 0) >= HEAVY_KG;
  const isLateBeginner = isBeginner && (context.ageYears ?? 0) >= LATE_AGE;
  const isChild = (context.ageYears ?? CHILD_AGE) < CHILD_AGE;
  const buckets = inputs.selectedMuscleBuckets;
  const isForAll = buckets.length === 0 && inputs.split === 'fullBody';
  const isForUsual =
    buckets.length === 0 &&
    (inputs.split === 'upper' ||
      (inputs.split === 'fresh' && (inputs.goal === 'general' || inputs.goal === 'muscleTone')));
  const isForPart = buckets.length > 0 || (inputs.split !== 'fullBody' && inputs.split !== 'fresh');
  const isForLegs = buckets.length > 0 ? buckets.every(isLowerPart) : inputs.split === 'lower';
  const wasHeavy = new Set(
    profiles.flatMap(({ code, isPrimaryLift, primaryBucket }) =>
      isPrimaryLift && (history.get(code)?.lastUsedAtMs ?? 0) > nowMs - HEAVY_AGAIN_MS ? primaryBucket : [],
    ),
  );
  const eligible: OptimExerciseProfile[] = [];
  const rejected: OptimRejectedCandidate[] = [];
  for (const profile of profiles) {
    const { code, name, primaryBucket, tags } = profile;
    const isAsked = wanted.has(code);
    const isNew = !isAsked && !history.has(code) && inputs.goal !== 'olympic';
    const reasons = [
      excluded.has(code) && 'Excluded by the person',
      !primaryBucket && 'Trains no known part of the body',
      profile.isCardio && 'Cardio',
      profile.isMobility && 'Mobility',
      !isAsked &&
        tags.includes('PREGNANCY') &&
        tags.includes('LOW_IMPACT') &&
        profile.rating < 0.3 &&
        'Too light for a session',
      !hasEquipment(profile, available) && 'Needs equipment that is missing',
      isNew &&
        NAMED_PIECES.some(([piece, code]) => piece.test(name) && !available.has(code)) &&
        'Is called after equipment that is missing',
      isBarTooHeavy(
        { source: profile.source, equipmentCodes: piecesFor(profile, inputs) },
        inputs,
        context,
        history,
        nowMs,
      ) && 'The empty bar is too heavy',
      isNew &&
        LEVELS.indexOf(LEAST_EXPERIENCE.get(code) ?? 'beginner') > level &&
        'Too hard for this experience',
      !isAsked &&
        profile.isPrimaryLift &&
        wasHeavy.has(primaryBucket) &&
        'A great lift for the same was done yesterday',
      isNew && pushUpFault(code, inputs, context),
      isNew && /\bNECK\b|TOE\.PULL/.test(code) && 'Nobody trains the neck or the shins by chance',
      isNew && (isForAll || isForUsual) && code.includes('SHRUG') && 'Too small a part of the body',
      isNew &&
        (isForLegs || inputs.split === 'push' || inputs.goal === 'powerlifting') &&
        /CLEAN|SNATCH|THRUSTER/.test(code) &&
        'As much for the arms and the back',
      isNew && /^(?!KETTLEBELL).*(?:CLEAN|SNATCH)/.test(code) && 'Takes more skill than a press',
      isNew &&
        !inputs.circuitsEnabled &&
        (inputs.bodyweightOnly ? /THRUSTER|DEVILS/ : /THRUSTER|DEVILS|BURPEE/).test(code) &&
        'For endurance, not for strength',
      isNew && isForPart && code === 'MAN.MAKER' && 'For the whole body',
      isNew && code.startsWith('DECLINE.') && !profile.isBodyweight && 'An angle that few need',
      isNew &&
        inputs.supersetsEnabled &&
        profile.isTimed &&
        primaryBucket !== 'core' &&
        'Takes no turns with anything',
      isNew && code.startsWith('NEGATIVE.') && 'A step towards something that nobody has asked for',
      isNew && isChild && usesBarbell(profile, inputs) && 'Too much to begin with for a child',
      isNew && isHeavyBeginner && isHardOnJoints(profile) && 'Hard on the joints of a heavy beginner',
      isNew && isLateBeginner && isHardOnJoints(profile) && 'Asks for much balance',
      isNew &&
        (isHeavyBeginner || isLateBeginner) &&
        isHardToHold(profile) &&
        'Hard on the shoulders or the back',
      isNew && !inputs.circuitsEnabled && tags.includes('PLYOMETRIC') && 'Nobody jumps by chance',
      isNew &&
        primaryBucket !== 'core' &&
        !profile.isMainLift &&
        mainMuscleGroupOf(profile) === 'CORE' &&
        'For the core before all',
      isNew && tags.includes('OLYMPIC_LIFTING') && 'Takes months to learn, which is another goal',
      buckets.length > 0 &&
        primaryBucket &&
        !buckets.includes(primaryBucket) &&
        !isAsked &&
        'Another part of the body',
      buckets.length === 0 && !isAsked && !isInSplit(profile, inputs.split) && 'Not part of the split',
    ].filter((reason): reason is string => typeof reason === 'string');
    if (reasons.length === 0) eligible.push(profile);
    else rejected.push({ code, name, reasons });
  }
  return { eligible, rejected };
}

/** The core is trained with every split. */
export function isInSplit(
  { primaryBucket, secondaryBuckets, tags }: OptimExerciseProfile,
  split: OptimSplit,
): boolean {
  if (!primaryBucket || primaryBucket === 'core') return true;
  // A thruster is as much of a press as of a squat.
  if (split === 'lower' && secondaryBuckets.includes('shoulders')) return false;
  if (split === 'push') return tags.includes('PUSH_SPLIT') || primaryBucket === 'chest';
  if (split === 'pull') return tags.includes('PULL_SPLIT') || primaryBucket === 'back';
  return SPLIT_BUCKETS[split]?.includes(primaryBucket) ?? true;
}
