import { getRoutesQueryParamsSortEnum } from '@corvanta/shared/src/api/valueSets/getRoutesQueryParamsSortEnum.generated';
import { decodePolyline } from '@corvanta/shared/src/activity/geo/polyline';
import { haversineMeters, type LatLng } from '@corvanta/shared/src/activity/geo/routeGeometry';
import type { SavedRoute } from '@corvanta/shared/src/activity/routes/SavedRoute';
import { badInput, readChoice } from '../../api/input.ts';

const SORTS = Object.values(getRoutesQueryParamsSortEnum);

interface Way
  extends
    Pick<SavedRoute, 'name' | 'activityType' | 'polyline' | 'createdAt'>,
    Pick<SavedRoute, 'distanceMeters' | 'elevationGainMeters'>,
    Partial<Pick<SavedRoute, 'surface'>> {}

/** The routes or segments that a query asks for, in its order. What makes no sense is refused. */
export function findWays<Found extends Way>(
  ways: readonly Found[],
  value: unknown,
  countUses: (way: Found) => number,
): Found[] {
  const query = value as Record<string, unknown>;
  const sort = query.sort === undefined ? 'popular' : readChoice(query, 'sort', SORTS);
  const least = readNumber(query, 'minDistanceMeters') ?? 0;
  const most = readNumber(query, 'maxDistanceMeters') ?? Infinity;
  const found = ways.filter(
    ({ activityType, surface, distanceMeters }) =>
      (!query.activityType || activityType === query.activityType) &&
      (!query.surface || surface === query.surface) &&
      distanceMeters >= least &&
      distanceMeters < most,
  );
  const measure = sort === 'popular' ? (way: Found) => -countUses(way) : toMeasure(sort, query);
  return found
    .map((way) => ({ way, by: measure(way) }))
    .toSorted((a, b) => a.by - b.by || a.way.name.localeCompare(b.way.name))
    .map(({ way }) => way);
}

type Sort = Exclude<(typeof SORTS)[number], 'popular'>;

/** The smallest comes first. */
function toMeasure(sort: Sort, query: Record<string, unknown>): (way: Way) => number {
  switch (sort) {
    case 'newest':
      return ({ createdAt }) => -Date.parse(createdAt);
    case 'distance_asc':
      return ({ distanceMeters }) => distanceMeters;
    case 'distance_desc':
      return ({ distanceMeters }) => -distanceMeters;
    case 'elevation_desc':
      return ({ elevationGainMeters }) => -(elevationGainMeters ?? 0);
    case 'nearest': {
      const [lat, lng] = [readNumber(query, 'latitude'), readNumber(query, 'longitude')];
      if (lat === undefined || lng === undefined) throw badInput('latitude', 'and longitude are needed');
      const here: LatLng = { lat, lng };
      return ({ polyline }) =>
        Math.min(...decodePolyline(polyline).map((place) => haversineMeters(here, place)));
    }
  }
}

function readNumber(query: Record<string, unknown>, name: string): number | undefined {
  if (query[name] === undefined) return undefined;
  const value = Number(query[name] === '' ? Number.NaN : query[name]);
  if (!Number.isFinite(value)) throw badInput(name, 'must be a number');
  return value;
}
