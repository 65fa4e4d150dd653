import { readOwnLoads } from '../words/readOwnLoads.ts';
import { OUTSIDE } from '../words/unfit.table.ts';
import { BEYOND, ODD_GEAR, WANTS_HARD, WANTS_STRONG_BACK } from './beyond.table.ts';
import type { Planner } from './Day.ts';
import { DAYS, type Part } from './movements.table.ts';
import { chooseRounds } from './planForStamina.ts';
import { DAYS_OF_SPORT } from './sports.table.ts';
import { ROUNDS } from './stamina.table.ts';
import { ELSEWHEN, type Facts } from './tellFacts.ts';
import {
  type Better,
  FOR_ADVANCED,
  FOR_ARMS,
  FOR_BACK,
  FOR_NEWCOMERS,
  FOR_PULLING,
  HANGING,
  HAS_BAR_TO_PULL,
  ON_BENCH,
  ON_FLOOR,
  ON_GRASS,
  ON_ONE_LEG,
  THINGS,
  TO_BEGIN_WITH,
  WITH_KETTLEBELLS,
  WITH_STRAPS,
  WITH_TWO_KETTLEBELLS,
  WITHOUT_RACK,
  WITHOUT_WEIGHTS,
} from './things.table.ts';

const USUAL_MINUTES = { arms: 25, more: 30 };
const LONG_MINUTES = 50;

/** Whoever is well, and trains with whatever is there. */
export const planAtHome: Planner = (facts) => {
  if (isBeyond(facts)) return null;
  const { asked, text, wishes, isWhole, hasLoad, isNew } = facts;
  // Arms have enough sooner, if nobody tells how long they have.
  const isShort = facts.named.join() === 'arms' && !asked.wishes.durationMinutes;
  const minutes = asked.wishes.durationMinutes ?? USUAL_MINUTES[isShort ? 'arms' : 'more'];
  const plain = { isGym: false, hasLoad, ride: null, rideShare: 0, coolsDown: false, minutes };
  // Who wants it kind moves all, and tires nothing.
  if (wishes.includes('easy'))
    return {
      ...plain,
      parts: [DAYS_OF_SPORT.mild],
      better: { row: 'Suspension Row 8, Inverted Row 8, Prone Y Raise 10' },
      least: 3,
      effort: 'easy',
      most: 8,
      isThoughtOut: true,
    };
  // What is there is too light to be hard in straight sets.
  if (WANTS_HARD.test(text) && isWhole)
    return !isNew && minutes <= MOST_ROUNDED
      ? { ...plain, parts: [ROUNDS[chooseRounds(facts)]], least: 2, pace: 'rounds', isThoughtOut: true }
      : null;
  const better = listBetter(facts);
  const parts = chooseParts(facts);
  // With weights or bands alone, and for who begins with nothing, all is planned for already.
  // Whoever has a bar hangs from it for the trunk, too.
  const gear = facts.heard.gear.join();
  const hasBars = BARS.test(gear);
  const isUsual = better.length === 0 && parts === facts.named && asked.wanted.length === 0;
  if (isUsual && !isShort && (hasLoad || (isNew && isWhole) || (parts.join() === 'core' && !hasBars)))
    return null;
  return {
    ...plain,
    parts: parts.map((part) => DAYS[part]),
    least: isWhole && !ELSEWHEN.test(text) ? 3 : 2,
    better: join([
      ...better,
      ...(!isNew && HAS_KETTLEBELLS_ALONE.test(gear) ? [WITH_KETTLEBELLS] : []),
      ...(hasLoad && isShort ? [FOR_ARMS] : []),
      ...(!hasLoad && isNew ? [TO_BEGIN_WITH] : []),
      ...(!hasLoad && facts.isAdvanced ? [FOR_ADVANCED] : []),
      ...(hasLoad ? [] : [WITHOUT_WEIGHTS]),
    ]),
    // Who begins lifts so little that it takes more to fill the time.
    ...(isNew && parts[0] === 'wholeWithoutRack' && { most: 6 }),
    ...((/^(?:upper|hamstringsAtHome)$/.test(parts.join()) || parts.length > facts.named.length) && {
      isThoughtOut: true,
    }),
    // Nobody rests for long without weights, and a chin-up is for the arms, too.
    ...(!hasLoad && {
      most: minutes > (wishes.includes('bare') ? USUAL_MINUTES.more : LONG_MINUTES) ? 6 : 5,
      isThoughtOut: true,
    }),
  };
};

