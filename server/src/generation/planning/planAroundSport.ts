import { FAST } from '../sessions/aims.table.ts';
import { STAY_FRESH } from '../words/sayings.table.ts';
import { toKnownWords } from '../words/toKnownWords.ts';
import type { Day } from './Day.ts';
import type { Movement } from './movements.table.ts';
import { CONTEST, DAYS_OF_SPORT as DAYS, DID, LEGS_ARE_TIRED, OF_LEGS, TIRED } from './sports.table.ts';
import type { Facts } from './tellFacts.ts';

export interface Plan extends Partial<Day> {
  parts: readonly (readonly Movement[])[];
}

/** "Core and hips" needs no gym, unless they name one. */
export const isAtGym = ({ isGym, text, named, wishes }: Facts) =>
  (isGym && (named.length > 0 || wishes.includes('gym'))) ||
  /\bweight ?room\b|\bcross ?fit\b.*\bbox\b|\b(?:at|in) (?:the|my) box\b/i.test(text);
/** There is something to hang from, or to pull at. */
const canPull = (facts: Facts) => isAtGym(facts) || facts.hasLoad || HANGS.test(facts.heard.gear.join());
const HANGS = /PULL_UP|TRAINER|RINGS/;

const MORE_POWER =
  /\b(?:leg|more|explosive) power\b|\b(?:(?:size|strength) and power|power session|speed|jump training|plyo\w*|sprints|dunk|(?:slow|quick|explosive)\b[^.,]*\bfirst (?:\w+ )?steps?|acceleration)\b/i;
export const wantsToBeFast = ({ text }: Facts) => FAST.test(text) || MORE_POWER.test(text);
/** Who is older jumps only if they are used to it. */
export const STIFF_AGE = 45;
const staysFresh = ({ asked }: Facts) => toKnownWords(asked.said).includes(STAY_FRESH);

const YESTERDAY =
  /\b(?:yesterday|last night|this morning|last two days|(?:2|two) days ago|from \w+day|ayer|anoche)\b/i;
export const hasTiredLegs = ({ text }: Facts) =>
  YESTERDAY.test(text) && [DID, LEGS_ARE_TIRED].some((words) => words.test(text));
