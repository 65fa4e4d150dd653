/*
 * Adds the drawing of arms, legs, hands and feet to the steps of a picture, each at its depth.
 * Nothing is painted while adding: the closures run when the steps are drawn from back to front.
 * Limbs take the pet's own tones first, and then the paint rules of worn pieces go over them.
 */
import { flipped, INK, type Inks, rows, stamp, widthOf } from './art.ts';
import type { AddStep, DressedPet } from './dress.ts';
import { FOOT, type RevuruPose } from './figure.table.ts';
import type { DepthKey } from './geometry.ts';
import { LIMB_PIXELS } from './limbs.ts';
import type { LimbName } from './packed.ts';
import { Pix } from './pix.ts';
import { rampOf } from './ramps.ts';
import { tilt } from './tilt.ts';

/** Arms and legs with what colours them, hands and feet. */
export function addLimbs(add: AddStep, pet: DressedPet): void {
  // Both legs share a depth, so their order here is what puts the near leg over the far one.
  const limbs: [LimbName, DepthKey][] = [
    ['armFar', 'armFar'],
    ['legFar', 'legs'],
    ['legNear', 'legs'],
    ['armNear', 'armNear'],
  ];
  for (const [name, depth] of limbs) add(depth, (picture) => drawLimb(picture, name, pet));
  addHand(add, 'far', pet);
  addHand(add, 'near', pet);
  const shoes = pet.wornIn('shoes');
  const shoe = shoes?.art.shoe;
  // Worn shoes without shoe art leave the bare foot in the colour of the limbs.
  const inks: Inks = shoes && shoe ? { ...shoes.inks, map: shoe.map } : { first: pet.limbs, second: null };
  add('shoes', (picture) => drawFeet(picture, shoe?.art ?? FOOT, inks, pet.pose));
}

function drawLimb(picture: Pix, name: LimbName, { view, worn, limbs }: DressedPet): void {
  // Rules follow the order of the slots. Where two paint the same pixel, the later piece wins.
  const rules = worn.flatMap(({ art, paint }) =>
    (art.limbs ?? []).filter((rule) => rule.limbs.includes(name)).map((rule) => ({ rule, kit: paint })),
  );
  const pixels = LIMB_PIXELS[view][name];
  let isSleeved = false;
  pixels.forEach((pixel, index) => {
    const { x, y, tone, ink, seam } = pixel;
    // A seam pixel is left as it is until a rule colours it, so what was drawn beneath shows
    // through.
    if (!seam) picture.set(x, y, ink ? INK : (limbs[tone - 1] ?? INK));
    if (ink) return;
    for (const { rule, kit } of rules) {
      const color = rule.paint(pixel, index, name, view, kit);
      if (color === kit.keep) continue;
      picture.set(x, y, color);
      isSleeved ||= seam;
    }
  });
  // A bare arm grows out of the body; a sleeve has an edge there.
  if (!isSleeved) return;
  // Tone 0 marks seam pixels that stay undrawn even with a sleeve.
  for (const { x, y, ink, seam, tone } of pixels) if (ink && seam && tone) picture.set(x, y, INK);
}

function addHand(add: AddStep, side: 'near' | 'far', { look, pose, worn, isHidden }: DressedPet): void {
  const depth = side === 'near' ? 'handNear' : 'handFar';
  // The first worn piece with hand art replaces the mitts, and is drawn even if mitts are hidden.
  const gloves = worn.find(({ art }) => art.hands);
  const hands = gloves?.art.hands;
  if (gloves && hands) {
    const lines = rows(hands[side]);
    const [x, y] = pose.hands[side];
    const at = [Math.round(x - widthOf(lines) / 2), Math.round(y - lines.length / 2)] as const;
    add(depth, (picture) => stamp(picture, hands[side], ...at, { ...gloves.inks, map: hands.map }));
  } else if (!isHidden('mitts')) {
    const { art, at } = pose.mitts[side];
    add(depth, (picture) => stamp(picture, art, ...at, { first: rampOf(look.mitts), second: null }));
  }
}

function drawFeet(picture: Pix, art: string, inks: Inks, { back, sole }: RevuruPose): void {
  const lines = rows(art);
  const width = widthOf(lines);
  // A pushing foot is drawn on a picture of its own, since it is tilted as a whole and then laid
  // with its pivot on the ankle.
  if (back.kind === 'push') {
    const foot = new Pix(width, lines.length);
    stamp(foot, art, 0, 0, inks);
    const { picture: turned, pivot } = tilt(foot, back.angle, back.opening);
    picture.blit(turned, Math.round(back.ankle[0]) - pivot[0], Math.round(back.ankle[1]) - pivot[1]);
  } else {
    // The heel is the lower right corner of the flipped foot: 10 wide with the heel at column 40,
    // it starts at 31.
    stamp(picture, flipped(art), back.heel[0] - width + 1, back.heel[1] - lines.length + 1, inks);
  }
  stamp(picture, art, sole[0], sole[1] - lines.length + 1, inks);
}
