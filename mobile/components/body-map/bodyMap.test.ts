import { type BodySide, getMuscleDiagramNecklineY } from '@corvanta/shared/src/body/muscles/bodyFrame';
import { muscleCodeToSectionsMap } from '@corvanta/shared/src/body/muscles/muscleSections';
import { expect, test } from 'vitest';
import { BODY_DRAWINGS } from './bodyDrawings.table';
import { fitHead } from './fitHead';
import { normalizeMuscleDiagramModel } from './muscleDiagramModel';
import { svgClassProps } from './svgClassProps';

const toPoints = (path: string) =>
  [...path.matchAll(/(-?[\d.]+) (-?[\d.]+)/g)].map(([, x, y]) => [Number(x), Number(y)] as const);

/** How often a line to the right crosses the path tells whether the point lies in it. */
const isInside = (path: string, x: number, y: number) => {
  const points = toPoints(path);
  const crossings = points.filter(([x1, y1], index) => {
    const [x2, y2] = points[(index + 1) % points.length] ?? [x1, y1];
    return y1 > y !== y2 > y && x < x1 + ((y - y1) / (y2 - y1)) * (x2 - x1);
  });
  return crossings.length % 2 === 1;
};

test.each(['masculine', 'feminine'] as const)('a %s body shows every muscle on some side', (figure) => {
  const { front, back } = BODY_DRAWINGS[figure];
  const drawn = new Set([...Object.keys(front.sections), ...Object.keys(back.sections)]);
  expect(
    Object.values(muscleCodeToSectionsMap)
      .flat()
      .filter((section) => !drawn.has(section)),
  ).toEqual([]);
});

const MIDDLE = { masculine: { front: 266, back: 225 }, feminine: { front: 232, back: 232 } };

test.each([
  ['masculine', 'front'],
  ['masculine', 'back'],
  ['feminine', 'front'],
  ['feminine', 'back'],
] as const)('the %s %s has its neck where pictures are fitted to them', (figure, side: BodySide) => {
  const isFeminine = figure === 'feminine';
  const { body } = BODY_DRAWINGS[figure][side];
  const neckline = getMuscleDiagramNecklineY(side, isFeminine);
  expect(body.some((path) => isInside(path, MIDDLE[figure][side], neckline))).toBe(true);
});

test.each([
  ['no eyes were found', null, { middle: 266, scale: 1 }],
  ['the head is tilted', { centerX: 350, interocular: 35 }, { middle: 280, scale: 1 }],
  ['the eyes are measured too close together', { centerX: 350, interocular: 10 }, { middle: 280, scale: 1 }],
  ['the head is large', { centerX: 350, interocular: 1.25 * 28.7 * 1.2 }, { middle: 280, scale: 1.2 }],
])('where %s, the drawn head covers the face', (_case, eyes, expected) => {
  const eyeLine = eyes && { ...eyes, y: 140 };
  const neckYMap = { from: [0, 1], to: [0, 1] };
  const moved = fitHead({ neckYMap, eyeLine }, 'front', false);
  const [, x = 0, y = 0, scale = 0] =
    /^translate\((\S+) (\S+)\) scale\((\S+)\)$/.exec(moved)?.map(Number) ?? [];
  expect({ middle: 266 * scale + x, scale }).toEqual({
    middle: expect.closeTo(expected.middle, 3),
    scale: expect.closeTo(expected.scale, 3),
  });
  expect(190 * scale + y).toBeCloseTo(190, 3); // the neck stays where it is
});

test('classes of a drawing add up, and the later one wins', () => {
  expect(svgClassProps('stroke-outline  fill-hair')).toEqual({
    stroke: '#585858',
    fill: '#514038',
    strokeWidth: 4,
    strokeLinecap: 'round',
    strokeLinejoin: 'round',
  });
  expect([svgClassProps('  '), svgClassProps(), svgClassProps('unknown')]).toEqual([{}, {}, {}]);
});

test('any model but the drawing is the body', () => {
  expect(['classic', 'body', '3d', null].map(normalizeMuscleDiagramModel)).toEqual([
    'classic',
    'body',
    'body',
    'body',
  ]);
});