/** Nobody goes round for longer. */
const MOST_ROUNDED = 40;

/** Of their own weight, whoever trains hardly feels less in one dumbbell. */
const LIGHT_SHARE = 0.2;

const BARS = /PULL_UP_BAR|DIP_BARS/;
const STRAPS = /SUSPENSION_TRAINER|GYMNASTIC_RINGS/;
const TWO_KETTLEBELLS =
  /\b(?:two|2 ?x?|pair of|double)(?: ?\d+ ?(?:kg|lbs?|pounds?)?)? ?(?:kettle ?bells?|kbs?)\b(?!\D{0,6}\d+(?: ?kg| ?lbs?)? ?(?:and|&) ?\d)|\bkettle ?bells?\b\D{0,5}2 ?x ?\d/i;
/** These are lifted, but hardly pulled. */
const LIFTED = /^(?:custom|EXERCISE_MAT|PULL_UP_BAR|DUMBBELLS|KETTLEBELLS|ADJUSTABLE_BENCH)$/;

export const listThings = (text: string) =>
  THINGS.filter(([words]) => words.test(text)).map(([, better]) => better);

/** What they do better than what everybody does. */
function listBetter({
  asked,
  heard,
  text,
  named,
  isNew,
  isAdvanced,
  hasLoad,
  weightKg,
}: Facts): readonly Better[] {
  const gear = heard.gear.join(' ');
  const heaviest = Math.max(...readOwnLoads(text).flatMap(({ loadsKg }) => loadsKg));
  const isLight = heaviest > 0 && heaviest <= LIGHT_SHARE * weightKg;
  const has = (pieces: RegExp) => pieces.test(gear);
  const isStrapped = hasLoad && has(STRAPS);
  const rules: readonly (readonly [isFor: boolean, better: Better])[] = [
    [!isNew && isLight && has(/DUMBBELLS/) && /^(?:legs|lower|QUADS)\b/.test(named.join()), ON_ONE_LEG],
    [isNew && has(BARS), FOR_NEWCOMERS],
    ...listThings(`${gear} ${text}`).map((better) => [true, better] as const),
    [has(HAS_BAR_ALONE), WITHOUT_RACK],
    [!isNew && has(/BARBELL/) && named.includes('shoulders'), { overhead: 'Barbell Overhead Press' }],
    [hasLoad && !isNew && named.join() === 'core', HANGING[isAdvanced ? 'strong' : 'usual']],
    [hasLoad && named.join() === 'core', { crunch: 'Dumbbell Woodchopper 12, Reverse Crunch 12' }],
    [has(HAS_BAR_TO_PULL) && /^(?:pull|back)/.test(named.join()), FOR_PULLING],
    [isStrapped, WITH_STRAPS],
    [isStrapped && !has(/BENCH/), { press: 'Suspension Push-Up 10' }],
    [!isNew && TWO_KETTLEBELLS.test(text), WITH_TWO_KETTLEBELLS],
    [!hasLoad && !has(BARS) && !has(STRAPS) && OUTSIDE.test(asked.said.toLowerCase()), ON_GRASS],
    [hasLoad && named.includes('chest') && !has(/BENCH|MACHINE|CABLE/), ON_FLOOR],
    [named.includes('chest') && has(/^(?!.*(?:MACHINE|CABLE)).*DUMBBELLS.*BENCH/), ON_BENCH],
    [hasLoad && named.includes('back') && heard.gear.every((one) => LIFTED.test(one)), FOR_BACK],
  ];
  return rules.filter(([isFor]) => isFor).map(([, better]) => better);
}

