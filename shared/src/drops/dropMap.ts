/** Points on a map, grouped where they would lie on top of each other. */
import { clamp } from '../utils/clamp.ts';

export interface MapPoint {
  latitude: number;
  longitude: number;
}

export interface DropCluster<Point extends MapPoint = MapPoint> extends MapPoint {
  key: string;
  count: number;
  points: Point[];
}

/** Corners as longitude and latitude. West of the south-west corner begins the other half of the world. */
export interface MapBounds {
  ne: readonly [number, number];
  sw: readonly [number, number];
}

export type CameraFrame =
  | { centerCoordinate: readonly [number, number]; zoomLevel: number }
  | { bounds: MapBounds & Record<string, unknown> };

export const MAX_SPLIT_ZOOM = 17;
export const LOCAL_ZOOM = 13;
export const SINGLE_PIN_ZOOM = 15;
const TRIM = 0.1;
const MIN_SPAN_DEG = 0.004;
const USUAL_ZOOM = 12;
const CELL_POINTS = 72;
const WORLD_POINTS = 512;
const WORLD_ZOOM = 1.2;

export function cellSizeDegrees(zoom: number): number {
  const level = Number.isFinite(zoom) ? Math.min(24, Math.max(0, zoom)) : USUAL_ZOOM;
  return (CELL_POINTS * 360) / (WORLD_POINTS * 2 ** level);
}

function isNear({ latitude, longitude }: MapPoint, { ne, sw }: MapBounds, margin: number): boolean {
  if (latitude < sw[1] - margin || latitude > ne[1] + margin) return false;
  const isEastOf = longitude >= sw[0] - margin;
  const isWestOf = longitude <= ne[0] + margin;
  return sw[0] <= ne[0] ? isEastOf && isWestOf : isEastOf || isWestOf;
}

/** The cells lie still, so that a point never changes its group while the map is only moved. */
export function clusterPoints<Point extends MapPoint>(
  points: readonly Point[],
  zoom: number,
  bounds?: MapBounds,
): DropCluster<Point>[] {
  const cell = cellSizeDegrees(zoom);
  const groups = new Map<string, Point[]>();
  for (const point of points) {
    if (bounds && !isNear(point, bounds, cell)) continue;
    const key = `${Math.floor(point.longitude / cell)}:${Math.floor(point.latitude / cell)}`;
    const group = groups.get(key);
    if (group) group.push(point);
    else groups.set(key, [point]);
  }
  return [...groups].map(([key, group]) => ({
    key,
    latitude: meanOf(group, 'latitude'),
    longitude: meanOf(group, 'longitude'),
    count: group.length,
    points: group,
  }));
}

function meanOf(points: readonly MapPoint[], axis: keyof MapPoint): number {
  let sum = 0;
  for (const point of points) sum += point[axis];
  return sum / points.length;
}

export const clusterBubbleSize = (count: number) =>
  Math.round(Math.min(56, 30 + 13 * Math.log10(Math.max(1, count))));

/** Where a group's bubble is drawn: as near to its middle as its cell allows, so that no bubble lies on another. */
export function bubblePlace({ key, count, latitude, longitude }: DropCluster, zoom: number): MapPoint {
  const cell = cellSizeDegrees(zoom);
  const [column = 0, row = 0] = key.split(':').map(Number);
  const radius = (clusterBubbleSize(count) / 2 / CELL_POINTS) * cell;
  // Maps stretch the degrees of latitude towards the poles.
  const height = radius * Math.cos((latitude * Math.PI) / 180);
  return {
    longitude: clamp(longitude, column * cell + radius, (column + 1) * cell - radius),
    latitude: clamp(latitude, row * cell + height, (row + 1) * cell - height),
  };
}

export const clusterBubbleText = (count: number) =>
  count > 999 ? `${Math.floor(count / 1000)}k+` : String(count);

export function percentile(ascending: readonly number[], share: number): number {
  const last = ascending.length - 1;
  return ascending[Math.min(last, Math.max(0, Math.round(share * last)))] ?? 0;
}

export const widen = (low: number, high: number, middle: number): readonly [number, number] =>
  high - low >= MIN_SPAN_DEG ? [low, high] : [middle - MIN_SPAN_DEG / 2, middle + MIN_SPAN_DEG / 2];

interface FrameOptions {
  points: readonly MapPoint[];
  userCenter?: readonly [number, number] | null;
  padding?: Record<string, unknown>;
}

/** Shows where the drops are, but for a few that are far away. */
export function frameCamera({ points, userCenter, padding }: FrameOptions): CameraFrame {
  const [only] = points;
  if (!only) {
    return userCenter
      ? { centerCoordinate: userCenter, zoomLevel: LOCAL_ZOOM }
      : { centerCoordinate: [0, 20], zoomLevel: WORLD_ZOOM };
  }
  if (points.length === 1) {
    return { centerCoordinate: [only.longitude, only.latitude], zoomLevel: SINGLE_PIN_ZOOM };
  }
  const frameAxis = (axis: keyof MapPoint) => {
    const values = points.map((point) => point[axis]).toSorted((a, b) => a - b);
    const middle = percentile(values, 0.5);
    const span = widen(percentile(values, TRIM), percentile(values, 1 - TRIM), middle);
    return { middle, span };
  };
  const latitudes = frameAxis('latitude');
  const longitudes = frameAxis('longitude');
  const [west, east] = longitudes.span;
  const [south, north] = latitudes.span;
  if (east - west > 180) {
    return { centerCoordinate: [longitudes.middle, latitudes.middle], zoomLevel: 1.5 };
  }
  return { bounds: { ne: [east, north], sw: [west, south], ...padding } };
}
