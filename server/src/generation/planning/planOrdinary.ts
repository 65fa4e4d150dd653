import { FAST } from '../sessions/aims.table.ts';
import { BEYOND, WANTS_HARD, WANTS_STRONG_BACK } from './beyond.table.ts';
import type { Planner } from './Day.ts';
import { DAYS, type Movement, type Part } from './movements.table.ts';
import { ALONE, FROM_CHAIR, ONE_SIDED, RESTING, SAYS, type StateName, STATES } from './ordinary.table.ts';
import { HAS_BAR_TO_PULL } from './things.table.ts';
import { ELSEWHEN, type Facts, LOSES, OF_FOOT } from './tellFacts.ts';

/** Whoever wants to lose weight, or has a heart to look after, walks or rides for so much of the time. */
const RIDE_SHARES = { long: 0.4, short: 0.18, warmUp: 0.12 };
/** Nobody marches longer in their living room. */
const MARCHED = { share: 0.25, minutes: 5 };
const USUAL_MINUTES = { gym: 45, tired: 35, home: 30, careful: 20 };

/** Splits, named muscles and the whole body, with what most people have. */
export const planOrdinary: Planner = (facts) => {
  const name = tellState(facts);
  if (isBeyond(facts, name !== null)) return null;
  const { asked, isGym, hasLoad, isNew, isWhole, isRiding, conditions, text, age } = facts;
  const state = name && STATES[name];
  const own = state ? null : chooseForState(facts);
  const isMarching =
    !isGym && !isRiding && (state ? state.marches === true : own?.startsWith('lose') === true);
  const share = isMarching ? 0 : tellRideShare(facts, name);
  const isCareful = !hasLoad || /^(?:steady|afterBirth)/.test(own ?? '');
  const minutes =
    asked.wishes.durationMinutes ??
    USUAL_MINUTES[isGym ? (isTired(facts) ? 'tired' : 'gym') : isCareful ? 'careful' : 'home'];
  const standsUp = !isGym && hasLoad && age >= LATE_AGE && SAYS.chair.test(text);
  const better = state?.better ?? (standsUp ? FROM_CHAIR : SAYS.weakSide.test(text) ? ONE_SIDED : null);
  return {
    parts: [
      ...(state ? [state.needs] : own ? [DAYS[own]] : chooseNeeds(facts, minutes)),
      // Whatever else they do, that moves again.
      ...(isWhole && SAYS.stiff.test(text) ? [['loosenBack'] as const] : []),
    ],
    least: state ? (state.least ?? 2) : tellLeast(facts, own),
    isGym,
    hasLoad,
    ...(better && { better }),
    ride: isMarching ? 'march' : share > 0 ? 'ride' : null,
    rideShare: isMarching ? Math.min(MARCHED.share, MARCHED.minutes / minutes) : share,
    coolsDown: share === RIDE_SHARES.long && conditions.includes('heart'),
    minutes,
    ...(isGym && isNew && !isWhole && minutes >= MORE_OF_NEW.minutes && { most: MORE_OF_NEW.exercises }),
    ...(state && { light: state.light, isCare: state.isCare === true }),
    isLed: asked.focus !== null,
    isThoughtOut: state !== null || asked.focus !== null || isLeftOver(facts),
    ...((SAYS.playsSoon.test(text) || isTired(facts)) && { effort: 'easy' as const }),
  };
};

/** "Did chest yesterday" leaves less than all. */
function tellLeast(facts: Facts, own: Part | null): number {
  if (IS_WHOLE.test(own ?? facts.named[0] ?? '') && !ELSEWHEN.test(facts.text)) return 3;
  return isLeftOver(facts) ? 1 : 2;
}

function tellRideShare(facts: Facts, name: StateName | null): number {
  const { text, isGym, isNew, isWhole, isRiding } = facts;
  // At home, nobody rides without a machine.
  if (!isGym && !isRiding) return 0;
  if (facts.isForHealth || (isGym && isForBelly(facts))) {
    // Who rode yesterday only gets warm on it.
    if (SAYS.rode.test(text)) return RIDE_SHARES.warmUp;
    return name === 'toneArms' ? RIDE_SHARES.short : RIDE_SHARES.long;
  }
  if (!isWhole) return 0;
  if (isRiding) return RIDE_SHARES.short;
  return isNew || isTired(facts) ? RIDE_SHARES.warmUp : 0;
}

