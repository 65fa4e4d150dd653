import type { HealthDay } from './health.table.ts';
import type { Who } from './tellTraits.ts';

type How = 'usual' | 'calm' | 'calm on a bad day' | 'easy' | 'in rounds';
/** Their day, its minutes if they name none, and the share that they ride if they can, or if a bad heart needs it. */
export type Plan = readonly [HealthDay, minutes: number, how?: How, rideShare?: number, ofHeart?: number];
/** Whom it is for, and what they get. Where that is nothing, another table or planner knows them as well. */
export type Row = readonly [Who, ...Plan] | readonly [Who, null];

/** Who gets which day, whatever else they want. Here and below, the first row that fits decides. */
export const FIRST_OF_ALL: readonly Row[] = [
  [['sunken pelvis', 'not for arms'], 'pelvis', 20, 'easy'],
  [['stiff arm', 'no gym', 'for arms', 'weights', 'to get strong'], 'stiffArms', 25],
  [['stiff arm', 'no gym', 'not for legs'], 'stiffArm', 25],
  [['plaster', 'sore arm', 'gym', 'whole body'], 'oneArm', 40],
  // "In my spine and hips" tells where it is, and not what they want.
  [['Osteoporosis', 'gym', 'not new', 'no legs', 'no exercise', 'broken spine'], 'machines', 40, 'easy'],
  [['Osteoporosis', 'gym', 'not new', 'no legs', 'no exercise'], 'strongBones', 45],
  [['wheelchair', 'only cardio', 'no bike'], 'wheelsCardio', 20, 'in rounds'],
  [['wheelchair', 'gym', 'not for arms'], 'wheels', 40],
  // They may name a pool beside the machines that make them strong.
  [['new joint', 'gym', 'whole body', 'no exercise'], 'machines', 40, 'usual', 0.12],
  [['new joint', 'gym', 'for legs', 'no exercise'], 'legMachines', 40, 'usual', 0.12],
  [['shaking', 'weak legs', 'gym'], 'steadyAtGym', 40, 'usual', 0.12],
  [['prosthesis', 'both legs', 'no whole body', 'gym'], 'legMachines', 45],
  [['prosthesis', 'both legs', 'no whole body', 'weights'], 'prosthesis', 25],
  [['for arms', ['weights', 'bottles'], ['shaking', 'wheelchair', 'dizzy']], 'arms', 25],
  [['for arms', ['weights', 'bottles'], 'old', 'no gym'], 'arms', 25],
  [['hernia', 'core alone'], 'gentleCore', 20],
  [['not new', 'not shaking'], null],
  [['weak lungs', 'for arms', 'bike'], 'breathArms', 20, 'calm', 0.5],
  [['old and unsteady', 'to box'], 'boxing', 20, 'usual', 0.2],
  [['old and unsteady', 'weak side'], 'weakSide', 20, 'usual', 0.2],
  [['old and unsteady', 'to walk well'], 'walking', 20, 'usual', 0.2],
  [['old and unsteady', 'strong legs'], 'steadyLegs', 20, 'usual', 0.2],
  [['old and unsteady', 'falls', 'not getting up'], 'balance', 20, 'usual', 0.2],
  [['old and unsteady'], 'steady', 20, 'usual', 0.2],
  [['gout', 'weights', 'no gym', 'whole body'], 'offFeet', 30, 'usual', 0.35],
  [['gout', 'weights', 'no gym', 'upper body'], 'offFeetUpper', 30],
  [['breath', 'cardio', 'no bike', 'no gym'], 'breathRounds', 20, 'in rounds'],
];

/** Whether others plan for them, who know better what they want. */
export const FOR_OTHERS: readonly (readonly [Who, boolean])[] = [
  // "It hurts to stand on one leg" names no exercise.
  [['exercise', 'no sore pelvis', ['no whole body', 'not seated']], true],
  [[['scheme', 'play', 'to sweat', 'to jump']], true],
  [['another day', 'not sitting'], true],
  [['to swim', 'no gym named', 'not sitting'], true],
  [['cardio', 'no heart'], true],
  // Beside a ride, a heart needs strength.
  [['cardio', 'cardio named', 'no strength'], true],
  [[['whole body', 'for legs', 'wheelchair']], false],
  [['new', 'Hand pain'], false],
  [['shaking', 'legs too'], false],
  [['seated', 'old'], false],
  [['some part'], true],
];

