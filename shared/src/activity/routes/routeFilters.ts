/*
 * Holds the choices by which a list of routes is narrowed and sorted, together with the words for
 * a route's surface and source. The lists are plain data in the order given here, and the
 * functions below only look phrases up in them. Both lookups give null for a value without a
 * phrase, so callers have to be ready to leave the label out.
 */
import type { FitnessActivityTypeEnum } from '../../api/valueSets/fitnessActivityTypeEnum.generated.ts';
import type { GetRoutesQueryParamsSortEnum } from '../../api/valueSets/getRoutesQueryParamsSortEnum.generated.ts';
import type { RouteSourceTypeEnum } from '../../api/valueSets/routeSourceTypeEnum.generated.ts';
import type { RouteSurfaceEnum } from '../../api/valueSets/routeSurfaceEnum.generated.ts';
import { type Phrase, phrase } from '../../localization/phrase.ts';

/** What a list of routes can be narrowed by. A choice without a value leaves everything in. */
interface Choice<Value> {
  label: Phrase;
  value?: Value;
}

export const ACTIVITY_CHIPS: readonly Choice<FitnessActivityTypeEnum>[] = [
  { label: phrase('All') },
  { label: phrase('Run'), value: 'RUN' },
  { label: phrase('Ride'), value: 'CYCLE' },
  { label: phrase('Hike'), value: 'HIKE' },
  { label: phrase('Walk'), value: 'WALK' },
];

/**
 * surfaceLabel searches this list too, so rewording or removing a chip also changes what routes
 * with that surface are called.
 */
export const SURFACE_CHIPS: readonly Choice<RouteSurfaceEnum>[] = [
  { label: phrase('Any') },
  { label: phrase('Road'), value: 'ROAD' },
  { label: phrase('Trail'), value: 'TRAIL' },
  { label: phrase('Mixed'), value: 'MIXED' },
  { label: phrase('Track'), value: 'TRACK' },
];

/**
 * Required makes the value compulsory here: unlike a filter, a sort order has no choice that
 * leaves it open.
 */
export const SORT_CHIPS: readonly Required<Choice<GetRoutesQueryParamsSortEnum>>[] = [
  { label: phrase('Popular'), value: 'popular' },
  { label: phrase('Nearest'), value: 'nearest' },
  { label: phrase('Longest'), value: 'distance_desc' },
  { label: phrase('Hilliest'), value: 'elevation_desc' },
  { label: phrase('Newest'), value: 'newest' },
];

/**
 * A bound that is absent leaves its side open, and a bucket with neither takes any distance.
 */
interface DistanceBucket {
  key: string;
  metric: Phrase;
  imperial: Phrase;
  /** Metres. They are the same whatever people measure in. */
  min?: number;
  max?: number;
}

/**
 * Neighbours share a bound, so no distance falls between two of them. The miles are rounded from
 * the same metres: 10,000 metres are about 6.2 miles and read as 6.
 */
export const DISTANCE_BUCKETS: readonly DistanceBucket[] = [
  { key: 'any', metric: phrase('Any'), imperial: phrase('Any') },
  { key: 's', metric: phrase('< 5 km'), imperial: phrase('< 3 mi'), max: 5000 },
  { key: 'm', metric: phrase('5–10 km'), imperial: phrase('3–6 mi'), min: 5000, max: 10_000 },
  { key: 'l', metric: phrase('10–21 km'), imperial: phrase('6–13 mi'), min: 10_000, max: 21_000 },
  { key: 'xl', metric: phrase('21+ km'), imperial: phrase('13+ mi'), min: 21_000 },
];

export const distanceBucketLabel = ({ imperial, metric }: DistanceBucket, isImperial: boolean): Phrase =>
  isImperial ? imperial : metric;

/** Null where nobody has told. */
export const surfaceLabel = (surface: RouteSurfaceEnum): Phrase | null =>
  SURFACE_CHIPS.find(({ value }) => value === surface)?.label ?? null;

/**
 * Partial, so that a source may go without a phrase; sourceTypeLabel then gives null.
 */
const SOURCES: Partial<Record<RouteSourceTypeEnum, Phrase>> = {
  ACTIVITY: phrase('From activity'),
  GPX: phrase('GPX import'),
  BUILDER: phrase('Map builder'),
  GENERATED: phrase('Planned by Ziv'),
};

export const sourceTypeLabel = (source: RouteSourceTypeEnum): Phrase | null => SOURCES[source] ?? null;
