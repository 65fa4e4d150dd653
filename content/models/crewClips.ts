import { mixPoses, type Pose, toBody } from '../figures/body.ts';
import { footDirection } from '../figures/drawSideBody.ts';
import { type FrontPose, toFrontBody } from '../figures/frontBody.ts';
import { frontScenes } from '../figures/frontScenes.table.ts';
import { between, direction, type Point as Flat } from '../figures/geometry.ts';
import { lookalikes, scenes } from '../figures/scenes.table.ts';
import type { Point } from './surfaces.ts';
import type { ModelClip } from './writeGlb.ts';

/** The crew is 1.7 high, and the drawn figure 270. */
export const FIGURE_SCALE = 1.7 / 270;

const MOMENTS = 7;
const SHOULDERS = 29;
const HIPS = 13;
/** From the ankle to the sole, and from a lying body's middle to its back. */
const SOLE = 11;
const BACK = 20;
const FOOT = 12;

/** A straight piece of a body: where its middle is and which way it points. */
interface Bone {
  at: Point;
  /** Ahead or to the side, and up. */
  along: Flat;
}

interface Skeleton {
  /** They move ahead and back, or sideways as in a jumping jack. */
  isFront: boolean;
  bones: Bone[];
}

const STANDING: Pose = {
  hip: [196, 207],
  lean: 2,
  hand: { front: 6, up: -86 },
  ankle: [194, 341],
  farAnkle: [202, 341],
};
const BREATHING: Pose = { ...STANDING, hip: [196, 209], hand: { front: 9, up: -84 }, nod: 3 };
const PHONE: Pose = { ...STANDING, hand: { front: 44, up: -18 }, nod: 14 };

/** By hand: what nobody does as an exercise. */
const OWN_CLIPS = {
  idle: { from: STANDING, to: BREATHING },
  phone: { from: PHONE, to: { ...PHONE, hand: { front: 42, up: -8 }, hip: [196, 209] as Flat } },
};
const CHEER: { from: FrontPose; to: FrontPose } = {
  from: { hip: [200, 212], hand: [252, 92], ankle: [216, 341] },
  to: { hip: [200, 186], hand: [240, 30], ankle: [222, 320] },
};

/** One movement for each exercise, from its start to its hardest point, and those of the crew's own. */
export function crewClips(exerciseCodes: readonly string[]): ModelClip[] {
  return [
    ...Object.entries(OWN_CLIPS).map(([name, { from, to }]) =>
      toClip(name, (part) => sideSkeleton(mixPoses(from, to, part))),
    ),
    toClip('cheer', (part) => frontSkeleton(mixFront(CHEER.from, CHEER.to, part))),
    ...exerciseCodes.map((code) => {
      const front = frontScenes[code];
      if (front) return toClip(code, (part) => frontSkeleton(mixFront(front.from, front.to, part)));
      const side = scenes[lookalikes[code] ?? code];
      if (!side) throw new Error(`Nobody has described how ${code} is done: see content/figures.`);
      return toClip(code, (part) => sideSkeleton(mixPoses(side.from, side.to, part)));
    }),
  ];
}

const mixFront = (from: FrontPose, to: FrontPose, part: number): FrontPose => ({
  hip: between(from.hip, to.hip, part),
  hand: between(from.hand, to.hand, part),
  ankle: between(from.ankle, to.ankle, part),
});

const bone = (from: Flat, to: Flat, side: number): Bone => {
  const [ahead, down] = between(from, to, 0.5);
  return { at: [side, down, ahead], along: direction(from, to) };
};

function sideSkeleton(pose: Pose): Skeleton {
  const { hip, shoulder, head, arm, farArm, leg, farLeg, toes, farToes } = toBody(pose);
  const sides = [
    { arm: farArm, leg: farLeg, toes: farToes, side: 1 },
    { arm, leg, toes, side: -1 },
  ];
  return {
    isFront: false,
    bones: [
      { at: [0, head[1], head[0]], along: direction(shoulder, head) },
      bone(hip, shoulder, 0),
      ...sides.flatMap(({ arm: a, leg: l, toes: t, side }) => [
        bone(a.root, a.joint, side * SHOULDERS),
        bone(a.joint, a.end, side * SHOULDERS),
        bone(l.root, l.joint, side * HIPS),
        bone(l.joint, l.end, side * HIPS),
        foot(l.end, footDirection(direction(l.joint, l.end), t), side * HIPS),
      ]),
      { at: [-SHOULDERS, arm.end[1], arm.end[0]], along: [0, -1] },
    ],
  };
}

