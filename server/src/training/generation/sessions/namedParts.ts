import { bucketOf, mainBucketOf, mainGroupOf } from '../exercises/mainMuscle.ts';
import { isFromFloor } from '../exercises/movements.ts';
import { findMeanings } from '../words/findMeanings.ts';
import { FIRSTS } from '../words/firsts.table.ts';
import { SPLIT_PARTS } from '../words/readParts.ts';
import { ACCESSORIES } from '../words/readRequestWords.ts';
import { REAR_SHOULDERS } from '../words/unfit.table.ts';
import { ALSO, FAST, type IsFor, isForStanding } from './aims.table.ts';
import type { Planned } from './Session.ts';
import type { SessionWords } from './SessionRequest.ts';
import { isForCardio, isForEndurance, isStretch } from './tellKinds.ts';

const isForOneOf =
  (...parts: readonly string[]): IsFor =>
  (exercise) =>
    parts.includes(mainBucketOf(exercise) ?? '');

/** Legs, something to push and something to pull */
const WHOLE_PARTS = [['legs'], ['chest', 'shoulders'], ['back']];
export const WHOLE: readonly IsFor[] = [
  isForOneOf('legs'),
  // To slide the arms along a wall is no push.
  (one) => isForOneOf('chest', 'shoulders')(one) && /PRESS|PUSH-UP|DIP/.test(one.exerciseCode),
  isForOneOf('back'),
];

/** Who pushes doesn't curl. */
const OTHER_ARMS: Readonly<Partial<Record<NonNullable<SessionWords['split']>, readonly string[]>>> = {
  push: ['BICEPS', 'FOREARMS'],
  pull: ['TRICEPS'],
};

function listSplitParts(split: SessionWords['split']): readonly IsFor[] {
  if (!split || SPLIT_PARTS[split].length === 0) return [];
  const isForDay = isForOneOf(...SPLIT_PARTS[split]);
  return [(one) => isForDay(one) && OTHER_ARMS[split]?.includes(mainGroupOf(one) ?? '') !== true];
}

const hasLoad = ({ gymChoice = 'gym', customEquipment = [] }: SessionWords['wishes']) =>
  /gym|home/.test(gymChoice) || /BELL|CURL_BAR|BANDS|CABLE/.test(customEquipment.join());

/** "Hip work" is for what holds them, and needs no squats. */
const ONLY_HIPS = /^(?!.*\b(?:glutes?|butt|booty|bum|gl[uú]teos?|legs?)\b).*\bhips?\b/is;

/** "Shoulders and calves" are these two, and not all of the legs. */
function listParts({
  buckets,
  muscleGroups,
  split,
  isForStretching,
  isForRear,
  isForAll,
  text,
  wishes,
}: SessionWords): readonly IsFor[] {
  // "Legs are sore, stretch me" is for these before all.
  if (isForStretching) return [];
  if (muscleGroups.length + buckets.length === 0) return isForAll ? WHOLE : listSplitParts(split);
  const inGroups = muscleGroups.map(bucketOf);
  return [
    ...muscleGroups.map(
      (group): IsFor =>
        (one) =>
          // No day for the glutes goes without a squat, a lunge or a leg press.
          mainGroupOf(one) === group ||
          (group === 'GLUTES_AND_HIPS' && !ONLY_HIPS.test(text) && isForStanding(one)) ||
          // On a bar alone, nothing bends the arms more.
          (group === 'BICEPS' && !hasLoad(wishes) && one.exerciseCode.endsWith('CHIN-UP')),
    ),
    ...buckets
      .filter((part) => !inGroups.includes(part))
      .map(
        (part): IsFor =>
          (one) =>
            mainBucketOf(one) === part &&
            // What pulls the shoulders back leaves the rest of them untrained.
            (part !== 'shoulders' || isForRear || !REAR_SHOULDERS.test(one.exerciseCode)),
      ),
  ];
}

/** "Bench, then accessories" */
const isToHelpLift = ({ said, wanted }: SessionWords) =>
  wanted.length > 0 &&
  ACCESSORIES.test(said) &&
  wanted.every((one) => isForOneOf('chest', 'shoulders')(one) || isFromFloor(one));

const LONG_SECONDS = 900;

