import { CH, CW } from '../geometry.ts';
import type { PaintKit } from '../paints.ts';
import { Pix } from '../pix.ts';
import { EFFECTS } from './effects.ts';

/** The finished pet with an effect behind and in front of it. An effect that isn't known here draws nothing. */
export function drawAura(name: string, picture: Pix, kit: PaintKit): Pix {
  const effect = EFFECTS.get(name);
  if (!effect) return picture;
  const [behind, front] = [new Pix(CW, CH), new Pix(CW, CH)];
  effect({
    ...kit,
    w: CW,
    h: CH,
    solid: (x, y) => picture.has(x, y),
    set: (x, y, color, isFront = false) => {
      if (color !== kit.keep) (isFront ? front : behind).set(x, y, color);
    },
  });
  behind.blit(picture);
  behind.blit(front);
  return behind;
}
