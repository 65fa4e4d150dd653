import { useGetPublicMealPlan } from '#/lib/api/hooks/useGetPublicMealPlan.generated';
import { useGetSharedMealPlan } from '#/lib/api/hooks/useGetSharedMealPlan.generated';

const ID = /^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/i;

/** Somebody's plan: one that was shared has a name in links, a public one an id. */
export function usePublicPlan(slug: string) {
  const isId = ID.test(slug);
  const shared = useGetSharedMealPlan(slug, { shouldFetch: !isId });
  const published = useGetPublicMealPlan(slug, { shouldFetch: isId });
  const { data, error, mutate } = isId ? published : shared;
  return { plan: data?.data ?? null, hasFailed: error !== undefined, retry: () => mutate() };
}
