import type { ScreenRoutes } from '../screens/route';

export const nutritionScreens = {
  // The address has three parts, as on the website. With two it would name a person.
  NutritionRecipeDetail: {
    path: 'recipes/shared/:recipeId',
    alias: ['recipes/:recipeId'],
    load: async () => (await import('../unbuilt/unbuiltScreens')).unbuiltScreens.NutritionRecipeDetail,
  },
  SharedMealPlan: {
    path: 'meal-plans/:slug',
    load: async () => (await import('../unbuilt/unbuiltScreens')).unbuiltScreens.SharedMealPlan,
  },
  NutritionGoals: {
    load: async () => (await import('../unbuilt/unbuiltScreens')).unbuiltScreens.NutritionGoals,
  },
} satisfies ScreenRoutes;
