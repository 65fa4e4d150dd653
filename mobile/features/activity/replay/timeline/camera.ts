import type { LngLat } from '@corvanta/shared/src/activity/geo/geoJson';
import type { LatLng } from '@corvanta/shared/src/activity/geo/routeGeometry';
import type { MapPadding } from '#/platform/map/mapModel';

/** A place on the flat map of the world, whose width is 1. */
export interface WorldPlace {
  x: number;
  y: number;
}

export function toWorld({ lat, lng }: LatLng): WorldPlace {
  const sine = Math.sin((lat * Math.PI) / 180);
  return { x: (lng + 180) / 360, y: 0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI) };
}

export const toPlace = ({ x, y }: WorldPlace): LngLat => [
  x * 360 - 180,
  (Math.atan(Math.sinh(Math.PI * (1 - 2 * y))) * 180) / Math.PI,
];

/** As wide as the whole world is at zoom 0. */
const WORLD_POINTS = 512;
export const worldWidth = (zoom: number) => WORLD_POINTS * 2 ** zoom;

export interface CameraBounds {
  ne: LngLat;
  sw: LngLat;
  paddingTop: number;
  paddingBottom: number;
  paddingLeft: number;
  paddingRight: number;
}

/** What has to be seen of a route, beside what stands over the map. */
export function routeBounds(places: readonly LngLat[]): CameraBounds | null {
  if (places.length < 2) return null;
  const [longitudes, latitudes] = [places.map(([lng]) => lng), places.map(([, lat]) => lat)];
  const most = (values: number[]) => values.reduce((a, b) => Math.max(a, b));
  const least = (values: number[]) => values.reduce((a, b) => Math.min(a, b));
  return {
    ne: [most(longitudes), most(latitudes)],
    sw: [least(longitudes), least(latitudes)],
    paddingTop: 120,
    paddingBottom: 320,
    paddingLeft: 56,
    paddingRight: 56,
  };
}

/** From where the whole route is seen. */
export interface Overview {
  middle: WorldPlace;
  zoom: number;
  /** How far the middle of the free part lies above that of the picture, in points. */
  lift: number;
}

/** About 200 metres fill the picture: a shorter way isn't blown up. */
const CLOSEST = 17;
const LEAST_ROOM = 80;

export function overviewOf(
  { ne, sw }: Pick<CameraBounds, 'ne' | 'sw'>,
  size: { width: number; height: number },
  { top, right, bottom, left }: MapPadding,
): Overview {
  const [start, end] = [sw, ne].map(([lng, lat]) => toWorld({ lat, lng })) as [WorldPlace, WorldPlace];
  const room = {
    x: Math.max(LEAST_ROOM, size.width - left - right),
    y: Math.max(LEAST_ROOM, size.height - top - bottom),
  };
  const scale = Math.min(room.x / (end.x - start.x), room.y / (start.y - end.y));
  return {
    middle: { x: (start.x + end.x) / 2, y: (start.y + end.y) / 2 },
    zoom: Math.min(CLOSEST, Math.log2(scale / WORLD_POINTS)),
    lift: (bottom - top) / 2,
  };
}

/** By half as near again as the overview. */
const NEARER = 0.6;
/** The picture moves less than the rider, who so seems to move in it. */
const FOLLOWING = 0.5;

/** The middle of the picture, and its zoom. */
export type Camera = WorldPlace & { zoom: number };

/** Between the whole route (0) and the surroundings of a place on it (1). */
export function cameraAt({ middle, zoom, lift }: Overview, place: WorldPlace, closeness: number): Camera {
  const near = zoom + Math.min(NEARER, Math.max(0, CLOSEST - zoom)) * closeness;
  const share = FOLLOWING * closeness;
  return {
    x: middle.x + (place.x - middle.x) * share,
    y: middle.y + (place.y - middle.y) * share + lift / worldWidth(near),
    zoom: near,
  };
}
