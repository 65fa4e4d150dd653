import { SUNKEN } from '../../../understanding/conditions.ts';
import { tellMinutes } from './findBetter.ts';
import { AILS, readAils } from './health.table.ts';
import { type Facts, FOR_LEGS } from './tellFacts.ts';

/** What the words of `whoseDay.table.ts` mean. How people say the others themselves stands in `AILS`. */
function listTraits(facts: Facts, told: readonly string[]) {
  const { asked, text, named, injuries, age, isForLegs, isNew, isGym, isWhole, hasLoad } = facts;
  const has = readAils(text);
  const [isYoung, isOld] = [age < 45, age >= 65];
  const isForArms = named.length > 0 && named.every((one) => /^(?:arms|BICEPS|TRICEPS)$/.test(one));
  const [isNeurological, getsUp] = [has('neurological'), has('to get up')];
  const hasChair = told.includes('CHAIR') && (!told.includes('Osteoporosis') || told.includes('steady'));
  return {
    beginner: isNew,
    young: isYoung,
    old: isOld,
    gym: isGym,
    gear: facts.heard.gear.length > 0,
    weights: hasLoad, // or bands, or machines
    bike: facts.isRiding,
    'over 10 minutes': (tellMinutes(facts) ?? Infinity) > 10,
    // What they want to train
    'whole body': isWhole,
    'some part': named.length > 0,
    'for arms': isForArms,
    'for legs': isForLegs, // or their core
    'for legs too': named.some((one) => FOR_LEGS.test(one)),
    'for strong legs': (isForLegs && (getsUp || has('to get strong'))) || has(getsUp ? 'legs' : 'strong leg'),
    'core alone': named.join() === 'core',
    'core first': named[0] === 'core',
    'for core too': named.includes('core'),
    'upper body': named[0] === 'upper',
    'names exercise': asked.wanted.length > 0,
    'names leg or exercise': has('legs') || asked.wanted.length > 0,
    'names a scheme': Boolean(asked.scheme ?? asked.focus),
    'for cardio': asked.kind === 'cardio' || asked.wishes.cardio === true,
    'only cardio': asked.kind === 'cardio',
    'only to stretch': asked.isForStretching,
    'to climb': has('stairs') || (has('step') && has('hills')),
    // What they live with
    'after a birth': facts.isAfterBirth,
    'off their feet': facts.isOffFeet,
    'ill heart': told.includes('heart'),
    prolapse: SUNKEN.test(text),
    'sore arm': injuries.some((one) => /^(?:Hand|Wrist|Elbow|Shoulder|Operated)/.test(one)),
    'on a chair':
      told.includes('seated') ||
      (told.includes('Hand pain') && injuries.some((one) => /^(?:Ankle|Foot)/.test(one))) ||
      (has('to sit') && !has('sits') && !has('on the floor')),
    'little breath': (has('weak lungs') || (has('after flu') && isWhole && !hasLoad)) && (isNew || !hasLoad),
    // At home, and not for strong arms alone.
    'old and unsteady': isOld && !isGym && !isForArms && (getsUp || (isNeurological && !has('to sit'))),
    // Who is young and fell off a bike is as steady as before.
    'fall risk':
      isNeurological ||
      told.includes('dizzy') ||
      (!isYoung && (has('unsteady') || has('for balance'))) ||
      (isOld && (!hasLoad || hasChair || told.includes('heart') || told.includes('Knee pain'))),
    'beginner or frail': (isNew || isNeurological || (hasChair && isOld)) && !has('names gym'),
  };
}

/** What has one name everywhere. */
type Injury = 'Elbow pain' | 'Hand pain' | 'Osteoporosis' | 'Pregnancy';
type Told = Injury | 'breath' | 'dizzy' | 'easy' | 'play' | 'seated' | 'upright';
type Trait = keyof typeof AILS | keyof ReturnType<typeof listTraits> | Told;
type Not<T extends string> = T extends `names ${infer Word}` ? `names no ${Word}` : `no ${T}` | `not ${T}`;
type Asked = Trait | Not<Trait>;
/** All of it is true of them, and one of what stands together. */
export type Who = readonly (Asked | readonly Asked[])[];

/** Tells whether a row is for them. */
export function tellTraits(facts: Facts) {
  const told = [...facts.conditions, ...facts.injuries, ...facts.wishes, ...facts.heard.gear];
  const traits: Record<string, boolean> = listTraits(facts, told);
  const words: Record<string, RegExp> = AILS;
  const is = (asked: Asked) => {
    const trait = asked.replace(/\bnot? /, '');
    return (traits[trait] ?? words[trait]?.test(facts.text) ?? told.includes(trait)) === (trait === asked);
  };
  return ([who]: readonly [Who, ...unknown[]]) => who.every((one) => [one].flat().some(is));
}
