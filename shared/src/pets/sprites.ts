import { encodePng } from '../media/png.ts';
import { revuruBandHash } from '../steps/bandFor.ts';
import type { RevuruWardrobe } from './catalogue.ts';
import { CH, CW, FULL_W } from './geometry.ts';
import type { Facing } from './dress.ts';
import type { RevuruLook } from './look.ts';
import type { Pix } from './pix.ts';
import { renderFull } from './renderFull.ts';

/** Saved pictures are so many times as large as a pet. */
export const SPRITE_SCALE = 4;

/** As a pet walks along the steps path: always running, and with room for a companion. */
export function pathPix({ view: _view, ...look }: RevuruLook, wardrobe: RevuruWardrobe): Pix {
  return renderFull(look, wardrobe);
}

/** As the maker shows it: without the empty room of a companion that it doesn't have. */
export function stagePix(look: RevuruLook, wardrobe: RevuruWardrobe, facing?: Facing): Pix {
  const full = renderFull(look, wardrobe, facing);
  return look.equip.pet ? full : full.crop(FULL_W - CW, 0, CW, CH);
}

export function toPng(picture: Pix, scale = SPRITE_SCALE): Promise<Uint8Array<ArrayBuffer>> {
  const { w, h, data } = scale > 1 ? picture.scaled(scale) : picture;
  return encodePng({ pixels: new Uint8Array(data.buffer), width: w, height: h });
}

/** A short name for what lies at an address. */
export const hash = (text: string): string => revuruBandHash(text).toString(36);
