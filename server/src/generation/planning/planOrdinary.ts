import { FAST } from '../sessions/aims.table.ts';
import { BEYOND, WANTS_STRONG_BACK } from './beyond.table.ts';
import type { Planner } from './Day.ts';
import { DAYS, type Movement, type Part } from './movements.table.ts';
import { ALONE, FROM_CHAIR, ONE_SIDED, RESTING, type StateName, STATES } from './ordinary.table.ts';
import { ELSEWHEN, type Facts, LOSES } from './tellFacts.ts';

/** Whoever wants to lose weight, or has a heart to look after, walks or rides for so much of the time. */
const RIDE_SHARES = { health: 0.4, machine: 0.18, newcomer: 0.12 };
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
  // At home, nobody rides without a machine.
  const share =
    isMarching || !(isGym || isRiding)
      ? 0
      : facts.isForHealth || (isGym && isForBelly(facts))
        ? // Who rode yesterday only gets warm on it.
          RODE.test(text)
          ? RIDE_SHARES.newcomer
          : name === 'toneArms'
            ? RIDE_SHARES.machine
            : RIDE_SHARES.health
        : isWhole && isRiding
          ? RIDE_SHARES.machine
          : isWhole && isGym && (isNew || isTired(facts))
            ? RIDE_SHARES.newcomer
            : 0;
  const isCareful = !hasLoad || /^(?:steady|afterBirth)/.test(own ?? '');
  const minutes =
    asked.wishes.durationMinutes ??
    USUAL_MINUTES[isGym ? (isTired(facts) ? 'tired' : 'gym') : isCareful ? 'careful' : 'home'];
  const standsUp = !isGym && hasLoad && age >= LATE_AGE && HAS_CHAIR.test(text);
  const better = state?.better ?? (standsUp ? FROM_CHAIR : WEAK_SIDE.test(text) ? ONE_SIDED : null);
  return {
    parts: [
      ...(state ? [state.needs] : own ? [DAYS[own]] : chooseNeeds(facts, minutes)),
      // Whatever else they do, that moves again.
      ...(isWhole && STIFF.test(text) ? [['loosenBack'] as const] : []),
    ],
    // "Did chest yesterday" leaves less than all.
    least: state
      ? (state.least ?? 2)
      : IS_WHOLE.test(own ?? facts.named[0] ?? '') && !ELSEWHEN.test(text)
        ? 3
        : isLeftOver(facts)
          ? 1
          : 2,
    isGym,
    hasLoad,
    ...(better && { better }),
    ride: isMarching ? 'march' : share > 0 ? 'ride' : null,
    rideShare: isMarching ? Math.min(MARCHED.share, MARCHED.minutes / minutes) : share,
    coolsDown: share === RIDE_SHARES.health && conditions.includes('heart'),
    minutes,
    ...(isGym && isNew && !isWhole && minutes >= MORE_OF_NEW.minutes && { most: MORE_OF_NEW.exercises }),
    ...(state && { light: state.light, isCare: state.isCare === true }),
    isLed: asked.focus !== null,
    isThoughtOut: state !== null || asked.focus !== null || isLeftOver(facts),
    ...((PLAYS_SOON.test(text) || isTired(facts)) && { effort: 'easy' as const }),
  };
};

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

const BAR_ALONE = /^(?!.*(?:BELLS|CABLE|MACHINE|PULL_UP|BANDS)).*\bBARBELL\b/;
/** So long a day has room for a third exercise for each arm. */
const [FEW_OF_EACH, MORE_OF_EACH] = [30, 75];
/** A day has so many exercises. */
const LEAST = 3;
const WEAK_SIDE =
  /\b(?:left|right|one) (?:side|arm|leg) (?:is |feels )?(?:\w+ )?weaker\b|\b(?:im|un)balanced?\b|\blado (?:izquierdo|derecho) m[aá]s d[eé]bil/i;
