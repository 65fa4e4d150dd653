import type { Exercise } from '@corvanta/shared/src/exercises/Exercise';
import type { WorkoutWishes } from '@corvanta/shared/src/optim/workoutWishes';
import { bucketOf, mainBucketOf, mainGroupOf } from '../exercises/mainMuscle.ts';
import type { Heard } from './askFeatures.ts';
import { differ } from './differ.ts';
import type { KnownAsk } from './learnSessions.ts';
import type { Ask, Planned, Session } from './Session.ts';
import type { SessionWords, Suited } from './SessionRequest.ts';
import { isForBalance, isSameMovement } from '../exercises/movements.ts';
import { SPLIT_PARTS } from '../words/readParts.ts';
import { REAR_SHOULDERS } from '../words/unfit.table.ts';
import { isJump, isStretch, needsGear } from './tellKinds.ts';

const [USUAL_AGE, LONG_LIFE] = [35, 50];
/** Nothing comes nearer than the same words. */
const SAME_WORDS = 2;

const [CLOSE, CLOSE_SHARE] = [0.75, 4];

/** What it costs that something must be left out or isn't in it, and that its people had more or less time, pain, equipment, years or practice. */
const COSTS = {
  lost: 0.6,
  missing: 0.8,
  unfit: 1.5,
  extra: 0.6,
  repeated: 0.4,
  otherTime: 0.15,
  otherPain: 0.25,
  otherGear: 0.4,
  unusedGear: 0.5,
  idleGym: 0.5,
  unnamedGym: 0.5,
  otherWish: 0.3,
  otherAge: 0.25,
  otherLevel: 0.15,
  otherOrder: 0.3,
  tooShort: 0.4,
  toldSets: 0.3,
  notHeavy: 0.4,
  narrower: 0.25,
};

/** Who names no time, and wants nothing gentle, has at least so much. */
const USUAL_MINUTES = 20;
const GENTLE = /^(?:easy|stretch|steady)$/;

const readSets = (text: string) => TOLD_SETS.exec(text)?.[0].replaceAll(/[^\d]/g, ' ') ?? '';

/** More than one of the lifts makes strong then. */
const STRENGTH = /\b(?:strength|powerlifting|fuerza)\b/i;
const HEAVY = { reps: 6, lifts: 2 };
/** Whoever has to take care grows strong with less. */
const WITH_CARE =
  /\b(?:slow(?:ly)?|careful(?:ly)?|safe(?:ly)?|gentle|gently|light|despacio|suave|cuidado)\b/i;
const isForStrength = (
  { text, wishes }: SessionWords,
  { injuries }: Heard,
  level: Ask['person']['experienceLevel'],
) =>
  STRENGTH.test(text) &&
  !WITH_CARE.test(text) &&
  injuries.length === 0 &&
  wishes.goal === 'strength' &&
  level !== 'Beginner';
const isHeavy = ({ moves }: Session) =>
  moves.filter(({ reps }) => reps !== null && reps <= HEAVY.reps).length >= HEAVY.lifts;

/** "Rear delts": whoever says "shoulders" means all of them. */
const NARROW =
  /\b(?:rear|side|front|upper|lower|inner|outer) (?:delts?|shoulders?|chest|pecs?|abs|thighs?|traps?)\b|\b(?:deltoides?|hombros?|pectoral|pecho|abdomen) (?:posterior|lateral|superior|inferior)(?:es)?\b/i;

/** "Squats 5x10": whoever says nothing of the kind wants what is usual. */
const TOLD_SETS =
  /\b(?:\d{1,2}|three|four|five|tres|cuatro|cinco) ?(?:x|×|by|por|sets? of|series de) ?(?:\d{1,2}|three|five|eight|ten|tres|cinco|ocho|diez)\b(?! ?(?:kg|kilos?|lbs?|pounds?|min))/i;

