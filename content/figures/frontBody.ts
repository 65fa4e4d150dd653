/*
 * Builds and draws a body seen from the front. A pose names the hip, one hand and one ankle on the
 * right; the joints between are worked out there and then mirrored at the hip's x for the left
 * side. Drawing joins legs, trunk and arms in that order, so later parts cover earlier ones, with
 * the trained muscles laid in between.
 */
import type { MuscleCode } from '@corvanta/shared/src/body/muscles/muscles.table';
import { BONES } from './body.ts';
import { COLOURS } from './colours.ts';
import type { Highlights } from './drawSideBody.ts';
import { add, bend, between, type Point, within } from './geometry.ts';
import { circle, path, tapered } from './shapes.ts';

/** A body seen from the front, both sides alike. Places are told for the side on the right. */
export interface FrontPose {
  hip: Point;
  hand: Point;
  ankle: Point;
}

export interface FrontBody {
  hip: Point;
  head: Point;
  /** The left side's place is the mirrored one of the right. */
  sides: { shoulder: Point; elbow: Point; hand: Point; joint: Point; knee: Point; ankle: Point }[];
}

/**
 * Distances from the middle line to one side, so the shoulders are 66 apart.
 */
const SHOULDERS = 33;
const HIPS = 15;

export function toFrontBody({ hip, hand, ankle }: FrontPose): FrontBody {
  const top = hip[1] - BONES.torso;
  const sides = ([1, -1] as const).map((side) => {
    // With the hip at x 200, a hand at 248 stays there for side 1 and lands at 152 for side -1.
    // Bending happens before mirroring, so both sides can use the same bend direction.
    const mirror = ([x, y]: Point): Point => [hip[0] + (x - hip[0]) * side, y];
    const shoulder: Point = [hip[0] + SHOULDERS, top + 8];
    const joint: Point = [hip[0] + HIPS, hip[1]];
    // A hand told too far away is pulled back to the arm's length, or the forearm would be
    // stretched. The ankle is used as given, so a pose has to keep it within the leg's reach.
    const reached = within(shoulder, hand, BONES.upperArm + BONES.forearm);
    return {
      shoulder: mirror(shoulder),
      elbow: mirror(bend(shoulder, reached, BONES.upperArm, BONES.forearm, 1)),
      hand: mirror(reached),
      joint: mirror(joint),
      knee: mirror(bend(joint, ankle, BONES.thigh, BONES.shin, 1)),
      ankle: mirror(ankle),
    };
  });
  return { hip, head: [hip[0], top - BONES.neck - 4], sides };
}

export function drawFrontBody({ hip, head, sides }: FrontBody, muscles: Highlights): string {
  const top = hip[1] - BONES.torso;
  const spot = (code: MuscleCode, from: Point, to: Point, r1: number, r2: number) => {
    const strength = muscles.get(code);
    return strength ? path(tapered(from, to, r1, r2), COLOURS[strength]) : '';
  };
  // The shoe's lower end moves outwards by 6% of the ankle's distance from the middle: about 1 for
  // an ankle 18 away, so wider stances turn the feet out more.
  const legs = sides.map(
    ({ joint, knee, ankle }) =>
      path(tapered(knee, ankle, 11.5, 7), COLOURS.skin) +
      path(tapered(joint, knee, 17, 11.5), COLOURS.skin) +
      path(tapered(joint, between(joint, knee, 0.4), 17.5, 16), COLOURS.cloth) +
      path(tapered(add(ankle, [0, 5]), add(ankle, [(ankle[0] - hip[0]) * 0.06, 11]), 7.5, 8), COLOURS.cloth) +
      spot('QUADRICEPS', between(joint, knee, 0.48), between(joint, knee, 0.88), 8, 6.5) +
      spot('GASTROCNEMIUS', between(knee, ankle, 0.15), between(knee, ankle, 0.5), 7, 5),
  );
  const trunk =
    path(tapered([hip[0], top - 4], head, 9, 9), COLOURS.skin) +
    circle(head, 17, COLOURS.skin) +
    path(trunkOutline(hip, top), COLOURS.skin) +
    path(tapered([hip[0] - 12, hip[1] - 2], [hip[0] + 12, hip[1] - 2], 17, 17), COLOURS.cloth) +
    spot('RECTUS_ABDOMINIS', [hip[0], top + 46], [hip[0], hip[1] - 22], 9, 8);
  const arms = sides.map(({ shoulder, elbow, hand }, index) => {
    // The right side comes first in `sides`, so index 0 goes inwards to the left. The chest spot
    // still ends 10 on its own side of the middle, and the arm is painted over its outer end.
    const inward = index === 0 ? -1 : 1;
    return (
      spot(
        'PECTORALIS_MAJOR_STERNAL_HEAD',
        add(shoulder, [inward * 8, 12]),
        [hip[0] - inward * 10, top + 26],
        8,
        9,
      ) +
      path(tapered(shoulder, elbow, 12, 9), COLOURS.skin) +
      path(tapered(elbow, hand, 9, 6.5), COLOURS.skin) +
      circle(hand, 8, COLOURS.skin) +
      spot('LATERAL_DELTOID', between(shoulder, elbow, 0), between(shoulder, elbow, 0.3), 12, 9)
    );
  });
  return [...legs, trunk, ...arms].join('');
}

/** Broad at the shoulders, narrow at the waist. */
const trunkOutline = ([x, y]: Point, top: number) =>
  `M${x - 36} ${top + 12}Q${x - 34} ${top - 2} ${x - 12} ${top - 4}L${x + 12} ${top - 4}` +
  `Q${x + 34} ${top - 2} ${x + 36} ${top + 12}Q${x + 30} ${top + 44} ${x + 23} ${top + 56}` +
  `Q${x + 24} ${y - 14} ${x + 29} ${y}L${x - 29} ${y}Q${x - 24} ${y - 14} ${x - 23} ${top + 56}` +
  `Q${x - 30} ${top + 44} ${x - 36} ${top + 12}Z`;
