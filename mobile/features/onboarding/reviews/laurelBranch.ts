const RADIUS = 50;
const [FOOT, TIP] = [236, 124];
const LEAF = { length: 15, halfWidth: 5.4 };

/** What a branch is drawn in. */
export const BRANCH_BOX = { x: -63, y: -51, width: 47, height: 95 };

const toRadians = (degrees: number) => (degrees * Math.PI) / 180;
const pointAt = (degrees: number): [x: number, y: number] => {
  const angle = toRadians(degrees);
  return [RADIUS * Math.cos(angle), -RADIUS * Math.sin(angle)];
};
const write = (x: number, y: number) => `${x.toFixed(2)} ${y.toFixed(2)}`;

/** The outline of one leaf that grows from a point at an angle. */
export function leafPath(x: number, y: number, angle: number, scale: number): string {
  const [length, half] = [LEAF.length * scale, LEAF.halfWidth * scale];
  const [cos, sin] = [Math.cos(toRadians(angle)), Math.sin(toRadians(angle))];
  const at = (along: number, across: number) =>
    write(x + along * cos - across * sin, y + along * sin + across * cos);
  const middle = 0.45 * length;
  return `M${at(0, 0)}Q${at(middle, -half)} ${at(length, 0)}Q${at(middle, half)} ${at(0, 0)}Z`;
}

/** Which way the stem grows at a point of its arc. */
function directionAt(degrees: number): number {
  const angle = toRadians(degrees);
  return (Math.atan2(Math.cos(angle), Math.sin(angle)) * 180) / Math.PI;
}

const along = (share: number) => FOOT + (TIP - FOOT) * share;

export const BRANCH_STEM = Array.from({ length: 25 }, (_, index) => write(...pointAt(along(index / 24))))
  .map((point, index) => `${index === 0 ? 'M' : 'L'}${point}`)
  .join('');

export const BRANCH_LEAVES: readonly string[] = [
  ...Array.from({ length: 6 }, (_, index) => (index + 0.5) / 6).flatMap((share) => {
    const degrees = along(share);
    const scale = 1.08 - 0.28 * share;
    return [38, -38].map((turn) => leafPath(...pointAt(degrees), directionAt(degrees) + turn, scale));
  }),
  leafPath(...pointAt(TIP), directionAt(TIP), 0.86),
];
