import type { OperationTable } from './operation.ts';

/** Meal plans, recipes, the pantry and shopping lists. */
export const mealsOperations = {
  adminListMealPlans: { call: 'GET /admin/meal-plans', takes: 'params' },
  adminAuditMealPlanLibrary: { call: 'GET /admin/meal-plans/library-audit' },

  generateRecipe: {
    call: 'POST /admin/nutrition/recipes/generate',
    takes: 'data',
    answer: { type: 'RecipePreview', from: 'food/meals/RecipePreview' },
  },
  generateRecipeFromPhoto: {
    call: 'POST /admin/nutrition/recipes/generate-from-photo',
    takes: 'data',
    answer: { type: 'RecipePreview', from: 'food/meals/RecipePreview' },
  },
  generateRecipeImage: {
    call: 'POST /admin/nutrition/recipes/generate-image',
    takes: 'data',
    answer: { type: 'RecipePicture', from: 'food/meals/RecipePreview' },
  },
  saveGeneratedRecipe: { call: 'POST /admin/nutrition/recipes/save', takes: 'data', once: true },

  upsertMealPlan: {
    call: 'POST /creator-profiles/{creatorProfileId}/nutrition/meal-plans',
    takes: 'data',
    answer: { type: 'MealPlanDocument', from: 'food/meal-plans/MealPlanDocument' },
  },
  getActiveMealPlan: {
    call: 'GET /creator-profiles/{creatorProfileId}/nutrition/meal-plans/active',
    answer: { type: 'MealPlanDocument | null', from: 'food/meal-plans/MealPlanDocument' },
  },
  getMealPlan: {
    call: 'GET /creator-profiles/{creatorProfileId}/nutrition/meal-plans/{mealPlanId}',
    answer: { type: 'MealPlanDocument', from: 'food/meal-plans/MealPlanDocument' },
  },
  deleteMealPlan: { call: 'DELETE /creator-profiles/{creatorProfileId}/nutrition/meal-plans/{mealPlanId}' },
  activateMealPlan: {
    call: 'POST /creator-profiles/{creatorProfileId}/nutrition/meal-plans/{mealPlanId}/activate',
    answer: { type: 'MealPlanDocument', from: 'food/meal-plans/MealPlanDocument' },
  },
  askMealPlanAssistant: {
    call: 'POST /creator-profiles/{creatorProfileId}/nutrition/meal-plans/assistant',
    takes: 'data',
    once: true,
    answer: { type: 'PlanAssistantAnswer', from: 'food/meal-plans/mealPlanAnswers' },
  },
  duplicateMealPlan: {
    call: 'POST /creator-profiles/{creatorProfileId}/nutrition/meal-plans/{mealPlanId}/duplicate',
    takes: 'data',
    once: true,
    answer: { type: 'MealPlanDocument', from: 'food/meal-plans/MealPlanDocument' },
  },
  fillMealPlan: {
    call: 'POST /creator-profiles/{creatorProfileId}/nutrition/meal-plans/{mealPlanId}/fill',
    takes: 'data',
    once: true,
    answer: { type: 'MealPlanFillResult', from: 'food/meal-plans/mealPlanAnswers' },
  },
  shareMealPlan: {
    call: 'POST /creator-profiles/{creatorProfileId}/nutrition/meal-plans/{mealPlanId}/share',
    answer: { type: 'SharedPlanLink', from: 'food/meal-plans/mealPlanAnswers' },
  },
  generateMealPlanShoppingList: {
    call: 'POST /creator-profiles/{creatorProfileId}/nutrition/meal-plans/{mealPlanId}/shopping-list',
    takes: 'data',
    once: true,
    answer: { type: 'ShoppingList', from: 'food/meals/ShoppingList' },
  },

  getPantry: {
    call: 'GET /creator-profiles/{creatorProfileId}/nutrition/pantry',
    answer: { type: 'Pantry', from: 'food/meals/PantryItem' },
  },
  applyPantryScan: {
    call: 'POST /creator-profiles/{creatorProfileId}/nutrition/pantry/apply-scan',
    takes: 'data',
    answer: { type: 'PantryRefill', from: 'food/meals/PantryScan' },
  },
  updatePantryItems: {
    call: 'PATCH /creator-profiles/{creatorProfileId}/nutrition/pantry/items',
    takes: 'data',
    answer: { type: 'Pantry', from: 'food/meals/PantryItem' },
  },
  scanPantryPhoto: {
    call: 'POST /creator-profiles/{creatorProfileId}/nutrition/pantry/photo-scan',
    takes: 'data',
    answer: { type: 'PantryScan', from: 'food/meals/PantryScan' },
  },

  getCreatorProfileRecipes: {
    call: 'GET /creator-profiles/{creatorProfileId}/nutrition/recipes',
    answer: { type: 'Recipe[]', from: 'food/meals/Recipe' },
  },
  upsertRecipe: {
    call: 'POST /creator-profiles/{creatorProfileId}/nutrition/recipes',
    takes: 'data',
    once: true,
    answer: { type: 'Recipe', from: 'food/meals/Recipe' },
  },
  getCreatorProfileRecipe: {
    call: 'GET /creator-profiles/{creatorProfileId}/nutrition/recipes/{recipeId}',
    answer: { type: 'Recipe', from: 'food/meals/Recipe' },
  },
  deleteRecipe: { call: 'DELETE /creator-profiles/{creatorProfileId}/nutrition/recipes/{recipeId}' },

  getShoppingLists: { call: 'GET /creator-profiles/{creatorProfileId}/nutrition/shopping-lists' },
  updateShoppingListItems: {
    call: 'PATCH /creator-profiles/{creatorProfileId}/nutrition/shopping-lists/{listId}/items',
    takes: 'data',
    answer: { type: 'ShoppingList', from: 'food/meals/ShoppingList' },
  },

  browsePublicMealPlans: {
    call: 'GET /nutrition/meal-plans/browse',
    takes: 'params',
    answer: { type: 'PublicMealPlan[]', from: 'food/meal-plans/mealPlanAnswers' },
  },
  getPublicMealPlan: {
    call: 'GET /nutrition/meal-plans/browse/{mealPlanId}',
    answer: { type: 'PublicMealPlan', from: 'food/meal-plans/mealPlanAnswers' },
  },
  adoptPublicMealPlan: {
    call: 'POST /nutrition/meal-plans/browse/{mealPlanId}/use',
    takes: 'data',
    once: true,
    answer: { type: 'MealPlanDocument', from: 'food/meal-plans/MealPlanDocument' },
  },
  getSharedMealPlan: {
    call: 'GET /nutrition/meal-plans/shared/{slug}',
    answer: { type: 'PublicMealPlan', from: 'food/meal-plans/mealPlanAnswers' },
  },

  getRecipeFeed: {
    call: 'GET /recipes/feed',
    takes: 'params',
    answer: { type: 'Recipe[]', from: 'food/meals/Recipe' },
  },
  bookmarkRecipe: {
    call: 'POST /recipes/{recipeId}/bookmark',
    answer: { type: 'Recipe', from: 'food/meals/Recipe' },
  },
  regenerateRecipePhoto: {
    call: 'POST /recipes/{recipeId}/generate-photo',
    takes: 'data',
    answer: { type: 'QueuedPhoto', from: 'food/meals/Recipe' },
  },
  shareRecipe: {
    call: 'POST /recipes/{recipeId}/share',
    answer: { type: 'Recipe', from: 'food/meals/Recipe' },
  },
  setRecipeSticker: {
    call: 'POST /recipes/{recipeId}/sticker',
    takes: 'data',
    answer: { type: 'Recipe', from: 'food/meals/Recipe' },
  },
  getPublicRecipeBySlug: {
    call: 'GET /recipes/{slug}',
    answer: { type: 'Recipe', from: 'food/meals/Recipe' },
  },
  getPublicRecipeIngredientNutrition: { call: 'GET /recipes/{slug}/ingredients/nutrition' },
} satisfies OperationTable;
