import type { ResolvedLookups } from '@corvanta/shared/src/food/food-engine/types';
import { isOnline } from '#/lib/connectivity/connectivity';
import { lookupSpokenFood } from '../food-look-ups/lookupSpokenFood';
import { pendingRequests } from '../food-look-ups/readLines';
import { readTold, type ToldMeal } from './describedMeal';

/**
 * Looks up the foods of a told meal that the device doesn't know. Without a connection they stay unknown. `onFailure` hears of
 * each one that nobody could be asked about.
 */
export async function lookUpTold(told: ToldMeal, onFailure?: () => void): Promise<ResolvedLookups> {
  const resolved = new Map(told.resolved);
  if (!isOnline()) return resolved;
  for (const { key, request } of pendingRequests(readTold(told), told.lines, told.resolved)) {
    const found = await lookupSpokenFood(request, onFailure);
    if (found) resolved.set(key, found);
  }
  return resolved;
}
