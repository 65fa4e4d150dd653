import type { BodySide } from '../../shared/src/body/muscles/bodyFrame.ts';
import type { Point, Polygon } from '../../shared/src/body/muscles/polygon.ts';

export type Figure = 'masculine' | 'feminine';

/** Where the drawn bodies go in the frame of 532 by 940 units that the app's body map uses. */
interface Placement {
  /** A point of the drawing, at the spine and at the base of the neck, and where it goes. */
  from: Point;
  to: Point;
  scale: Point;
}

export const PLACEMENTS: Record<Figure, Record<BodySide, Placement>> = {
  masculine: {
    front: { from: [364, 290], to: [266, 190], scale: [0.7, 0.69] },
    back: { from: [1083.7, 290], to: [225, 190], scale: [0.7, 0.69] },
  },
  feminine: {
    front: { from: [321, 265], to: [231.9, 175], scale: [0.64, 0.65] },
    back: { from: [1141, 265], to: [231.8, 175], scale: [0.65, 0.65] },
  },
};

export const place = (polygon: Polygon, { from, to, scale }: Placement): Polygon =>
  polygon.map(([x, y]) => [to[0] + (x - from[0]) * scale[0], to[1] + (y - from[1]) * scale[1]] as const);
