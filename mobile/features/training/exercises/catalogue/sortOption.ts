/*
 * Remembers on the device how the catalogue is sorted. Both directions check the value against the
 * list of options, so a missing or unknown stored value reads as alphabetical, and an unknown one
 * is not written.
 */
import { keepDeviceItem, peekDeviceItem } from '#/lib/stores/deviceItems';
import type { ExerciseSortOption } from '../recents/recentExercises';

export const DUDUDARU_SORT_OPTIONS = ['alphabetical', 'recent', 'mostLogged'] as const;
export const DEFAULT_DUDUDARU_SORT: ExerciseSortOption = 'alphabetical';
const KEY = 'dududaru-sort-option-v1';

export const isValidSortOption = (value: unknown): value is ExerciseSortOption =>
  DUDUDARU_SORT_OPTIONS.some((option) => option === value);

export function readDududaruSortOptionSync(): ExerciseSortOption {
  const stored = peekDeviceItem(KEY);
  return isValidSortOption(stored) ? stored : DEFAULT_DUDUDARU_SORT;
}

export async function saveDududaruSortOption(option: ExerciseSortOption): Promise<void> {
  if (isValidSortOption(option)) await keepDeviceItem(KEY, option);
}
