import type { HealthDay } from './health.table.ts';
import type { Who } from './tellTraits.ts';

type How = 'calm' | 'calm on a bad day' | 'easy' | 'in rounds';
/** They ride for a fifth of the time, if there is a bike, and for nearly half of it with an ill heart. */
const RIDE = { ride: 0.2, illHeart: 0.45 };
/** Their day, its minutes if they name none, and how they do it. */
export type Plan = readonly [HealthDay, minutes: number, ...(How | { ride: number; illHeart?: number })[]];
/** Whom it is for (of what has brackets of its own, one is enough), and what they get, or who knows it. */
export type Row = readonly [Who, ...Plan] | readonly [Who, 'others'] | readonly [Who, 'next table'];

/** Who gets which day, whatever else they want. Here and below, the first row that fits decides. */
export const FIRST_OF_ALL: readonly Row[] = [
  [['prolapse', 'not for arms'], 'pelvis', 20, 'easy'],
  [['breast cancer', 'no gym', 'for arms', 'weights', 'to get strong'], 'stiffArms', 25],
  [['breast cancer', 'no gym', 'not for legs'], 'stiffArm', 25],
  [['plaster', 'sore arm', 'gym', 'whole body'], 'oneArm', 40],
  // "In my spine and hips" tells where it is, and not what they want.
  [['Osteoporosis', 'gym', 'no beginner', 'names no leg or exercise', 'broken back'], 'machines', 40, 'easy'],
  [['Osteoporosis', 'gym', 'no beginner', 'names no leg or exercise'], 'strongBones', 45],
  [['wheelchair', 'only cardio', 'no bike'], 'wheelsCardio', 20, 'in rounds'],
  [['wheelchair', 'gym', 'not for arms'], 'wheels', 40],
  [['new joint', 'gym', 'whole body', 'names no exercise'], 'machines', 40, { ride: 0.12 }], // swimmers, too
  [['new joint', 'gym', 'for legs', 'names no exercise'], 'legMachines', 40, { ride: 0.12 }],
  [['neurological', 'weak legs', 'gym'], 'steadyAtGym', 40, { ride: 0.12 }],
  [['prosthesis', 'names legs', 'not whole body', 'gym'], 'legMachines', 45],
  [['prosthesis', 'names legs', 'not whole body', 'weights'], 'prosthesis', 25],
  [['for arms', ['weights', 'bottles'], ['neurological', 'wheelchair', 'dizzy']], 'arms', 25],
  [['for arms', ['weights', 'bottles'], 'old', 'no gym'], 'arms', 25],
  [['hernia', 'core alone'], 'gentleCore', 20],
  [['no beginner', 'not neurological'], 'next table'],
  [['weak lungs', 'for arms', 'bike'], 'breathArms', 20, 'calm', { ride: 0.5 }],
  [['old and unsteady', 'to box'], 'boxing', 20, { ride: 0.2 }],
  [['old and unsteady', 'weak side'], 'weakSide', 20, { ride: 0.2 }],
  [['old and unsteady', 'to walk well'], 'walking', 20, { ride: 0.2 }],
  [['old and unsteady', 'for strong legs'], 'steadyLegs', 20, { ride: 0.2 }],
  [['old and unsteady', 'for balance', 'not to get up'], 'balance', 20, { ride: 0.2 }],
  [['old and unsteady'], 'steady', 20, { ride: 0.2 }],
  [['gout', 'weights', 'no gym', 'whole body'], 'offFeet', 30, { ride: 0.35 }],
  [['gout', 'weights', 'no gym', 'upper body'], 'offFeetUpper', 30],
  [['breath', 'for cardio', 'no bike', 'no gym'], 'breathRounds', 20, 'in rounds'],
];

/** Who plans for everybody else: others, who know better what they want, or the tables here. */
export const WHO_PLANS: readonly (readonly [Who, 'others' | 'here'])[] = [
  // "It hurts to stand on one leg" names no exercise.
  [['names exercise', 'no sore pelvis', ['not whole body', 'not seated']], 'others'],
  [[['names a scheme', 'play', 'to sweat', 'to jump']], 'others'],
  [['names another day', 'not to sit'], 'others'],
  [['to swim', 'names no gym', 'not to sit'], 'others'],
  [['for cardio', 'no ill heart'], 'others'],
  [['for cardio', 'names cardio', 'names no strength'], 'others'], // beside a ride, a heart needs strength
  [[['whole body', 'for legs', 'wheelchair']], 'here'],
  [['beginner', 'Hand pain'], 'here'],
  [['neurological', 'for legs too'], 'here'],
  [['seated', 'old'], 'here'],
  [['some part'], 'others'],
];