const foot = (ankle: Flat, along: Flat, side: number): Bone => ({
  at: [side, ankle[1] + along[1] * FOOT, ankle[0] + along[0] * FOOT],
  along,
});

function frontSkeleton(pose: FrontPose): Skeleton {
  const { hip, head, sides } = toFrontBody(pose);
  const neck: Flat = [hip[0], head[1] + 30];
  const flat = (from: Flat, to: Flat): Bone => {
    const [across, down] = between(from, to, 0.5);
    return { at: [across, down, 0], along: direction(from, to) };
  };
  return {
    isFront: true,
    bones: [
      { at: [head[0], head[1], 0], along: [0, -1] },
      flat(hip, neck),
      ...sides.flatMap(({ shoulder, elbow, hand, joint, knee, ankle }) => [
        flat(shoulder, elbow),
        flat(elbow, hand),
        flat(joint, knee),
        flat(knee, ankle),
        { at: [ankle[0], ankle[1], FOOT] as Point, along: [0, -1] as Flat },
      ]),
      { at: [sides[1]?.hand[0] ?? 0, sides[1]?.hand[1] ?? 0, 0], along: [0, -1] },
    ],
  };
}

type Turn = readonly [x: number, y: number, z: number, w: number];

const FLAT_FOOT: Turn = [Math.SQRT1_2, 0, 0, Math.SQRT1_2];

function toClip(name: string, skeletonAt: (part: number) => Skeleton): ModelClip {
  const skeletons = Array.from({ length: MOMENTS }, (_, index) => skeletonAt(index / (MOMENTS - 1)));
  const all = skeletons.flatMap(({ bones }) => bones);
  const middle = (axis: 0 | 2) => {
    const values = all.map(({ at }) => at[axis]);
    return (Math.min(...values) + Math.max(...values)) / 2;
  };
  // Whoever stands does so on their soles; whoever lies, on their back or stomach.
  const lowest = Math.max(...all.map(({ at }) => at[1]));
  const isLying = skeletons.every(({ bones }) => (bones[1]?.at[1] ?? 0) > lowest - 60);
  const floor = lowest + (isLying ? BACK : SOLE);
  const [x, z] = [skeletons[0]?.isFront ? middle(0) : 0, middle(2)];
  const before: Turn[] = [];
  return {
    name,
    moments: skeletons.map(({ isFront, bones }) =>
      bones.map(({ at, along }, index) => {
        const isFoot = index === 6 || index === 11;
        const turn = isFront && isFoot ? FLAT_FOOT : near(toTurn(along, isFront), before[index]);
        before[index] = turn;
        return {
          place: [(at[0] - x) * FIGURE_SCALE, (floor - at[1]) * FIGURE_SCALE, (at[2] - z) * FIGURE_SCALE],
          turn,
        };
      }),
    ),
  };
}

/** Turns what stands upright along a bone: about the axis between the shoulders, or the one from back to front. */
function toTurn([ahead, down]: Flat, isFront: boolean): Turn {
  const half = Math.atan2(ahead, -down) / 2;
  return isFront ? [0, 0, -Math.sin(half), Math.cos(half)] : [Math.sin(half), 0, 0, Math.cos(half)];
}

/** Of the two ways to write a turn, the one that is nearer to the moment before. */
function near(turn: Turn, before: Turn | undefined): Turn {
  const isFar = before && turn.reduce((sum, value, axis) => sum + value * (before[axis] ?? 0), 0) < 0;
  return isFar ? [-turn[0], -turn[1], -turn[2], -turn[3]] : turn;
}