/** How well a session suits, where higher is better. */
export function rateSession(
  { likeness, planned, suits, session, ask }: Suited,
  asked: SessionWords,
  heard: Heard,
  { age, experienceLevel }: Ask['person'],
) {
  const minutes = minutesFor(session, ask, asked);
  const isTimeOpen =
    asked.wishes.durationMinutes === undefined && !heard.wishes.some((one) => GENTLE.test(one));
  const isInOrder = isGrouped(session, asked.wishes.grouping);
  const lost = shareOf(planned, (one) => !suits(one));
  const isSame = ask.ask.text.toLowerCase() === asked.text.toLowerCase();
  const steps = Math.abs(levelOf(experienceLevel) - levelOf(ask.ask.person.experienceLevel));
  return (
    likeness +
    // Who said nearly the same is the best to ask.
    CLOSE_SHARE * Math.max(0, likeness - CLOSE) +
    // "Deadlift day" is another one for whoever begins.
    (isSame && steps === 0 ? SAME_WORDS : 0) -
    COSTS.lost * lost -
    COSTS.tooShort * (isTimeOpen ? Math.max(0, Math.log(USUAL_MINUTES / session.minutes)) : 0) -
    COSTS.otherTime * Math.abs(Math.log(minutes / session.minutes)) -
    COSTS.missing * countMissing(planned.filter(suits), asked) -
    COSTS.extra * shareOf(planned, createBesideCheck(asked)) -
    COSTS.repeated * shareOf(planned, isRepeated) -
    COSTS.unfit *
      shareOf(planned, ({ exercise, move }) => move.way !== 'seated' && asked.unwanted.includes(exercise)) -
    COSTS.otherOrder * Number(!isInOrder) -
    COSTS.notHeavy * Number(isForStrength(asked, heard, experienceLevel) && !isHeavy(session)) -
    COSTS.narrower * Number(NARROW.test(ask.ask.text) && !NARROW.test(asked.text)) -
    COSTS.toldSets * Number(TOLD_SETS.test(ask.ask.text) && readSets(ask.ask.text) !== readSets(asked.text)) -
    // Who is stiff stretches as those do whom it hurts.
    COSTS.otherPain * (asked.isForStretching ? 0 : differ(heard.injuries, ask.injuries)) -
    COSTS.otherGear * (isBare(heard) && isDoneBare(planned) ? 0 : differ(heard.gear, ask.gear)) -
    COSTS.idleGym * Number(isInGym(asked, heard) && !planned.some(({ exercise }) => needsGear(exercise))) -
    COSTS.unnamedGym *
      Number(isLikelyAtHome(asked, age) && planned.some(({ exercise }) => needsGear(exercise))) -
    COSTS.unusedGear * shareUnused(planned.filter(suits), asked, heard) -
    COSTS.otherWish * differ(heard.wishes, ask.wishes) -
    (COSTS.otherAge * Math.abs((age ?? USUAL_AGE) - (ask.ask.person.age ?? USUAL_AGE))) / LONG_LIFE -
    COSTS.otherLevel * steps
  );
}

const shareOf = (
  planned: readonly Planned[],
  is: (one: Planned, index: number, all: readonly Planned[]) => boolean,
) => planned.filter(is).length / Math.max(1, planned.length);

/** Three kinds of lateral raises are for whoever asks for them. */
const isRepeated = ({ exercise }: Planned, index: number, all: readonly Planned[]) =>
  all.slice(0, index).some((one) => isSameMovement(one.exercise, exercise));

const LEVELS = ['Beginner', 'Intermediate', 'Advanced'];
const levelOf = (level: Ask['person']['experienceLevel']) => LEVELS.indexOf(level ?? 'Intermediate');

/** What is lifted, pulled or ridden. Mats and benches are only there to help. */
const USED =
  /^(?:DUMBBELLS|KETTLEBELLS|BARBELL|SLED|BATTLE_ROPES|MEDICINE_BALL|RESISTANCE_BANDS|EZ_CURL_BAR|TRAP_BAR|PULL_UP_BAR|SMITH_MACHINE|SUSPENSION_TRAINER|STATIONARY_BIKE|TREADMILL|ROWING_MACHINE|ELLIPTICAL)$/;

/** What is lifted as well, and told beside the exercises. */
const USED_WAYS: readonly (readonly [RegExp, way: string])[] = [
  [/\bsand ?bags?\b|\bsacos? de arena\b/i, 'sandbag'],
  [/\b(?:back ?pack|rucksack|mochila)\b/i, 'backpack'],
  [/\b(?:bottles?|jugs?|botellas?|garrafas?)\b/i, 'bottles'],
  [/\bankle weights?\b|\btobilleras?\b/i, 'ankle weights'],
];