export const AT_GYM: readonly Row[] = [
  [['no whole body', 'no belly'], null],
  [['after a birth'], 'pelvis', 40, 'easy', 0.12],
  [['hernia'], 'herniaAtGym', 40, 'easy', 0.12],
  [['shaking'], 'steadyAtGym', 45, 'usual', 0.12],
  [['heart'], 'machines', 40, 'usual', 0.4],
  [['breath', 'to get fit'], 'machines', 35, 'usual', 0.3],
  [['new', 'Hand pain'], 'machines', 40, 'usual', 0.12],
];

export const AT_HOME: readonly Row[] = [
  [['in bed', 'no bad day', 'after a birth'], 'deepCore', 15, 'calm'],
  [['in bed', 'no bad day'], 'inBed', 15, 'calm'],
  [['pots', 'new', 'not sitting', 'no falls'], 'lying', 20],
  [['cramps'], 'cramps', 20, 'calm'],
  [['wheelchair'], 'wheels', 20],
  // Above a sore foot, there is a full session.
  [['off their feet', 'gear'], null],
  [['off their feet'], 'offFeetWithout', 20],
  [['on a chair', 'Hand pain', 'tired'], 'seatedHands', 15, 'calm'],
  [['on a chair', 'Hand pain'], 'seatedHands', 20, 'calm on a bad day'],
  [['on a chair', 'for legs', 'to get strong', 'tired'], 'seatedLegs', 15, 'calm'],
  [['on a chair', 'for legs', 'to get strong'], 'seatedLegs', 20, 'calm on a bad day'],
  [['on a chair', 'tired'], 'seated', 15, 'calm'],
  [['on a chair'], 'seated', 20, 'calm on a bad day'],
  [['tired', 'on the floor', ['bad day', 'no weights']], 'soreLying', 15, 'calm'],
  [['tired', 'weights', 'to stretch'], 'tiredStretch', 20, 'calm'],
  [['tired', 'weights', 'no bad day'], 'tired', 20, 'calm'],
  [['tired', 'upright'], 'seated', 15, 'calm'],
  [['tired', 'bad day'], 'sore', 15, 'calm'],
  [['tired', 'easy', 'not to get strong'], 'sore', 15, 'calm'],
  [['tired'], 'tiredWithout', 15, 'calm'],
  [['only to stretch'], null],
  [['little breath', 'bike', 'no short time'], 'breath', 20, 'calm', 0.3],
  [['little breath'], 'breath', 15, 'calm'],
  [['Pregnancy', 'whole body', 'easy', 'no weights'], 'pregnantTired', 20, 'calm'],
  [['Pregnancy', 'for legs', 'not core first', 'no sore pelvis'], 'pregnantLegs', 30],
  [['Pregnancy', 'sore pelvis'], 'pregnantSore', 30, 'usual', 0.2],
  [['Pregnancy', 'whole body'], 'pregnant', 30, 'usual', 0.2],
  [['weak pelvis', 'whole body'], 'pelvis', 20],
  [['after a birth', 'whole body', 'weights'], 'pelvis', 20],
  // Legs grow strong while a belly heals, and others know how.
  [['after a birth', 'whole body'], null],
  [['after a birth', 'for legs', 'no core too'], null],
  [['after a birth'], 'deepCore', 15],
  [['careful', 'weak side'], 'weakSide', 20],
  [['careful', 'Hand pain', 'for legs', 'young', 'no weights'], 'handsCore', 20],
  [['careful', 'Hand pain', 'for legs'], 'handsLegs', 20],
  [['careful', 'to climb', ['old', 'new joint']], 'stairs', 20, 'usual', 0.2, 0.45],
  [['careful', 'for legs', 'to get strong', ['may fall', 'new joint']], 'steadyLegs', 20, 'usual', 0.2, 0.45],
  [['careful', 'bottles', 'no weights', ['may fall', 'heart', 'ill']], 'bottles', 20],
  [['careful', 'may fall', 'falls'], 'balance', 20, 'usual', 0.2, 0.45],
  [['careful', 'may fall'], 'steady', 20, 'usual', 0.2, 0.45],
  [['careful', 'new joint'], 'newJoint', 25, 'usual', 0.2, 0.45],
  [['careful', 'Osteoporosis'], 'bones', 25],
  [['new', 'Hand pain', 'no Elbow pain'], 'hands', 20, 'usual', 0.4],
  [['no whole body', 'no belly'], null],
  [['Osteoporosis', 'weights', 'broken spine'], 'bones', 35],
  [['Osteoporosis', 'weights'], 'strongBones', 35],
  [['hernia'], 'hernia', 30, 'easy', 0.3],
  [[['heart', 'breath', 'ill'], 'weights', ['bike', 'not new']], 'whole', 30, 'usual', 0.4],
  [[['heart', 'breath', 'ill'], 'bike'], 'besideRide', 30, 'usual', 0.4],
];
