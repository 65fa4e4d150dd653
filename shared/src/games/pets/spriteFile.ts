import { encodePng } from '../../media/png.ts';
import { revuruBandHash } from '../../goals/steps/bandFor.ts';
import type { Pix } from './pix.ts';

/** Saved pictures are so many times as large as a pet. */
export const SPRITE_SCALE = 4;

export function toPng(picture: Pix, scale = SPRITE_SCALE): Promise<Uint8Array<ArrayBuffer>> {
  const { w, h, data } = scale > 1 ? picture.scaled(scale) : picture;
  return encodePng({ pixels: new Uint8Array(data.buffer), width: w, height: h });
}

/** A short name for what lies at an address. */
export const hash = (text: string): string => revuruBandHash(text).toString(36);
