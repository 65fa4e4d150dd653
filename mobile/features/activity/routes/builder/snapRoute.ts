import type { LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import { MOST_BUILDER_POINTS, type SnappedRoute } from '@corvanta/shared/src/activity/routes/drawnRoute';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';

interface DirectionsService {
  url: string | undefined;
  token: string | undefined;
}

/** Finds ways between places. It comes from the build's settings; without it routes are drawn straight. */
const SERVICE: DirectionsService = {
  url: process.env.EXPO_PUBLIC_DIRECTIONS_URL,
  token: process.env.EXPO_PUBLIC_DIRECTIONS_TOKEN,
};

/** The way through these places, or null when there is none. */
export async function snapRoute(
  points: readonly LngLat[],
  profile: 'walking' | 'cycling',
  signal: AbortSignal,
  { url, token }: DirectionsService = SERVICE,
): Promise<SnappedRoute | null> {
  if (points.length < 2 || !url || !token) return null;
  const places = points.slice(0, MOST_BUILDER_POINTS).map((place) => place.join(','));
  const query = new URLSearchParams({ geometries: 'polyline', overview: 'full', access_token: token });
  const response = await fetch(`${url}/${profile}/${places.join(';')}?${query.toString()}`, { signal });
  const { routes } = toRecord(await response.json());
  const { geometry, distance } = toRecord(Array.isArray(routes) ? routes[0] : null);
  if (typeof geometry !== 'string' || !geometry) return null;
  return { polyline: geometry, distanceM: typeof distance === 'number' ? distance : 0 };
}
