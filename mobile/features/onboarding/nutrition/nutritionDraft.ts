import { AVOIDANCES } from '@corvanta/shared/src/food/nutrition/avoidances.table';
import { dietKeyOf, getProfileAvoidanceLabels } from '@corvanta/shared/src/food/nutrition/dietaryAnswers';
import type { DietaryProfile } from '@corvanta/shared/src/food/nutrition/DietaryProfile';
import type { WeightLogEntry } from '@corvanta/shared/src/health/WeightLogEntry';
import type { BodyInputs } from '@corvanta/shared/src/food/nutrition-target/bodyInputs';
import { isAmount } from '@corvanta/shared/src/food/nutrition-target/goalProfile';
import { presentWeightKg } from '@corvanta/shared/src/food/nutrition-target/presentWeightKg';
import { readSplitChoice, type SplitChoice } from '@corvanta/shared/src/food/nutrition-target/splitChoice';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import type { MealPlannerDefaults } from '#/features/food/dietary-profile/mealPlannerDefaults';
import { getNutritionGoalProfile } from '#/features/food/targets/goalProfile';
import { createTurns } from '#/lib/turns/createTurns';
import { keyValueStore } from '#/platform/storage/keyValueStore';
import { createNutritionAnswers, type NutritionAnswers, readNutritionAnswers } from './nutritionAnswers';
import { NUTRITION_STEPS, type NutritionStepId } from './nutritionSteps';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Everything that was answered so far, on this device. */
export interface NutritionDraft {
  step: NutritionStepId;
  answers: NutritionAnswers;
  body: Partial<BodyInputs>;
  split?: SplitChoice | undefined;
  /** What the profile said when the questions began: only what differs from it was chosen here. */
  before: { diet: string; avoidances: string[] };
}

/** The questions for somebody who hasn't begun, with what their profile says already. */
export function startNutritionDraft(
  profile: DietaryProfile | null,
  defaults: MealPlannerDefaults | null,
): NutritionDraft {
  const diet = dietKeyOf(profile?.diets);
  const avoidances = getProfileAvoidanceLabels(profile?.avoidFoods, profile?.avoidAllergens);
  const isOffered = (label: string) => AVOIDANCES.some((one) => one.label.source === label);
  return {
    step: NUTRITION_STEPS[0],
    answers: {
      ...createNutritionAnswers(),
      ...defaults,
      diet,
      avoidances: avoidances.filter(isOffered),
      customAvoidances: avoidances.filter((label) => !isOffered(label)),
    },
    body: {},
    before: { diet, avoidances },
  };
}

/** A draft that somebody goes on with. What the scale has said since they told their weight counts. */
export function withPresentWeight(
  draft: NutritionDraft,
  weighIns: readonly Pick<WeightLogEntry, 'weightKg' | 'recordedAt'>[],
): NutritionDraft {
  const { weightKg: profileKg, ...body } = draft.body;
  const toldAt = getNutritionGoalProfile().weightToldAt;
  return presentWeightKg({ profileKg, toldAt, weighIns }) === profileKg ? draft : { ...draft, body };
}

const inTurn = createTurns();
const keyOf = (userId: string | null) => `nutritionOnboardingDraft:v1:${userId ?? 'anon'}`;

/** Null when there is none, or none that can be read. */
export async function readNutritionOnboardingDraft(userId: string | null): Promise<NutritionDraft | null> {
  try {
    const text = await inTurn(() => keyValueStore.get(keyOf(userId)));
    return text === null ? null : readDraft(JSON.parse(text));
  } catch {
    return null;
  }
}

/** A device that is full keeps the answers until the app is closed. */
export const keepNutritionOnboardingDraft = (userId: string | null, draft: NutritionDraft) =>
  void inTurn(() => keyValueStore.set(keyOf(userId), JSON.stringify(draft))).catch(reportUnexpected);

export const dropNutritionOnboardingDraft = (userId: string | null) =>
  inTurn(() => keyValueStore.remove(keyOf(userId)));

function readDraft(stored: unknown): NutritionDraft | null {
  if (!isRecord(stored) || !isRecord(stored.before)) return null;
  const step = NUTRITION_STEPS.find((one) => one === stored.step);
  const { diet, avoidances } = stored.before;
  if (!step || typeof diet !== 'string' || !Array.isArray(avoidances)) return null;
  return {
    step,
    answers: readNutritionAnswers(stored.answers),
    body: isRecord(stored.body) ? readBody(stored.body) : {},
    split: readSplitChoice(stored.split),
    before: { diet, avoidances: avoidances.filter((label) => typeof label === 'string') },
  };
}

function readBody(stored: Record<string, unknown>): Partial<BodyInputs> {
  const numbers = (['age', 'heightCm', 'weightKg', 'goalWeightKg', 'ownKcal'] as const).flatMap((name) => {
    const value = stored[name];
    return isAmount(value) && value > 0 ? [[name, value] as const] : [];
  });
  return {
    ...(Object.fromEntries(numbers) as Partial<BodyInputs>),
    ...((stored.sex === 'male' || stored.sex === 'female') && { sex: stored.sex }),
  };
}
