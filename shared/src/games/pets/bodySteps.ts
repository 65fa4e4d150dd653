/*
 * Adds the pet's body, the paint on it and its face as drawing steps, and returns the masks that
 * keep other pieces off the face. The same face drawing serves for the picture and for the masks,
 * so both have the same shifts for the view. Masks are made when somebody first asks for them, and
 * then kept.
 */
import { FACE_SHIFT } from './artFor.ts';
import { stamp } from './art.ts';
import type { AddStep, DressedPet } from './dress.ts';
import { drawFace, type HiddenFeatures } from './face.ts';
import { BODY_ART, BODY_TONES, FRONT_BODY_ART } from './figure.table.ts';
import { AHEAD_DX, BH, BW, BX, BY, FACE, FACE_DROP, FRONT_FACE } from './geometry.ts';
import { chinOf, faceWindowOf, type Mask, socketsOf } from './masks.ts';
import { type BodyPaint, painter, type PaintKit } from './paints.ts';
import type { Pix } from './pix.ts';
import { pixelHex } from './ramps.ts';

/** What gives way to the face. */
export interface FaceMasks {
  /** Hair leaves the whole face free. */
  chin: () => Mask;
  /** Beards and the like leave the eyes free. */
  sockets: () => Mask;
  /** Hoods are cut open around the face. */
  window: () => Mask;
}

/** Colours the body where the paint says so. */
export function paintBody(picture: Pix, { paint }: BodyPaint, kit: PaintKit, dx = 0): void {
  // The tones are stored row by row, and 0 means that there is no body. dx moves the place where
  // the paint is read, not where it is drawn: with 6, what the paint has in column 20 appears in
  // column 14.
  for (let y = 0; y < BH; y += 1) {
    for (let x = 0; x < BW; x += 1) {
      const tone = BODY_TONES[y * BW + x] ?? 0;
      const color = tone >= 1 ? paint(x + dx, y, tone, kit) : kit.keep;
      if (color !== kit.keep) picture.set(BX + x, BY + y, color);
    }
  }
}

/** The body and its face. */
export function addBody(add: AddStep, pet: DressedPet): FaceMasks {
  const { look, view, facing, flavor, body, wornIn, isHidden } = pet;
  const isFront = view === 'stand';
  add('body', (picture) =>
    stamp(picture, isFront ? FRONT_BODY_ART : BODY_ART, BX, BY, { first: body, second: null }),
  );
  const topping = flavor.art.body;
  if (topping) {
    const kit = painter(flavor.inks.first, flavor.inks.second, body);
    add(topping.z, (picture) => paintBody(picture, topping, kit, isFront ? FACE_SHIFT : 0));
  }

  // Brows take the hair's third tone. Without hair they get no colour from here.
  const hairRamp = wornIn('hair')?.inks.first;
  const colors = { body, brow: hairRamp ? pixelHex(hairRamp[2]) : undefined };
  const shift = faceShift(pet);
  const dy = isFront || facing === 'ahead' ? FACE_DROP : 0;
  // Waits for the picture, so one function can draw onto the pet and also be handed to the mask
  // makers.
  const face = (hidden: HiddenFeatures) => (picture: Pix) =>
    drawFace(picture, look.face, colors, hidden, shift, dy);
  const hidden = {
    cheeks: isHidden('cheeks'),
    marks: isHidden('marks'),
    nose: isHidden('nose'),
    brows: isHidden('brows'),
    eyes: isHidden('eyes'),
    mouth: isHidden('mouth'),
  };
  add('face', face(hidden));
  // Cheeks and marks are left out of the first two masks, and for the sockets just the eyes
  // remain, even if a piece hides them. The window is made from the face as it is seen.
  return {
    chin: once(() => chinOf(face({ ...hidden, cheeks: true, marks: true }))),
    sockets: once(() => socketsOf(face({ cheeks: true, marks: true, nose: true, brows: true, mouth: true }))),
    window: once(() => faceWindowOf(face(hidden))),
  };
}

/** Faces are drawn for the running pet, and moved to where they are seen. */
function faceShift({ view, facing }: DressedPet) {
  if (view !== 'stand') return () => (facing === 'ahead' ? AHEAD_DX : 0);
  // From the front the eyes are further apart, so each side moves with its own eye. The columns
  // between them move by the plain shift.
  const [left, right] = [FACE.eyeL[0] + 5, FACE.eyeR[0]];
  return (column: number) => {
    if (column <= left) return FRONT_FACE.eyeL[0] - FACE.eyeL[0];
    return column >= right ? FRONT_FACE.eyeR[0] - FACE.eyeR[0] : -FACE_SHIFT;
  };
}

/**
 * Later calls get the same object, so nobody may change a mask that they were given. A result of
 * null or undefined would be made again each time.
 */
function once<Value>(make: () => Value): () => Value {
  let value: Value | undefined;
  return () => (value ??= make());
}
