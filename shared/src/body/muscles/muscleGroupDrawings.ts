import { BODY_OUTLINES } from './bodyOutlines.table.ts';
import { findSubgroup, muscleGroupOf } from './muscleGroups.ts';

type Side = keyof typeof BODY_OUTLINES;

/** Which parts of the body a group's picture shows in colour, and the square of the body that it shows. */
interface Drawing {
  parts: readonly string[];
  crop: BodyCrop;
}

/** The squares of a man's body that the pictures show: side, left, top and length. */
export const BODY_CROPS = {
  upperBody: ['front', 112, 222, 500],
  upperBack: ['back', 836, 222, 500],
  forearms: ['front', 82, 300, 560],
  neck: ['front', 182, 90, 360],
  core: ['front', 112, 322, 500],
  hips: ['back', 836, 500, 500],
  thighs: ['front', 112, 600, 500],
  backOfThighs: ['back', 836, 640, 500],
  backOfCalves: ['back', 836, 880, 500],
} as const satisfies Readonly<Record<string, readonly [Side, number, number, number]>>;

export type BodyCrop = keyof typeof BODY_CROPS;

const DRAWINGS: Readonly<Record<string, Drawing>> = {
  CHEST: { parts: ['chest'], crop: 'upperBody' },
  BACK: { parts: ['upperBack'], crop: 'upperBack' },
  SHOULDERS: { parts: ['deltoids'], crop: 'upperBody' },
  TRAPEZIUS: { parts: ['trapezius'], crop: 'upperBack' },
  BICEPS: { parts: ['biceps'], crop: 'upperBody' },
  TRICEPS: { parts: ['triceps'], crop: 'upperBack' },
  FOREARMS: { parts: ['forearm'], crop: 'forearms' },
  NECK: { parts: ['neck'], crop: 'neck' },
  CORE: { parts: ['abs', 'obliques'], crop: 'core' },
  QUADS: { parts: ['quadriceps'], crop: 'thighs' },
  HAMSTRINGS: { parts: ['hamstring'], crop: 'backOfThighs' },
  GLUTES_AND_HIPS: { parts: ['gluteal2'], crop: 'hips' },
  HIP_ABDUCTORS: { parts: ['gluteal1'], crop: 'hips' },
  HIP_ADDUCTORS: { parts: ['adductors'], crop: 'thighs' },
  CALVES_SHINS: { parts: ['calves'], crop: 'backOfCalves' },
};

/** Names of the colours that a picture leaves open, with those it has by itself. */
export const MUSCLE_DRAWING_COLOURS = {
  'svg-mg-accent': '#fca5a5',
  'svg-mg-outline': '#dc2626',
  'svg-mg-body': '#cbd5e1',
};

const open = (name: keyof typeof MUSCLE_DRAWING_COLOURS) => `var(--${name}, ${MUSCLE_DRAWING_COLOURS[name]})`;

/** The picture of a muscle group as SVG text. A part of a group shows the group. */
export function getMuscleGroupSvgXml(muscleGroupCode: string | null | undefined): string | null {
  const drawing = findDrawing(muscleGroupCode);
  return drawing ? draw(drawing) : null;
}

/** The part of a body that lies below the drawing. */
export const getMuscleGroupCrop = (muscleGroupCode: string | null | undefined): BodyCrop | null =>
  findDrawing(muscleGroupCode)?.crop ?? null;

function findDrawing(muscleGroupCode: string | null | undefined): Drawing | undefined {
  const row = muscleGroupOf(muscleGroupCode);
  return DRAWINGS[(row && findSubgroup(row)?.muscleGroupCode) ?? ''];
}

function draw({ parts, crop }: Drawing): string {
  const [side, ...square] = BODY_CROPS[crop];
  const [x, y, size] = square;
  const outlines = Object.entries(BODY_OUTLINES[side]);
  // Two paths draw much faster than one for each part.
  const join = (isIn: boolean) =>
    outlines
      .flatMap(([part, outline]) => (parts.includes(part) === isIn ? cutTo(square, outline) : []))
      .join('');
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${x} ${y} ${size} ${size}">`,
    `<path d="${join(false)}" fill="${open('svg-mg-body')}"/>`,
    `<path d="${join(true)}" fill="${open('svg-mg-accent')}" stroke="${open('svg-mg-outline')}" stroke-width="5"/>`,
    '</svg>',
  ].join('');
}

/** How far a shape may reach from where its line begins. */
const REACH = 260;

/** Leaves out the shapes that lie outside the square: lists draw many of these pictures. */
const cutTo = ([x, y, size]: readonly [number, number, number], outline: string) =>
  outline
    .split(/(?=M)/)
    .filter((shape) => {
      const [startX = 0, startY = 0] = (shape.match(/[\d.]+/g) ?? []).map(Number);
      return [startX - x, startY - y].every((start) => start > -REACH && start < size + REACH);
    })
    .join('');
