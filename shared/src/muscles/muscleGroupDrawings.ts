import { BODY_OUTLINES } from './bodyOutlines.table.ts';
import { findSubgroup } from './muscleGroups.ts';
import { MUSCLE_GROUPS } from './muscleGroups.table.ts';

type Side = keyof typeof BODY_OUTLINES;

/** Which parts of the body a group's picture shows in colour, and the square of the body that it shows. */
interface Drawing {
  side: Side;
  parts: readonly string[];
  crop: readonly [x: number, y: number, size: number];
}

const UPPER_BODY = [112, 222, 500] as const;
const UPPER_BACK = [836, 222, 500] as const;
const HIPS = [836, 500, 500] as const;
const THIGHS = [112, 600, 500] as const;
const BACK_OF_THIGHS = [836, 640, 500] as const;
const BACK_OF_CALVES = [836, 880, 500] as const;

const DRAWINGS: Readonly<Record<string, Drawing>> = {
  CHEST: { side: 'front', parts: ['chest'], crop: UPPER_BODY },
  BACK: { side: 'back', parts: ['upperBack'], crop: UPPER_BACK },
  SHOULDERS: { side: 'front', parts: ['deltoids'], crop: UPPER_BODY },
  TRAPEZIUS: { side: 'back', parts: ['trapezius'], crop: UPPER_BACK },
  BICEPS: { side: 'front', parts: ['biceps'], crop: UPPER_BODY },
  TRICEPS: { side: 'back', parts: ['triceps'], crop: UPPER_BACK },
  FOREARMS: { side: 'front', parts: ['forearm'], crop: [82, 300, 560] },
  NECK: { side: 'front', parts: ['neck'], crop: [182, 90, 360] },
  CORE: { side: 'front', parts: ['abs', 'obliques'], crop: [112, 322, 500] },
  QUADS: { side: 'front', parts: ['quadriceps'], crop: THIGHS },
  HAMSTRINGS: { side: 'back', parts: ['hamstring'], crop: BACK_OF_THIGHS },
  GLUTES_AND_HIPS: { side: 'back', parts: ['gluteal2'], crop: HIPS },
  HIP_ABDUCTORS: { side: 'back', parts: ['gluteal1'], crop: HIPS },
  HIP_ADDUCTORS: { side: 'front', parts: ['adductors'], crop: THIGHS },
  CALVES_SHINS: { side: 'back', parts: ['calves'], crop: BACK_OF_CALVES },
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
  const row = MUSCLE_GROUPS.find((group) => group.muscleGroupCode === muscleGroupCode);
  const drawing = DRAWINGS[(row && findSubgroup(row)?.muscleGroupCode) ?? ''];
  return drawing ? draw(drawing) : null;
}

function draw({ side, parts, crop }: Drawing): string {
  const [x, y, size] = crop;
  const outlines = Object.entries(BODY_OUTLINES[side]);
  // Two paths draw much faster than one for each part.
  const join = (isIn: boolean) =>
    outlines
      .flatMap(([part, outline]) => (parts.includes(part) === isIn ? cutTo(crop, outline) : []))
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
const cutTo = ([x, y, size]: Drawing['crop'], outline: string) =>
  outline
    .split(/(?=M)/)
    .filter((shape) => {
      const [startX = 0, startY = 0] = (shape.match(/[\d.]+/g) ?? []).map(Number);
      return [startX - x, startY - y].every((start) => start > -REACH && start < size + REACH);
    })
    .join('');
