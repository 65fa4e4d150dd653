import { randomBytes } from 'node:crypto';
import type { MealPlanDocument } from '@corvanta/shared/src/food/meal-plans/MealPlanDocument';
import type { PublicMealPlan } from '@corvanta/shared/src/food/meal-plans/mealPlanAnswers';
import { parseMealPlan } from '@corvanta/shared/src/food/meal-plans/parseMealPlan';
import { openAccess } from '../../access/access.ts';
import { requireAccount, toCreatorProfile } from '../../account/accounts.ts';
import type { ServerContext } from '../../context.ts';
import { Refusal } from '../../api/refusal.ts';
import { openSyncRows } from '../../sync/syncRows.ts';
import { costTierOf } from './foodCosts.ts';
import { toPublicPlan } from './toPublicPlan.ts';
import { oncePerServer } from '../../database/oncePerServer.ts';

export const mealPlansSchema = `
  CREATE TABLE IF NOT EXISTS shared_meal_plans (
    meal_plan_id TEXT PRIMARY KEY,
    user_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
    slug TEXT NOT NULL UNIQUE
  ) STRICT;`;

const TABLE = 'meal_plans';

export const unknownPlan = () => new Refusal(404, 'This meal plan is not there.', 'unknown_meal_plan');

/** The plans that people have made. Who shares one is known here alone: devices would take it back with their next push. */
export const openPlanStore = oncePerServer((context: ServerContext) => {
  const { database } = context;
  const rows = openSyncRows(context);
  const access = openAccess(context);
  const link = database.prepare('INSERT OR IGNORE INTO shared_meal_plans VALUES (?, ?, ?)');
  const findLink = database.prepare(
    'SELECT slug FROM shared_meal_plans WHERE meal_plan_id = ? AND user_id = ?',
  );
  const findShared = database.prepare('SELECT meal_plan_id, user_id FROM shared_meal_plans WHERE slug = ?');

  const find = (userId: string, mealPlanId: string) => {
    const stored = rows.read(userId, TABLE, mealPlanId);
    return stored && parseMealPlan(stored);
  };

  function save(userId: string, plan: MealPlanDocument): MealPlanDocument {
    const costTier = costTierOf(plan);
    const saved = { ...plan, costTier, updatedAt: new Date(context.now()).toISOString() };
    rows.put(userId, TABLE, plan.mealPlanId, JSON.stringify(saved));
    return saved;
  }

  const list = (userId: string) => rows.readAll(userId, TABLE).map((plan) => parseMealPlan(plan));

  return {
    find,
    save,
    list,

    require(userId: string, mealPlanId: string): MealPlanDocument {
      const plan = find(userId, mealPlanId);
      if (!plan) throw unknownPlan();
      return plan;
    },

    /** People follow one plan at a time. */
    follow(userId: string, plan: MealPlanDocument): MealPlanDocument {
      for (const other of list(userId)) {
        if (other.isActive && other.mealPlanId !== plan.mealPlanId)
          save(userId, { ...other, isActive: false });
      }
      return save(userId, { ...plan, isActive: true });
    },

    remove: (userId: string, mealPlanId: string) => rows.remove(userId, TABLE, mealPlanId),

    /** A name in links that nobody can guess. It stays the same. */
    share(userId: string, mealPlanId: string): string {
      link.run(mealPlanId, userId, randomBytes(12).toString('base64url'));
      return String(findLink.get(mealPlanId, userId)?.slug);
    },

    findBySlug(callerId: string, slug: string): PublicMealPlan | undefined {
      const row = findShared.get(slug);
      if (row && access.is('apart', callerId, String(row.user_id))) return undefined;
      const plan = row && find(String(row.user_id), String(row.meal_plan_id));
      if (!plan) return undefined;
      const { userName, displayName, profilePhoto } = toCreatorProfile(
        requireAccount(context, String(row.user_id)),
      );
      return toPublicPlan(plan, {
        slug,
        creatorProfile: {
          userName: userName ?? null,
          displayName: displayName ?? null,
          profilePhoto: profilePhoto ?? null,
        },
      });
    },
  };
});
