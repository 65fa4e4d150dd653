/*
 * Draws a body that looks to the right as SVG strings in three layers, so that a caller can put
 * held things between the trunk and the near arm. Limbs and trunk are tapered outlines, and the
 * order of the joined strings is the order of painting. Trained muscles are added as spots placed
 * along and beside the bones, so they follow the pose. Muscles without a highlight add an empty
 * string and leave the skin as it is.
 */
import type { MuscleCode } from '@corvanta/shared/src/body/muscles/muscles.table';
import { type Body, BONES, type Limb } from './body.ts';
import { COLOURS } from './colours.ts';
import { add, between, direction, frontOf, type Point, upAt } from './geometry.ts';
import { circle, path, tapered } from './shapes.ts';

/** How strongly each muscle is shown. */
export type Highlights = ReadonlyMap<MuscleCode, 'works' | 'helps'>;

interface Layers {
  far: string;
  middle: string;
  near: string;
}

/** The body's far limbs, its trunk with the near leg, and the near arm: things held come between them. */
export function drawSideBody(body: Body, muscles: Highlights): Layers {
  // Only the trunk and the near limbs get muscle spots. The leg muscles come after the leg and the
  // trunk, or the shorts would cover the gluteus and the upper thigh.
  return {
    far: drawArm(body.farArm, COLOURS.farSkin) + drawLeg(body.farLeg, body.farToes, true),
    middle: drawTrunk(body, muscles) + drawLeg(body.leg, body.toes, false) + legMuscles(body, muscles),
    near: drawArm(body.arm, COLOURS.skin) + armMuscles(body.arm, muscles),
  };
}

/** In the colour of the trunk an arm needs an edge to be seen before it. */
function drawArm({ root, joint, end }: Limb, skin: string) {
  // The whole arm is painted twice: first in the edge colour with a stroke, of which 1.2 shows
  // outside the outline, then in skin. Doing this part by part would leave an edge line across the
  // elbow.
  const parts = (fill: string, more = '') =>
    path(tapered(root, joint, 12, 9), fill, more) +
    path(tapered(joint, end, 9, 6.5), fill, more) +
    circle(add(end, direction(joint, end), 4), 8, fill, more);
  return parts(COLOURS.edge, ` stroke="${COLOURS.edge}" stroke-width="2.4"`) + parts(skin);
}

function drawLeg({ root, joint, end }: Limb, toes: number, isFar: boolean) {
  const skin = isFar ? COLOURS.farSkin : COLOURS.skin;
  const cloth = isFar ? COLOURS.farCloth : COLOURS.cloth;
  const shin = direction(joint, end);
  // A foot at rest stands at a right angle to its shin, and never points into the floor.
  const foot = footDirection(shin, toes);
  // The heel sits 4 beyond the ankle along the shin, and the shoe starts 4 behind it, so the foot
  // turns around a point near the ankle.
  const heel = add(end, shin, 4);
  return (
    path(tapered(joint, end, 11.5, 7), skin) +
    path(tapered(root, joint, 17, 11.5), skin) +
    path(tapered(root, between(root, joint, 0.36), 18, 16.5), cloth) +
    path(tapered(add(heel, foot, -4), add(heel, foot, BONES.foot - 4), 7, 5.5), cloth)
  );
}

/**
 * Positive `toes` point the foot away from the shin in both cases. With a shin straight down, 0
 * gives [1, 0], level to the right, and 50 gives about [0.64, 0.77], downwards.
 */
export const footDirection = (shin: Point, toes: number): Point => {
  // The shin is a unit vector with y downwards, so this holds when it drops more than about 27
  // degrees below level. Flatter or raised shins carry the foot with them instead.
  const isStanding = shin[1] > 0.45;
  return isStanding ? upAt(90 + toes) : turn(frontOf(shin), toes);
};

/**
 * As y grows downwards, positive degrees turn clockwise in the picture.
 */
const turn = ([x, y]: Point, degrees: number): Point => {
  const radians = (degrees * Math.PI) / 180;
  return [x * Math.cos(radians) - y * Math.sin(radians), x * Math.sin(radians) + y * Math.cos(radians)];
};

