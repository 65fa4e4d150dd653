import { A_SPORT } from './beyond.table.ts';
import type { Day, Planner } from './Day.ts';
import { AILS } from './health.table.ts';
import type { Movement } from './movements.table.ts';
import {
  hasTiredLegs,
  isAtGym,
  isNear,
  isToLoosen,
  OF_ARMS,
  type Plan,
  planAround,
  STIFF_AGE,
  wantsToBeFast,
} from './planAroundSport.ts';
import { IN_PLACE, join, listThings, planAtHome } from './planAtHome.ts';
import { planForPain } from './planForPain.ts';
import { planForStamina } from './planForStamina.ts';
import { planOrdinary } from './planOrdinary.ts';
import { CONTEST, DAYS_OF_SPORT as DAYS, NAMED_SPORTS, SPORTS, WITHOUT_WEIGHTS } from './sports.table.ts';
import type { Facts } from './tellFacts.ts';
import type { Better } from './things.table.ts';

/** Runners, players and climbers: what makes them better, and what they can do the day before and after. */
export const planForSport: Planner = (all) => {
  const facts = withNamed(all);
  const { asked, heard, text } = facts;
  const isOfOthers = isForOthers(facts);
  const plan =
    planForBag(facts) ??
    planAround(facts, isOfOthers) ??
    (isOfOthers || isToLoosen(facts) ? null : (planToBeFast(facts) ?? planToBeStrong(facts)));
  if (!plan) return isOfOthers && (facts.age < LATE_AGE || facts.isWhole) ? null : planBeside(facts);
  const isGym = isAtGym(facts);
  const hasLoad = isGym || (facts.hasLoad && !facts.isGym);
  return {
    ...PLAIN,
    effort: 'usual',
    isGym,
    // Where bars stand, they pull.
    hasLoad: hasLoad || /BAR|BALL|TRAINER|RINGS|bodyweight/.test(heard.gear.join()),
    minutes: asked.wishes.durationMinutes ?? (isGym ? 45 : 30),
    better: {
      ...listBetter(heard.gear.join(), isGym || HAS_BOX.test(text)),
      ...(IN_PLACE.test(text) && join(listThings(text))),
    },
    ...plan,
    parts: plan.parts.map((part) => part.map((one) => (hasLoad ? one : toFree(one, text)))),
  };
};

const PLAIN = { least: 2, ride: null, rideShare: 0, coolsDown: false, isThoughtOut: true };

/** "My shoulders feel fine" is no wish, and "nothing that kills my legs, upper and core" is one. */
function withNamed(all: Facts): Facts {
  const { text, named } = all;
  const facts = {
    ...all,
    hasLoad: all.hasLoad || all.heard.gear.includes('TRAP_BAR') || IN_PLACE.test(text),
  };
  const [, fine] = FINE.exec(text.toLowerCase()) ?? [];
  if (fine && named.length === 1 && named[0]?.startsWith(fine))
    return { ...facts, named: ['whole'], isWhole: true };
  if (named.length > 0 || !/\bupper\b/i.test(text)) return facts;
  return { ...facts, named: /\bcore\b/i.test(text) ? ['upper', 'core'] : ['upper'] };
}

/** "I box" is a sport. */
const HAS_BOX = /(?<!\b(?:i|to) )\bbox(?:es)?\b/i;
const FINE = /\b(\w+?)s? (?:is|are|feels?) fine\b/;

/** Nobody presses on a bench that isn't there, or jumps onto a box. */
const listBetter = (gear: string, hasBox: boolean): Better => ({
  ...(!hasBox && { jump: 'Jump Squat 5' }),
  ...(/^(?!.*(?:BENCH|RACK|BELLS)).*\bBARBELL/.test(gear) && { press: 'Barbell Floor Press, Push-Up 15' }),
  ...(gear.includes('TRAP_BAR') && { squat: 'Trap Bar Deadlift 5', hinge: 'Single-Leg Glute Bridge 12' }),
  ...(gear.includes('MEDICINE_BALL') && {
    chop: 'Medicine Ball Rotational Throw 8, Weighted Russian Twist 12',
  }),
  ...(gear.includes('VEST') && { jumpUp: 'Weighted Push-Up 10' }),
});

