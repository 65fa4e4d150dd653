/*
 * Turns a packed catalogue into the wardrobe that dressing and look checks read. Pieces and
 * flavours become maps by id, their limb and body paints passing through the packers in paints.ts,
 * for the front art too.
 */
import type { Slot } from './geometry.ts';
import type { Described, Drawing, PackedArt, PackedCatalogue } from './packed.ts';
import { type BodyPaint, type LimbPaint, packBodyPaint, packLimbPaint } from './paints.ts';
import type { Scene } from './scenes.ts';

export type PieceArt = Drawing<LimbPaint, BodyPaint>;

export interface Piece extends Described {
  slot: Slot;
  art: PieceArt;
}
export interface Flavor extends Described {
  art: PieceArt;
}

export interface RevuruWardrobe {
  version: string;
  skinTones: readonly string[];
  items: ReadonlyMap<string, Piece>;
  flavors: ReadonlyMap<string, Flavor>;
  prices: ReadonlyMap<string, number>;
  scenes: readonly Scene[];
}

function unpackArt({ limbs, body, front, ...art }: PackedArt): PieceArt {
  // A missing `front` is read as empty, and the spreads below add no key for what is absent, so
  // art without paints gets none.
  const { body: frontBody, ...frontArt } = front ?? {};
  return {
    ...art,
    ...(limbs && { limbs: limbs.map(packLimbPaint) }),
    ...(body && { body: packBodyPaint(body) }),
    ...(front && { front: { ...frontArt, ...(frontBody && { body: packBodyPaint(frontBody) }) } }),
  };
}

/** The wardrobe as it is drawn and looked things up in. */
export function unpackCatalogue({
  version,
  skinTones,
  items,
  flavors,
  scenes = [],
}: PackedCatalogue): RevuruWardrobe {
  // A repeated id keeps its last entry. Prices take items first, so a flavour with an item's id
  // would replace its price.
  return {
    version,
    skinTones,
    items: new Map(items.map((item) => [item.id, { ...item, art: unpackArt(item.art) }])),
    flavors: new Map(flavors.map((flavor) => [flavor.id, { ...flavor, art: unpackArt(flavor.art ?? {}) }])),
    prices: new Map([...items, ...flavors].map(({ id, price }) => [id, price])),
    scenes,
  };
}
