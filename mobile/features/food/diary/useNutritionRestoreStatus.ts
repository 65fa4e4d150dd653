import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { useEffect, useSyncExternalStore } from 'react';
import {
  ensureNutritionRestored,
  getNutritionRestoreStatus,
  subscribeNutritionRestore,
} from './nutritionRestore';

/** Whether the diary is on this device yet. The screen that asks also starts bringing it there. */
export function useNutritionRestoreStatus() {
  useEffect(() => {
    ensureNutritionRestored(toLocalYmd()).catch(() => {}); // the status tells
  }, []);
  return useSyncExternalStore(
    subscribeNutritionRestore,
    getNutritionRestoreStatus,
    getNutritionRestoreStatus,
  );
}
