import type { UserPrivateMeta } from '../account/UserInfo.ts';
import { ageOn, birthDateFromAge } from '../account/birthDate.ts';
import type { GoalType } from '../nutrition/GoalType.ts';
import type { NutritionTarget } from '../nutrition/NutritionTarget.ts';
import {
  type ActivityLevel,
  kcalPerDayOfRate,
  mifflinStJeorBmr,
  type Sex,
  sexFromGender,
  tdee,
} from './energyNeeds.ts';
import type { GoalProfile } from './goalProfile.ts';
import {
  defaultFatPerKg,
  defaultProteinPerKg,
  LEAST_KCAL,
  type MacroPlan,
  type MacroPreset,
  planFromRate,
} from './macroPlan.ts';
import {
  goalTypeForWeights,
  goalTypeFromFitnessGoals,
  seedGoalWeightKg,
  suggestedRatePct,
} from './weightGoal.ts';

/** What a person's energy and macros for a day follow from. */
export interface BodyInputs {
  sex: Sex;
  /** In years. */
  age: number;
  heightCm: number;
  weightKg: number;
  activity: ActivityLevel;
  goalWeightKg: number;
  /** Percent of the weight a week. */
  ratePct: number;
}

/** The inputs with which a form starts, and which of them the person has told before. */
export interface StartInputs extends BodyInputs {
  /** Where the weight should go while no goal weight is known. */
  wish: GoalType;
  activitySeeded: boolean;
  goalWeightStored: boolean;
  rateStored: boolean;
  profileHasStats: boolean;
}

const USUAL = { sex: 'male', age: 30, heightCm: 170, weightKg: 70, activity: 'moderate' } as const;

/** A target that somebody else made, such as a coach, tells what the person's own answers don't. */
export function startInputs(
  profile: UserPrivateMeta | null | undefined,
  known: GoalProfile,
  target?: NutritionTarget | null,
  /** What the scale said last, for a profile that doesn't tell. */
  weighedKg?: number,
): StartInputs {
  const { gender, age, heightCm, weightKg, fitnessGoals } = profile ?? {};
  const weight = positive(weightKg) ?? positive(weighedKg) ?? USUAL.weightKg;
  const wish = target?.goalType ?? goalTypeFromFitnessGoals(fitnessGoals) ?? 'MAINTAIN';
  const goalWeightKg = known.goalWeightKg ?? seedGoalWeightKg(weight, wish);
  const goal = goalTypeForWeights(weight, goalWeightKg);
  const ratePct = target?.goalType === goal ? positive(target.targetRatePctBWPerWeek) : undefined;
  return {
    sex: sexFromGender(gender) ?? USUAL.sex,
    age: positive(age) ?? USUAL.age,
    heightCm: positive(heightCm) ?? USUAL.heightCm,
    weightKg: weight,
    activity: known.activityLevel ?? USUAL.activity,
    goalWeightKg,
    ratePct: known.ratePct ?? ratePct ?? suggestedRatePct(goal),
    wish,
    activitySeeded: known.activityLevel !== undefined,
    goalWeightStored: known.goalWeightKg !== undefined,
    rateStored: known.ratePct !== undefined,
    profileHasStats:
      sexFromGender(gender) !== null &&
      [age, heightCm, weightKg].every((value) => typeof value === 'number' && Number.isFinite(value)),
  };
}

const positive = (value: number | null | undefined) =>
  typeof value === 'number' && value > 0 && Number.isFinite(value) ? value : undefined;

export const goalOf = ({ weightKg, goalWeightKg }: BodyInputs): GoalType =>
  goalTypeForWeights(weightKg, goalWeightKg);

/** Until the person has told them, the goal weight and the pace follow from the rest. */
export function withChanges(started: StartInputs, changes: Partial<BodyInputs>): BodyInputs {
  const inputs = { ...started, ...changes };
  if (!started.goalWeightStored && changes.goalWeightKg === undefined) {
    inputs.goalWeightKg = seedGoalWeightKg(inputs.weightKg, started.wish);
  }
  const isPaceTold = started.rateStored || changes.ratePct !== undefined;
  const goal = goalOf(inputs);
  return isPaceTold || goal === goalOf(started) ? inputs : { ...inputs, ratePct: suggestedRatePct(goal) };
}

/** What leads to the goal weight at this pace, never less than is safe. */
export function planForInputs(inputs: BodyInputs, preset: MacroPreset = 'balanced'): MacroPlan {
  const goal = goalOf(inputs);
  return planFromRate({
    tdee: tdee(mifflinStJeorBmr(inputs), inputs.activity),
    weightKg: inputs.weightKg,
    sex: inputs.sex,
    goal,
    ratePctPerWeek: goal === 'MAINTAIN' ? 0 : inputs.ratePct,
    proteinPerKg: defaultProteinPerKg(goal),
    fatPerKg: defaultFatPerKg(),
    preset,
  });
}

/** The fields of the profile that differ from what was entered. Null when none does. */
export function profileChanges(
  profile: UserPrivateMeta | null | undefined,
  inputs: BodyInputs,
  started: StartInputs,
  today: Date,
): Partial<UserPrivateMeta> | null {
  const { gender, birthDate, heightCm, weightKg } = profile ?? {};
  // The form knows two bodies. Who has told another gender keeps it unless they change the body.
  const isSexTold = inputs.sex !== started.sex || !gender;
  const wholeKg = Math.round(inputs.weightKg);
  const born = inputs.age === started.age ? null : birthDateFromAge(inputs.age, birthDate, today);
  const changes: Partial<UserPrivateMeta> = {
    ...(isSexTold && { gender: inputs.sex === 'male' ? 'Male' : 'Female' }),
    ...(inputs.heightCm !== heightCm && { heightCm: inputs.heightCm }),
    ...(wholeKg !== weightKg && { weightKg: wholeKg }),
    ...(born && { birthDate: born, age: ageOn(born, today) }),
  };
  return Object.keys(changes).length > 0 ? changes : null;
}

/** Whether the pace asks for less than anybody is advised to eat. The weight then changes more slowly. */
export const isHeldByLeastKcal = (inputs: BodyInputs) =>
  goalOf(inputs) === 'LOSE' &&
  tdee(mifflinStJeorBmr(inputs), inputs.activity) - kcalPerDayOfRate(inputs.ratePct, inputs.weightKg) <
    LEAST_KCAL[inputs.sex];

/** How long the way to the goal weight takes at this pace. Null without one. */
export function weeksToGoal(inputs: BodyInputs): number | null {
  const { weightKg, goalWeightKg, ratePct } = inputs;
  if (goalOf(inputs) === 'MAINTAIN' || ratePct <= 0) return null;
  return Math.abs(Math.log(goalWeightKg / weightKg)) / (ratePct / 100);
}