/** What is named, and what they want more of before it. */
function chooseNeeds(facts: Facts, minutes: number): readonly (readonly Movement[])[] {
  const { asked, named, text, isWhole } = facts;
  const focus = tellFocus(asked);
  const [isShort, isLong] = [minutes <= FEW_OF_EACH, minutes >= MORE_OF_EACH];
  // Whoever trained all above them yesterday, or wants a slim waist, has time for the trunk as well.
  const isBoth = named.join() === 'legs' && asked.buckets.includes('core');
  const legs: Part = asked.muscleGroups.includes('GLUTES_AND_HIPS') ? 'GLUTES_AND_HIPS' : 'legs';
  const all: readonly Part[] = isBoth
    ? [legs, 'core']
    : named[0] === 'wholeButPush' && isLeftOver(facts)
      ? ['legs', 'shoulders', 'core']
      : [...(focus ? [focus] : []), ...named.filter((one) => one !== focus)];
  return all.map((part) => [
    ...withoutResting(part, text).slice(
      0,
      (part === 'core' && all.length > 1) || (part === focus && isWhole) ? MOST_CORE : Infinity,
    ),
    ...(isLong || (all.length === 1 && (DAYS[part].length < LEAST || !isShort)) ? (ALONE[part] ?? []) : []),
  ]);
}

/** Of so many parts, one rests today. */
const isLeftOver = ({ named, asked }: Facts) =>
  named.length > MOST_CHOSEN || (named[0] === 'wholeButPush' && !asked.buckets.includes('back'));
const MOST_CHOSEN = 2;

const tellFocus = ({ focus }: Facts['asked']) =>
  (focus?.muscleGroups.length ? focus.muscleGroups : (focus?.buckets ?? [])).find(
    (one): one is Part => one in DAYS,
  );

/** So long a day has room for a third exercise for each arm. */
const [FEW_OF_EACH, MORE_OF_EACH] = [30, 75];
/** A day has so many exercises. */
const LEAST = 3;

const isTired = ({ text, wishes }: Facts) =>
  !wishes.includes('heavy') && (SAYS.tired.test(text) || SAYS.comesBack.test(text));

/** Beside legs or arms, a trunk has enough of two, and so has what they want more of beside all else. */
const MOST_CORE = 2;
/** Who begins does few sets, and rests too long between those of few exercises. */
const MORE_OF_NEW = { minutes: 35, exercises: 6 };
const IS_WHOLE = /^(?:whole|loseWithWeights|soreKnee)$/;

const withoutResting = (part: Part, text: string): readonly Movement[] =>
  DAYS[part].filter(
    (movement) =>
      !ELSEWHEN.test(text) ||
      !RESTING.some(([words, parts, left]) => parts.test(part) && words.test(text) && left.test(movement)),
  );

const [MIDDLE_AGE, LATE_AGE] = [50, 65];
const SHORT_MINUTES = 15;

/** "Lose the belly and tone my arms", "back fat": no part of the body gets slim alone. */
const isForBelly = ({ text, named, isWhole, isGym }: Facts) =>
  !isWhole &&
  named.length > 0 &&
  (SAYS.fat.test(text) ||
    // At home, the trunk alone is what they want.
    (isGym && SAYS.flatBelly.test(text)) ||
    (LOSES.test(text) && named.every((one) => /^(?:core|arms|BICEPS|TRICEPS)$/.test(one))));

/** What decides their day, if anything does. */
function tellState(facts: Facts): StateName | null {
  const {
    asked,
    heard,
    injuries,
    conditions,
    wishes,
    text,
    isGym,
    isWhole,
    isNew,
    hasLoad,
    isForHealth,
    age,
  } = facts;
  const hurts = (where: RegExp) => injuries.some((one) => where.test(one));
  const named = facts.named.join();
  if (isForBelly(facts)) {
    if (named.includes('back')) return 'strongAndSlim';
    return isGym && !SAYS.belly.test(text) ? 'toneArms' : 'toneAndLose';
  }
  const isAboveLegs = isWhole || named === 'upper';
  if (!isGym && hasLoad && isAboveLegs && facts.isOffFeet && wishes.includes('seated')) return 'onChair';
  if (named === 'HAMSTRINGS') return 'hamstrings';
  if (/^(?:pull|back)$/.test(named) && !asked.focus) {
    if (!isGym && HAS_BAR_TO_PULL.test(heard.gear.join())) return 'pullWithBar';
    if (hasLoad && WANTS_STRONG_BACK.test(text)) return 'strongBack';
  }
  if (!isWhole || facts.isAfterBirth) return null;
  if (isGym) {
    if (SAYS.pushedAndPulled.test(text)) return 'legsLeft';
    if (facts.isOffFeet) return 'offFeetAtGym';
    if (SAYS.ran.test(text)) return 'afterRun';
    if ((SAYS.rode.test(text) && SAYS.sore.test(text)) || isWithoutLegs(asked)) return 'legsRest';
    if (
      (isNew && injuries.includes('Osteoporosis')) ||
      (age >= (isNew ? MIDDLE_AGE : LATE_AGE) && SAYS.unsteady.test(text))
    )
      return 'steadyAtGym';
    if (hurts(OF_GRIP)) return 'withoutGrip';
    if (hurts(/^Knee/) && isForHealth) return 'soreKneesAtGym';
    return hurts(/^Shoulder/) ? 'soreShoulder' : null;
  }
  // Old legs need balance before all.
  if (isNew && age >= LATE_AGE) return null;
  if (hurts(/^Lower back/) || conditions.includes('disc')) {
    if (hasLoad) return 'soreBackWithWeights';
    return (asked.wishes.durationMinutes ?? Infinity) <= SHORT_MINUTES ? 'soreBackInShort' : 'soreBack';
  }
  if (hurts(OF_FOOT)) {
    if (!hasLoad) return 'soreFeet';
    if (!facts.isOffFeet) return 'soreFeetWithWeights';
    // Nobody rows a kettlebell sitting.
    return /DUMB|BANDS/.test(heard.gear.join()) ? 'offFeet' : null;
  }
  return hasLoad && hurts(/^Shoulder/) ? 'soreShoulder' : null;
}

