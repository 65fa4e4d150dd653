/*
 * Lists the movements that are drawn from the front, each with two poses and, where needed, a
 * function that draws what is held. That function gets the finished body, so cables, weights and
 * rope follow the hands. Poses only tell the right side; the left is mirrored from it.
 */
import { COLOURS } from './colours.ts';
import type { FrontBody, FrontPose } from './frontBody.ts';
import type { Point } from './geometry.ts';
import { circle, line } from './shapes.ts';

/** A movement that only shows from the front. */
export interface FrontScene {
  from: FrontPose;
  to: FrontPose;
  held?: (body: FrontBody) => string;
}

/**
 * The middle is at x 200, so this hand is 48 to the right of it and its twin 48 to the left.
 */
const standing: FrontPose = { hip: [200, 207], hand: [248, 216], ankle: [218, 339] };

const dumbbells = ({ sides }: FrontBody) =>
  sides.map(({ hand }) => circle(hand, 12, COLOURS.iron) + circle(hand, 4, COLOURS.steel)).join('');

const cables =
  (height: number) =>
  ({ sides, hip }: FrontBody) =>
    sides
      .map(({ hand, shoulder }) => {
        // The shoulder tells the side, as it keeps its distance from the middle while the hand
        // moves. `height` sets the pulley: 336 is near the floor, 84 above the head.
        const pulley: Point = [shoulder[0] > hip[0] ? 350 : 50, height];
        return (
          line(
            [
              [pulley[0], 60],
              [pulley[0], 350],
            ],
            COLOURS.frame,
            9,
          ) + // prettier-ignore
          line([pulley, hand], COLOURS.steel, 2.5) +
          circle(pulley, 7, COLOURS.steel) +
          circle(hand, 6, COLOURS.iron)
        );
      })
      .join('');

/** Under the feet, from hand to hand. */
const rope = ({ sides, hip }: FrontBody) => {
  // The right hand comes first in `sides`. One height serves both ends, since mirrored hands are
  // level.
  const [[right, y] = hip, [left] = hip] = sides.map(({ hand }) => hand);
  return `<path d="M${right} ${y}C${right + 60} 372 ${left - 60} 372 ${left} ${y}" fill="none" stroke="${COLOURS.iron}" stroke-width="3"/>`;
};

/**
 * The hands rise by 66 and close in by 40 on each side.
 */
const overhead = { from: { ...standing, hand: [262, 112] }, to: { ...standing, hand: [222, 46] } } as const;

export const frontScenes: Record<string, FrontScene> = {
  'LATERAL.RAISE': { from: standing, to: { ...standing, hand: [318, 130] }, held: dumbbells },
  'CABLE.LATERAL.RAISE': { from: standing, to: { ...standing, hand: [318, 130] }, held: cables(336) },
  'ARNOLD.PRESS': { ...overhead, held: dumbbells },
  'CABLE.CROSSOVER': {
    from: { ...standing, hand: [312, 128] },
    to: { ...standing, hand: [210, 186] },
    held: cables(84),
  },
  'JUMP.ROPE': {
    from: { ...standing, hand: [268, 190], ankle: [210, 339] },
    to: { hip: [200, 183], hand: [268, 168], ankle: [210, 315] },
    held: rope,
  },
  'JUMPING.JACK': {
    from: { ...standing, ankle: [212, 339] },
    to: { hip: [200, 205], hand: [232, 48], ankle: [262, 326] },
  },
};
