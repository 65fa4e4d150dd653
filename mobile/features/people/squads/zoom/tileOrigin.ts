/** Where a tile lay in the window when it was pressed, and how it looked. */
export interface TileOrigin {
  x: number;
  y: number;
  width: number;
  height: number;
  radius: number;
  color: string;
}

let noted: { squadId: string; origin: TileOrigin } | null = null;

/** Remembers where a squad is opened from, for the page that is about to open. */
export function noteTileOrigin(squadId: string, origin: TileOrigin) {
  noted = { squadId, origin };
}

/** Pages that a link has opened come from nowhere. */
export function takeTileOrigin(squadId: string): TileOrigin | null {
  const origin = noted?.squadId === squadId ? noted.origin : null;
  noted = null;
  return origin;
}