export const AT_GYM: readonly Row[] = [
  [['not whole body', 'names no belly'], 'others'],
  [['after a birth'], 'pelvis', 40, 'easy', { ride: 0.12 }],
  [['hernia'], 'herniaAtGym', 40, 'easy', { ride: 0.12 }],
  [['neurological'], 'steadyAtGym', 45, { ride: 0.12 }],
  [['ill heart'], 'machines', 40, { ride: 0.4 }],
  [['breath', 'to get fit'], 'machines', 35, { ride: 0.3 }],
  [['beginner', 'Hand pain'], 'machines', 40, { ride: 0.12 }],
];

export const AT_HOME: readonly Row[] = [
  [['in bed', 'no bad day', 'after a birth'], 'deepCore', 15, 'calm'],
  [['in bed', 'no bad day'], 'inBed', 15, 'calm'],
  [['POTS', 'beginner', 'not to sit', 'not for balance'], 'lying', 20],
  [['period cramps'], 'cramps', 20, 'calm'],
  [['wheelchair'], 'wheels', 20],
  [['off their feet', 'gear'], 'others'], // above a sore foot, there is a full session
  [['off their feet'], 'offFeetWithout', 20],
  [['on a chair', 'Hand pain', 'tiring illness'], 'seatedHands', 15, 'calm'],
  [['on a chair', 'Hand pain'], 'seatedHands', 20, 'calm on a bad day'],
  [['on a chair', 'for legs', 'to get strong', 'tiring illness'], 'seatedLegs', 15, 'calm'],
  [['on a chair', 'for legs', 'to get strong'], 'seatedLegs', 20, 'calm on a bad day'],
  [['on a chair', 'tiring illness'], 'seated', 15, 'calm'],
  [['on a chair'], 'seated', 20, 'calm on a bad day'],
  [['tiring illness', 'on the floor', ['bad day', 'no weights']], 'soreLying', 15, 'calm'],
  [['tiring illness', 'weights', 'to stretch'], 'tiredStretch', 20, 'calm'],
  [['tiring illness', 'weights', 'no bad day'], 'tired', 20, 'calm'],
  [['tiring illness', 'upright'], 'seated', 15, 'calm'],
  [['tiring illness', 'bad day'], 'sore', 15, 'calm'],
  [['tiring illness', 'easy', 'not to get strong'], 'sore', 15, 'calm'],
  [['tiring illness'], 'tiredWithout', 15, 'calm'],
  [['only to stretch'], 'others'],
  [['little breath', 'bike', 'over 10 minutes'], 'breath', 20, 'calm', { ride: 0.3 }],
  [['little breath'], 'breath', 15, 'calm'],
  [['Pregnancy', 'whole body', 'easy', 'no weights'], 'pregnantTired', 20, 'calm'], // even with a sore pelvis
  [['Pregnancy', 'for legs', 'not core first', 'no sore pelvis'], 'pregnantLegs', 30],
  [['Pregnancy', 'sore pelvis'], 'pregnantSore', 30, { ride: 0.2 }],
  [['Pregnancy', 'whole body'], 'pregnant', 30, { ride: 0.2 }],
  [['weak pelvic floor', 'whole body'], 'pelvis', 20],
  [['after a birth', 'whole body', 'weights'], 'pelvis', 20],
  [['after a birth', 'whole body'], 'others'], // legs grow strong while a belly heals, and others know how
  [['after a birth', 'for legs', 'not for core too'], 'others'],
  [['after a birth'], 'deepCore', 15],
  [['beginner or frail', 'weak side'], 'weakSide', 20],
  [['beginner or frail', 'Hand pain', 'for legs', 'young', 'no weights'], 'handsCore', 20],
  [['beginner or frail', 'Hand pain', 'for legs'], 'handsLegs', 20],
  [['beginner or frail', 'to climb', ['old', 'new joint']], 'stairs', 20, RIDE],
  [['beginner or frail', 'for legs', 'to get strong', ['fall risk', 'new joint']], 'steadyLegs', 20, RIDE],
  [['beginner or frail', 'bottles', 'no weights', ['fall risk', 'ill heart', 'diabetes etc']], 'bottles', 20],
  [['beginner or frail', 'fall risk', 'for balance'], 'balance', 20, RIDE],
  [['beginner or frail', 'fall risk'], 'steady', 20, RIDE], // even with sore hands or weak bones
  [['beginner or frail', 'new joint'], 'newJoint', 25, RIDE],
  [['beginner or frail', 'Osteoporosis'], 'bones', 25],
  [['beginner', 'Hand pain', 'no Elbow pain'], 'hands', 20, { ride: 0.4 }],
  [['not whole body', 'names no belly'], 'others'],
  [['Osteoporosis', 'weights', 'broken back'], 'bones', 35],
  [['Osteoporosis', 'weights'], 'strongBones', 35],
  [['hernia'], 'hernia', 30, 'easy', { ride: 0.3 }],
  [[['ill heart', 'breath', 'diabetes etc'], 'weights', ['bike', 'no beginner']], 'whole', 30, { ride: 0.4 }],
  [[['ill heart', 'breath', 'diabetes etc'], 'bike'], 'besideRide', 30, { ride: 0.4 }],
];
