import { zlibSync } from 'fflate';
import { joinPng } from '../../media/png.ts';
import type { Pix } from './pix.ts';
import { unpack } from './ramps.ts';
import { toPng } from './spriteFile.ts';

const MOST_COLORS = 256;

/**
 * An enlarged picture for the screen, which is there at once: phones take a second for a million pixels of four bytes.
 * Here a pixel is the number of its colour, and the rows that repeat one are empty.
 */
export async function toScreenPng(picture: Pix, scale: number): Promise<Uint8Array> {
  const { w, h, data } = picture;
  const colors = [...new Set(data)];
  if (colors.length > MOST_COLORS) return toPng(picture, scale);
  const numbers = new Map(colors.map((color, number) => [color, number]));
  const length = w * scale + 1;
  const lines = new Uint8Array(length * h * scale);
  for (let y = 0; y < h; y += 1) {
    const start = y * scale * length;
    for (let x = 0; x < w; x += 1) {
      const from = start + 1 + x * scale;
      lines.fill(numbers.get(data[y * w + x] ?? 0) ?? 0, from, from + scale);
    }
    // "As the row above."
    for (let copy = 1; copy < scale; copy += 1) lines[start + copy * length] = 2;
  }
  const head = new Uint8Array(13);
  const view = new DataView(head.buffer);
  view.setUint32(0, w * scale);
  view.setUint32(4, h * scale);
  head.set([8, 3, 0, 0, 0], 8);
  return joinPng({
    IHDR: head,
    PLTE: Uint8Array.from(colors.flatMap((color) => unpack(color).slice(0, 3))),
    tRNS: Uint8Array.from(colors, (color) => color >>> 24),
    IDAT: zlibSync(lines, { level: 1 }),
  });
}
