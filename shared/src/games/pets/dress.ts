import { artFor } from './artFor.ts';
import type { Inks } from './art.ts';
import type { Flavor, Piece, PieceArt, RevuruWardrobe } from './catalogue.ts';
import { POSES, type RevuruPose } from './figure.table.ts';
import { type Slot, SLOTS, Z } from './geometry.ts';
import type { RevuruLook } from './look.ts';
import type { Dyes, Hideable, Layer, View } from './packed.ts';
import { painter, type PaintKit } from './paints.ts';
import type { Pix } from './pix.ts';
import { type Ramp, rampOf } from './ramps.ts';

/** Ahead: the pet looks where it runs. */
export type Facing = 'side' | 'ahead';

export interface WornPiece {
  item: Piece;
  /** As it is in this view. */
  art: PieceArt;
  inks: Inks;
  paint: PaintKit;
  paintDx: number;
}

/** A look with all that is needed to draw it. */
export interface DressedPet {
  look: RevuruLook;
  view: View;
  facing: Facing;
  pose: RevuruPose;
  flavor: { art: PieceArt; inks: Inks };
  body: Ramp;
  limbs: Ramp;
  worn: readonly WornPiece[];
  wornIn: (slot: Slot) => WornPiece | undefined;
  isHidden: (part: Hideable) => boolean;
}

type Draw = (picture: Pix) => void;
/** Says what is drawn at a depth. What is added first is drawn first among equals. */
export type AddStep = (z: Layer['z'], draw: Draw) => void;

const BODY_COLOR = '#F4EFE6';

/** The inks of something that has been dyed, or has its own colours. */
export function inksOf({ colors: own }: Pick<Flavor, 'colors'>, dyes: Dyes): Inks {
  const [first, second] = [dyes[0] ?? own[0], dyes[1] ?? own[1]];
  return { first: first ? rampOf(first) : null, second: second ? rampOf(second) : null };
}

export function dress(look: RevuruLook, wardrobe: RevuruWardrobe, facing: Facing): DressedPet {
  const view = look.view ?? 'run';
  const flavor = wardrobe.flavors.get(look.flavor.id) ?? wardrobe.flavors.get('classic');
  if (!flavor) throw new Error('A wardrobe needs the flavour "classic".');
  const flavorInks = inksOf(flavor, look.flavor.colors);
  const body = flavorInks.first ?? rampOf(BODY_COLOR);
  const worn = SLOTS.flatMap((slot): WornPiece[] => {
    const dyed = look.equip[slot];
    const item = dyed && wardrobe.items.get(dyed.id);
    if (!item || slot === 'pet') return [];
    const inks = inksOf(item, dyed.colors);
    const paint = painter(inks.first, inks.second, body);
    return [{ item, inks, paint, ...artFor(item, { facing, view }) }];
  });
  const hidden = new Set(worn.flatMap(({ art }) => art.hides ?? []));
  return {
    look,
    view,
    facing,
    pose: POSES[view],
    flavor: { art: flavor.art, inks: flavorInks },
    body,
    limbs: look.limbs ? rampOf(look.limbs) : body,
    worn,
    wornIn: (slot) => worn.find(({ item }) => item.slot === slot),
    isHidden: (part) => hidden.has(part),
  };
}

/** Gathers what is to be drawn, and draws it from the back to the front. */
export function createSteps(): { add: AddStep; drawOn: Draw } {
  const steps: { depth: number; draw: Draw }[] = [];
  return {
    add: (z, draw) => steps.push({ depth: typeof z === 'number' ? z : Z[z], draw }),
    drawOn: (picture) => {
      for (const { draw } of steps.toSorted((a, b) => a.depth - b.depth)) draw(picture);
    },
  };
}
