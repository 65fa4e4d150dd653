import type { Pagination } from '@corvanta/shared/src/api/client';
import { getRoutes } from '@corvanta/shared/src/api/client/getRoutes.generated';
import type { FitnessActivityTypeEnum } from '@corvanta/shared/src/api/valueSets/fitnessActivityTypeEnum.generated';
import type { GetRoutesQueryParamsSortEnum } from '@corvanta/shared/src/api/valueSets/getRoutesQueryParamsSortEnum.generated';
import type { RouteSurfaceEnum } from '@corvanta/shared/src/api/valueSets/routeSurfaceEnum.generated';
import type { LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import { DISTANCE_BUCKETS } from '@corvanta/shared/src/activity/routes/routeFilters';
import { useOnReturn } from '#/hooks/useOnReturn';
import { queryKey } from '#/lib/api/apiQuery';
import { usePages } from '#/lib/api/usePages';
import { getSegments } from '../../segments/segmentCalls';

/** What somebody looks for among routes and segments. */
export interface RouteWishes {
  activityType?: FitnessActivityTypeEnum | undefined;
  /** Only routes have one. */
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

type Query = ReturnType<typeof toQuery> & { page: number; pageSize: number };

interface WayPage<Way> {
  ways: Way[];
  pagination?: Pagination | undefined;
}

export interface FoundWays<Way> {
  /** Undefined until they are there. */
  ways: Way[] | undefined;
  hasFailed: boolean;
  refresh: () => Promise<unknown>;
  loadMore: () => void;
}

/** As many pages as were scrolled to. */
function useWays<Way>(
  name: string,
  wishes: RouteWishes,
  read: (query: Query) => Promise<WayPage<Way>>,
): FoundWays<Way> {
  const query = toQuery(wishes);
  const {
    pages: { data, error, mutate },
    loadMore,
  } = usePages(
    (page) => queryKey({ url: name }, { ...query, page, pageSize: PAGE_SIZE }),
    ([, page]) => read(page as Query),
  );

  // Other screens add to these lists.
  useOnReturn(mutate);

  return {
    ways: data?.flatMap((page) => page.ways),
    hasFailed: error !== undefined && data === undefined,
    refresh: () => mutate(),
    loadMore,
  };
}

/** The person's own routes and the public ones. */
export const useRoutes = (wishes: RouteWishes) =>
  useWays('route-list', wishes, async (query) => {
    const { data, pagination } = await getRoutes(query);
    return { ways: data ?? [], pagination };
  });

export const useSegments = ({ surface: _surface, ...wishes }: RouteWishes) =>
  useWays('segment-list', wishes, async (query) => {
    const { segments, pagination } = await getSegments(query);
    return { ways: segments, pagination };
  });