function drawTrunk({ hip, shoulder, head, up, front }: Body, muscles: Highlights) {
  const waist = between(hip, shoulder, 0.42);
  const chest = add(between(hip, shoulder, 0.82), front, 1);
  const spot = createSpot(muscles);
  // `part` runs from 0 at the hip to 1 at the shoulder; a positive `side` lies towards the chest,
  // a negative one towards the back.
  const along = (part: number, side: number) => add(between(hip, shoulder, part), front, side);
  // The shorts come last, so they cover the lower ends of the abdominal and back spots.
  return (
    path(tapered(add(shoulder, up, -2), head, 9, 8), COLOURS.skin) +
    circle(head, 17, COLOURS.skin) +
    path(tapered(waist, chest, 15, 20), COLOURS.skin) +
    path(tapered(hip, waist, 18, 15), COLOURS.skin) +
    spot('TRAPEZIUS_UPPER_FIBERS', add(shoulder, up, 9), along(0.92, -8), 6, 8) +
    spot('LATISSIMUS_DORSI', along(0.42, -9), along(0.8, -12), 5, 8) +
    spot('TRAPEZIUS_MIDDLE_FIBERS', along(0.68, -13), along(0.95, -12), 6, 7) +
    spot('ERECTOR_SPINAE', along(0.12, -11), along(0.48, -9), 6, 5) +
    spot('PECTORALIS_MAJOR_STERNAL_HEAD', along(0.72, 13), along(0.9, 12), 7, 7) +
    spot('PECTORALIS_MAJOR_CLAVICULAR_HEAD', along(0.82, 13), along(0.97, 10), 7, 6) +
    spot('RECTUS_ABDOMINIS', along(0.12, 11), along(0.6, 10), 6, 6) +
    spot('OBLIQUES', along(0.2, 3), along(0.5, 3), 7, 7) +
    path(tapered(add(hip, up, 5), add(hip, up, -2), 17.5, 18.5), COLOURS.cloth)
  );
}

/** Draws a muscle as a tapered spot, where the exercise trains it. */
const createSpot =
  (muscles: Highlights) =>
  (code: MuscleCode, from: Point, to: Point, fromRadius: number, toRadius: number) => {
    // The strength is also the key of its colour, so COLOURS needs an entry for both `works` and
    // `helps`.
    const strength = muscles.get(code);
    return strength ? path(tapered(from, to, fromRadius, toRadius), COLOURS[strength]) : '';
  };

function legMuscles({ leg, hip, up, front }: Body, muscles: Highlights) {
  const { root, joint, end } = leg;
  // Thigh and shin each have their own front, because a bent knee turns them apart.
  const thighFront = frontOf(direction(root, joint));
  const shinFront = frontOf(direction(joint, end));
  const spot = createSpot(muscles);
  const onThigh = (part: number, side: number) => add(between(root, joint, part), thighFront, side);
  const onShin = (part: number, side: number) => add(between(joint, end, part), shinFront, side);
  return (
    spot('QUADRICEPS', onThigh(0.46, 6), onThigh(0.88, 3.5), 7.5, 6) +
    spot('HAMSTRINGS', onThigh(0.46, -7), onThigh(0.88, -5), 6.5, 5) +
    spot('HIP_ADDUCTORS', onThigh(0.42, 0), onThigh(0.72, 0), 6, 5) +
    spot('GASTROCNEMIUS', onShin(0.16, -4.5), onShin(0.5, -3.5), 6, 4.5) +
    spot('TIBIALIS_ANTERIOR', onShin(0.2, 4.5), onShin(0.7, 3), 4, 3) +
    spot('GLUTEUS_MAXIMUS', add(add(hip, front, -8), up, 4), add(add(hip, front, -8), up, -8), 9, 10)
  );
}

function armMuscles({ root, joint, end }: Limb, muscles: Highlights) {
  // This is the front of the upper arm; the forearm's spot lies on its bone and needs none.
  const front = frontOf(direction(root, joint));
  const on = (part: number, side: number) => add(between(root, joint, part), front, side);
  const spot = createSpot(muscles);
  return (
    spot('TRICEPS_BRACHII', on(0.3, -4.5), on(0.85, -3.5), 5.5, 4.5) +
    spot('BICEPS_BRACHII', on(0.3, 4.5), on(0.85, 3.5), 5.5, 4.5) +
    spot('WRIST_FLEXORS', between(joint, end, 0.1), between(joint, end, 0.7), 6, 4.5) +
    (muscles.has('ANTERIOR_DELTOID') || muscles.has('LATERAL_DELTOID') || muscles.has('POSTERIOR_DELTOID')
      ? circle(on(0.04, 0), 11, COLOURS[deltoidStrength(muscles)])
      : '')
  );
}

const DELTOIDS = ['ANTERIOR_DELTOID', 'LATERAL_DELTOID', 'POSTERIOR_DELTOID'] as const;
/**
 * The three heads share one circle, so a single working head is enough to show it as working.
 * Callers must first check that at least one is highlighted, since none at all would also give
 * `helps`.
 */
const deltoidStrength = (muscles: Highlights) =>
  DELTOIDS.some((code) => muscles.get(code) === 'works') ? 'works' : 'helps';
