import { randomUUID } from 'node:crypto';
import { createMealPlan, duplicatePlan } from '@corvanta/shared/src/meal-plans/createMealPlan';
import {
  targetsFromNutritionTarget,
  targetsFromSplit,
  USUAL_TARGETS,
} from '@corvanta/shared/src/meal-plans/macroSplit';
import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import type { PlanAssistantAnswer } from '@corvanta/shared/src/meal-plans/mealPlanAnswers';
import type { MealPlanDocument, MealPlanMeal } from '@corvanta/shared/src/meal-plans/MealPlanDocument';
import { withChange } from '@corvanta/shared/src/meal-plans/planChanges';
import { leftOutFor, planEater } from '@corvanta/shared/src/meal-plans/planEater';
import { mergeMealPlans } from '@corvanta/shared/src/meal-plans/mergeMealPlans';
import { isFutureSchema, parseMealPlan } from '@corvanta/shared/src/meal-plans/parseMealPlan';
import type { ShoppingList } from '@corvanta/shared/src/meals/ShoppingList';
import { readOwner } from '../access/readOwner.ts';
import { requireAccount, toCreatorProfile } from '../account/accounts.ts';
import { authenticate } from '../account/authenticate.ts';
import { answer } from '../answer.ts';
import type { ServerModule } from '../context.ts';
import { withAddresses } from '../content/content.ts';
import { readChoice, readList, readOptionalText, readRecord, readText } from '../input.ts';
import { inTransaction } from '../inTransaction.ts';
import { openRecipeBox } from '../recipes/recipeBox.ts';
import { getRecipeLibrary } from '../recipes/recipeLibrary.ts';
import { answerPage, readPage } from '../routes/paging.ts';
import { serve } from '../routes/route.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import { eaterOf, plannedRecipe, suits } from './eaters.ts';
import { type FillOptions, fillPlan, isFilled } from './fillPlan.ts';
import { mealPlansSchema, openPlanStore, unknownPlan } from './planStore.ts';
import { getPublicPlans } from './publicPlans.ts';
import { isKnownDiet, readPlanChange } from './readPlanChange.ts';
import { type PlanWishes, readWishes } from './readWishes.ts';
import { shopForPlan } from './shopForPlan.ts';

const planIdOf = ({ params }: { params: unknown }) => (params as { mealPlanId: string }).mealPlanId;

const readNumber = (value: unknown, usual: number) =>
  typeof value === 'number' && Number.isFinite(value) ? value : usual;

const LIST = new Intl.ListFormat('en');
const NOBODY = { diets: [], avoidAllergens: [], avoidFoods: [] };

