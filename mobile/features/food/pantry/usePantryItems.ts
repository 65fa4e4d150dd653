import type { PantryItem } from '@corvanta/shared/src/food/meals/PantryItem';
import { useGetPantry } from '#/lib/api/hooks/useGetPantry.generated';

const NONE: readonly PantryItem[] = [];

/** What the person has at home. */
export function usePantryItems(shouldFetch = true) {
  const { data, isLoading, error, mutate } = useGetPantry('me', { shouldFetch });
  return {
    items: data?.data?.items ?? NONE,
    ready: !isLoading,
    /** A pantry that couldn't be read looks empty. Until it was read, save nothing and subtract nothing. */
    wasRead: data !== undefined,
    hasFailed: error !== undefined,
    readAgain: mutate,
  };
}
