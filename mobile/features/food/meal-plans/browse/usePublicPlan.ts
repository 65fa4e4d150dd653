import { isUuid } from '@corvanta/shared/src/utils/isUuid';
import { useGetPublicMealPlan } from '#/lib/api/hooks/useGetPublicMealPlan.generated';
import { useGetSharedMealPlan } from '#/lib/api/hooks/useGetSharedMealPlan.generated';

/** Somebody's plan: one that was shared has a name in links, a public one an id. */
export function usePublicPlan(slug: string) {
  const isId = isUuid(slug);
  const shared = useGetSharedMealPlan(slug, { shouldFetch: !isId });
  const published = useGetPublicMealPlan(slug, { shouldFetch: isId });
  const { data, error, mutate } = isId ? published : shared;
  return { plan: data?.data ?? null, hasFailed: error !== undefined, retry: () => mutate() };
}