/** Whether an exercise is for other parts of the body than those that were named. A little of the middle is never wrong. */
export function createBesideCheck(asked: SessionWords): (one: Planned) => boolean {
  const parts = listParts(asked);
  // Nor does a bench press help to lift from the floor.
  if (parts.length === 0 && isToHelpLift(asked) && asked.wanted.every(isFromFloor))
    return ({ exercise }) =>
      isForOneOf('chest', 'shoulders')(exercise) && !REAR_SHOULDERS.test(exercise.exerciseCode);
  if (parts.length === 0 || asked.isForAll) return () => false;
  // Nothing that the legs do is beside the glutes.
  const isForLegs = asked.muscleGroups.includes('GLUTES_AND_HIPS') && !ONLY_HIPS.test(asked.text);
  const also = findMeanings(asked.text, ALSO);
  // Beside squats, nobody shrugs.
  const isLegDay =
    asked.split === 'lower' ||
    (asked.buckets.length > 0 && asked.buckets.every((part) => part === 'legs' || part === 'core'));
  // A leg day has no run of 20 minutes in it, unless somebody wants to ride or to lose weight.
  const rides =
    asked.wishes.cardio === true ||
    asked.ridden.length > 0 ||
    asked.wishes.goal === 'muscleTone' ||
    asked.wishes.grouping === 'circuits';
  return ({ exercise, move }) => {
    if (also.some((isMeant) => isMeant(exercise))) return false;
    // Nor has a pull day jumping jacks.
    if (isForCardio(exercise))
      return !rides && (!isForEndurance(exercise) || (move.seconds ?? 0) >= LONG_SECONDS);
    return (
      mainBucketOf(exercise) !== 'core' &&
      !(isForLegs && mainBucketOf(exercise) === 'legs') &&
      (isLegDay || !REAR_SHOULDERS.test(exercise.exerciseCode)) &&
      !isStretch(exercise) &&
      // Without weights, the arms have nothing else.
      !(isForArms(asked) && /(?:PULL|CHIN|PUSH)-UP$|DIP$/.test(exercise.exerciseCode)) &&
      // After the bench press that was asked for, another press is welcome.
      !asked.wanted.some((one) => mainGroupOf(one) === mainGroupOf(exercise)) &&
      !parts.some((isForPart) => isForPart(exercise))
    );
  };
}

/** "Upper body" is to push and to pull, and a push day for the chest and the shoulders. */
const OF_SPLIT: Readonly<Partial<Record<NonNullable<SessionWords['split']>, readonly IsFor[]>>> = {
  upper: [isForOneOf('chest', 'shoulders'), isForOneOf('back')],
  push: [isForOneOf('chest'), isForOneOf('shoulders')],
};

const NAMES_ARMS = /\b(?:arms?|guns|curls?|bra[zs]os?|b[ií]s?ceps?|tr[ií]s?ceps?|bis?|tris?)\b/i;
/** "Upper body and core": in presses and rows, the arms work anyway. */
export const withNamedArms = (asked: SessionWords): SessionWords =>
  NAMES_ARMS.test(asked.text)
    ? asked
    : { ...asked, buckets: asked.buckets.filter((part) => part !== 'arms') };

export const isForArms = ({ buckets, muscleGroups }: SessionWords) =>
  buckets.includes('arms') && !muscleGroups.some((group) => bucketOf(group) === 'arms');

/** "Nothing for the arms" leaves all others, and nobody trains each of five for itself. */
export const MOST_PARTS = 3;
const listFewParts = (asked: SessionWords): readonly IsFor[] =>
  asked.buckets.length > MOST_PARTS
    ? WHOLE_PARTS.filter((parts) => asked.buckets.some((one) => parts.includes(one))).map((parts) =>
        isForOneOf(...parts),
      )
    : listParts(asked);

/** In a carry, the middle only holds. */
const isForCore: IsFor = (one) =>
  mainBucketOf(one) === 'core' && one.exerciseTags?.includes('COMPOUND') !== true;
const NAMES_CORE = /\b(?:core|abs|abdom\w+|stomach|tummy)\b/i;

/** Whoever stands badly gets up from a chair, and trains no less of the rest. */
const isForStandingUp: IsFor = ({ exerciseCode }) => exerciseCode === 'CHAIR.SQUAT';

/** The parts of the body that share the session. Without any, coaches decide. */
export function listDayParts(asked: SessionWords): readonly IsFor[] {
  const { buckets, muscleGroups, split, wanted, text } = asked;
  if (asked.isForStretching) return [];
  const isOpen = muscleGroups.length + buckets.length === 0;
  const isByRefusal = buckets.length > MOST_PARTS;
  // "Cardio, deadlifts yesterday" is still a ride.
  if (isByRefusal && asked.wishes.cardio === true) return [];
  if (isOpen && split)
    // "Bench day" needs no shoulders.
    return (split === 'push' && wanted.length > 0 ? undefined : OF_SPLIT[split]) ?? listParts(asked);
  if (isOpen || isByRefusal) {
    const first = FIRSTS.find(({ words }) => words.test(asked.said));
    // "Pull-ups, I did legs yesterday", and what helps a lift is for the same part.
    const isToHelp = isToHelpLift(asked);
    const ofWanted =
      isByRefusal || isToHelp || !asked.hasMore
        ? wanted.flatMap((one) => {
            if (isForStandingUp(one)) return [];
            // The back holds what the legs lift.
            return isToHelp && isFromFloor(one) ? ['legs', 'back'] : (mainBucketOf(one) ?? []);
          })
        : [];
    const led = new Set(first?.parts ?? ofWanted);
    if (led.size > 0) return [...led].map((part) => isForOneOf(part));
  }
  if (isOpen && FAST.test(text)) return [isForOneOf('legs')];
  const core = isByRefusal && buckets.includes('core') && NAMES_CORE.test(text) ? [isForCore] : [];
  return [...listFewParts(asked), ...core];
}
