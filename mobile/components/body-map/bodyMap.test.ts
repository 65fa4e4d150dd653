import { type BodySide, getMuscleDiagramNecklineY } from '@corvanta/shared/src/muscles/bodyFrame';
import { muscleCodeToSectionsMap } from '@corvanta/shared/src/muscles/muscleSections';
import { expect, test } from 'vitest';
import { BODY_DRAWINGS } from './bodyDrawings.table';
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
