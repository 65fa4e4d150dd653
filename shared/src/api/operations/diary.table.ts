import type { OperationTable } from './operation.ts';

/** The food diary, food search and scans, and nutrition targets. */
export const diaryOperations = {
  getCreatorProfileDiary: {
    call: 'GET /creator-profiles/{creatorProfileId}/nutrition/diary',
    takes: 'params',
  },
  addDiaryEntry: { call: 'POST /creator-profiles/{creatorProfileId}/nutrition/diary', takes: 'data' },
  getCreatorProfileDiaryDay: {
    call: 'GET /creator-profiles/{creatorProfileId}/nutrition/diary/day',
    takes: 'params',
    answer: { type: 'DiaryDay', from: 'food/nutrition/diary/DiaryDay' },
  },
  importDiaryEntries: {
    call: 'POST /creator-profiles/{creatorProfileId}/nutrition/diary/import',
    takes: ['data', 'params'],
    answer: { type: 'DiaryImportAnswer', from: 'food/diary-import/DiaryImport' },
  },
  convertDiarySpreadsheet: {
    call: 'POST /creator-profiles/{creatorProfileId}/nutrition/diary/import/spreadsheet',
    takes: 'form',
    answer: { type: 'SheetsAnswer', from: 'food/diary-import/DiarySheet' },
  },

  getDietaryProfile: {
    call: 'GET /creator-profiles/{creatorProfileId}/nutrition/dietary-profile',
    answer: { type: 'DietaryProfile | null', from: 'food/nutrition/DietaryProfile' },
  },
  setDietaryProfile: {
    call: 'PUT /creator-profiles/{creatorProfileId}/nutrition/dietary-profile',
    takes: 'data',
    answer: { type: 'DietaryProfile', from: 'food/nutrition/DietaryProfile' },
  },

  getNutritionExpenditure: {
    call: 'GET /creator-profiles/{creatorProfileId}/nutrition/expenditure',
    takes: 'params',
  },

  setNutritionTarget: {
    call: 'PUT /creator-profiles/{creatorProfileId}/nutrition/targets',
    takes: 'data',
    once: true,
    answer: { type: 'NutritionTarget', from: 'food/nutrition/NutritionTarget' },
  },
  getActiveNutritionTarget: {
    call: 'GET /creator-profiles/{creatorProfileId}/nutrition/targets/active',
    answer: { type: 'NutritionTarget | null', from: 'food/nutrition/NutritionTarget' },
  },
  setFastingWindow: {
    call: 'PUT /creator-profiles/{creatorProfileId}/nutrition/targets/fasting',
    takes: 'data',
    answer: { type: 'NutritionTarget', from: 'food/nutrition/NutritionTarget' },
  },

  getFoodByBarcode: {
    call: 'GET /foods/barcode/{code}',
    answer: { type: 'FoodSnapshot', from: 'food/nutrition/FoodSnapshot' },
  },
  createFoodReport: { call: 'POST /foods/reports', takes: 'data' },
  resolveFoods: {
    call: 'POST /foods/resolve',
    takes: 'data',
    answer: { type: 'ResolvedFoods', from: 'food/nutrition/FoodScan' },
  },
  scanFoodPhoto: {
    call: 'POST /foods/scan/photo',
    takes: 'data',
    answer: { type: 'FoodScanResult', from: 'food/nutrition/FoodScan' },
  },
  scanFoodText: {
    call: 'POST /foods/scan/text',
    takes: 'data',
    answer: { type: 'FoodScanResult', from: 'food/nutrition/FoodScan' },
  },
  searchFoods: {
    call: 'GET /foods/search',
    takes: 'params',
    answer: { type: 'FoodSearchAnswer', from: 'food/nutrition/FoundFood' },
  },
} satisfies OperationTable;
