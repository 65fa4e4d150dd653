import type { Once } from '@corvanta/shared/src/api/client';
import { adoptPublicMealPlan } from '@corvanta/shared/src/api/client/adoptPublicMealPlan.generated';
import { chosenLanguage } from '#/lib/localization/chosenLanguage';
import { askMealPlanAssistant } from '@corvanta/shared/src/api/client/askMealPlanAssistant.generated';
import { fillMealPlan } from '@corvanta/shared/src/api/client/fillMealPlan.generated';
import { generateMealPlanShoppingList } from '@corvanta/shared/src/api/client/generateMealPlanShoppingList.generated';
import { shareMealPlan } from '@corvanta/shared/src/api/client/shareMealPlan.generated';
import { upsertMealPlan } from '@corvanta/shared/src/api/client/upsertMealPlan.generated';
import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import type {
  MealPlanFillResult,
  PlanAssistantAnswer,
} from '@corvanta/shared/src/food/meal-plans/mealPlanAnswers';
import type { MealPlanDocument } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import { selectedOption } from '@corvanta/shared/src/food/meal-plans/mealTexts';
import { takeBack } from '@corvanta/shared/src/food/meal-plans/takeBack';
import { withChange } from '@corvanta/shared/src/food/meal-plans/planChanges';
import { todayIso } from '@corvanta/shared/src/utils/localDay';
import { asShoppingList } from '@corvanta/shared/src/food/meals/asShoppingList';
import type { PantryItem } from '@corvanta/shared/src/food/meals/PantryItem';
import { mirrorServerRecord } from '#/db/createLocalNutritionTable';
import { localMealPlan } from '#/db/nutrition/mealPlans';
import { optional } from '#/db/optional';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';
import {
  applyPantryToGeneratedList,
  pantryAdjustmentNote,
} from '../../shopping-list/applyPantryToGeneratedList';
import {
  activateLocalMealPlan,
  changeMealPlan,
  forgetEdits,
  newestPlan,
  whenPlansAreStored,
} from './mealPlanStore';

/** Plans are filled in no hurry: recipes may have to be written. */
const PATIENCE = { timeoutMs: 180_000 };

/** What the server needs to work with a plan. Its cover stays as it is. */
const toUpsert = ({
  mealPlanId,
  name,
  notes,
  startDate,
  repeat,
  isActive,
  days,
  library,
  targets,
  preferences,
  origin,
}: MealPlanDocument) => ({
  mealPlanId,
  name,
  notes,
  startDate,
  repeat,
  isActive,
  days,
  library,
  targets,
  preferences,
  origin,
});

export interface FillWishes {
  mode: 'LIBRARY' | 'AI';
  replace: 'EMPTY' | 'ALL';
  optionsPerMeal: number;
  varietyBias: number;
  /** These meals alone. */
  mealIds?: readonly string[];
}

/**
 * Has the server fill a plan. What this device hasn't sent yet goes first, or it would later lie over what was filled; so
 * the plan takes no changes meanwhile.
 */
export async function fillMealPlanRemotely(
  mealPlanId: string,
  wishes: FillWishes,
  once: Once,
): Promise<MealPlanFillResult & Undoable> {
  await whenPlansAreStored();
  await optional.syncDatabase();
  const before = await findStored(mealPlanId);
  const { data } = await fillMealPlan('me', mealPlanId, wishes, { ...PATIENCE, once });
  await optional.syncDatabase();
  forgetEdits(mealPlanId);
  const after = await findStored(mealPlanId);
  const undo = async () => {
    if (before && after) await changeMealPlan(mealPlanId, (now) => takeBack(now, { before, after }));
  };
  return { ...(data ?? { warnings: [], filledMealCount: 0, generatedRecipeCount: 0 }), undo };
}

const findStored = async (mealPlanId: string) =>
  (await localMealPlan.fetchWhere([])).find((one) => one.mealPlanId === mealPlanId);

/** Has a plan made by a wish in words. The plan comes with the sync. */
export async function askForPlan(request: string, once: Once): Promise<PlanAssistantAnswer> {
  const answer = await askPlanAssistant(once, request);
  // Who has a plan made wants to begin, and the server doesn't know which day it is here.
  await changeMealPlan(answer.mealPlanId, (plan) => withChange(plan, { startDate: todayIso() }));
  return answer;
}