/** "Full body, but my legs are dead" */
const isWithoutLegs = ({ buckets }: Facts['asked']) => buckets.length > 0 && !buckets.includes('legs');

const OF_GRIP = /^(?:Elbow|Wrist|Hand|Operated)/;

/** Whether they need somebody who knows more of it than the tables do. */
function isBeyond(facts: Facts, hasState: boolean): boolean {
  const { asked, text, wishes, injuries, named, isWhole, isForLegs, isGym, hasLoad, isNew } = facts;
  const { isRiding, isForHealth, isAfterBirth } = facts;
  const isForAllAtHome = isWhole && !isGym;
  return (
    // They name exercises, a ride or stretches.
    named.length === 0 ||
    !(isGym || facts.isHome) ||
    asked.wanted.length > 0 ||
    [asked.isAll, asked.scheme, asked.kind, asked.wishes.cardio, asked.isForStretching].some(Boolean) ||
    (asked.focus !== null && !tellFocus(asked)) ||
    wishes.some((one) => /^(?:stretch|play)$/.test(one) || (one === 'seated' && !facts.isOffFeet)) ||
    [FAST, SAYS.hurtsToSit, ...BEYOND].some((words) => words.test(text)) ||
    // Straight sets make nobody tired who wants it hard, and without a deadlift no pull day is heavy.
    (isWhole && [WANTS_HARD, SAYS.liftsHeavy].some((words) => words.test(text))) ||
    (wishes.includes('heavy') && /^(?:pull|back)$/.test(named.join())) ||
    // A small gym has only what they list.
    (isGym && SAYS.listsGym.test(text)) ||
    // A stiff neck needs more than weights, and who can't grip needs machines.
    injuries.includes('Neck pain') ||
    (!isGym && injuries.some((one) => OF_GRIP.test(one))) ||
    (SAYS.frozenShoulder.test(text) && !isForLegs) ||
    // Bones that are used to weights need heavy ones.
    (!isNew && injuries.includes('Osteoporosis')) ||
    // Legs that ran far yesterday need another day than usual, and so does a sore hip or pelvis.
    ((isForLegs || isForAllAtHome) && SAYS.ran.test(text)) ||
    (isForLegs && (SAYS.sorePelvis.test(text) || (isGym && injuries.includes('Hip pain')))) ||
    // Small muscles need many repetitions where the blood pressure is high, whatever weights there are.
    (!isWhole && facts.conditions.includes('heart')) ||
    (isAfterBirth && (isGym || !/^(?:whole|core)$/.test(named.join()))) ||
    // Who is fit needs more than a living room has, unless something hurts.
    (isForAllAtHome && !isNew && !isAfterBirth && !hasState && (!hasLoad || (isForHealth && !isRiding))) ||
    // Where there is nothing but a bike, they want to ride, and who rowed yesterday doesn't.
    (isForAllAtHome && isRiding && !hasLoad) ||
    (isRiding && !isForHealth && asked.buckets.length === 0 && ELSEWHEN.test(text))
  );
}

/** The day that somebody's state asks for, if they are at home and name no part that needs another. */
function chooseForState(facts: Facts): Part | null {
  const { injuries, text, named, isWhole, isGym, hasLoad, isNew, isRiding, age } = facts;
  if (isGym) return null;
  const hasWeakBones = injuries.includes('Osteoporosis');
  if (isNew && !isRiding && (age >= LATE_AGE || hasWeakBones) && (isWhole || named.join() === 'lower')) {
    if (SAYS.unsteady.test(text) || !hasLoad) return 'steady';
    if (hasWeakBones) return 'bones';
  }
  if (facts.isAfterBirth) return isWhole ? 'afterBirth' : 'afterBirthCore';
  if (!isWhole) return null;
  if (!hasLoad) return 'loseAtHome';
  if (isRiding) return null;
  if (facts.isForHealth) return 'loseWithWeights';
  return injuries.includes('Knee pain') ? 'soreKnee' : null;
}
