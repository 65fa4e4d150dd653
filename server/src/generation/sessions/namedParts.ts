import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import { bucketOf, mainBucketOf, mainGroupOf } from '../exercises/mainMuscle.ts';
import { isForBalance } from '../exercises/movements.ts';
import { findMeanings } from '../words/findMeanings.ts';
import { ALSO_RIDDEN } from '../words/readMinutes.ts';
import { SPLIT_PARTS } from '../words/readParts.ts';
import { REAR_SHOULDERS } from '../words/unfit.table.ts';
import type { Planned } from './Session.ts';
import type { SessionWords } from './SessionRequest.ts';
import { isForEndurance, isJump, isStretch } from './tellKinds.ts';

/** So much of the session those parts have to be that somebody names. */
const NAMED_SHARE = 0.5;

export type IsForPart = (exercise: Exercise) => boolean;

export const isForOneOf =
  (...parts: readonly string[]): IsForPart =>
  (exercise) =>
    parts.includes(mainBucketOf(exercise) ?? '');

/** Legs, something to push and something to pull */
const WHOLE_PARTS = [['legs'], ['chest', 'shoulders'], ['back']];
export const WHOLE = WHOLE_PARTS.map((parts) => isForOneOf(...parts));

/** Who pushes doesn't curl. */
const OTHER_ARMS: Readonly<Partial<Record<NonNullable<SessionWords['split']>, string>>> = {
  push: 'BICEPS',
  pull: 'TRICEPS',
};

function listSplitParts(split: SessionWords['split']): readonly IsForPart[] {
  if (!split || SPLIT_PARTS[split].length === 0) return [];
  const isForDay = isForOneOf(...SPLIT_PARTS[split]);
  return [(one) => isForDay(one) && mainGroupOf(one) !== OTHER_ARMS[split]];
}

/** "Shoulders and calves" are these two, and not all of the legs. */
function listParts({
  buckets,
  muscleGroups,
  split,
  isForStretching,
  isForRear,
  isForAll,
}: SessionWords): readonly IsForPart[] {
  // "Legs are sore, stretch me" is for these before all.
  if (isForStretching) return [];
  if (muscleGroups.length + buckets.length === 0) return isForAll ? WHOLE : listSplitParts(split);
  const inGroups = muscleGroups.map(bucketOf);
  return [
    ...muscleGroups.map(
      (group): IsForPart =>
        (one) =>
          mainGroupOf(one) === group,
    ),
    ...buckets
      .filter((part) => !inGroups.includes(part))
      .map(
        (part): IsForPart =>
          (one) =>
            mainBucketOf(one) === part &&
            // What pulls the shoulders back leaves the rest of them untrained.
            (part !== 'shoulders' || isForRear || !REAR_SHOULDERS.test(one.exerciseCode)),
      ),
  ];
}

export const isForCardio: IsForPart = ({ exerciseTags }) => exerciseTags?.includes('CARDIO') === true;
const LONG_SECONDS = 900;

/** Whether an exercise is for other parts of the body than those that were named. A little of the middle is never wrong. */
export function createBesideCheck(asked: SessionWords): (one: Planned) => boolean {
  const parts = listParts(asked);
  if (parts.length === 0 || asked.isForAll) return () => false;
  // Nothing that the legs do is beside the glutes.
  const isForLegs = asked.muscleGroups.includes('GLUTES_AND_HIPS');
  const also = findMeanings(asked.text, ALSO);
  // A leg day has no run of 20 minutes in it, unless somebody wants to ride or to lose weight.
  const rides = asked.wishes.cardio === true || asked.ridden.length > 0 || asked.wishes.goal === 'muscleTone';
  return ({ exercise, move }) => {
    if (also.some((isMeant) => isMeant(exercise))) return false;
    if (isForCardio(exercise)) return !rides && (move.seconds ?? 0) >= LONG_SECONDS;
    return (
      mainBucketOf(exercise) !== 'core' &&
      !(isForLegs && mainBucketOf(exercise) === 'legs') &&
      !REAR_SHOULDERS.test(exercise.exerciseCode) &&
      !isStretch(exercise) &&
      // Without weights, the arms have nothing else.
      !(isForArms(asked) && /(?:PULL|CHIN|PUSH)-UP$|DIP$/.test(exercise.exerciseCode)) &&
      // After the bench press that was asked for, another press is welcome.
      !asked.wanted.some((one) => mainGroupOf(one) === mainGroupOf(exercise)) &&
      !parts.some((isForPart) => isForPart(exercise))
    );
  };
}

