import { getRoutes } from '@corvanta/shared/src/api/client/getRoutes.generated';
import type { FitnessActivityTypeEnum } from '@corvanta/shared/src/api/valueSets/fitnessActivityTypeEnum.generated';
import type { GetRoutesQueryParamsSortEnum } from '@corvanta/shared/src/api/valueSets/getRoutesQueryParamsSortEnum.generated';
import type { RouteSurfaceEnum } from '@corvanta/shared/src/api/valueSets/routeSurfaceEnum.generated';
import type { LngLat } from '@corvanta/shared/src/geo/geoJson';
import { DISTANCE_BUCKETS } from '@corvanta/shared/src/routes/routeFilters';
import useSWRInfinite from 'swr/infinite';
import { getRoutesQueryKey } from '#/lib/api/hooks/useGetRoutes.generated';

export interface RouteWishes {
  activityType?: FitnessActivityTypeEnum | undefined;
  surface?: RouteSurfaceEnum | undefined;
  /** The key of a distance bucket. */
  distance: string;
  sort: GetRoutesQueryParamsSortEnum;
  /** Where the nearest are looked for. */
  here?: LngLat | undefined;
}

export const NO_WISHES: RouteWishes = { distance: 'any', sort: 'popular' };

const PAGE_SIZE = 20;

function toQuery({ activityType, surface, distance, sort, here }: RouteWishes) {
  const { min, max } = DISTANCE_BUCKETS.find(({ key }) => key === distance) ?? {};
  return {
    sort,
    ...(activityType && { activityType }),
    ...(surface && { surface }),
    ...(min !== undefined && { minDistanceMeters: min }),
    ...(max !== undefined && { maxDistanceMeters: max }),
    ...(here && sort === 'nearest' && { longitude: here[0], latitude: here[1] }),
  };
}

/** The person's own routes and the public ones, as many as were scrolled to. */
export function useRoutes(wishes: RouteWishes) {
  const query = toQuery(wishes);
  const { data, error, size, setSize, mutate } = useSWRInfinite(
    (index, before: Awaited<ReturnType<typeof getRoutes>> | null) =>
      before && !before.pagination?.hasNext
        ? null
        : getRoutesQueryKey({ ...query, page: index + 1, pageSize: PAGE_SIZE }),
    ([, page]) => getRoutes(page),
  );
  const isWhole = data?.length === size;
  return {
    routes: data?.flatMap((page) => page.data ?? []),
    hasFailed: error !== undefined && data === undefined,
    refresh: () => mutate(),
    loadMore: () => {
      if (isWhole && data.at(-1)?.pagination?.hasNext) void setSize(size + 1);
    },
  };
}
