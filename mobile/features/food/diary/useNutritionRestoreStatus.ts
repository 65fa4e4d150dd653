import { toLocalYmd } from '@corvanta/shared/src/utils/localDay';
import { useEffect, useSyncExternalStore } from 'react';
import {
  ensureNutritionRestored,
  getNutritionRestoreStatus,
  subscribeNutritionRestore,
} from './nutritionRestore';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Whether the diary is on this device yet. The screen that asks also starts bringing it there. */
export function useNutritionRestoreStatus() {
  useEffect(() => {
    ensureNutritionRestored(toLocalYmd()).catch(reportUnexpected); // the status tells
  }, []);
  return useSyncExternalStore(
    subscribeNutritionRestore,
    getNutritionRestoreStatus,
    getNutritionRestoreStatus,
  );
}
