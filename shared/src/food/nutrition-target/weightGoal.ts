import type { GoalType } from '../nutrition/GoalType.ts';
import { roundTo } from '../../units/numberText.ts';

/** A weight changes by more than this from one morning to the next, so whoever is so near has reached their goal. */
const SAME_KG = 0.5;

export function goalTypeForWeights(currentKg: number, goalKg: number): GoalType {
  if (Math.abs(goalKg - currentKg) < SAME_KG) return 'MAINTAIN';
  return goalKg < currentKg ? 'LOSE' : 'GAIN';
}

/** In this order: who wants to lose fat and build muscle eats less first. */
const WORDS_OF_GOALS: [type: GoalType, words: RegExp][] = [
  ['LOSE', /lose|fat|lean|cut/],
  ['GAIN', /muscle|strength|gain|bulk|mass/],
  ['MAINTAIN', /maintain/],
];

/** What the profile's fitness goals mean for the weight. Null when they mean nothing for it. */
export function goalTypeFromFitnessGoals(goals: readonly string[] | null | undefined): GoalType | null {
  const texts = (goals ?? []).map((goal) => goal.toLowerCase());
  return WORDS_OF_GOALS.find(([, words]) => texts.some((text) => words.test(text)))?.[0] ?? null;
}

const SEED_FACTORS = { LOSE: 0.93, GAIN: 1.04, MAINTAIN: 1 };

/** A first goal weight for the direction, which people then change. */
export const seedGoalWeightKg = (currentKg: number, goal: GoalType) =>
  roundTo(currentKg * SEED_FACTORS[goal], 1);

const RATES = { LOSE: 0.5, GAIN: 0.25, MAINTAIN: 0 };

/** A pace that most people keep, in percent of their weight a week. */
export const suggestedRatePct = (goal: GoalType) => RATES[goal];

/** The paces that people can choose, in percent of their weight a week. Muscles take longer to come than fat to go. */
export const PACES = { LOSE: { min: 0.1, max: 1, step: 0.05 }, GAIN: { min: 0.1, max: 0.5, step: 0.05 } };