const STIFF = /\bstiff\b|\br[ií]gid[oa]\b/i;
const RODE =
  /\b(?:spin(?:ning)?|cycled|cycling|biked|rode|ride)\b[^.]*\b(?:yesterday|this morning|last night)\b|\b(?:yesterday['’]?s?|ayer)\b[^.]*\b(?:spin(?:ning)?|cycled|cycling|ride|bici)\b/i;
const SORE = /\b(?:sore|tired|dead|heavy|toast|wrecked|agujetas|cansad[oa]s?)\b/i;

const PUSHED_AND_PULLED = /\b(?:did|trained|hit|hice)\b[^.]*\bpush\b[^.]*\bpull\b/i;

const isTired = ({ text, wishes }: Facts) =>
  !wishes.includes('heavy') && (TIRED.test(text) || COMES_BACK.test(text));
const COMES_BACK =
  /\b(?:back|return\w*|start\w*|volver|empezar)\b[^.,]*\b(?:slowly|gradually|poco a poco)\b|\b(?:slowly|gradually|eas(?:e|ing)) (?:get(?:ting)? )?(?:my way )?back\b|\bfirst (?:session|workout|time|day|week|one) (?:back|after|since|in (?:\w+ )?(?:weeks|months|years))\b|\b(?:months?|years?) (?:off|break)\b|\b(?:months?|years?) (?:without|since)\b|\bafter (?:\w+ )?(?:\w+ )?(?:months?|years?) (?:off|away|of nothing)\b|\b(?:haven['’]?t|not) (?:trained|lifted|worked out|been)\b[^.,]*\b(?:months?|years?)\b/i;
const TIRED =
  /(?<!legs? (?:are |is |feel )?(?:still |so |very )?)\btired\b(?! (?:of|legs?|quads?|arms?)\b)|\b(?:exhausted|shattered|knackered|drained|run ?down|worn out|hung ?over|hangover|jet ?lag\w*|fatigued?|insomnia|an(?:a?e)mi[ac]|hashimoto\w*|(?:low|no|little|zero) (?:on )?energy|on my period|have my period|agotad[oa]|cansad[oa]|resaca|con la regla)\b|\b(?:slept|sleeping|dorm[ií]) (?:(?:only|just|about|like|solo|unas|really|very|muy) )*(?:[1-5]\b|bad(?:ly)?|poorly|terribl[ey]|awful(?:ly)?|little|poco|mal)|\b(?:(?:barely|hardly) slept|short (?:of|on) sleep)\b|\b(?:bad|rough|no) (?:night|sleep)\b/i;

/** Beside legs or arms, a trunk has enough of two, and so has what they want more of beside all else. */
const MOST_CORE = 2;
/** Who begins does few sets, and rests too long between those of few exercises. */
const MORE_OF_NEW = { minutes: 35, exercises: 6 };
const IS_WHOLE = /^(?:whole|loseWithWeights|soreKnee)$/;
const HAS_CHAIR = /\b(?:chair|stool|silla|taburete)\b/i;
/** They need their strength for it tonight or tomorrow. */
const PLAYS_SOON =
  /\b(?:boxeo|p[aá]del|pickleball|karate|judo|bjj)\b[^.]*\b(?:noche|tarde|ma[nñ]ana|tonight|tomorrow|later)\b/i;

const withoutResting = (part: Part, text: string): readonly Movement[] =>
  DAYS[part].filter(
    (movement) =>
      !ELSEWHEN.test(text) ||
      !RESTING.some(([words, parts, left]) => parts.test(part) && words.test(text) && left.test(movement)),
  );

const [MIDDLE_AGE, LATE_AGE] = [50, 65];
const SHORT_MINUTES = 15;
const UNSTEADY =
  /\b(?:balance|equilibrio|(?:un)?steady|steadier|wobbly|fall(?:s|ing)?|caer\w*|ca[ií]das?|getting up|get up|independent|independiente)\b/i;
const OF_FOOT = /^(?:Ankle|Foot|Calf)/;

/** "Lose the belly and tone my arms", "back fat": no part of the body gets slim alone. */
const isForBelly = ({ text, named, isWhole, isGym }: Facts) =>
  !isWhole &&
  named.length > 0 &&
  (FAT.test(text) ||
    // At home, the trunk alone is what they want.
    (isGym && FLAT.test(text)) ||
    (LOSES.test(text) && named.every((one) => /^(?:core|arms|BICEPS|TRICEPS)$/.test(one))));
const FLAT = /\bflat(?:ter)? (?:tummy|belly|stomach)\b|\bvientre plano\b/i;
const FAT =
  /\b(?:(?:for|off) my (?:belly|tummy|gut)|(?:back|arm|belly|tummy|side) fat|bulges?|flab\w*|love handles|muffin top|bingo wings|michelines|lorzas)\b/i;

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
  if (isForBelly(facts))
    return !hasLoad
      ? 'flatBelly'
      : facts.named.includes('back')
        ? 'strongAndSlim'
        : isGym && !/belly|tummy|stomach|gut|waist|barriga|vientre/i.test(text)
          ? 'toneArms'
          : 'toneAndLose';
  const isAboveLegs = isWhole || facts.named.join() === 'upper';
  if (!isGym && hasLoad && isAboveLegs && facts.isOffFeet && wishes.includes('seated')) return 'onChair';
  if (facts.named.join() === 'HAMSTRINGS') return 'hamstrings';
  if (isGym && asked.split === 'pull' && facts.named.join() === 'BICEPS') return 'pullWithSoreBack';
  if (/^(?:pull|back)$/.test(facts.named.join()) && !asked.focus) {
    if (!isGym && BAR_ALONE.test(heard.gear.join(' '))) return 'pullWithBar';
    if (hasLoad && WANTS_STRONG_BACK.test(text)) return 'strongBack';
  }
  if (!isWhole || facts.isAfterBirth) return null;
  if (isGym && PUSHED_AND_PULLED.test(text)) return 'legsLeft';
  if (isGym) {
    if (facts.isOffFeet) return 'offFeetAtGym';
    if (RAN.test(text)) return 'afterRun';
    if ((RODE.test(text) && SORE.test(text)) || isWithoutLegs(asked)) return 'legsRest';
    if (
      (isNew && injuries.includes('Osteoporosis')) ||
      (age >= (isNew ? MIDDLE_AGE : LATE_AGE) && UNSTEADY.test(text))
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
    return (facts.asked.wishes.durationMinutes ?? Infinity) <= SHORT_MINUTES ? 'soreBackInShort' : 'soreBack';
  }
  if (hurts(OF_FOOT)) {
    if (!hasLoad) return 'soreFeet';
    if (!facts.isOffFeet) return 'soreFeetWithWeights';
    // Nobody rows a kettlebell sitting.
    return /DUMB|BANDS/.test(facts.heard.gear.join()) ? 'offFeet' : null;
  }
  return hasLoad && hurts(/^Shoulder/) ? 'soreShoulder' : null;
}

/** "Full body, but my legs are dead" */
const isWithoutLegs = ({ buckets }: Facts['asked']) => buckets.length > 0 && !buckets.includes('legs');

const OF_GRIP = /^(?:Elbow|Wrist|Hand|Operated)/;
const FROZEN = /\bfrozen sh|\bhombro congelado/i;
const HARD =
  /(?<!\bis )\b(?:hard|intense|tough|fuerte|intens[oa])\b(?! to\b)|\b(?:train|lift|want)\b[^.,]*\bheav(?:y|ier)\b/i;
const LISTS_GYM = /\bgym\b[^.]*\b(?:with|has|got)\b[^.]*\b(?:dumb?bells?|cables?|treadmill|rower|bikes?)\b/i;
const RAN = /\b(?:ran|corr[ií]|cycled|rode|hiked) \d/i;
const PELVIS = /\bpelvi|\bankle is stiff/i;
const HURTS_TO_SIT = /\bwhen i sit|\bsitting (?:makes|is the worst|hurts)/i;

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
    [FAST, HURTS_TO_SIT, ...BEYOND].some((words) => words.test(text)) ||
    // Straight sets make nobody tired who wants it hard, and without a deadlift no pull day is heavy.
    (isWhole && HARD.test(text)) ||
    (wishes.includes('heavy') && /^(?:pull|back)$/.test(named.join())) ||
    // A small gym has only what they list.
    (isGym && LISTS_GYM.test(text)) ||
    // A stiff neck needs more than weights, and who can't grip needs machines.
    injuries.includes('Neck pain') ||
    (!isGym && injuries.some((one) => OF_GRIP.test(one))) ||
    (FROZEN.test(text) && !isForLegs) ||
    // Bones that are used to weights need heavy ones.
    (!isNew && injuries.includes('Osteoporosis')) ||
    // Legs that ran far yesterday need another day than usual, and so does a sore hip or pelvis.
    ((isForLegs || isForAllAtHome) && RAN.test(text)) ||
    (isForLegs && (PELVIS.test(text) || (isGym && injuries.includes('Hip pain')))) ||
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
    if (UNSTEADY.test(text) || !hasLoad) return 'steady';
    if (hasWeakBones) return 'bones';
  }
  if (facts.isAfterBirth) return isWhole ? 'afterBirth' : 'afterBirthCore';
  if (!isWhole) return null;
  if (!hasLoad) return 'loseAtHome';
  if (isRiding) return null;
  if (facts.isForHealth) return 'loseWithWeights';
  return injuries.includes('Knee pain') ? 'soreKnee' : null;
}
