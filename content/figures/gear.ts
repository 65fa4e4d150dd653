import type { Body } from './body.ts';
import { COLOURS } from './colours.ts';
import { add, direction, type Point, upAt } from './geometry.ts';
import { bar, circle, line, path, tapered } from './shapes.ts';

/** What an exercise needs, drawn around a body. */
export type Gear = (body: Body) => string;

const hand = ({ arm }: Body): Point => add(arm.end, direction(arm.joint, arm.end), 4);

/** A barbell from its end, which shows its plates. */
const plates = (centre: Point) =>
  circle(centre, 24, COLOURS.iron, ' opacity="0.9"') +
  circle(centre, 18, 'none', ` stroke="${COLOURS.steel}" stroke-width="1.5" opacity="0.7"`) +
  circle(centre, 6, COLOURS.steel);

export const barbell: Gear = (body) => plates(hand(body));
/** A bar that rests on the back or the hips instead of in the hands. */
export const barbellAt =
  (place: (body: Body) => Point): Gear =>
  (body) =>
    plates(place(body));

export const dumbbell: Gear = (body) => {
  const centre = hand(body);
  return circle(centre, 13, COLOURS.iron) + circle(centre, 4.5, COLOURS.steel);
};

/** A dumbbell seen from its side, at right angles to the forearm. */
export const dumbbellAcross: Gear = (body) => {
  const { arm } = body;
  const centre = hand(body);
  const [x, y] = direction(arm.joint, arm.end);
  const along: Point = [-y, x];
  return (
    bar(centre, along, 30, 5, COLOURS.steel) +
    bar(add(centre, along, 15), [x, y], 13, 9, COLOURS.iron) +
    bar(add(centre, along, -15), [x, y], 13, 9, COLOURS.iron)
  );
};

export const kettlebell: Gear = (body) => {
  const along = direction(body.arm.joint, body.arm.end);
  const hanging: Point = along[1] > -0.3 ? along : [0, 1];
  const centre = hand(body);
  return (
    circle(add(centre, hanging, 5), 9, 'none', ` stroke="${COLOURS.steel}" stroke-width="5"`) +
    circle(add(centre, hanging, 21), 15, COLOURS.iron)
  );
};

/** A cable from a pulley to the hands. */
export const cable =
  (pulley: Point): Gear =>
  (body) =>
    line([pulley, hand(body)], COLOURS.steel, 2.5) +
    bar(hand(body), upAt(0), 14, 6, COLOURS.iron) +
    circle(pulley, 8, COLOURS.steel) +
    circle(pulley, 3, COLOURS.iron);

export const column = (x: number): Gear => {
  const drawn = line([[x, 40], [x, 350]], COLOURS.frame, 12); // prettier-ignore
  return () => drawn;
};

export const band =
  (anchor: Point): Gear =>
  (body) =>
    line([anchor, hand(body)], COLOURS.band, 5);

/** A padded board, at an angle and on feet of its own. */
export const bench =
  (left: Point, right: Point, thickness = 14): Gear =>
  () =>
    legOf(add(left, [16, 0])) +
    legOf(add(right, [-16, 0])) +
    path(tapered(left, right, thickness / 2, thickness / 2), COLOURS.pad);

const legOf = ([x, y]: Point) => line([[x, y], [x, 350]], COLOURS.frame, 7); // prettier-ignore

export const box =
  (x: number, y: number, width: number): Gear =>
  () =>
    `<rect x="${x}" y="${y}" width="${width}" height="${352 - y}" rx="5" fill="${COLOURS.pad}"/>`;

const wheelAt = (at: Point) =>
  circle(at, 44, 'none', ` stroke="${COLOURS.iron}" stroke-width="6"`) + circle(at, 5, COLOURS.steel);

/** With one wheel it stands still. */
export const bicycle =
  (...wheels: Point[]): Gear =>
  () =>
    wheels.map(wheelAt).join('') +
    line(
      [
        [174, 236],
        [221, 308],
        [282, 212],
      ],
      COLOURS.frame,
      8,
    ) + // prettier-ignore
    line(
      [
        [186, 256],
        [274, 232],
      ],
      COLOURS.frame,
      8,
    ) + // prettier-ignore
    wheels.map((at) => line([at[0] < 221 ? [186, 256] : [278, 222], at], COLOURS.frame, 6)).join('') +
    line(
      [
        [154, 238],
        [194, 238],
      ],
      COLOURS.pad,
      11,
    ) + // prettier-ignore
    circle([221, 308], 12, COLOURS.steel);

export const mat: Gear = () =>
  `<rect x="40" y="348" width="320" height="7" rx="3.5" fill="${COLOURS.band}"/>`;

export const water: Gear = () =>
  `<rect x="-400" y="200" width="1200" height="800" fill="${COLOURS.band}" opacity="0.22"/>`;

/** A bar to hang from, seen from its end, and what holds it. */
export const highBar =
  (at: Point): Gear =>
  () =>
    line([[at[0], 0], at], COLOURS.frame, 5) + circle(at, 6, COLOURS.iron); // prettier-ignore

export const wheel: Gear = (body) => {
  const centre: Point = [hand(body)[0], 334];
  return circle(centre, 17, COLOURS.iron) + circle(centre, 6, COLOURS.steel);
};

/** A machine's roller, such as the one that the shins push. */
export const roller =
  (place: (body: Body) => Point): Gear =>
  (body) =>
    circle(place(body), 9, COLOURS.pad) + circle(place(body), 3, COLOURS.iron);

export const gear =
  (...pieces: Gear[]): Gear =>
  (body) =>
    pieces.map((piece) => piece(body)).join('');