/** Whoever names an EZ bar or a sandbag beside the dumbbells wants to use both. */
function shareUnused(planned: readonly Planned[], { text, ridden }: SessionWords, { gear }: Heard): number {
  const named = [
    ...(gear.length > 0 ? [...gear, ...ridden].filter((one) => USED.test(one)) : []),
    ...USED_WAYS.flatMap(([words, way]) => (words.test(text) ? way : [])),
  ];
  const used = new Set(
    planned.flatMap(({ exercise, move }) => [
      move.way ?? '',
      ...(exercise.exerciseEquipment?.required ?? []).map(([usual = '']) => usual),
    ]),
  );
  return named.filter((one) => !used.has(one)).length / Math.max(1, named.length);
}

/** Whoever has nothing can do all that needs nothing, whatever others had besides. */
const isBare = ({ gear }: Heard) => gear.join() === 'bodyweight';
const isDoneBare = (planned: readonly Planned[]) => !planned.some(({ exercise }) => needsGear(exercise));

/** Most who are so old train in their living room, and those who go to a gym say so. */
const VERY_OLD = 70;
const isLikelyAtHome = ({ wishes }: SessionWords, age: number | null | undefined) =>
  (age ?? 0) >= VERY_OLD && wishes.gymChoice === undefined;

/** Whoever says that they are among machines wants to use them. */
const isInGym = ({ wishes, isForStretching }: SessionWords, { gear }: Heard) =>
  !isForStretching && gear.length === 0 && wishes.gymChoice !== undefined;

/** "In supersets", "a circuit" */
function isGrouped({ rounds, moves }: Session, wanted: WorkoutWishes['grouping'] | undefined): boolean {
  if (wanted === 'circuits') return rounds !== null;
  return wanted !== 'supersets' || moves.some(({ isPaired }) => isPaired);
}

/** What the coach made of "5 minutes on the bike, then back" is right for others who say so, too. */
export const minutesFor = (session: Session, ask: KnownAsk, { wishes }: SessionWords) =>
  wishes.durationMinutes === undefined || wishes.durationMinutes === ask.minutes
    ? session.minutes
    : wishes.durationMinutes;

/** So much of the session those parts have to be that somebody names. */
const NAMED_SHARE = 0.5;

type IsForPart = (exercise: Exercise) => boolean;

const isForOneOf =
  (...parts: readonly string[]): IsForPart =>
  (exercise) =>
    parts.includes(mainBucketOf(exercise) ?? '');

/** Legs, something to push and something to pull */
const WHOLE_PARTS = [['legs'], ['chest', 'shoulders'], ['back']];
const WHOLE = WHOLE_PARTS.map((parts) => isForOneOf(...parts));

/** "Nothing for the arms" leaves all others, and nobody trains each of five for itself. */
const MOST_PARTS = 3;
const listLeftOfWhole = ({ buckets }: SessionWords): readonly IsForPart[] =>
  WHOLE_PARTS.filter((parts) => buckets.some((one) => parts.includes(one))).map((parts) =>
    isForOneOf(...parts),
  );
export const NAMES_CORE = /\b(?:core|abs|abdom\w+|stomach|tummy)\b/i;

const listSplitParts = (split: SessionWords['split']): readonly IsForPart[] =>
  split && SPLIT_PARTS[split].length > 0 ? [isForOneOf(...SPLIT_PARTS[split])] : [];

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

/** Whether an exercise is for other parts of the body than those that were named. A little of the middle is never wrong. */
export function createBesideCheck(asked: SessionWords): (one: Planned) => boolean {
  const parts = listParts(asked);
  if (parts.length === 0 || asked.isForAll) return () => false;
  // Nothing that the legs do is beside the glutes.
  const isForLegs = asked.muscleGroups.includes('GLUTES_AND_HIPS');
  return ({ exercise }) =>
    mainBucketOf(exercise) !== 'core' &&
    !(isForLegs && mainBucketOf(exercise) === 'legs') &&
    !REAR_SHOULDERS.test(exercise.exerciseCode) &&
    !exercise.exerciseTags?.includes('CARDIO') &&
    !isStretch(exercise) &&
    // Without weights, the arms have nothing else.
    !(isForArms(asked) && /(?:PULL|CHIN|PUSH)-UP$|DIP$/.test(exercise.exerciseCode)) &&
    // After the bench press that was asked for, another press is welcome.
    !asked.wanted.some((one) => mainBucketOf(one) === mainBucketOf(exercise)) &&
    !parts.some((isForPart) => isForPart(exercise));
}

