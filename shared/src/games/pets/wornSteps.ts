/*
 * Turns worn pieces into drawing steps, each with the depth at which it belongs. Masks from the
 * body's steps keep pieces off the eyes and hair off the chin, and are asked for only when a step
 * is drawn. Hats and hair depend on each other: hair can lift the hat, and the hat cuts the hair.
 */
import { stamp } from './art.ts';
import { type FaceMasks, paintBody } from './bodySteps.ts';
import type { AddStep, DressedPet, WornPiece } from './dress.ts';
import { BY, CH, CW, type Slot, Z } from './geometry.ts';
import { hatCut, liftFor, tucked } from './masks.ts';
import { Pix } from './pix.ts';

/** Below this row hair shows beside every hat. */
const HAT_LIMIT = BY + 10;
/** Their pieces leave the eyes free. */
const SOCKET_SLOTS: ReadonlySet<Slot> = new Set(['face']);

/** All that is worn, apart from what colours limbs, hands and feet. */
export function addWorn(add: AddStep, pet: DressedPet, masks: FaceMasks): void {
  const { worn, wornIn, isHidden } = pet;
  const hat = wornIn('headwear');
  // Worked out once before the loop, since hat and hair must use the same lift whichever comes
  // first.
  const lift = hat ? liftFor(hat.art.layers ?? [], wornIn('hair')?.art.layers) : 0;
  for (const piece of worn) {
    const { slot } = piece.item;
    if (slot === 'hair') {
      if (!isHidden('hair')) addHair(add, pet, piece, masks, lift);
      continue;
    }
    if ((slot === 'headband' || slot === 'ears') && isHidden(slot)) continue;
    addPiece(add, piece, masks, slot === 'headwear' ? lift : 0);
    addHeld(add, piece, pet);
  }
}

function addPiece(
  add: AddStep,
  { item, art, inks, paint, paintDx }: WornPiece,
  masks: FaceMasks,
  lift: number,
) {
  // A function instead of a mask, as this runs while steps are still being gathered.
  const maskOf = art.eyeHoles ? masks.window : SOCKET_SLOTS.has(item.slot) ? masks.sockets : () => null;
  const { body, layers = [] } = art;
  if (body)
    add(body.z, (picture) => tucked(picture, maskOf(), (part) => paintBody(part, body, paint, paintDx)));
  for (const { z, at, art: text, map } of layers) {
    const draw = (picture: Pix) => stamp(picture, text, at[0], at[1] - lift, { ...inks, map });
    add(z, (picture) => tucked(picture, maskOf(), draw));
  }
}

/** Hair hangs behind the body and in front of it, and ends at the edge of a hat. */
function addHair(
  add: AddStep,
  { view, wornIn }: DressedPet,
  { art, inks }: WornPiece,
  { chin }: FaceMasks,
  lift: number,
) {
  const hat = wornIn('headwear');
  const shows = hat && hatCut({ id: hat.item.id, art: hat.art }, view, HAT_LIMIT);
  for (const { z, at, art: text, map } of art.layers ?? []) {
    const draw = (picture: Pix) => {
      // Hair gets a picture of its own, so that the hat's cut removes hair only and not what is
      // already drawn beneath.
      const whole = new Pix(CW, CH);
      stamp(whole, text, at[0], at[1], { ...inks, map });
      // The hat is drawn higher by the lift, so the cut is asked in its unlifted rows: with a lift
      // of 3, hair at row 37 is checked against row 40.
      for (const [x, y, color] of whole.drawn()) if (!shows || shows(x, y + lift)) picture.set(x, y, color);
    };
    // The copy behind the body needs no chin mask.
    if (z === 'hair') add('hairBack', draw);
    add(z, z === 'hair' ? (picture) => tucked(picture, chin(), draw) : draw);
  }
}

function addHeld(add: AddStep, { art, inks }: WornPiece, { pose }: DressedPet) {
  const { held } = art;
  if (!held) return;
  const [x, y] = pose.hands[held.hand];
  const near = held.under ? Z.heldUnder : Z.heldNear;
  const far = held.under ? Z.handFar - 1 : Z.heldFar;
  // Moves the art so that its grip lies on the hand: a hand at 60.4 and a grip at 5 put the left
  // edge at 55.
  const [left, top] = [Math.round(x) - held.grip[0], Math.round(y) - held.grip[1]];
  add(held.hand === 'near' ? near : far, (picture) =>
    stamp(picture, held.art, left, top, { ...inks, map: held.map }),
  );
}
