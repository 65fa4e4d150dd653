/** In points of the window. */
export interface ZoneRectangle {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

export const DELETE_ZONE_HEIGHT = 56;

/** What the page scrolls further during a drag, so that its last rows don't lie under the zone. */
export const DELETE_ZONE_ROOM = DELETE_ZONE_HEIGHT + 16;

/** A finger covers more than a point, and hides what it aims at. */
const HIT_MARGIN = 16;

export const isOverZone = (zone: ZoneRectangle | null, x: number, y: number): boolean =>
  zone !== null &&
  x >= zone.left - HIT_MARGIN &&
  x <= zone.right + HIT_MARGIN &&
  y >= zone.top - HIT_MARGIN &&
  y <= zone.bottom + HIT_MARGIN;
