import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';
import { isDoubtful, isFelt } from '../exercises/bears.ts';
import { isOnFloor } from '../exercises/isOnFloor.ts';
import { isSeated } from '../exercises/isSeated.ts';
import { mainBucketOf } from '../exercises/mainMuscle.ts';
import type { Day } from './Day.ts';
import { listLimits } from '../sessions/listLimits.ts';
import { type Movement, MOVEMENTS } from './movements.table.ts';
import { isOffFeet, OF_FOOT } from './tellFacts.ts';
import { prepareChecks } from '../sessions/prepareChecks.ts';
import { IN_PLACE_OF_WEIGHTS } from '../sessions/ways.table.ts';
import type { Wish } from '../sessions/rateSession.ts';
import { FIRST_TIME } from '../words/unfit.table.ts';
import type { Planned } from '../sessions/Session.ts';
import type { SessionRequest } from '../sessions/SessionRequest.ts';
import { isForEndurance, isStretch, isLoosening, needsGear } from '../sessions/tellKinds.ts';

/** An exercise, and what it is there for. */
export interface Place extends Planned {
  movement: Movement;
}
export type Options = (movement: Movement) => readonly Place[];

/** "Single-Leg Stand 20s (hold on)" */
const WRITTEN = /^(.+?)(?: (\d+)(s)?)?(?: \((.+)\))?$/;

