import type { MealPlanDocument } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import { localMealPlan } from '#/db/nutrition/mealPlans';
import { optional } from '#/db/optional';
import { beforeOwnerChange } from '#/db/sync/recordOwner';
import { triggerBackgroundSync } from '#/lib/connectivity/connectivity';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { createTurns } from '#/lib/turns/createTurns';

/** What was changed on this device since the start, as it is shown. The device's storage follows. */
export const editedPlans = createExternalStore<ReadonlyMap<string, MealPlanDocument>>({
  initialValue: new Map(),
});

/** A plan with what was changed on this device and isn't stored yet. */
export function newestPlan(
  plan: MealPlanDocument,
  edited: ReadonlyMap<string, MealPlanDocument> = editedPlans.getSnapshot(),
): MealPlanDocument {
  const own = edited.get(plan.mealPlanId);
  return own && own.updatedAt >= plan.updatedAt ? own : plan;
}

let inTurn = createTurns();

/** Shows the plan as changed at once and stores it. An older version that still waits is left out. */
export function saveMealPlan(plan: MealPlanDocument): Promise<void> {
  editedPlans.update((plans) => new Map(plans).set(plan.mealPlanId, plan));
  return inTurn(async () => {
    if (editedPlans.getSnapshot().get(plan.mealPlanId) !== plan) return;
    await localMealPlan.change([plan.mealPlanId], () => plan);
    triggerBackgroundSync(optional.syncDatabase);
  });
}

/** Changes a plan that may not be open any more. */
export async function changeMealPlan(
  mealPlanId: string,
  edit: (plan: MealPlanDocument) => MealPlanDocument,
): Promise<void> {
  await inTurn(() =>
    localMealPlan.change([mealPlanId], (stored) => {
      const changed = stored && edit(newestPlan(stored));
      if (changed) editedPlans.update((plans) => new Map(plans).set(mealPlanId, changed));
      return changed;
    }),
  );
  triggerBackgroundSync(optional.syncDatabase);
}

/** Forgets the changes of this device, because the server has made a newer plan of them. */
export const forgetEdits = (mealPlanId: string) =>
  void editedPlans.update((plans) => new Map([...plans].filter(([id]) => id !== mealPlanId)));

/** People follow one plan at a time. */
export async function activateLocalMealPlan(mealPlanId: string): Promise<void> {
  const edited = editedPlans.getSnapshot();
  const now = new Date().toISOString();
  await inTurn(async () => {
    const stored = await localMealPlan.fetchWhere([]);
    const changed = stored.filter((plan) => plan.isActive !== (plan.mealPlanId === mealPlanId));
    await localMealPlan.change(
      changed.map((plan) => plan.mealPlanId),
      (plan, id) => plan && { ...newestPlan(plan, edited), isActive: id === mealPlanId, updatedAt: now },
    );
  });
  for (const id of edited.keys()) forgetEdits(id);
  triggerBackgroundSync(optional.syncDatabase);
}

/** Deletes a plan. People who followed it follow the one that they changed last from then on. */
export async function deleteMealPlan(mealPlanId: string): Promise<void> {
  await inTurn(() => localMealPlan.softDelete(mealPlanId));
  forgetEdits(mealPlanId);
  const left = await localMealPlan.fetchWhere([]);
  const [next] = left.toSorted((a, b) => b.updatedAt.localeCompare(a.updatedAt));
  if (next && !left.some(({ isActive }) => isActive)) await activateLocalMealPlan(next.mealPlanId);
  else triggerBackgroundSync(optional.syncDatabase);
}

/** Resolves once everything that was changed is stored. */
export const whenPlansAreStored = () => inTurn(() => Promise.resolve());

beforeOwnerChange(async () => {
  await whenPlansAreStored();
  inTurn = createTurns();
  editedPlans.set(new Map());
});