/** A table is there at home, and a low bar where bars are. */
const toFree = (movement: Movement, text: string) =>
  movement === 'row' && /\b(?:bars?|park|parque|barras?)\b/i.test(text)
    ? 'barRow'
    : (WITHOUT_WEIGHTS[movement] ?? movement);

const OUTSIDE =
  /\b(?:park|street|drive ?way|garden|field|pitch|track|trail|hills?|beach|hotel|parque|calle)\b/i;
const LATE_AGE = 70;

/** Whoever names exercises, a way to train, or an illness. */
function isForOthers(facts: Facts): boolean {
  const { asked, wishes, conditions, text } = facts;
  // With long rests, jumps take nobody's breath.
  const isBorne = conditions.join() === 'breath' && wantsToBeFast(facts);
  return (
    asked.wanted.length > 0 ||
    [asked.isAll, asked.scheme, asked.focus].some(Boolean) ||
    (asked.wishes.cardio && !(facts.isRiding && hasTiredLegs(facts))) ||
    (asked.kind && asked.kind !== 'mobility') ||
    wishes.some((one) => /^(?:play|sweat|seated|steady)$/.test(one)) ||
    (conditions.length > 0 && !isBorne) ||
    facts.age >= LATE_AGE ||
    facts.isAfterBirth ||
    facts.injuries.includes('Pregnancy') ||
    [AILS.tired, AILS.shaking, AILS.lungs].some((words) => words.test(text)) ||
    !(facts.isGym || isAtGym(facts) || facts.isHome || OUTSIDE.test(text))
  );
}

/** It hangs at home, and isn't carried to work. */
const HAS_BAG =
  /(?<!\b(?:no|not|without|hate|carry\w*|did|yesterday)\b[^.,;]*)\b(?:(?:heavy|punch(?:ing)?|boxing) ?bag|saco de boxeo)\b/i;
/** Three minutes in the ring, and again */
const planForBag = ({ text, named, isWhole, isNew, age, injuries, conditions }: Facts): Plan | null =>
  HAS_BAG.test(text) &&
  (isWhole || named.length === 0) &&
  !isNew &&
  age < LATE_AGE &&
  injuries.length + conditions.length === 0
    ? { parts: [DAYS.boxing], isWithoutGear: true, isGym: false, hasLoad: false, pace: 'rounds' }
    : null;

const FOR_LEGS = /^(?:whole|lower|legs)$/;

function planToBeFast(facts: Facts): Plan | null {
  const { text, named, injuries, age, conditions } = facts;
  const isForShoulders = named.join() === 'shoulders';
  const isForIt = isForShoulders || FOR_LEGS.test(named[0] ?? '');
  if (age >= STIFF_AGE || !wantsToBeFast(facts) || !isForIt || injuries.length > 0 || hasTiredLegs(facts))
    return null;
  if (OUTSIDE.test(text) && /\b(?:faster|quicker|speed|sprints|r[aá]pid[oa])\b/i.test(text))
    return {
      parts: [DAYS.speed],
      isWithoutGear: true,
    };
  const isGym = isAtGym(facts);
  if (!isGym && !facts.hasLoad) return { parts: [DAYS.power], isWithoutGear: true };
  const isForAll = isGym && !facts.isNew && /\b(?:size|strength) and power\b/i.test(text);
  const hasGroin = /\b(?:groin|adductors?)\b/i.test(text);
  const also: Movement[] = hasGroin ? ['innerThigh'] : isForShoulders ? ['overhead', 'rear'] : [];
  const parts = [isForAll ? DAYS.powerOfAll : DAYS.power.toSpliced(2, 0, ...also)];
  return { ...TO_BE_FAST, parts, isAllowed: conditions.length > 0 };
}
const TO_BE_FAST = { least: 1, effort: 'heavy', light: 'jump', isWithoutGear: true, isCare: true } as const;

