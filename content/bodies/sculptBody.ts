import type { Polygon } from '../../shared/src/body/muscles/polygon.ts';
import { fillPolygon } from './polygons.ts';
import { blur, inflate, overSample } from './relief.ts';

export interface BodyShapes {
  /** All that the body covers. */
  silhouette: readonly Polygon[];
  /** Each of these bulges by itself. */
  muscles: readonly Polygon[];
  /** Fine lines between these. */
  sections: readonly Polygon[];
  hair: readonly Polygon[];
  /** Raises and sinks the surface, such as a face. */
  carve?: (x: number, y: number) => number;
}

interface Size {
  width: number;
  height: number;
  /** Pixels for each unit of the shapes. */
  scale: number;
  left: number;
}

type Light = readonly [x: number, y: number, z: number, strength: number];

/** From the viewer's upper left, a weaker one from the right, and what the ground gives back. */
const LIGHTS: readonly Light[] = [
  [-0.55, -0.6, 0.58, 1.1],
  [0.85, -0.1, 0.4, 0.22],
  [0.05, 0.85, 0.35, 0.08],
];
const SKIN = [226, 211, 201] as const;
const HAIR = [120, 106, 98] as const;
const SHADE = [66, 52, 58] as const;

/** A body as light falls on it, as pixels with transparent ground. */
export function sculptBody(shapes: BodyShapes, { width, height, scale, left }: Size): Uint8Array {
  const count = width * height;
  const toPixels = (polygon: Polygon) => polygon.map(([x, y]) => [(x - left) * scale, y * scale] as const);
  const paint = <Pixels extends Float32Array | Uint8Array | Uint16Array>(
    pixels: Pixels,
    polygons: readonly Polygon[],
    value: (index: number) => number,
  ) => {
    polygons.forEach((polygon, index) => fillPolygon(pixels, width, toPixels(polygon), value(index)));
    return pixels;
  };
  const body = paint(new Uint16Array(count), shapes.silhouette, () => 1);
  const muscles = paint(new Uint16Array(count), shapes.muscles, (index) => index + 1);
  const sections = paint(new Uint16Array(count), shapes.sections, (index) => index + 1);
  const hair = blur(
    paint(new Float32Array(count), shapes.hair, () => 1),
    width,
    0.7 * scale,
  );

  const trunk = inflate(body, width, 58 * scale, 1200);
  const bulges = inflate(muscles, width, 11 * scale, 260);
  const fibres = inflate(sections, width, 6 * scale, 160);
  const soft = blur(bulges, width, 2.2 * scale);
  const softer = blur(bulges, width, 5 * scale);
  const fine = blur(fibres, width, 1.1 * scale);
  const relief = new Float32Array(count);
  for (let index = 0; index < count; index += 1) {
    const x = (index % width) / scale + left;
    const y = Math.floor(index / width) / scale;
    relief[index] =
      (trunk[index] ?? 0) * 0.9 +
      (soft[index] ?? 0) * 0.34 +
      (softer[index] ?? 0) * 0.5 +
      (fine[index] ?? 0) * 0.1 +
      (hair[index] ?? 0) * 2.4 * scale +
      (shapes.carve?.(x, y) ?? 0) * scale;
  }
  const surface = blur(relief, width, 0.8 * scale);
  const around = blur(surface, width, 7 * scale);
  const near = blur(surface, width, 2.5 * scale);

  const pixels = new Uint8Array(count * 4);
  for (let index = 0; index < count; index += 1) {
    if (!body[index]) continue;
    const at = (to: number) => surface[to] ?? 0;
    const slopeX = (at(index + 1) - at(index - 1)) / 2;
    const slopeY = (at(index + width) - at(index - width)) / 2;
    const length = Math.hypot(slopeX, slopeY, 1);
    const [nx, ny, nz] = [-slopeX / length, -slopeY / length, 1 / length];
    let light = 0.1 + 0.12 * (0.5 - ny / 2);
    for (const [lx, ly, lz, strength] of LIGHTS) {
      const facing = (nx * lx + ny * ly + nz * lz) / Math.hypot(lx, ly, lz);
      light += strength * Math.max(0, (facing + 0.18) / 1.18) ** 1.25;
    }
    const hollow =
      Math.max(0, (around[index] ?? 0) - at(index)) * 0.06 +
      Math.max(0, (near[index] ?? 0) - at(index)) * 0.2;
    light *= (0.62 + 0.38 * nz) * (1 - Math.min(0.6, hollow / scale));
    const half = Math.hypot(-0.42, -0.62, 1.66);
    const shine = Math.max(0, (nx * -0.42 + ny * -0.62 + nz * 1.66) / half) ** 38 * 0.13;
    const rim = (1 - nz) ** 3 * 0.2 * Math.max(0, 0.4 - ny);
    const isHair = Math.min(1, hair[index] ?? 0);
    for (let channel = 0; channel < 3; channel += 1) {
      const ground = (SKIN[channel] ?? 0) * (1 - isHair) + (HAIR[channel] ?? 0) * isHair;
      const dark = (SHADE[channel] ?? 0) * (isHair ? 0.55 : 1);
      const value = dark + (ground - dark) * Math.min(1.18, light) + 255 * (shine + rim);
      pixels[index * 4 + channel] = Math.max(0, Math.min(255, value));
    }
    pixels[index * 4 + 3] = 255;
  }
  return overSample(pixels, width);
}
