/*
 * Puts the picture of a look together from two parts: a companion at the left and the pet in the
 * columns right of it. For the pet, limbs, body and worn pieces first hand in their drawing steps,
 * which are then drawn on one picture. An aura comes last, as it is made from the finished pet.
 */
import { rows, stamp, widthOf } from './art.ts';
import { drawAura } from './aura/drawAura.ts';
import { addBody } from './bodySteps.ts';
import type { Piece, RevuruWardrobe } from './catalogue.ts';
import { createSteps, dress, type Facing, inksOf } from './dress.ts';
import { CH, CW, FULL_W, GROUND } from './geometry.ts';
import { addLimbs } from './limbSteps.ts';
import type { RevuruLook } from './look.ts';
import type { Dyes } from './packed.ts';
import { Pix } from './pix.ts';
import { addWorn } from './wornSteps.ts';

const PET_W = FULL_W - CW;
const PET_H = 48;

/** The pet, and to its left the companion that walks with it. */
export function renderFull(look: RevuruLook, wardrobe: RevuruWardrobe, facing: Facing = 'side'): Pix {
  const full = new Pix(FULL_W, CH);
  const companion = look.equip.pet;
  // An id that the wardrobe doesn't have leaves the room at the left empty.
  const pet = companion && wardrobe.items.get(companion.id);
  if (pet) full.blit(renderPet(pet, companion.colors), 0, GROUND - PET_H);
  full.blit(renderRevuru(look, wardrobe, facing), FULL_W - CW, 0);
  return full;
}

/** A companion, which stands on the lowest row. */
export function renderPet(pet: Piece, dyes: Dyes): Pix {
  const picture = new Pix(PET_W, PET_H);
  const { art = '', map } = pet.art.pet ?? {};
  const lines = rows(art);
  const left = Math.floor((PET_W - widthOf(lines)) / 2);
  // Art of three rows starts at row 45 of 48, so that its last row is the lowest.
  stamp(picture, art, left, PET_H - lines.length, { ...inksOf(pet, dyes), map });
  return picture;
}

function renderRevuru(look: RevuruLook, wardrobe: RevuruWardrobe, facing: Facing): Pix {
  const pet = dress(look, wardrobe, facing);
  const { add, drawOn } = createSteps();
  addLimbs(add, pet);
  // The body's steps are added first, because they give the masks that worn pieces need.
  addWorn(add, pet, addBody(add, pet));
  const picture = new Pix(CW, CH);
  drawOn(picture);
  const aura = pet.wornIn('aura');
  return aura?.art.aura ? drawAura(aura.art.aura, picture, aura.paint) : picture;
}
