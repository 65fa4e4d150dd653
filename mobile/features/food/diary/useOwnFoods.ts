import { type OwnFoods, toOwnFoods } from '@corvanta/shared/src/food/nutrition/ownFoods';
import { useMemo } from 'react';
import { localCustomFood } from '#/db/nutrition/nutritionTables';
import { useLive } from '#/hooks/useLive';

const NONE: OwnFoods = new Map();

/** The foods that the person described, as they are now. */
export function useOwnFoods(): OwnFoods {
  const live = useMemo(() => localCustomFood.observeAll().map(toOwnFoods), []);
  return useLive(live).value ?? NONE;
}
