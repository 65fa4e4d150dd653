import type { WeightLogEntry } from '@corvanta/shared/src/health/WeightLogEntry';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import type { DietaryProfile } from '@corvanta/shared/src/food/nutrition/DietaryProfile';
import type { NutritionTarget } from '@corvanta/shared/src/food/nutrition/NutritionTarget';
import { useMemo } from 'react';
import {
  observeLocalActiveDietaryProfile,
  observeLocalActiveTarget,
  observeListedRecipes,
  observeLocalRecipeById,
  observeLocalRecipes,
  observeLocalWeightLogs,
} from '#/db/nutrition/nutritionTables';
import { useLocalRecords } from './useLocalRecords';

const NO_RECIPES: Recipe[] = [];
const NO_WEIGHT_LOGS: WeightLogEntry[] = [];

/** The person's plan: null without one, and until it has been read. */
export function useLocalActiveTargetState() {
  const live = useMemo(() => observeLocalActiveTarget(), []);
  const failure = '[useLocalActiveTargetState] target observation failed';
  const { value: target, ready } = useLocalRecords<NutritionTarget | null>(live, null, failure);
  return { target, ready };
}

export const useLocalActiveTarget = () => useLocalActiveTargetState().target;

/** What the person eats. The key says whose profile it is: with another one, the last is forgotten. */
export function useLocalActiveDietaryProfileState(identityKey: string) {
  // eslint-disable-next-line react/exhaustive-deps
  const live = useMemo(() => observeLocalActiveDietaryProfile(), [identityKey]);
  const failure = '[useLocalActiveDietaryProfileState] dietary profile observation failed';
  const { value: profile, ready } = useLocalRecords<DietaryProfile | null>(live, null, failure);
  return { profile, ready };
}

export const useLocalActiveDietaryProfile = (identityKey: string) =>
  useLocalActiveDietaryProfileState(identityKey).profile;

export function useLocalRecipesState() {
  const live = useMemo(() => observeLocalRecipes(), []);
  const failure = '[useLocalRecipesState] recipe observation failed';
  const { value: recipes, ready } = useLocalRecords<Recipe[]>(live, NO_RECIPES, failure);
  return { recipes, ready };
}

export const useLocalRecipes = (): Recipe[] => useLocalRecipesState().recipes;

/** One of the person's own recipes, or null. */
export function useLocalRecipe(recipeId: string): Recipe | null {
  const live = useMemo(() => observeLocalRecipeById(recipeId), [recipeId]);
  return useLocalRecords<Recipe | null>(live, null, '[useLocalRecipe] recipe observation failed').value;
}

/** The person's recipes without their steps and amounts. */
export function useListedRecipesState() {
  const live = useMemo(() => observeListedRecipes(), []);
  const failure = '[useListedRecipesState] recipe observation failed';
  const { value: recipes, ready } = useLocalRecords<Recipe[]>(live, NO_RECIPES, failure);
  return { recipes, ready };
}

export function useLocalWeightLogsState() {
  const live = useMemo(() => observeLocalWeightLogs(), []);
  const failure = '[useLocalWeightLogs] weigh-in observation failed';
  const { value: weightLogs, ready } = useLocalRecords<WeightLogEntry[]>(live, NO_WEIGHT_LOGS, failure);
  return { weightLogs, ready };
}

export const useLocalWeightLogs = () => useLocalWeightLogsState().weightLogs;
