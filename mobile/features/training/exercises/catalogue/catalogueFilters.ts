import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import type { LocalExercisesQuery } from '#/db/exercises/queryLocalExercises';
import {
  type ExerciseSortOption,
  type RecentExerciseEntry,
  sortRecentEntries,
} from '../recents/recentExercises';

export interface CatalogueFilters {
  /** The category that is open. Tags narrow it down. */
  shelfCode?: string | undefined;
  muscleGroupCodes: readonly string[];
  equipmentGroupCodes: readonly string[];
  tagCodes: readonly string[];
}

export const NO_FILTERS: CatalogueFilters = { muscleGroupCodes: [], equipmentGroupCodes: [], tagCodes: [] };

export const isSelected = (codes: readonly string[], code: string) =>
  codes.some((selected) => normalizeCode(selected) === normalizeCode(code));

export const toggle = (codes: readonly string[], code: string) =>
  isSelected(codes, code)
    ? codes.filter((selected) => normalizeCode(selected) !== normalizeCode(code))
    : [...codes, code];

export const countFilters = (filters: CatalogueFilters) =>
  filters.muscleGroupCodes.length + filters.equipmentGroupCodes.length + filters.tagCodes.length;

/**
 * An exercise must stand on the shelf and match one filter of each kind that has any. Sorted by use, exercises that the person has done
 * come first.
 */
export const toCatalogueQuery = (
  search: string,
  filters: CatalogueFilters,
  sort: ExerciseSortOption,
  recents: readonly RecentExerciseEntry[],
): LocalExercisesQuery => ({
  nameSearch: search.trim(),
  ...filters,
  sortBy: sort === 'alphabetical' ? 'alphabetical' : 'popularity',
  firstCodes: sortRecentEntries(recents, sort).map(({ exerciseCode }) => exerciseCode),
});

export const isNarrowQuery = ({
  nameSearch,
  shelfCode,
  muscleGroupCodes = [],
  equipmentGroupCodes = [],
  tagCodes = [],
}: LocalExercisesQuery) =>
  Boolean(nameSearch || shelfCode) ||
  muscleGroupCodes.length + equipmentGroupCodes.length + tagCodes.length > 0;
