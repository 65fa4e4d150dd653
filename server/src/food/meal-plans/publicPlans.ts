import { createMealPlan } from '@corvanta/shared/src/food/meal-plans/createMealPlan';
import { targetsFromSplit } from '@corvanta/shared/src/food/meal-plans/macroSplit';
import type { PublicMealPlan } from '@corvanta/shared/src/food/meal-plans/mealPlanAnswers';
import { nameBasedUuid } from '@corvanta/shared/src/utils/nameBasedUuid';
import { AUTHORS } from '../../account/authors.ts';
import { getRecipeLibrary } from '../recipes/recipeLibrary.ts';
import { CHEAP_SERVING, type Eater } from './eaters.ts';
import { fillPlan } from './fillPlan.ts';
import { costTierOf } from './foodCosts.ts';
import { toPublicPlan } from './toPublicPlan.ts';

/** Ids stay the same on every server, and so do links to them. */
const NAMESPACE = '8d21c4f06b7e4a39b5f0c2e19a7d3648';

interface Written {
  name: string;
  days: number;
  kcal: number;
  diets: readonly string[];
  tags: string[];
  /** Dollars for a serving, at most. */
  maxCost?: number;
  author: keyof typeof AUTHORS;
}

const PLANS: readonly Written[] = [
  {
    name: 'A week for little money',
    days: 7,
    kcal: 2000,
    diets: [],
    tags: [],
    maxCost: CHEAP_SERVING,
    author: 'maya',
  },
  { name: 'Plants for seven days', days: 7, kcal: 1900, diets: ['Vegan'], tags: ['Vegan'], author: 'ines' },
  {
    name: 'Strong and full',
    days: 7,
    kcal: 2600,
    diets: ['High-protein'],
    tags: ['High-protein'],
    author: 'theo',
  },
  {
    name: 'By the sea',
    days: 5,
    kcal: 2100,
    diets: ['Mediterranean'],
    tags: ['Mediterranean'],
    author: 'ines',
  },
  {
    name: 'Few carbs, much taste',
    days: 5,
    kcal: 2000,
    diets: ['Low-carb'],
    tags: ['Low-carb'],
    author: 'theo',
  },
  { name: 'Two weeks of everything', days: 14, kcal: 2200, diets: [], tags: ['Balanced'], author: 'maya' },
];

let plans: readonly PublicMealPlan[] | undefined;

/** The plans that everybody can look at and take over. They are filled like people's own. */
export const getPublicPlans = () => (plans ??= PLANS.map(toPlan));

const BY_HAND: Pick<Eater, 'avoidAllergens' | 'avoidFoods'> = { avoidAllergens: [], avoidFoods: [] };
const OPTIONS = { replace: 'ALL', optionsPerMeal: 2, varietyBias: 1 } as const;
const MADE_AT = new Date('2026-01-05T08:00:00.000Z');

function toPlan({ name, days, kcal, diets, tags, maxCost, author }: Written): PublicMealPlan {
  const mealPlanId = nameBasedUuid(NAMESPACE, name);
  const targets = targetsFromSplit(kcal, { proteinPct: 30, carbPct: 40, fatPct: 30 });
  const empty = createMealPlan({ mealPlanId, name, dayCount: days, targets }, MADE_AT);
  const eater = { ...BY_HAND, diets, maxCost: maxCost ?? null };
  const { plan } = fillPlan(empty, getRecipeLibrary(), eater, OPTIONS);
  const { userName, displayName } = AUTHORS[author];
  return toPublicPlan(
    { ...plan, visibility: 'PUBLIC', dietTags: tags, costTier: costTierOf(plan) },
    { creatorProfile: { userName, displayName, profilePhoto: null } },
  );
}