/** All that this person can do of each movement, the best first. */
export function prepareOptions(
  request: SessionRequest,
  tooHeavy: readonly Exercise[],
  { asked, heard, person, isBeside }: Wish,
  { isGym, hasLoad, isThoughtOut, pace, light, better, effort, isCare = false }: Day,
) {
  const { maker, injuries, text } = request;
  const byName = new Map(maker.sources.exercises.map((one) => [one.exerciseName, one]));
  // Nothing is allowed only because others did it, but what a coach has chosen for their pain is.
  const toCheck = (of: SessionRequest) =>
    prepareChecks(
      of,
      tooHeavy,
    )({
      likeness: light || isCare ? 1 : 0,
      ask: {
        injuries,
        gear: heard.gear,
        ask: { text, person: { ...person, experienceLevel: 'Advanced' } },
      },
    });
  const canDo = toCheck(
    // Sore legs do no squats, and are stretched.
    pace === 'stretches' ? { ...request, asked: withoutStretches(request.asked) } : request,
  );
  const lightOnes: readonly Movement[] = [light ?? []].flat();
  const limits = listLimits(request);
  const sore = [...injuries, text].join();
  const others = limits.filter((one) => !injuries.includes(one));
  // Who has just given birth rows and squats, and a new hip is pressed up by a machine.
  const spared = isCare ? injuries.filter((one) => one !== 'Abdominal strain') : injuries;
  const upright = others.filter((one) => !IS_STANDING.test(one));
  const isNew = person.experienceLevel === 'Beginner';
  const isStiff = isNew && (person.age ?? 0) > EARLY_AGE;
  const [isPregnant, hasSoreShoulder] = ['Pregnancy', 'Shoulder pain'].map((one) => injuries.includes(one));
  const hasBands = heard.gear.includes('RESISTANCE_BANDS');
  const isOnMachines = ONLY_MACHINES.test(text);
  // They hold whoever is new, sore or tired.
  const prefersMachines =
    isGym &&
    (isNew ||
      (person.age ?? 0) >= LATE_AGE ||
      injuries.length > 0 ||
      heard.wishes.includes('easy') ||
      effort === 'easy' ||
      FIRST_TIME.test(text.toLowerCase()));
  const isLying = isOffFeet(request);
  const { gender, weightKg = 0 } = maker.person.privateMeta ?? {};
  const isLight = gender === 'Female' && ((weightKg ?? 0) < LIGHT_KG || (person.age ?? 0) >= MIDDLE_AGE);
  const heavyBars = isNew
    ? /^BARBELL\./
    : isLight && person.experienceLevel !== 'Advanced'
      ? /^BARBELL\.BENCH/
      : /^$/;
  /** The lower, the better. */
  const rate = ({ exercise, movement }: Place) =>
    isForEndurance(exercise)
      ? -Number(asked.ridden.includes(exercise))
      : -NAMED * Number(asked.wanted.includes(exercise)) +
        8 * Number(!pace && !isLoaded(exercise) && !isForTrunk(exercise)) +
        4 * Number(isDoubtful(limits, exercise.exerciseName)) +
        3 * Number(movement === 'squat' && !isCompound(exercise)) +
        2 * Number(isFelt(injuries, exercise.exerciseName)) +
        2 * Number(isGym && heavyBars.test(exercise.exerciseCode)) +
        (isNew ? 3 : 1) * Number(prefersMachines && !isOnMachine(exercise) && !isForTrunk(exercise));
  // What can be done at home is no reason to go to a gym, and nobody who is strong keeps so with a chair.
  const isTooEasy = ({ exercise, movement, move }: Place) =>
    !pace &&
    !(movement === 'rowLying' && lightOnes.includes(movement)) &&
    !isForTrunk(exercise) &&
    move.way !== 'hold on' &&
    !isForEndurance(exercise) &&
    !isLoosening(exercise) &&
    (isGym
      ? !isHeavy(exercise) && !(hasBands && isLoaded(exercise))
      : hasLoad && !isNew && movement === 'squat' && !isLoaded(exercise));
  const isForFitter = ({ exercise }: Place) =>
    (isNew && FOR_FITTER.test(exercise.exerciseCode)) || (isStiff && FOR_YOUNGER.test(exercise.exerciseCode));
  const isTooHard = ({ exercise, movement, move }: Place) =>
    // With a hand on the wall, or on a chair, nobody falls.
    (!lightOnes.includes(movement) &&
      !(isCare && movement === 'squat' && isOnMachine(exercise)) &&
      isDoubtful(
        move.way === 'hold on' ? [] : move.way === 'seated' ? upright : others,
        exercise.exerciseName,
      )) ||
    (hasLoad && move.way === 'bottles') ||
    (!hasLoad && move.way !== 'bottles' && needsGear(exercise) && isLoaded(exercise));
  const isSparing = ({ exercise, movement, move }: Place) =>
    !SPARED.some(([words, kinds]) => words.test(sore) && kinds.test(movement)) &&
    // A bad knee bears a leg press, and needs nothing else that strains it.
    !(
      (movement !== 'squat' || isPregnant) &&
      !lightOnes.includes(movement) &&
      isDoubtful(
        move.way === 'hold on'
          ? spared.filter((one) => OF_ARM.test(one))
          : isCare && move.way === 'seated'
            ? spared.filter((one) => !OF_FOOT.test(one))
            : spared,
        exercise.exerciseName,
      )
    ) &&
    // There is always something for the trunk that a sore shoulder doesn't feel.
    !(hasSoreShoulder && isForTrunk(exercise) && isFelt(injuries, exercise.exerciseName)) &&
    // Only who can't stand has no better exercise for the thighs.
    (isLying
      ? move.way === 'seated' ||
        (isSeated(exercise) && !(isGym && isAtCable(exercise))) ||
        isOnFloor(exercise)
      : !(movement === 'squat' && isExtension(exercise)));
  return (movement: Movement): readonly Place[] => [
    ...readPlaces(movement, byName, better?.[movement] ?? '').filter(
      (one) =>
        canDo(isCare && !IN_PLACE_OF_WEIGHTS.test(one.move.way ?? '') ? toChosen(one) : one) &&
        isSparing(one) &&
        !isForFitter(one) &&
        // Who is at home and names nothing has neither bars nor straps.
        (isGym ||
          /custom|bodyweight/.test(heard.gear.join()) ||
          IN_PLACE_OF_WEIGHTS.test(one.move.way ?? '') ||
          isForEndurance(one.exercise) ||
          !needsGear(one.exercise)),
    ),
    ...readPlaces(movement, byName, MOVEMENTS[movement])
      .filter(
        (one) =>
          canDo(isCare && one.move.way !== 'bottles' ? toChosen(one) : one) &&
          isSparing(one) &&
          !isTooEasy(one) &&
          !isForFitter(one) &&
          !isTooHard(one) &&
          !(isOnMachines && !isOnMachine(one.exercise) && !isForEndurance(one.exercise)) &&
          (isForEndurance(one.exercise) || isCare || isThoughtOut || !isBeside(one)),
      )
      .toSorted((one, other) => rate(one) - rate(other)),
  ];
}

/** What they name themselves comes before all that is better. */
const NAMED = 30;