/** "Esta mañana" was today. */
const TOMORROW = /\b(?:tomorrow|tmrw|(?<!\b(?:esta|la) )ma[nñ]ana)\b/i;
/** "I had a match on Saturday" is over. */
const SOON =
  /\b(?:tonight|taper(?:ing)?|(?:i |i'm )?(?:play(?:ing)?|racing)\b[^.,]* (?:on|this) \w+day|(?:\d+ ?(?:k|km|miles?)|long|marathon|triathlon)(?: (?:run|ride|race|hike))? on \w+day)\b/i;
const isVerySoon = ({ text }: Facts) => TOMORROW.test(text) || SOON.test(text);
const isSoon = (facts: Facts) => isVerySoon(facts) || /\bon \w+day\b/i.test(facts.text);
export const isNear = (facts: Facts) => hasTiredLegs(facts) || isSoon(facts);

const GRIPS = /\b(?:climb\w*(?! (?:the )?stairs)|boulder\w*|judo|bjj)\b/i;
const OF_GRIP = /^(?:Hand|Elbow)/;
export const OF_ARMS = /^(?:press\w*|row|pulldown|overhead|rear|carry)$/;

const EASY = { effort: 'easy', most: 8 } as const;
const RIDES = { ride: 'ride', rideShare: 0.35 } as const;

const SPARES_LEGS =
  /\b(?:nothing|not|no|without|easy on|spar(?:e|ing)|sav(?:e|ing))\b[^.,]*\b(?:legs|piernas)\b|\blegs (?:easy|fresh|light)\b/i;

/** They want to be fresh tomorrow, or on Sunday. */
function planBefore(facts: Facts): Plan | null {
  const { text, named, heard, injuries } = facts;
  const isGripTired = TIRED.grip.test(text);
  const sparesGrip =
    GRIPS.test(text) && (isGripTired || TOMORROW.test(text) || injuries.some((one) => OF_GRIP.test(one)));
  // Whoever names the chest trains it.
  if (
    /^(?:lower|legs)$/.test(named[0] ?? '') ? isGripTired || sparesGrip : named[0] === 'whole' && sparesGrip
  )
    return planWithoutGrip(facts);
  if (!CONTEST.test(text) || !(staysFresh(facts) || isVerySoon(facts)) || injuries.length > 0) return null;
  const isGym = isAtGym(facts);
  if (wantsToBeFast(facts) && facts.age < STIFF_AGE) {
    // Practice is no match: the legs may work the day before.
    if (facts.hasLoad && /\b(?:practice|training)\b/i.test(text) && !/\b(?:match|game|race)\b/i.test(text))
      return { parts: [DAYS.power], effort: 'usual', light: 'jump', most: 4, isCare: true };
    const inGym = facts.isNew || !/\bon \w+day\b/i.test(text) ? DAYS.quick : DAYS.powerOfAll;
    // The few jumps that they want make nobody sore.
    return {
      parts: [isGym ? inGym : DAYS.quickOutside],
      effort: 'easy',
      isCare: true,
    };
  }
  if (named[0] === 'upper') return { parts: [DAYS.upper, named.includes('core') ? DAYS.core : []] };
  if (/\b(?:core|abs|hips?)\b/i.test(text) && !named.some((one) => /^(?:arms|BICEPS|chest|back)$/.test(one)))
    return { ...EASY, parts: [DAYS.fresh] };
  const sparesLegs = facts.hasLoad && SPARES_LEGS.test(text);
  if (named[0] !== 'whole' && !sparesLegs) return null;
  if (!sparesLegs && heard.gear.includes('FOAM_ROLLER')) return { ...EASY, parts: [DAYS.loose] };
  if (!sparesLegs && !isGym) return { ...EASY, parts: [['lightSquat', ...DAYS.fresh]] };
  // The legs are spared for it, and the rest trains as ever.
  return sparesLegs || /\b(?:training|practice|intervals|run|ride|entreno|entrenamiento)\b/i.test(text)
    ? { parts: [DAYS.upper, DAYS.core], isWithoutGear: true }
    : { ...EASY, parts: [DAYS.mild], ride: 'ride', rideShare: 0.25 };
}

/** Legs that press, and a trunk, need no hands. */
function planWithoutGrip(facts: Facts): Plan | null {
  const { heard, injuries, named, text } = facts;
  const gear = heard.gear.join();
  if (!injuries.every((one) => OF_GRIP.test(one))) return null;
  if (!gear && isAtGym(facts))
    return { parts: [DAYS.gripFree.filter((one) => named[0] === 'whole' || !OF_ARMS.test(one))] };
  const bells = /\bpush/i.test(text)
    ? DAYS.gripFreeWithBells.toSpliced(1, 0, 'pushUp')
    : DAYS.gripFreeWithBells;
  return {
    parts: [
      /BELLS|BANDS/.test(gear) ? bells : DAYS.gripFreeWithBar,
      named.includes('core') ? DAYS.hardCore : [],
    ],
    better: { splitSquat: 'Bodyweight Bulgarian Split Squat 12' },
    light: 'squatHeld',
    isWithoutGear: true,
  };
}

const OLD = 60;

/** Who tells what is tired from yesterday trains what isn't. */
function planAroundTired(facts: Facts): Plan | null {
  const { text, named, injuries, conditions, isWhole, asked } = facts;
  if (!YESTERDAY.test(text) || conditions.length + asked.wanted.length > 0 || facts.age >= OLD) return null;
  const own = { isCare: true, isWithoutGear: true } as const;
  if (TIRED.all.test(text))
    return {
      ...own,
      parts: [withRoller(DAYS.loose, facts), ['openChest', 'upperBack', 'twist']],
      pace: 'stretches',
    };
  const tired = TIRED.parts.filter(([words]) => words.test(text));
  const isForArms = named[0] === 'upper';
  const isKnown =
    tired.some(([, strained]) => strained !== OF_LEGS) &&
    injuries.every((one) => tired.some(([, , pain]) => pain?.test(one))) &&
    (isWhole || isForArms || named.length === 0);
  if (!isKnown) return null;
  const rest = (all: readonly Movement[]) =>
    all.filter(
      (one) => !tired.some(([, strained]) => strained.test(one)) && !(isForArms && OF_LEGS.test(one)),
    );
  // With sore hands they go round as well, and all others have a planner for it.
  if (/\b(?:hard|sweat\w*|conditioning|metcon|hiit|brutal)\b/i.test(text))
    return injuries.length > 0 ? { ...own, parts: [DAYS.rounds], pace: 'rounds', isAllowed: true } : null;
  const left = rest(DAYS.around);
  if (left.length > 2)
    return {
      ...own,
      parts: [[...left.slice(0, 3), ...rest(['trunk']), ...left.slice(3), ...rest(['side', 'hold'])]],
    };
  // Where nearly all is tired, they get fresh.
  const better = { ride: 'Stationary Bike' };
  return { ...own, ...EASY, parts: [DAYS.fresh], better, ...(facts.isRiding && RIDES) };
}

const FOR_RUNNERS = /\bfor runn/i;

/** Their legs are tired, and the rest of them isn't. */
function planAfter(facts: Facts): Plan | null {
  const { text, named, wishes, asked, injuries, heard, hasLoad } = facts;
  if (
    !hasTiredLegs(facts) ||
    !injuries.every((one) => /^(?:Hip|Thigh|Hamstring|Knee|Calf|Ankle|Foot)/.test(one))
  )
    return null;
  const isGym = isAtGym(facts);
  // Two rows with one bar are the same, and both strain the back that squatted.
  const hasMore = isGym || /BELLS|BANDS|CABLE|PULL_UP|RINGS|bodyweight/.test(heard.gear.join());
  if (named[0] === 'upper' || (named.join() === 'lower' && LEGS_ARE_TIRED.test(text)))
    return {
      parts: [
        DAYS.upper.filter((one) => hasMore || one !== 'pulldown'),
        named.includes('core') || !canPull(facts) ? DAYS.core : [],
      ],
      // Without weights, rests are short.
      ...(!canPull(facts) && { pace: 'rounds' }),
      // What they own for the legs rests with them.
      isWithoutGear: true,
      ...(asked.wishes.cardio && { ...RIDES, coolsDown: true }),
    };
  if (FOR_RUNNERS.test(text) && hasLoad) return { parts: [DAYS.runnersNext] };
  if (/\bhips?\b/i.test(text) && /\bcore\b/i.test(text)) return { parts: [DAYS.hipsAndCore] };
  if (named[0] !== 'whole' || asked.split === 'fullBody' || FAST.test(text) || FOR_RUNNERS.test(text))
    return null;
  // Who begins wants it easy as well, and strong.
  return wishes.includes('easy') && !/\b(?:strength|stronger|fuerza)\b/i.test(text)
    ? { parts: [withRoller(DAYS.loose, facts)], effort: 'easy', most: 7 }
    : { parts: [DAYS.upper, DAYS.core, /\btight\b/i.test(text) ? ['stretchBackOfLegs'] : []] };
}

/** Where nobody names a roller, there is one in gyms alone. */
const withRoller = (movements: readonly Movement[], { wishes, heard }: Facts) =>
  movements.filter(
    (one) => !one.startsWith('roll') || wishes.includes('gym') || heard.gear.includes('FOAM_ROLLER'),
  );

export const isToLoosen = ({ asked, text }: Facts) => asked.isForStretching || /\bloosen\b/i.test(text);

/** The day after, and the day before, they get loose. */
function planToLoosen(facts: Facts): Plan | null {
  const { text, injuries, wishes } = facts;
  const isForIt = hasTiredLegs(facts) || (CONTEST.test(text) && isSoon(facts));
  if (!isForIt || injuries.length > 0 || /\b(?:neck|shoulders?|chest|cuello|hombros?)\b/i.test(text))
    return null;
  const parts = [withRoller(/\b(?:back|espalda|golf)\b/i.test(text) ? DAYS.looseBack : DAYS.loose, facts)];
  return { ...EASY, parts, isWithoutGear: true, ...(wishes.includes('gym') && RIDES) };
}

/** The day before and after, or with tired arms. Whoever wants something else as well is only helped with the last. */
export function planAround(facts: Facts, isOfOthers: boolean): Plan | null {
  if (isOfOthers) return planAroundTired(facts);
  if (isToLoosen(facts)) return planToLoosen(facts);
  return planBefore(facts) ?? planAroundTired(facts) ?? planAfter(facts);
}
