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
  const isShaking = has('shaking');
  const getsUp = has('getting up');
  const hasChair = told.includes('CHAIR') && (!told.includes('Osteoporosis') || told.includes('steady'));
  return {
    new: isNew,
    young: isYoung,
    old: isOld,
    gym: isGym,
    gear: facts.heard.gear.length > 0,
    // Or bands, or machines.
    weights: hasLoad,
    bike: facts.isRiding,
    'short time': (tellMinutes(facts) ?? Infinity) <= 10,
    // What they want to train
    'whole body': isWhole,
    'some part': named.length > 0,
    'for arms': isForArms,
    'for legs': isForLegs,
    'legs too': named.some((one) => FOR_LEGS.test(one)),
    'strong legs': (isForLegs && (getsUp || has('to get strong'))) || has(getsUp ? 'legs' : 'strong leg'),
    'core alone': named.join() === 'core',
    'core first': named[0] === 'core',
    'core too': named.includes('core'),
    'upper body': named[0] === 'upper',
    exercise: asked.wanted.length > 0,
    scheme: Boolean(asked.scheme ?? asked.focus),
    cardio: asked.kind === 'cardio' || asked.wishes.cardio === true,
    'only cardio': asked.kind === 'cardio',
    'only to stretch': asked.isForStretching,
    'to climb': has('stairs') || (has('step') && has('hills')),
    // What they live with
    'after a birth': facts.isAfterBirth,
    'off their feet': facts.isOffFeet,
    'sunken pelvis': SUNKEN.test(text),
    'sore arm': injuries.some((one) => /^(?:Hand|Wrist|Elbow|Shoulder|Operated)/.test(one)),
    'on a chair':
      told.includes('seated') ||
      (told.includes('Hand pain') && injuries.some((one) => /^(?:Ankle|Foot)/.test(one))) ||
      (has('sitting') && !has('sits') && !has('on the floor')),
    'little breath': (has('weak lungs') || (has('after flu') && isWhole && !hasLoad)) && (isNew || !hasLoad),
    // At home, and not for strong arms alone.
    'old and unsteady': isOld && !isGym && !isForArms && (getsUp || (isShaking && !has('sitting'))),
    // Who is young and fell off a bike is as steady as before.
    'may fall':
      isShaking ||
      told.includes('dizzy') ||
      (!isYoung && (has('unsteady') || has('falls'))) ||
      (isOld && (!hasLoad || hasChair || told.includes('heart') || told.includes('Knee pain'))),
    careful: (isNew || isShaking || (hasChair && isOld)) && !has('gym named'),
  };
}

/** What has one name everywhere. */
type Injury = 'Elbow pain' | 'Hand pain' | 'Osteoporosis' | 'Pregnancy';
type Told = Injury | 'breath' | 'dizzy' | 'easy' | 'heart' | 'play' | 'seated' | 'upright';
type Trait = keyof typeof AILS | keyof ReturnType<typeof listTraits> | Told;
type Asked = Trait | `no ${Trait}` | `not ${Trait}`;
/** All of it is true of them, and one of what stands together. */
export type Who = readonly (Asked | readonly Asked[])[];

/** Tells whether a row is for them. */
export function tellTraits(facts: Facts) {
  const told = [...facts.conditions, ...facts.injuries, ...facts.wishes, ...facts.heard.gear];
  const traits: Record<string, boolean> = listTraits(facts, told);
  const words: Record<string, RegExp> = AILS;
  const is = (asked: Asked) => {
    const trait = asked.replace(/^not? /, '');
    return (traits[trait] ?? words[trait]?.test(facts.text) ?? told.includes(trait)) === (trait === asked);
  };
  return ([who]: readonly [Who, ...unknown[]]) => who.every((one) => [one].flat().some(is));
}