function isTrained(planned: readonly Planned[], isForPart: IsForPart, parts: readonly IsForPart[]): boolean {
  const countSets = (all: readonly Planned[]) => all.reduce((sum, { move }) => sum + move.sets, 0);
  return (
    countSets(planned.filter(({ exercise }) => isForPart(exercise))) >=
    (NAMED_SHARE * countSets(planned)) / parts.length
  );
}

/** "Core and mobility" and "strength and balance" are both. */
export const ALSO: readonly (readonly [RegExp, IsForPart])[] = [
  [/(?<!\bno )\b(?:mobility|stretch(?:es|ing)?|movilidad|estirar|estiramientos)\b/i, isStretch],
  [/\b(?:balance|equilibrio)\b(?! ball)/i, isForBalance],
  [
    /(?<!\b(?:my|the|after|from|before|since|no) )\b(?:run|jog|bike|ride|treadmill|rower|rowing|elliptical|walk)(?: \d+ ?(?:k|km|min\w*))? (?:and|&|\+|then|plus)\b/i,
    (one) => isForCardio(one),
  ],
  [/\b(?:jumps?|jumping|plyo\w*|saltos?)\b(?! rope)/i, isJump],
  // "So that I can do a push-up"
  [
    /(?<!\b(?:no|not|hate|without|hurts?|skip)\b[^,.;]*)\bpush[- ]?ups?\b(?! (?:hurt|bother))/i,
    ({ exerciseCode }) => exerciseCode.includes('PUSH-UP'),
  ],
  [ALSO_RIDDEN, isForEndurance],
  [/\blower (?:chest|pecs?)\b/i, ({ exerciseCode }) => /^DECLINE.*PRESS|DIP$/.test(exerciseCode)],
  [/\bupper (?:chest|pecs?)\b/i, ({ exerciseCode }) => exerciseCode.startsWith('INCLINE')],
  // Whoever gets up from the floor does it over one knee.
  [
    /\b(?:off|from|on) the floor\b.*\bget up\b|\b(?:get|getting) (?:back )?up (?:off|from) the floor\b|\blevantar\w* del suelo\b/i,
    ({ exerciseCode }) => /SPLIT\.SQUAT|LUNGE|STEP\.UP|GET-UP/.test(exerciseCode),
  ],
];

/** "Tight hamstrings" want these stretched. */
const STRETCHED: readonly (readonly [RegExp, group: string])[] = [
  [/\b(?:hamstrings?|isquio\w*)\b/i, 'HAMSTRINGS'],
  [/\b(?:hips?|caderas?)\b/i, 'GLUTES_AND_HIPS'],
  [/\b(?:quads?|cu[aá]driceps)\b/i, 'QUADS'],
  [/\b(?:calves|calf|gemelos|pantorrillas?)\b/i, 'CALVES_SHINS'],
];

/** "My hips are tight" */
export const STIFF_PARTS: typeof ALSO = [
  ...STRETCHED.map(
    ([words, group]) => [words, (one: Exercise) => isStretch(one) && mainGroupOf(one) === group] as const,
  ),
  [/\b(?:neck|cuello|cervical(?:es)?)\b/i, ({ exerciseName }) => /neck|chin tuck/i.test(exerciseName)],
];

/** "Stretching and a little core" */
export const BESIDE_STRETCHES: typeof ALSO = [
  ...STIFF_PARTS,
  [/\b(?:core|abs|abdom\w+)\b/i, ({ exerciseTags }) => exerciseTags?.includes('ABS_CORE') === true],
];

/** "Legs, focus on hamstrings" begins with these, and they get more than others. */
const [FOCUS_SHARE, SHARE_OF_TWO] = [0.35, 0.5];
function isFocused(planned: readonly Planned[], { focus, buckets }: SessionWords): boolean {
  if (!focus) return true;
  // "Mostly chest, some shoulders"
  const least = focus.muscleGroups.length === 0 && buckets.length === 2 ? SHARE_OF_TWO : FOCUS_SHARE;
  const isMeant = ({ exercise }: Planned) =>
    focus.muscleGroups.length > 0
      ? focus.muscleGroups.includes(mainGroupOf(exercise) ?? '')
      : focus.buckets.some((part) => part === mainBucketOf(exercise));
  const countSets = (all: readonly Planned[]) => all.reduce((sum, { move }) => sum + move.sets, 0);
  return (
    planned.slice(0, 1).some(isMeant) && countSets(planned.filter(isMeant)) >= least * countSets(planned)
  );
}

