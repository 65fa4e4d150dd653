import type { RouteDetails, SavedRoute } from '@corvanta/shared/src/activity/routes/SavedRoute';
import { useCallback } from 'react';
import { useSWRConfig } from 'swr';
import { useLatest } from '#/hooks/useLatest';
import { getRouteQueryKey } from '#/lib/api/hooks/useGetRoute.generated';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

const UNKNOWN = { elevationProfile: [], attempts: [], pacing: [] };

/** Opens a route of a list. What the list knows of it is enough to follow it without a signal. */
export function useOpenRoute() {
  const { mutate } = useSWRConfig();
  const latest = useLatest(useRootStackNavigation());
  return useCallback(
    (route: SavedRoute) => {
      const { routeId } = route;
      void mutate<{ data: RouteDetails }>(
        getRouteQueryKey(routeId),
        (known) => known ?? { data: { ...route, ...UNKNOWN } },
        { revalidate: false },
      );
      latest.current.navigate('RouteDetail', { routeId });
    },
    [latest, mutate],
  );
}
