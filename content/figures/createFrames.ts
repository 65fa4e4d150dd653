import { type Body, mixPoses, toBody } from './body.ts';
import { COLOURS } from './colours.ts';
import { drawSideBody, type Highlights } from './drawSideBody.ts';
import { drawFrontBody, type FrontBody, type FrontPose, toFrontBody } from './frontBody.ts';
import type { FrontScene } from './frontScenes.table.ts';
import { between, type Point } from './geometry.ts';
import type { Scene } from './scenes.table.ts';

/** Wide enough for a phone's screen; lists show it smaller. */
export const PIXELS = 480;

const FLOOR = 352;

/** How a movement fills its pictures: the space around it, and the least that is shown, or a plank would show a giant. */
interface Framing {
  margin: number;
  closest: number;
}
const WHOLE: Framing = { margin: 26, closest: 250 };
const CLOSE_UP: Framing = { margin: 10, closest: 190 };

/** Draws any moment of a movement, from 0 at its start to 1 at its hardest point, always from the same place. */
export type Frames = (part: number) => string;

/** Its most telling moment from nearby, for lists. */
export function drawSideCloseUp(scene: Scene, muscles: Highlights) {
  const pose = scene.isKnownByStart ? scene.from : scene.to;
  return createSideFrames({ ...scene, from: pose, to: pose }, muscles, CLOSE_UP)(1);
}
export const drawFrontCloseUp = (scene: FrontScene, muscles: Highlights) =>
  createFrontFrames({ ...scene, from: scene.to }, muscles, CLOSE_UP)(1);

export function createSideFrames(scene: Scene, muscles: Highlights, framing = WHOLE): Frames {
  const { from, to, behind, held, floor = FLOOR } = scene;
  const bodyAt = (part: number) => toBody(mixPoses(from, to, part));
  const view = toView(
    [0, 0.5, 1].flatMap((part) => sideOutline(bodyAt(part))),
    floor,
    framing,
  );
  return (part) => {
    const body = bodyAt(part);
    const { far, middle, near } = drawSideBody(body, muscles);
    const drawn = (behind?.(body) ?? '') + far + middle + near + (held?.(body) ?? '');
    return picture(view, [body.leg.end, body.farLeg.end, body.hip], drawn, floor);
  };
}

export function createFrontFrames(scene: FrontScene, muscles: Highlights, framing = WHOLE): Frames {
  const { from, to, held } = scene;
  const poseAt = (part: number): FrontPose => ({
    hip: between(from.hip, to.hip, part),
    hand: between(from.hand, to.hand, part),
    ankle: between(from.ankle, to.ankle, part),
  });
  const view = toView(
    [0, 0.5, 1].flatMap((part) => frontOutline(toFrontBody(poseAt(part)))),
    FLOOR,
    framing,
  );
  return (part) => {
    const body = toFrontBody(poseAt(part));
    const feet = body.sides.map(({ ankle }): Point => [ankle[0] - 5, ankle[1]]);
    return picture(view, feet, drawFrontBody(body, muscles) + (held?.(body) ?? ''), FLOOR);
  };
}

interface View {
  x: number;
  y: number;
  size: number;
}

/** The square that holds a movement, with its floor. */
function toView(points: readonly Point[], floor: number, { margin, closest }: Framing): View {
  const xs = points.map(([x]) => x);
  const ys = points.map(([, y]) => y);
  const [left, right, top] = [Math.min(...xs), Math.max(...xs), Math.min(...ys)];
  const bottom = Math.max(floor + 4, ...ys);
  const size = Math.max(right - left, bottom - top, closest) + 2 * margin;
  const spare = size - 2 * margin - (bottom - top);
  return { x: (left + right - size) / 2, y: bottom + margin + spare * 0.4 - size, size };
}

const around = ([x, y]: Point, reach: number): Point[] => [
  [x - reach, y - reach],
  [x + reach, y - reach],
];

const sideOutline = ({ head, arm, farArm, leg, farLeg, hip, shoulder }: Body): Point[] => [
  ...around(head, 18),
  ...around(arm.end, 16),
  ...around(farArm.end, 10),
  arm.joint,
  leg.joint,
  farLeg.joint,
  ...[leg.end, farLeg.end].flatMap(([x, y]): Point[] => [
    [x - 8, y],
    [x + 22, y],
  ]),
  [hip[0] - 20, hip[1]],
  [shoulder[0] - 20, shoulder[1]],
];

const frontOutline = ({ head, sides }: FrontBody): Point[] => [
  ...around(head, 18),
  ...sides.flatMap(({ hand, ankle }) => [...around(hand, 14), ankle]),
];

function picture({ x, y, size }: View, feet: readonly Point[], drawn: string, floor: number): string {
  const xs = feet.map(([foot]) => foot);
  const [left, right] = [Math.min(...xs) - 30, Math.max(...xs) + 40];
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${x} ${y} ${size} ${size}" width="${PIXELS}" height="${PIXELS}">` +
    `<rect x="${x}" y="${y}" width="${size}" height="${size}" fill="${COLOURS.ground}"/>` +
    `<ellipse cx="${(left + right) / 2}" cy="${floor + 4}" rx="${(right - left) / 2}" ry="6" fill="${COLOURS.shadow}"/>` +
    `${drawn}</svg>`
  );
}