/** Plans of meals: filled, shopped for, shared and taken over. People edit them on their devices. */
export const mealPlans: ServerModule = {
  schema: mealPlansSchema,

  syncedTables: {
    meal_plans: {
      /** Somebody logs a planned meal on the phone while the plan lies open on the tablet. */
      joinWithPast: (...versions) => {
        if (!versions[0] || versions.some(isFutureSchema)) return null;
        const [before, stored, sent] = versions.map((version) => parseMealPlan(version));
        return before && stored && sent ? mergeMealPlans(before, stored, sent) : null;
      },
    },
  },

  routes: (api, context) => {
    const store = openPlanStore(context);
    const rows = openSyncRows(context);
    const recipeBox = openRecipeBox(context);

    /** Fills a plan for this person, with their own recipes and everybody's. */
    function fill(userId: string, plan: MealPlanDocument, options: FillOptions) {
      const profile = rows.readAll(userId, 'dietary_profiles').find(({ isActive }) => isActive);
      const target = rows.readAll(userId, 'nutrition_targets').find(({ isActive }) => isActive);
      const recipes = [...recipeBox.listOwn(userId), ...getRecipeLibrary()];
      return fillPlan(plan, recipes, eaterOf(profile, plan.preferences), options, {
        targets: targetsFromNutritionTarget(target) ?? USUAL_TARGETS,
      });
    }

    /** What a plan was made without, such as " without pork, onions and gluten". */
    const without = (userId: string, { preferences }: MealPlanDocument) => {
      const profile = rows.readAll(userId, 'dietary_profiles').find(({ isActive }) => isActive);
      const foods = leftOutFor(planEater(profile, preferences)).map((food) => inEnglish(food).toLowerCase());
      return foods.length > 0 ? ` without ${LIST.format(foods)}` : '';
    };

    const MUCH_VARIETY = { replace: 'ALL', optionsPerMeal: 2, varietyBias: 1 } as const;

    function makePlan(userId: string, wishes: PlanWishes): PlanAssistantAnswer {
      const known = wishes.diets.filter(isKnownDiet);
      const left = [...wishes.diets.filter((diet) => !known.includes(diet)), wishes.rest].filter(Boolean);
      const begun = createMealPlan({
        mealPlanId: randomUUID(),
        name: 'A plan made for you',
        dayCount: wishes.days,
        createdBy: 'CLAUDE',
        preferences: { diets: known, maxPrepMinutes: wishes.maxMinutes },
        targets: wishes.kcal
          ? targetsFromSplit(wishes.kcal, { proteinPct: 30, carbPct: 40, fatPct: 30 })
          : null,
      });
      const { plan, filledMealCount, warnings } = fill(userId, begun, MUCH_VARIETY);
      const { mealPlanId } = store.follow(userId, plan);
      const done = `Planned ${filledMealCount} meals${without(userId, plan)}.`;
      const unmet = left.length > 0 ? `I couldn't take this into account: ${left.join(', ')}.` : '';
      return { mealPlanId, message: [done, ...warnings, unmet].filter(Boolean).join(' ') };
    }

    /** Gives other dishes to the meals that a wish is about. Those that people chose or measured themselves stay. */
    function changePlan(userId: string, plan: MealPlanDocument, words: string): PlanAssistantAnswer {
      const { mealPlanId } = plan;
      const change = readPlanChange(words, (food) =>
        getRecipeLibrary().some((recipe) => !suits(recipe, { ...NOBODY, avoidFoods: [food] })),
      );
      if (!change) {
        const message = `I didn't understand "${words}", so your plan is as it was. I can make it more varied, quicker to cook or vegetarian, or leave a food out.`;
        return { mealPlanId, message, isUnchanged: true };
      }
      const { diets = [], avoidFoods = [], maxPrepMinutes } = change.preferences;
      const changed = withChange(plan, {
        preferences: {
          ...plan.preferences,
          ...(maxPrepMinutes && { maxPrepMinutes }),
          diets: [...(plan.preferences.diets ?? []), ...diets],
          avoidFoods: [...(plan.preferences.avoidFoods ?? []), ...avoidFoods],
        },
      });
      const eater = eaterOf(undefined, changed.preferences);
      const fits = ({ options }: MealPlanMeal) =>
        options
          .flatMap(({ items }) => items)
          .every(({ snapshotKey }) => {
            const recipe = plan.library.recipes[snapshotKey ?? ''];
            return !recipe || suits(plannedRecipe(recipe), eater);
          });
      const mealIds = plan.days
        .flatMap(({ meals }) => meals)
        .filter((meal) => isFilled(meal) && (change.isVaried || !fits(meal)))
        .map(({ id }) => id);
      const filled = fill(userId, changed, { ...MUCH_VARIETY, mealIds });
      store.save(userId, filled.plan);
      const done = `Changed ${filled.filledMealCount} meals. Those that you chose yourself stayed.`;
      return { mealPlanId, message: [done, ...filled.warnings].join(' ') };
    }

    serve(api, 'upsertMealPlan', (request) => {
      const { userId } = readOwner(request, 'write', 'mealPlans');
      const body = readRecord(request.body);
      const mealPlanId = readText(body, 'mealPlanId');
      return inTransaction(context, () => {
        const known = rows.read(userId, 'meal_plans', mealPlanId);
        if (!known && rows.find(userId, 'meal_plans', mealPlanId)?.userId === userId) {
          // It was deleted on another device; saving brings it back.
        } else if (!known && rows.listCopies('meal_plans', mealPlanId).length > 0) throw unknownPlan();
        return answer(store.save(userId, parseMealPlan({ ...known, ...body })));
      });
    });

    serve(api, 'getActiveMealPlan', (request) =>
      answer(
        store.list(readOwner(request, 'read', 'mealPlans').userId).find(({ isActive }) => isActive) ?? null,
      ),
    );
    serve(api, 'getMealPlan', (request) =>
      answer(store.require(readOwner(request, 'read', 'mealPlans').userId, planIdOf(request))),
    );

    serve(api, 'deleteMealPlan', (request) => {
      const { userId } = readOwner(request, 'write', 'mealPlans');
      const id = planIdOf(request);
      // A plan that never arrived may still do, and is deleted then. Somebody else's is none of this person's.
      if ((rows.find(userId, 'meal_plans', id)?.userId ?? userId) === userId) store.remove(userId, id);
      return answer();
    });

    serve(api, 'activateMealPlan', (request) => {
      const { userId } = readOwner(request, 'write', 'mealPlans');
      return inTransaction(context, () =>
        answer(store.follow(userId, store.require(userId, planIdOf(request)))),
      );
    });

    serve(api, 'duplicateMealPlan', (request) => {
      const { userId } = readOwner(request, 'write', 'mealPlans');
      const name = readOptionalText(readRecord(request.body ?? {}), 'name');
      return inTransaction(context, () => {
        const plan = store.require(userId, planIdOf(request));
        return answer(
          store.save(userId, duplicatePlan(plan, { mealPlanId: randomUUID(), ...(name && { name }) })),
        );
      });
    });

    serve(api, 'fillMealPlan', (request) => {
      const { userId } = readOwner(request, 'write', 'mealPlans');
      const body = readRecord(request.body);
      const options: FillOptions = {
        replace: readChoice(body, 'replace', ['EMPTY', 'ALL']),
        optionsPerMeal: readNumber(body.optionsPerMeal, 1),
        varietyBias: readNumber(body.varietyBias, 0.5),
        ...(body.mealIds !== undefined && { mealIds: readList(body, 'mealIds').map(String) }),
      };
      return inTransaction(context, () => {
        const { plan, ...result } = fill(userId, store.require(userId, planIdOf(request)), options);
        store.save(userId, plan);
        return answer({ ...result, generatedRecipeCount: 0 });
      });
    });

    serve(api, 'askMealPlanAssistant', (request) => {
      const { userId } = readOwner(request, 'write', 'mealPlans');
      const body = readRecord(request.body);
      const wishes = readWishes(readText(body, 'request'));
      const { change } = wishes;
      return inTransaction(context, () =>
        answer(
          change === null
            ? makePlan(userId, wishes)
            : changePlan(userId, store.require(userId, readText(body, 'mealPlanId')), change),
        ),
      );
    });

    serve(api, 'shareMealPlan', (request) => {
      const { userId } = readOwner(request, 'write', 'mealPlans');
      const plan = store.require(userId, planIdOf(request));
      const { userName, displayName } = toCreatorProfile(requireAccount(context, userId));
      return inTransaction(context, () =>
        answer({
          slug: store.share(userId, plan.mealPlanId),
          visibility: 'UNLISTED',
          name: plan.name,
          creatorProfile: { userName, displayName },
        }),
      );
    });

    serve(api, 'generateMealPlanShoppingList', (request) => {
      const { userId } = readOwner(request, 'write', 'mealPlans');
      const plan = store.require(userId, planIdOf(request));
      const body = readRecord(request.body ?? {});
      const range = {
        from: Math.max(0, readNumber(body.fromDayIndex, 0)),
        to: readNumber(body.toDayIndex, plan.days.length - 1),
      };
      const now = new Date(context.now()).toISOString();
      const list: ShoppingList = {
        ...shopForPlan(plan, range, { shoppingListId: randomUUID(), newId: randomUUID }),
        title: readOptionalText(body, 'title') ?? plan.name,
        createdAt: now,
        updatedAt: now,
      };
      return inTransaction(context, () => {
        rows.put(userId, 'shopping_lists', list.shoppingListId, JSON.stringify(list));
        return answer(list);
      });
    });

    serve(api, 'browsePublicMealPlans', (request) => {
      authenticate(request);
      const { maxCostTier, diet } = request.query as { maxCostTier?: string; diet?: string };
      const page = readPage(request.query);
      const shown = getPublicPlans().filter(
        ({ costTier, dietTags }) =>
          (!maxCostTier || (costTier ?? 3) <= Number(maxCostTier)) && (!diet || dietTags.includes(diet)),
      );
      const plans = shown.slice(page.offset, page.offset + page.size);
      return answerPage(withAddresses(plans, request), shown.length, page);
    });

    const requirePublic = (mealPlanId: string, slug?: string) => {
      const plan = slug
        ? store.findBySlug(slug)
        : getPublicPlans().find((one) => one.mealPlanId === mealPlanId);
      if (!plan) throw unknownPlan();
      return plan;
    };

    serve(api, 'getPublicMealPlan', (request) => {
      authenticate(request);
      return answer(withAddresses(requirePublic(planIdOf(request)), request));
    });

    serve(api, 'getSharedMealPlan', (request) => {
      const { slug } = request.params as { slug: string };
      return answer(withAddresses(requirePublic('', slug), request));
    });

    serve(api, 'adoptPublicMealPlan', (request) => {
      const { userId } = authenticate(request);
      const slug = readOptionalText(readRecord(request.body ?? {}), 'slug');
      const {
        creatorProfile: _author,
        allergens: _allergens,
        slug: _slug,
        ...plan
      } = requirePublic(planIdOf(request), slug);
      return inTransaction(context, () => {
        const own = duplicatePlan(plan, { mealPlanId: randomUUID(), name: plan.name });
        return answer(store.follow(userId, { ...own, visibility: 'PRIVATE' }));
      });
    });
  },
};
