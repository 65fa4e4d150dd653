import { roundTo } from '../../units/numberText.ts';
import { downsamplePath } from './downsamplePath.ts';
import { decodePolyline } from './polyline.ts';

interface Box {
  width: number;
  height: number;
  /** Stays free at each side. */
  room: number;
}

/** More than these can't be told apart in a small drawing. */
const MOST_POINTS = 120;

/** A way's points in the middle of a box, as large as it allows, north at the top. */
export function toOutline(
  polyline: string | null | undefined,
  { width, height, room }: Box,
): { x: number; y: number }[] {
  const points = downsamplePath(decodePolyline(polyline?.trim()), MOST_POINTS);
  if (points.length < 2) return [];
  const latitudes = points.map(({ lat }) => lat);
  const [south, north] = [Math.min(...latitudes), Math.max(...latitudes)];
  const narrow = Math.cos(((south + north) * Math.PI) / 360);
  const places = points.map(({ lat, lng }) => ({ x: lng * narrow, y: north - lat }));
  const west = Math.min(...places.map(({ x }) => x));
  const [wide, high] = [Math.max(...places.map(({ x }) => x)) - west, north - south];
  const scale = Math.min((width - 2 * room) / (wide || 1e-9), (height - 2 * room) / (high || 1e-9));
  const [left, top] = [(width - wide * scale) / 2, (height - high * scale) / 2];
  return places.map(({ x, y }) => ({
    x: roundTo(left + (x - west) * scale, 1),
    y: roundTo(top + y * scale, 1),
  }));
}
