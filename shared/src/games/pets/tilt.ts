/*
 * Turns pixel art by any angle without mixing colours. The picture is first made eight times as
 * large in three doublings, which smooth its slants, and then each pixel of the result picks one
 * from the large picture.
 */
import type { Point } from './geometry.ts';
import { Pix } from './pix.ts';

/** Twice as large, with its slants kept smooth. */
function doubled(picture: Pix): Pix {
  const large = new Pix(picture.w * 2, picture.h * 2);
  for (let y = 0; y < picture.h; y += 1) {
    for (let x = 0; x < picture.w; x += 1) {
      const own = picture.get(x, y);
      const [up, left] = [picture.get(x, y - 1), picture.get(x - 1, y)];
      const [right, down] = [picture.get(x + 1, y), picture.get(x, y + 1)];
      // A corner takes its neighbours' colour only where a slant passes. On straight edges and
      // thin lines the pixel stays whole.
      const isFlat = up === down || left === right;
      large.set(x * 2, y * 2, !isFlat && left === up ? left : own);
      large.set(x * 2 + 1, y * 2, !isFlat && up === right ? right : own);
      large.set(x * 2, y * 2 + 1, !isFlat && left === down ? left : own);
      large.set(x * 2 + 1, y * 2 + 1, !isFlat && down === right ? right : own);
    }
  }
  return large;
}

/** Turns a small picture clockwise around one of its places. Gives also where that place went. */
export function tilt(picture: Pix, degrees: number, pivot: Point): { picture: Pix; pivot: Point } {
  const large = doubled(doubled(doubled(picture)));
  // The diagonal is the farthest that a place can be from a pivot inside the picture, so nothing
  // is cut off.
  const reach = Math.ceil(Math.hypot(picture.w, picture.h));
  const turned = new Pix(reach * 2 + 1, reach * 2 + 1);
  const angle = (degrees * Math.PI) / 180;
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
  for (let y = 0; y < turned.h; y += 1) {
    for (let x = 0; x < turned.w; x += 1) {
      const [dx, dy] = [x - reach, y - reach];
      // This goes backwards, from the result to its source, so no holes appear. At 90 degrees the
      // place below the pivot reads the one to its right.
      const fromX = pivot[0] + 0.5 + dx * cos + dy * sin;
      const fromY = pivot[1] + 0.5 - dx * sin + dy * cos;
      turned.set(x, y, large.get(Math.floor(fromX * 8), Math.floor(fromY * 8)));
    }
  }
  return { picture: turned, pivot: [reach, reach] };
}