/** Sore shins bear all but running. */
const BEARS_STRENGTH = /\bshins?\b/i;
const RUNS = SPORTS[0]?.[2];
const LEAST_NEEDED = 4;
const SHORT = 25;
/** What it was for is behind them. */
const IS_DONE = /\bseason(?:'s| is| was)? (?:over|done|finished)\b/i;

function planToBeStrong(facts: Facts): Plan | null {
  const { asked, text, named, injuries } = facts;
  const isForAll = named[0] === 'whole';
  const [, needs] = NAMED_SPORTS.find(([words]) => words.test(text)) ?? [];
  if (!needs || !FOR_LEGS.test(named[0] ?? '') || hasTiredLegs(facts)) return null;
  if (wantsToBeFast(facts) || IS_DONE.test(text)) return null;
  const sore = injuries.join();
  // No lunge spares a sore iliotibial band.
  if (needs[0] === 'squat' && (sore === 'Knee pain' || /\b(?:it|iliotibial) ?band/i.test(text))) {
    const bent = isAtGym(facts) ? 'squatHigh' : 'squatHeld';
    return { parts: [[bent, ...DAYS.runnersKnee]], light: bent };
  }
  if (needs === RUNS && /^(?:Calf strain|Foot pain)$/.test(sore) && !BEARS_STRENGTH.test(text))
    return { parts: [DAYS.runnersHeel], light: 'calfHeld' };
  if (sore && sore !== 'Calf strain') return null;
  const forLegs = needs.filter((one) => !OF_ARMS.test(one));
  // What climbers need for their legs alone is no leg day.
  if (!isForAll && forLegs.length < LEAST_NEEDED) return null;
  const own: readonly Movement[] = isForAll ? needs : [...forLegs, 'oneLeg', 'calfOnOne'];
  const isToRest = facts.wishes.includes('easy');
  // Machines make nobody sore for days.
  const eased = isToRest ? own.map((one) => (one === 'squat' ? 'squatHigh' : one)) : own;
  // Who plays soon needs breath as well.
  const runs = isAtGym(facts) && /\bpre-?season\b|\btry-?outs\b/i.test(text);
  return {
    parts: named.includes('core') ? [eased, DAYS.core] : [[...eased, 'trunk', 'row', 'press']],
    ...(isToRest && { effort: 'easy' }),
    // Legs that race on Sunday are only kept awake.
    ...(isNear(facts) && { effort: 'easy', minutes: asked.wishes.durationMinutes ?? SHORT }),
    ...(runs && { ride: 'ride', rideShare: 0.25, ridesLast: true }),
    // The backpack is for the mountains.
    isWithoutGear: /\b(?:hik|trek)/i.test(text),
  };
}

/** "I play football, chest and back today": the sport changes nothing about that. */
function planBeside(facts: Facts): Day | null {
  const { text, isWhole, isForLegs, injuries, asked } = facts;
  // Who wants to play again has more to learn than to be strong.
  if (injuries.length > 0 && NAMED_SPORTS.some(([words]) => words.test(text))) return null;
  // "On shift tomorrow" is no match.
  const isForSport = [A_SPORT, CONTEST].some((words) => words.test(text.replace(/\btomorrow\b/gi, ' ')));
  if (!A_SPORT.test(text) || (isForSport && isNear(facts) && (isWhole || isForLegs))) return null;
  const others = { ...facts, text: text.replaceAll(new RegExp(A_SPORT, 'gi'), ' ') };
  // Who wants to be loose tomorrow does nothing that makes sore today.
  if (isNear(facts) && /\b(?:mobility|stretch\w*|loosen)\b/i.test(text))
    return planForStamina({ ...others, asked: { ...asked, isForStretching: true } });
  return planForPain(others) ?? planAtHome(others) ?? planOrdinary(others);
}