function chooseParts({ asked, heard, text, named, isWhole, hasLoad, isNew }: Facts): readonly Part[] {
  const gear = heard.gear.join(' ');
  const hasBars = BARS.test(gear);
  if (hasBars && isWhole && (hasLoad || isNew || IN_PLACE.test(text))) return ['wholeWithBar'];
  if (hasBars && !hasLoad && named.join() === 'upper') return ['upperOnBars'];
  if (isWhole && !hasLoad && (!isNew || asked.wishes.goal || STRAPS.test(gear)))
    return ['wholeWithoutWeights'];
  if (named.join() === 'HAMSTRINGS' && !gear.includes('MACHINE')) return ['hamstringsAtHome'];
  // For an hour, one part has too few exercises, and a coach adds what helps it.
  if ((asked.wishes.durationMinutes ?? 0) > LONG_MINUTES && named.length === 1) {
    if (named[0] === 'back') return ['back', 'BICEPS'];
    if (named[0] === 'chest') return ['chest', 'TRICEPS'];
  }
  if (!HAS_BAR_ALONE.test(gear)) return named;
  return isWhole ? ['wholeWithoutRack'] : /^(?:lower|legs)$/.test(named.join()) ? ['legsWithoutRack'] : named;
}

/** Filled, they take the place of weights. */
export const IN_PLACE = /\b(?:sand ?bags?|sacos? de arena|back ?pack|rucksack|mochila)\b/i;
const HAS_KETTLEBELLS_ALONE = /^(?!.*(?:DUMBBELLS|BARBELL)).*KETTLEBELLS/;
const HAS_BAR_ALONE = /^(?!.*(?:RACK|BELLS)).*\bBARBELL\b/;

export const join = (all: readonly Better[]): Better =>
  all.reduce<Better>((joined, better) => ({ ...better, ...joined }), {});

/** That matters to nobody who leaves them out. */
const TIRED_LEGS = /\blegs\b[^.,]{0,12} (?:dead|toast|wrecked)\b|\bran\b/i;
/** So many call what needs no weights, wherever they do it. */
const BARE = /\b(?:calisthenics|calistenia)\b/gi;
/** Their legs or joints need another day, or they have what stands in no table. */
const NEEDS_MORE =
  /\b(?:joints?|dead|toast|wrecked|ran|tires?|tyres?|slept|assault|chains|sled|rope|roller|grip|forearms?|\d+ pull|pull[- ]?ups?(?! ?bar))\b/i;
const LATE_AGE = 60;
const EARLY_AGE = 30;

function isBeyond({ asked, heard, wishes, injuries, conditions, text, ...facts }: Facts): boolean {
  const sparesLegs = !facts.named.some((one) => /^(?:whole|lower|legs|GLUTES|QUADS|HAMS)/.test(one));
  return (
    facts.isGym ||
    !facts.isHome ||
    facts.isRiding ||
    facts.isForHealth ||
    facts.isAfterBirth ||
    facts.age >= (facts.isNew && !facts.hasLoad ? EARLY_AGE : LATE_AGE) ||
    facts.named.length === 0 ||
    (facts.named.join() === 'back' && facts.hasLoad && WANTS_STRONG_BACK.test(text)) ||
    injuries.length + conditions.length > 0 ||
    // "Push-ups for a bigger chest" aren't all that it takes.
    asked.wanted.some(({ exerciseCode }) => facts.isWhole || !/^PUSH-UP$|DIP$/.test(exerciseCode)) ||
    [
      asked.isAll,
      asked.wishes.grouping,
      asked.scheme,
      asked.focus,
      asked.kind,
      asked.wishes.cardio,
      asked.isForStretching,
    ].some(Boolean) ||
    wishes.some((one) => /^(?:stretch|play|seated|sweat)$/.test(one)) ||
    // With what everybody has, others know how to go easy.
    (wishes.includes('easy') && !(facts.isWhole && ODD_GEAR.test(text))) ||
    // Heavy is what a bar is for, even if it lies on the floor.
    (wishes.includes('heavy') && !HAS_BAR_ALONE.test(heard.gear.join(' '))) ||
    [NEEDS_MORE, ...BEYOND].some(
      (words) =>
        words !== ODD_GEAR &&
        words.test((sparesLegs ? text.replace(TIRED_LEGS, ' ') : text).replace(BARE, ' ')),
    )
  );
}