/** "Upper body" is to push and to pull, and a push day for the chest and the shoulders. */
export const OF_SPLIT: Readonly<Partial<Record<NonNullable<SessionWords['split']>, readonly IsForPart[]>>> = {
  upper: [isForOneOf('chest', 'shoulders'), isForOneOf('back')],
  push: [isForOneOf('chest'), isForOneOf('shoulders')],
};

/** "Arms" bend and stretch. */
export const ARMS = ['BICEPS', 'TRICEPS'];
const NAMES_ARMS = /\b(?:arms?|guns|curls?|bra[zs]os?|b[ií]s?ceps?|tr[ií]s?ceps?|bis?|tris?)\b/i;
/** "Upper body and core": in presses and rows, the arms work anyway. */
export const withNamedArms = (asked: SessionWords): SessionWords =>
  NAMES_ARMS.test(asked.text)
    ? asked
    : { ...asked, buckets: asked.buckets.filter((part) => part !== 'arms') };

export const isForArms = ({ buckets, muscleGroups }: SessionWords) =>
  buckets.includes('arms') && !muscleGroups.some((group) => bucketOf(group) === 'arms');

/** "Nothing for the arms" leaves all others, and nobody trains each of five for itself. */
const MOST_PARTS = 3;
export const listFewParts = (asked: SessionWords): readonly IsForPart[] =>
  asked.buckets.length > MOST_PARTS
    ? WHOLE_PARTS.filter((parts) => asked.buckets.some((one) => parts.includes(one))).map((parts) =>
        isForOneOf(...parts),
      )
    : listParts(asked);

/** A carry holds the middle, and isn't for it. */
const isForMore: IsForPart = (one) =>
  mainBucketOf(one) === 'core' && one.exerciseTags?.includes('COMPOUND') === true;

export const NAMES_CORE = /\b(?:core|abs|abdom\w+|stomach|tummy)\b/i;

/** "Arms, legs and abs": what was named, and isn't trained at all. */
export function listMissingParts(planned: readonly Planned[], words: SessionWords): IsForPart[] {
  const asked = withNamedArms(words);
  if (asked.isForStretching || asked.buckets.length + asked.muscleGroups.length === 0) return [];
  const arms = isForArms(asked)
    ? ARMS.map(
        (group): IsForPart =>
          (one) =>
            mainGroupOf(one) === group,
      )
    : [];
  const core = NAMES_CORE.test(asked.text) ? [isForOneOf('core')] : [];
  const parts = asked.buckets.length > MOST_PARTS ? core : [...arms, ...listParts(asked)];
  return parts
    .map(
      (isForPart): IsForPart =>
        (one) =>
          isForPart(one) && !isForMore(one),
    )
    .filter((isForPart) => !planned.some(({ exercise }) => isForPart(exercise)));
}

/** The exercises and the parts of the body that were named, and aren't trained. */
export function countMissing(planned: readonly Planned[], words: SessionWords): number {
  const asked = withNamedArms(words);
  const first = planned.slice(0, asked.wanted.length); // what is named leads
  // "Bench day" needs no shoulders.
  const isWholeDay =
    asked.muscleGroups.length + asked.buckets.length === 0 &&
    (asked.split !== 'push' || asked.wanted.length === 0);
  const ofSplit = isWholeDay && !asked.isForStretching && asked.split ? OF_SPLIT[asked.split] : undefined;
  const parts = ofSplit ?? listFewParts(asked);
  const further = planned.filter(({ exercise }) => !asked.wanted.includes(exercise));
  const isForRelief = asked.isForStretching || (asked.wishes.cooldown === true && parts.length === 0);
  const also = (isForRelief ? BESIDE_STRETCHES : ALSO).filter(([words]) => words.test(asked.text));
  return (
    also.filter(([, isMeant]) => !planned.some(({ exercise }) => isMeant(exercise))).length +
    (isForArms(asked) ? ARMS : []).filter((group) =>
      planned.every(({ exercise }) => mainGroupOf(exercise) !== group),
    ).length +
    Number(!isFocused(planned, asked)) +
    Number(asked.wishes.cardio === true && !planned.some(({ exercise }) => isForCardio(exercise))) +
    asked.wanted.filter((one) => first.every(({ exercise }) => exercise !== one)).length +
    parts.filter((part) => !isTrained(planned, part, parts) && !isTrained(further, part, parts)).length
  );
}
