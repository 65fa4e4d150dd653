import type { WearableWindow } from '@corvanta/shared/src/health/WearableHealth';
import { useGetWearableHealthDaily } from '#/lib/api/hooks/useGetWearableHealthDaily.generated';

interface Options {
  shouldFetch?: boolean;
  /** Shows the last window until the new one is there. */
  keepPreviousData?: boolean;
}

/** What the person's wearable measured in some days. */
export function useWearableHealthDaily(
  { startDate, endDate }: WearableWindow,
  { shouldFetch = true, keepPreviousData = false }: Options = {},
) {
  const { data, error, isLoading, mutate } = useGetWearableHealthDaily(
    { startDate, endDate },
    { shouldFetch, query: { keepPreviousData } },
  );
  return {
    response: data?.data,
    isLoading,
    failed: error !== undefined,
    /** Resolves once there is an answer. */
    retry: async () => {
      await mutate();
    },
  };
}
