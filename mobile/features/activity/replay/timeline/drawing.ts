import { mixHex } from '@corvanta/shared/src/utils/colour/mixHex';
import type { LatLng } from '@corvanta/shared/src/activity/geo/routeGeometry';
import { type Camera, type Overview, toWorld, type WorldPlace, worldWidth } from './camera';

/** From the route's middle, in points of a picture that shows all of it. */
export type DrawnPoint = [x: number, y: number];

/** The way as it is drawn: in pieces of one colour each, so that its colours stay where they are while it grows. */
export interface Drawing {
  points: readonly DrawnPoint[];
  /** How many points lead through a piece. */
  pieceSize: number;
  /** One for each piece. */
  colors: readonly string[];
}

const MOST_PIECES = 72;

export function createProjection({ middle, zoom }: Overview): (place: WorldPlace) => DrawnPoint {
  const width = worldWidth(zoom);
  return ({ x, y }) => [toHundredths((x - middle.x) * width), toHundredths((y - middle.y) * width)];
}

const toHundredths = (value: number) => Math.round(value * 100) / 100;

export function toDrawing(line: readonly LatLng[], overview: Overview, colors: readonly string[]): Drawing {
  const project = createProjection(overview);
  const pieceSize = Math.max(1, Math.ceil((line.length - 1) / MOST_PIECES));
  const count = Math.max(1, Math.ceil((line.length - 1) / pieceSize));
  return {
    points: line.map((point) => project(toWorld(point))),
    pieceSize,
    colors: Array.from({ length: count }, (_none, piece) => colorAt(colors, piece / Math.max(1, count - 1))),
  };
}

function colorAt(colors: readonly string[], share: number): string {
  const place = share * (colors.length - 1);
  const start = colors[Math.floor(place)] ?? '';
  return mixHex(start, colors[Math.ceil(place)] ?? start, place % 1);
}

/** The piece on which the rider is. */
export const pieceAt = ({ colors, pieceSize }: Drawing, passed: number) =>
  Math.min(colors.length - 1, Math.floor(passed / pieceSize));

/** How much nearer than the whole route a camera is. */
export const nearnessOf = (camera: Camera, overview: Overview) => 2 ** (camera.zoom - overview.zoom);
