import type { RevuruWardrobe } from './catalogue.ts';
import { CH, CW, FULL_W } from './geometry.ts';
import type { Facing } from './dress.ts';
import type { RevuruLook } from './look.ts';
import type { Pix } from './pix.ts';
import { renderFull } from './renderFull.ts';

/** As a pet walks along the steps path: always running, and with room for a companion. */
export function pathPix({ view: _view, ...look }: RevuruLook, wardrobe: RevuruWardrobe): Pix {
  return renderFull(look, wardrobe);
}

/** As the maker shows it: without the empty room of a companion that it doesn't have. */
export function stagePix(look: RevuruLook, wardrobe: RevuruWardrobe, facing?: Facing): Pix {
  const full = renderFull(look, wardrobe, facing);
  return look.equip.pet ? full : full.crop(FULL_W - CW, 0, CW, CH);
}
