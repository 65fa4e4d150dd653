import { add, bend, frontOf, type Point, upAt, within } from './geometry.ts';

/** Sizes in the picture's units; a standing body is about 270 high. */
export const BONES = { torso: 84, neck: 24, upperArm: 45, forearm: 43, thigh: 68, shin: 66, foot: 24 };

/** A place as it stands in the picture, or from the shoulder: to the body's front and up along it. */
export type Place = Point | { front: number; up: number };

/** A body seen from its side, looking to the right. */
export interface Pose {
  hip: Point;
  /** Degrees from upright: 90 lies on the stomach, -90 on the back. */
  lean: number;
  hand: Place;
  /** The far hand, if it does something else than the near one. */
  farHand?: Place;
  ankle: Point;
  farAnkle?: Point;
  /** Degrees by which the toes point down. */
  toes?: number;
  farToes?: number;
  /** Degrees by which the head bows. */
  nod?: number;
  /** To which side the elbows and the knees bend. */
  elbow?: 1 | -1;
  knee?: 1 | -1;
  farKnee?: 1 | -1;
}

export interface Limb {
  root: Point;
  joint: Point;
  end: Point;
}

export interface Body {
  hip: Point;
  shoulder: Point;
  head: Point;
  up: Point;
  front: Point;
  arm: Limb;
  farArm: Limb;
  leg: Limb;
  farLeg: Limb;
  toes: number;
  farToes: number;
}

export function toBody(pose: Pose): Body {
  const { hip, lean, nod = 0, elbow = -1, knee = 1 } = pose;
  const up = upAt(lean);
  const front = frontOf([-up[0], -up[1]]);
  const shoulder = add(hip, up, BONES.torso);
  const place = (wanted: Place): Point =>
    'up' in wanted ? add(add(shoulder, front, wanted.front), up, wanted.up) : wanted;
  const toArm = (wanted: Place): Limb => {
    const end = within(shoulder, place(wanted), BONES.upperArm + BONES.forearm);
    return { root: shoulder, joint: bend(shoulder, end, BONES.upperArm, BONES.forearm, elbow), end };
  };
  const toLeg = (wanted: Point, side: 1 | -1): Limb => {
    const end = within(hip, wanted, BONES.thigh + BONES.shin);
    return { root: hip, joint: bend(hip, end, BONES.thigh, BONES.shin, side), end };
  };
  return {
    hip,
    shoulder,
    head: add(add(shoulder, upAt(lean + nod), BONES.neck + 8), front, 3),
    up,
    front,
    arm: toArm(pose.hand),
    farArm: toArm(pose.farHand ?? pose.hand),
    leg: toLeg(pose.ankle, knee),
    farLeg: toLeg(pose.farAnkle ?? pose.ankle, pose.farKnee ?? knee),
    toes: pose.toes ?? 0,
    farToes: pose.farToes ?? pose.toes ?? 0,
  };
}

/** A pose on the way from one to another. */
export function mixPoses(a: Pose, b: Pose, part: number): Pose {
  const number = (x: number, y: number) => x + (y - x) * part;
  const point = (x: Point, y: Point): Point => [number(x[0], y[0]), number(x[1], y[1])];
  const place = (which: 'hand' | 'farHand'): Place => {
    const [x, y] = [a[which] ?? a.hand, b[which] ?? b.hand];
    if ('up' in x && 'up' in y) return { front: number(x.front, y.front), up: number(x.up, y.up) };
    const limb = which === 'hand' ? 'arm' : 'farArm';
    return point(toBody(a)[limb].end, toBody(b)[limb].end);
  };
  return {
    ...a,
    hip: point(a.hip, b.hip),
    lean: number(a.lean, b.lean),
    nod: number(a.nod ?? 0, b.nod ?? 0),
    hand: place('hand'),
    farHand: place('farHand'),
    ankle: point(a.ankle, b.ankle),
    farAnkle: point(a.farAnkle ?? a.ankle, b.farAnkle ?? b.ankle),
    toes: number(a.toes ?? 0, b.toes ?? 0),
    farToes: number(a.farToes ?? a.toes ?? 0, b.farToes ?? b.toes ?? 0),
  };
}
