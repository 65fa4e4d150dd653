import { HEADS } from './heads.ts';
import type { BodySide } from '../../shared/src/body/muscles/bodyFrame.ts';
import type { Figure } from './placement.ts';

/** A hill, or with a negative height a hollow: its middle, its reach and its height, in parts of the head. */
type Hill = readonly [x: number, y: number, reachX: number, reachY: number, height: number];

/** Both halves of a face; `x` goes from the nose to the ear. */
const FACE: readonly Hill[] = [
  [0.4, 0.5, 0.22, 0.045, -3.8], // eyes
  [0.41, 0.503, 0.13, 0.026, 3.2],
  [0.46, 0.437, 0.28, 0.03, 1.7], // brows
  [0, 0.55, 0.09, 0.1, 3.6], // nose
  [0, 0.64, 0.13, 0.03, 4],
  [0.17, 0.648, 0.07, 0.022, 2.2],
  [0, 0.695, 0.2, 0.02, -1.2],
  [0.58, 0.6, 0.22, 0.07, 2.2], // cheeks
  [0.1, 0.745, 0.17, 0.016, 1.6], // lips
  [0, 0.763, 0.27, 0.007, -2.4],
  [0, 0.784, 0.19, 0.018, 2.2],
  [0, 0.83, 0.22, 0.02, -1.4],
  [0, 0.915, 0.24, 0.055, 2], // chin
];

/** A woman's chest, in units from the spine. */
const BREAST = { across: 33, y: 272, reach: 27, height: 8 };

/** Gives the height of a face, and of what muscles don't shape, over the round of a body. */
export function carveBody(figure: Figure, side: BodySide) {
  if (side === 'back') return undefined;
  const { x: middle, top, chin, half } = HEADS[figure][side];
  return (x: number, y: number) => {
    const across = Math.abs(x - middle) / half;
    const down = (y - top) / (chin - top);
    if (figure === 'feminine' && y > 200 && y < 340) return breastAt(Math.abs(x - middle), y);
    if (across > 1.2 || down < 0 || down > 1.1) return 0;
    let height = 0;
    for (const [hillX, hillY, reachX, reachY, rise] of FACE)
      height += rise * Math.exp(-(((across - hillX) / reachX) ** 2) - ((down - hillY) / reachY) ** 2);
    return height * (figure === 'feminine' ? 0.55 : 0.7);
  };
}

/** Rises slowly from above and falls steeply below. */
function breastAt(across: number, y: number) {
  const down = y - BREAST.y;
  const distance = Math.hypot(across - BREAST.across, down * (down > 0 ? 1.35 : 0.72)) / BREAST.reach;
  return BREAST.height * Math.exp(-(distance ** 3));
}
