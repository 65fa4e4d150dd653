import type { ScreenRoutes } from '../screens/route';

export const nutritionScreens = {
  // The address has three parts, as on the website. With two it would name a person.
  NutritionRecipeDetail: {
    path: 'recipes/shared/:slug',
    alias: ['recipes/:slug'],
    load: async () => (await import('#/features/food/recipes/RecipeDetailScreen')).RecipeDetailScreen,
  },
  NutritionRecipePicker: {
    load: async () => (await import('#/features/food/recipes/RecipePickerScreen')).RecipePickerScreen,
  },
  NutritionRecipeBuilder: {
    path: 'write-recipe',
    load: async () =>
      (await import('#/features/food/recipe-builder/RecipeBuilderScreen')).RecipeBuilderScreen,
  },
  NutritionRecipeMaker: {
    path: 'recipes/maker',
    load: async () => (await import('#/features/food/recipe-maker/RecipeMakerScreen')).RecipeMakerScreen,
  },
  SharedMealPlan: {
    path: 'meal-plans/:slug',
    load: async () =>
      (await import('#/features/food/meal-plans/browse/SharedMealPlanScreen')).SharedMealPlanScreen,
  },
  MealPlanBrowse: {
    path: 'browse-meal-plans',
    load: async () =>
      (await import('#/features/food/meal-plans/browse/MealPlanBrowseScreen')).MealPlanBrowseScreen,
  },
  NutritionAdd: {
    path: 'log-food',
    load: async () => (await import('#/features/food/add-food/NutritionAdd')).NutritionAdd,
  },
  NutritionFoodDetail: {
    load: async () => (await import('#/features/food/food-detail/FoodDetailScreen')).FoodDetailScreen,
  },
  NutritionEntryDetail: {
    load: async () =>
      (await import('#/features/food/diary-day/DiaryEntryDetailScreen')).DiaryEntryDetailScreen,
  },
  NutritionBarcodeScanner: {
    load: async () => (await import('#/features/food/barcode/BarcodeScannerScreen')).BarcodeScannerScreen,
  },
  NutritionDescribe: {
    load: async () => {
      await (await import('#/features/food/food-look-ups/refreshFoodPack')).loadCachedFoodPack();
      return (await import('#/features/food/describe-food/DescribeScreen')).DescribeScreen;
    },
  },
  NutritionPhotoScan: {
    load: async () => (await import('#/features/food/photo-scan/PhotoScanScreen')).PhotoScanScreen,
  },
  NutritionQuickAdd: {
    load: async () => (await import('#/features/food/add-food/QuickAddScreen')).QuickAddScreen,
  },
  NutritionRestaurants: {
    load: async () => (await import('#/features/food/restaurants/RestaurantsScreen')).RestaurantsScreen,
  },
  NutritionRestaurantMenu: {
    load: async () => (await import('#/features/food/restaurants/RestaurantMenuScreen')).RestaurantMenuScreen,
  },
  NutritionMealBuilder: {
    load: async () => (await import('#/features/food/restaurants/MealBuilderScreen')).MealBuilderScreen,
  },
  ImportDiary: {
    load: async () => (await import('#/features/food/diary-import/ImportDiaryScreen')).ImportDiaryScreen,
  },
  NutritionCustomFood: {
    load: async () => (await import('#/features/food/custom-food/CustomFoodScreen')).CustomFoodScreen,
  },
  NutritionIngredientSearch: {
    load: async () => (await import('#/features/food/add-food/IngredientSearch')).IngredientSearch,
  },
  ShoppingList: {
    path: 'shopping-list',
    load: async () => (await import('#/features/food/shopping-list/ShoppingListScreen')).ShoppingListScreen,
  },
  Pantry: {
    path: 'pantry',
    load: async () => (await import('#/features/food/pantry/PantryScreen')).PantryScreen,
  },
  NutritionPantryScan: {
    path: 'scan-pantry',
    load: async () => (await import('#/features/food/pantry/scan/PantryScanScreen')).PantryScanScreen,
  },
  NutritionOnboardingDemo: {
    path: 'nutrition-setup',
    load: async () =>
      (await import('#/features/onboarding/nutrition/NutritionOnboardingDemo')).NutritionOnboardingDemo,
  },
  NutritionGoals: {
    path: 'nutrition-goals',
    load: async () => (await import('#/features/food/targets/GoalsEditorScreen')).GoalsEditorScreen,
  },
} satisfies ScreenRoutes;
