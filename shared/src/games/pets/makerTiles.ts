import type { RevuruWardrobe } from './catalogue.ts';
import { FACE_STYLES } from './face.ts';
import type { FaceFeature } from './faceStyles.table.ts';
import { BH, BW, BX, BY, CH, CW, FULL_W, type Slot } from './geometry.ts';
import { type Dyed, type RevuruLook, STARTER } from './look.ts';
import { type Box, Pix } from './pix.ts';
import { packHex } from './ramps.ts';
import { renderFull } from './renderFull.ts';
import { drawScene } from './scenes.ts';

/** Something to choose for a pet. */
export type MakerTile =
  | { kind: 'flavor'; id: string }
  | { kind: 'face'; feature: FaceFeature; id: string }
  | { kind: 'item'; slot: Slot; id: string }
  /** Null is a place of one colour. */
  | { kind: 'scene'; id: string | null }
  | { kind: 'none'; slot: Slot };

export const tileKey = (tile: MakerTile) =>
  tile.kind === 'none' ? `none ${tile.slot}` : `${tile.kind} ${tile.id}`;

export const listItems = ({ items }: RevuruWardrobe, slots: readonly Slot[]): MakerTile[] =>
  [...items.values()]
    .filter(({ slot }) => slots.includes(slot))
    .map(({ id, slot }) => ({ kind: 'item', slot, id }));

export const listStyles = (feature: FaceFeature): MakerTile[] =>
  [...FACE_STYLES[feature]].map((id) => ({ kind: 'face', feature, id }));

export function isChosen(tile: MakerTile, { flavor, face, equip, scene }: RevuruLook): boolean {
  switch (tile.kind) {
    case 'flavor':
      return flavor.id === tile.id;
    case 'face':
      return face[tile.feature] === tile.id;
    case 'item':
      return equip[tile.slot]?.id === tile.id;
    case 'scene':
      return scene === tile.id;
    case 'none':
      return !equip[tile.slot];
  }
}

/** Colours stay with what they were chosen for. */
const dyed = (id: string, before: Dyed | undefined): Dyed =>
  before?.id === id ? before : { id, colors: [null, null] };

/** The look with what was chosen. Locked pieces can be tried on: they are paid when the look is saved. */
export function choose(tile: MakerTile, look: RevuruLook): RevuruLook {
  switch (tile.kind) {
    case 'flavor':
      return { ...look, flavor: dyed(tile.id, look.flavor) };
    case 'face':
      return { ...look, face: { ...look.face, [tile.feature]: tile.id } };
    case 'item':
      return { ...look, equip: { ...look.equip, [tile.slot]: dyed(tile.id, look.equip[tile.slot]) } };
    case 'scene':
      return { ...look, scene: tile.id };
    case 'none': {
      const { [tile.slot]: _taken, ...equip } = look.equip;
      return { ...look, equip };
    }
  }
}

const BARE: RevuruLook = { ...STARTER, equip: {}, view: 'stand' };
/** Around the face of a pet that is seen from the front. */
const FACE_BOX: Box = { x: BX + 6, y: BY + 9, w: 32, h: 32 };
const BODY_SIDE = 54;
const ON_HEAD: ReadonlySet<Slot> = new Set([
  'hair',
  'headwear',
  'headband',
  'eyewear',
  'face',
  'ears',
  'neck',
]);
/** Smaller things would be enlarged until nobody knew them. */
const LEAST_SIDE = 30;
/** Shirts with and without sleeves are equally large. */
const TOP_BOX: Box = { x: 12, y: 25, w: 72, h: 72 };
/** A part of a place in which it is known. */
const SCENE_BOX: Box = { x: 10, y: 24, w: 72, h: 72 };
const MARGIN = 3;

/** A piece close up, as it is worn. */
export function tilePix(tile: MakerTile, wardrobe: RevuruWardrobe): Pix {
  if (tile.kind === 'none') return new Pix(LEAST_SIDE, LEAST_SIDE);
  if (tile.kind === 'scene') {
    const scene = wardrobe.scenes.find(({ id }) => id === tile.id);
    return rounded(scene ? cropTo(drawScene(scene), SCENE_BOX) : plain(SCENE_BOX.w));
  }
  const full = renderFull(choose(tile, BARE), wardrobe);
  const pet = full.crop(FULL_W - CW, 0, CW, CH);
  if (tile.kind === 'face') return rounded(cropTo(pet, FACE_BOX));
  if (tile.kind === 'flavor') {
    const square = new Pix(BODY_SIDE, BODY_SIDE);
    square.blit(pet.crop(BX, BY, BW, BH), (BODY_SIDE - BW) / 2, 2);
    return square;
  }
  if (tile.slot === 'pet') return cropTo(full, squareAround(full.crop(0, 0, FULL_W - CW, CH).bbox()));
  if (tile.slot === 'aura') return cropTo(pet, { x: -3, y: 0, w: CH, h: CH });
  const part = changed(pet, bareIn(wardrobe));
  if (ON_HEAD.has(tile.slot)) {
    // Arms beside it would only be odd lines.
    for (const [x, y] of pet.drawn()) if ((x < BX || x >= BX + BW) && !part.has(x, y)) pet.set(x, y, 0);
  }
  return cropTo(pet, tile.slot === 'top' ? TOP_BOX : squareAround(part.bbox()));
}

function plain(side: number): Pix {
  const picture = new Pix(side, side);
  picture.data.fill(packHex('#7CC8F2'));
  return picture;
}

const CORNER = 6;

function rounded(picture: Pix): Pix {
  const { w, h } = picture;
  for (let y = 0; y < h; y += 1) {
    for (let x = 0; x < w; x += 1) {
      const dx = Math.max(CORNER - x - 0.5, x + 0.5 - (w - CORNER), 0);
      const dy = Math.max(CORNER - y - 0.5, y + 0.5 - (h - CORNER), 0);
      if (Math.hypot(dx, dy) > CORNER) picture.set(x, y, 0);
    }
  }
  return picture;
}

const bares = new WeakMap<RevuruWardrobe, Pix>();

/** The same for all tiles. */
function bareIn(wardrobe: RevuruWardrobe): Pix {
  const known = bares.get(wardrobe) ?? renderFull(BARE, wardrobe).crop(FULL_W - CW, 0, CW, CH);
  bares.set(wardrobe, known);
  return known;
}

const cropTo = (picture: Pix, { x, y, w, h }: Box) => picture.crop(x, y, w, h);

/** What one picture has and the other has not. */
function changed(picture: Pix, before: Pix): Pix {
  const part = new Pix(picture.w, picture.h);
  for (const [x, y, color] of picture.drawn()) if (before.get(x, y) !== color) part.set(x, y, color);
  return part;
}

function squareAround(box: Box | null): Box {
  if (!box) return { x: 0, y: 0, w: LEAST_SIDE, h: LEAST_SIDE };
  const side = Math.max(box.w, box.h, LEAST_SIDE - 2 * MARGIN) + 2 * MARGIN;
  return {
    x: Math.round(box.x + box.w / 2 - side / 2),
    y: Math.round(box.y + box.h / 2 - side / 2),
    w: side,
    h: side,
  };
}