interface Undoable {
  /** Brings back what the meals were. */
  undo: () => Promise<void>;
}

/** Has a plan changed by a wish in words. */
export async function askToChangePlan(
  request: string,
  plan: MealPlanDocument,
  once: Once,
): Promise<PlanAssistantAnswer & Undoable> {
  const { mealPlanId } = plan;
  const before = newestPlan(plan);
  const answer = await askPlanAssistant(once, request, mealPlanId);
  forgetEdits(mealPlanId);
  const after = await findStored(mealPlanId);
  const undo = () =>
    changeMealPlan(mealPlanId, (now) =>
      after ? { ...takeBack(now, { before, after }), preferences: before.preferences } : before,
    );
  return { ...answer, undo };
}

async function askPlanAssistant(
  once: Once,
  request: string,
  mealPlanId?: string,
): Promise<PlanAssistantAnswer> {
  await whenPlansAreStored();
  await optional.syncDatabase();
  const { data } = await askMealPlanAssistant(
    'me',
    { request, mealPlanId, language: chosenLanguage.getSnapshot() },
    { ...PATIENCE, once },
  );
  await optional.syncDatabase();
  return data;
}

interface ShoppingOptions {
  title?: string;
  fromDayIndex?: number;
  toDayIndex?: number;
  /** Only what was really read: an unknown pantry is not an empty one. */
  pantryItems?: readonly PantryItem[] | undefined;
}

export interface PlanShoppingListSummary {
  shoppingListId: string;
  itemCount: number;
  stapleCount: number;
  note: Phrase | null;
}

/** Sends a plan with what other devices have changed in it meanwhile. */
async function sendNewest(plan: MealPlanDocument): Promise<void> {
  await whenPlansAreStored();
  await optional.syncDatabase();
  const stored = await findStored(plan.mealPlanId);
  await upsertMealPlan('me', toUpsert(stored ? newestPlan(stored) : plan));
}

export async function generateShoppingListForPlan(
  plan: MealPlanDocument,
  once: Once,
  { pantryItems, ...range }: ShoppingOptions = {},
): Promise<PlanShoppingListSummary> {
  await sendNewest(plan);
  const { data } = await generateMealPlanShoppingList(
    'me',
    plan.mealPlanId,
    { ...range, includeLogged: false },
    { once },
  );
  const generated = asShoppingList(data);
  if (!generated) throw new Error('The shopping list could not be created. Please try again.');
  const { list, pantryAdjustment } = await applyPantryToGeneratedList(generated, pantryItems);
  const staples = (list.items ?? []).filter(({ isStaple }) => isStaple).length;
  return {
    shoppingListId: list.shoppingListId,
    itemCount: (list.items?.length ?? 0) - staples,
    stapleCount: staples,
    note: pantryAdjustmentNote(pantryAdjustment),
  };
}

/** How many meals a list for these days would be for. */
export const shoppableMealCount = ({ days }: MealPlanDocument, from: number, to: number): number =>
  days
    .slice(from, to + 1)
    .flatMap(({ meals }) => meals)
    .filter(
      (meal) =>
        !meal.logged && selectedOption(meal).items.some(({ kind }) => kind === 'RECIPE' || kind === 'FOOD'),
    ).length;

export const mealPlanHref = (userName: string | null | undefined, slug: string) =>
  `/meal-plans/${encodeURIComponent(userName || 'plan')}/${encodeURIComponent(slug)}`;

/** Gives the plan a link that opens for everybody who has it. */
export async function shareMealPlanLink(plan: MealPlanDocument): Promise<{ url: string; name: string }> {
  await sendNewest(plan);
  const { data } = await shareMealPlan('me', plan.mealPlanId);
  if (!data?.slug) throw new Error('This plan could not be shared just yet. Please try again.');
  const url = `${SITE_ORIGIN}${mealPlanHref(data.creatorProfile?.userName, data.slug)}`;
  return { url, name: data.name ?? plan.name };
}

/** Makes somebody's plan one's own, and follows it. */
export async function adoptMealPlan(
  mealPlanId: string,
  slug: string | null | undefined,
  once: Once,
): Promise<MealPlanDocument> {
  const { data: plan } = await adoptPublicMealPlan(mealPlanId, { ...(slug && { slug }) }, { once });
  await mirrorServerRecord(localMealPlan, plan);
  await activateLocalMealPlan(plan.mealPlanId);
  return plan;
}