const withoutStretches = (asked: SessionRequest['asked']) => ({
  ...asked,
  unwanted: asked.unwanted.filter((one) => !isStretch(one)),
  // "Tight from running, foam roller" refuses only to run.
  unwantedNames: asked.unwantedNames.filter((one) => one !== 'foam'),
});

const readPlaces = (movement: Movement, byName: ReadonlyMap<string, Exercise>, all: string): Place[] =>
  (all ? all.split(', ') : []).map((written) => {
    const [, name = '', count, isTime, way = null] = WRITTEN.exec(written) ?? [];
    const exercise = byName.get(name);
    if (!exercise) throw new Error(`There is no exercise "${name}": write another one in the table.`);
    const [reps, seconds] = isTime ? [null, Number(count)] : [Number(count) || null, null];
    return {
      movement,
      exercise,
      move: { name, sets: 0, reps, seconds, restSeconds: null, isPaired: false, way },
    };
  });

/** "Dizzy when I stand up", "in bed for days": a day for just that keeps only from what they refuse by name. */
const toChosen = (one: Place): Place =>
  one.move.way === 'floor' ? one : { ...one, move: { ...one.move, way: 'seated' } };
const OF_ARM = /^(?:Shoulder|Elbow|Wrist|Hand|Operated)/;
/** They only matter to whoever is on their feet. */
const IS_STANDING = /^(?:seated|floor|unsteady|old|dizzy)$/;

/** Who begins can do a few push-ups at best, and falls over with a foot on a chair. */
const FOR_FITTER = /^(?:DECLINE|DIAMOND|WIDE)\.PUSH-UP$|BULGARIAN|PUSH\.PRESS$/;
/** After years at a desk, nobody begins with them. */
const FOR_YOUNGER = /^(?:DECLINE\.|DIAMOND\.)?PUSH-UP$|LUNGE$|SPLIT\.SQUAT$/;
const EARLY_AGE = 30;
/** Machines hold whoever is old, too. */
const LATE_AGE = 65;
/** Few women press an empty bar ten times when they are light or no longer young. */
const [LIGHT_KG, MIDDLE_AGE] = [50, 45];
const ONLY_MACHINES =
  /\b(?:only|just)(?: (?:with|on|the|using|use|like|know|trust|(?:feel )?(?:ok(?:ay)?|safe|comfortable|confident)))* machines\b|\bmachines only\b/i;

/** What needs a grip, presses on what is inflamed, or pulls at a torn muscle or at a nerve, however light it is. */
const SPARED: readonly (readonly [RegExp, movements: RegExp])[] = [
  [/(?:Elbow|Wrist|Hand) pain/, /^lunge$/],
  [/Hamstring strain/, /^(?:hinge|legCurl|thrust|lunge)$/],
  [/\bhip\b.*\bbursitis|\bbursitis\b.*\bhip\b/i, /^sideOfHip/],
  [/\bsciatic|\bci[aá]tic/i, /^(?:hinge|legCurl|legExtension)$/],
];

const isLoaded = ({ exerciseMeasurements = [], exerciseEquipment }: Exercise) =>
  ['WEIGHT', 'RESISTANCE_BAND'].some((one) => exerciseMeasurements?.includes(one)) ||
  exerciseEquipment?.required?.some(([usual = '']) => /BANDS|PULL_UP|TRAINER|RACK/.test(usual)) === true;
const isHeavy = ({ exerciseMeasurements, exerciseCode }: Exercise) =>
  exerciseMeasurements?.includes('WEIGHT') === true || /PULL-UP$|^WEIGHTED\..*(?:UP|DIP)$/.test(exerciseCode);
const isForTrunk = (exercise: Exercise) => mainBucketOf(exercise) === 'core';
const isExtension = ({ exerciseCode }: Exercise) => exerciseCode === 'LEG.EXTENSION';
const isCompound = ({ exerciseTags }: Exercise) => exerciseTags?.includes('COMPOUND') === true;
/** Most people stand there, though they needn't. */
const isAtCable = ({ exerciseCode, exerciseEquipment }: Exercise) =>
  !/SEATED|PULLDOWN/.test(exerciseCode) &&
  exerciseEquipment?.required?.some(([usual = '']) => usual.endsWith('_CABLE_MACHINE')) === true;
const isOnMachine = ({ exerciseEquipment }: Exercise) =>
  exerciseEquipment?.required?.some(([usual = '']) => /MACHINE|PEC_DECK|BIKE/.test(usual)) === true;
