import { type ColorMap, stamp } from './art.ts';
import type { Point } from './geometry.ts';
import { Pix } from './pix.ts';
import { packHex } from './ramps.ts';

/** A place in which a pet is shown: stripes of colour from top to bottom, with things on them. */
export interface Scene {
  id: string;
  name: string;
  map: ColorMap;
  bands: readonly (readonly [height: number, color: string])[];
  props: readonly { at: Point; art: string }[];
}

/** Wider than a pet, so that it reaches to the edges of a stage. The ground is where it is for pets, too. */
export const SCENE_WIDTH = 200;

export function drawScene({ map, bands, props }: Scene): Pix {
  const picture = new Pix(
    SCENE_WIDTH,
    bands.reduce((sum, [height]) => sum + height, 0),
  );
  let row = 0;
  for (const [height, color] of bands) {
    picture.data.fill(packHex(map[color] ?? ''), row * SCENE_WIDTH, (row + height) * SCENE_WIDTH);
    row += height;
  }
  for (const { art, at } of props) stamp(picture, art, at[0], at[1], { first: null, second: null, map });
  return picture;
}
