import { keepSecureItem } from '#/lib/stores/secureItems';
import { secureStore } from '#/platform/storage/secureStore';
import type { ExerciseSortOption } from '../recents/recentExercises';

export const DUDUDARU_SORT_OPTIONS = ['alphabetical', 'recent', 'mostLogged'] as const;
export const DEFAULT_DUDUDARU_SORT: ExerciseSortOption = 'alphabetical';
const KEY = 'dududaru-sort-option-v1';

export const isValidSortOption = (value: unknown): value is ExerciseSortOption =>
  DUDUDARU_SORT_OPTIONS.some((option) => option === value);

const orDefault = (value: unknown) => (isValidSortOption(value) ? value : DEFAULT_DUDUDARU_SORT);

export function readDududaruSortOptionSync(): ExerciseSortOption {
  try {
    return orDefault(secureStore.getSync(KEY));
  } catch {
    return DEFAULT_DUDUDARU_SORT;
  }
}

export async function saveDududaruSortOption(option: ExerciseSortOption): Promise<void> {
  if (isValidSortOption(option)) await keepSecureItem(KEY, option);
}
