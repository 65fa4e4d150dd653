import { type Phrase, phrase } from '../../localization/phrase.ts';
import type { GoalType } from '../nutrition/GoalType.ts';
import { bmiCategory } from './bmiCategory.ts';
import { seedGoalWeightKg } from './weightGoal.ts';

/** What advice about somebody's weight depends on. */
export interface Person {
  /** In years. */
  age: number;
  heightCm: number;
  weightKg: number;
}

type Known = { [Fact in keyof Wisher]?: Wisher[Fact] | null | undefined };

/** Somebody of whom not all is known. Of a height without a weight, or a weight without a height, nothing follows. */
export const toPerson = ({ age, heightCm, weightKg, goalWeightKg }: Known): Wisher => ({
  age: age ?? 30,
  ...(heightCm && weightKg
    ? { heightCm, weightKg, goalWeightKg: goalWeightKg ?? undefined }
    : { heightCm: 170, weightKg: 70 }),
});

const ADULT_AGE = 18;
const HEALTHY_BMI = { least: 18.5, most: 25 };

export const isGrowing = ({ age }: Pick<Person, 'age'>) => age < ADULT_AGE;

const weightAtBmi = (bmi: number, heightCm: number) => bmi * (heightCm / 100) ** 2;

/** Where a healthy weight begins for an adult of this height, up to the next 100 grams. */
export const leastHealthyKg = (heightCm: number) =>
  Math.ceil(10 * weightAtBmi(HEALTHY_BMI.least, heightCm)) / 10;

/** What protein and fat are counted by: fat that a body has stored needs neither. */
export const macroWeightKg = ({ heightCm, weightKg }: Omit<Person, 'age'>) =>
  Math.min(weightKg, weightAtBmi(HEALTHY_BMI.most, heightCm));

/** Somebody, and the weight that they want to reach. */
export type Wisher = Person & { goalWeightKg?: number | undefined };

export type NoLossReason = 'growing' | 'underweight' | 'goalUnderweight';

/**
 * Why the app proposes no loss of weight to a person, or none down to a goal. Null where it may. The categories of the
 * body mass index are made for adults, so the young aren't measured by them.
 */
export function whyNotLose(person: Person, goalWeightKg?: number): NoLossReason | null {
  if (isGrowing(person)) return 'growing';
  if (isUnderweight(person.weightKg, person.heightCm)) return 'underweight';
  const isGoalToo = goalWeightKg !== undefined && isUnderweight(goalWeightKg, person.heightCm);
  return isGoalToo ? 'goalUnderweight' : null;
}

const isUnderweight = (weightKg: number, heightCm: number) =>
  bmiCategory(weightKg / (heightCm / 100) ** 2) === 'underweight';

/** Whether it is good to eat less than planned: not for whoever wants to gain weight, nor for whoever shouldn't lose any. */
export const mayEatLess = (goal: GoalType | null | undefined, person: Wisher | null | undefined) =>
  goal?.toUpperCase() !== 'GAIN' && !(person && whyNotLose(person, person.goalWeightKg));

/** Whether hours without food may be proposed to a person: not on the way to an underweight either. */
export const mayProposeFasting = (person: Wisher) => whyNotLose(person, person.goalWeightKg) === null;

/** A first goal weight in the direction that a person wishes, as far as it is healthy. */
export function proposedGoalKg(person: Person, wish: GoalType): number {
  if (wish !== 'LOSE') return seedGoalWeightKg(person.weightKg, wish);
  if (whyNotLose(person)) return person.weightKg;
  return Math.max(seedGoalWeightKg(person.weightKg, wish), leastHealthyKg(person.heightCm));
}

/** One sentence for the person. `leastHealthy` is the weight of `leastHealthyKg` in their unit. */
export function noLossText(reason: NoLossReason, leastHealthy: string): Phrase {
  switch (reason) {
    case 'growing':
      return phrase(
        'While you are growing we suggest no weight loss; a doctor can help if yours worries you.',
      );
    case 'underweight':
      return phrase(
        'For your height a healthy weight begins at {weight}, so we suggest that you keep yours or gain.',
        { weight: leastHealthy },
      );
    case 'goalUnderweight':
      return phrase(
        'For your height a healthy weight begins at {weight}, so this plan keeps yours until your goal lies there.',
        { weight: leastHealthy },
      );
  }
}
