import type { PackedCatalogue, PackedPiece } from '@corvanta/shared/src/games/pets/packed';
import { SLOTS, type Slot } from '@corvanta/shared/src/games/pets/geometry';
import { STARTER_CATALOGUE } from '@corvanta/shared/src/games/pets/starter.table';
import { FLAVORS } from './flavors.table.ts';
import { AURA } from './pieces/aura.table.ts';
import { BACK } from './pieces/back.table.ts';
import { BOTTOM } from './pieces/bottom.table.ts';
import { EARS } from './pieces/ears.table.ts';
import { EYEWEAR } from './pieces/eyewear.table.ts';
import { FACE } from './pieces/face.table.ts';
import { GLOVES } from './pieces/gloves.table.ts';
import { HAIR } from './pieces/hair.table.ts';
import { HEADBAND } from './pieces/headband.table.ts';
import { HEADWEAR } from './pieces/headwear.table.ts';
import { HELD } from './pieces/held.table.ts';
import { NECK } from './pieces/neck.table.ts';
import { PET } from './pieces/pet.table.ts';
import { SHOES } from './pieces/shoes.table.ts';
import { SOCKS } from './pieces/socks.table.ts';
import { TOP } from './pieces/top.table.ts';
import { WAIST } from './pieces/waist.table.ts';
import { SCENES } from './scenes.table.ts';

const PIECES: Readonly<Record<Slot, readonly PackedPiece[]>> = {
  hair: HAIR,
  headwear: HEADWEAR,
  headband: HEADBAND,
  eyewear: EYEWEAR,
  face: FACE,
  ears: EARS,
  neck: NECK,
  top: TOP,
  bottom: BOTTOM,
  waist: WAIST,
  back: BACK,
  shoes: SHOES,
  socks: SOCKS,
  gloves: GLOVES,
  held: HELD,
  pet: PET,
  aura: AURA,
};

/** All that pets can wear. Ids stay for good, since people's looks name them. */
export const CATALOGUE: PackedCatalogue = {
  ...STARTER_CATALOGUE,
  flavors: [...STARTER_CATALOGUE.flavors, ...FLAVORS],
  items: SLOTS.flatMap((slot) => [
    ...STARTER_CATALOGUE.items.filter((item) => item.slot === slot),
    ...PIECES[slot],
  ]),
  scenes: SCENES,
};