function isTrained(planned: readonly Planned[], isForPart: IsForPart, parts: readonly IsForPart[]): boolean {
  const countSets = (all: readonly Planned[]) => all.reduce((sum, { move }) => sum + move.sets, 0);
  return (
    countSets(planned.filter(({ exercise }) => isForPart(exercise))) >=
    (NAMED_SHARE * countSets(planned)) / parts.length
  );
}

const isForCardio: IsForPart = ({ exerciseTags }) => exerciseTags?.includes('CARDIO') === true;

/** "Core and mobility" and "strength and balance" are both. */
const ALSO: readonly (readonly [RegExp, IsForPart])[] = [
  [/(?<!\bno )\b(?:mobility|stretch(?:es|ing)?|movilidad|estirar|estiramientos)\b/i, isStretch],
  [/\b(?:balance|equilibrio)\b(?! ball)/i, isForBalance],
  [
    /(?<!\b(?:my|the|after|from|before|since|no) )\b(?:run|jog|bike|ride|treadmill|rower|rowing|elliptical|walk)(?: \d+ ?(?:k|km|min\w*))? (?:and|&|\+|then|plus)\b/i,
    (one) => isForCardio(one),
  ],
  [/\b(?:jumps?|jumping|plyo\w*|saltos?)\b(?! rope)/i, isJump],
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

/** "Stretching and a little core" */
const BESIDE_STRETCHES: typeof ALSO = [
  ...STRETCHED.map(
    ([words, group]) => [words, (one: Exercise) => isStretch(one) && mainGroupOf(one) === group] as const,
  ),
  [/\b(?:core|abs|abdom\w+)\b/i, ({ exerciseTags }) => exerciseTags?.includes('ABS_CORE') === true],
  [/\b(?:neck|cuello|cervical(?:es)?)\b/i, ({ exerciseName }) => /neck|chin tuck/i.test(exerciseName)],
];

/** "Legs, focus on hamstrings" begins with these, and they get more than others. */
const FOCUS_SHARE = 0.35;
function isFocused(planned: readonly Planned[], { focus }: SessionWords): boolean {
  if (!focus) return true;
  const isMeant = ({ exercise }: Planned) =>
    focus.muscleGroups.length > 0
      ? focus.muscleGroups.includes(mainGroupOf(exercise) ?? '')
      : focus.buckets.some((part) => part === mainBucketOf(exercise));
  const countSets = (all: readonly Planned[]) => all.reduce((sum, { move }) => sum + move.sets, 0);
  return (
    planned.slice(0, 1).some(isMeant) &&
    countSets(planned.filter(isMeant)) >= FOCUS_SHARE * countSets(planned)
  );
}

/** "Upper body" is to push and to pull, and a push day for the chest and the shoulders. */
const OF_SPLIT: Readonly<Partial<Record<NonNullable<SessionWords['split']>, readonly IsForPart[]>>> = {
  upper: [isForOneOf('chest', 'shoulders'), isForOneOf('back')],
  push: [isForOneOf('chest'), isForOneOf('shoulders')],
};

/** "Arms" bend and stretch. */
const ARMS = ['BICEPS', 'TRICEPS'];
const NAMES_ARMS = /\b(?:arms?|guns|curls?|bra[zs]os?|b[ií]s?ceps?|tr[ií]s?ceps?|bis?|tris?)\b/i;
/** "Upper body and core": in presses and rows, the arms work anyway. */
const withNamedArms = (asked: SessionWords): SessionWords =>
  NAMES_ARMS.test(asked.text)
    ? asked
    : { ...asked, buckets: asked.buckets.filter((part) => part !== 'arms') };

const isForArms = ({ buckets, muscleGroups }: SessionWords) =>
  buckets.includes('arms') && !muscleGroups.some((group) => bucketOf(group) === 'arms');

/** The exercises and the parts of the body that were named, and aren't trained. */
function countMissing(planned: readonly Planned[], words: SessionWords): number {
  const asked = withNamedArms(words);
  const first = planned.slice(0, asked.wanted.length); // what is named leads
  // "Bench day" needs no shoulders.
  const isWholeDay =
    asked.muscleGroups.length + asked.buckets.length === 0 &&
    (asked.split !== 'push' || asked.wanted.length === 0);
  const ofSplit = isWholeDay && !asked.isForStretching && asked.split ? OF_SPLIT[asked.split] : undefined;
  const parts = ofSplit ?? (asked.buckets.length > MOST_PARTS ? listLeftOfWhole(asked) : listParts(asked));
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
