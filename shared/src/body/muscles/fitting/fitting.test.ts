/*
 * Checks the fitting of muscles from its small steps up to the whole. Painted shapes with known
 * edges go through the pixel scans and the eye search, so the expected numbers follow from the
 * shapes. The last test stretches and shifts a real outline, fits the muscles to it, and checks
 * that chosen points of the drawing still land inside the traced body.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import type { Pixels } from '../../../media/png.ts';
import { getFrameLeft, getMuscleDiagramReferenceAnatomy } from '../bodyFrame.ts';
import { type BodyOutline, createPathTransform } from '../bodyViewData.ts';
import { createEyeMeasures, detectMuscleDiagramEyeLine } from './eyeLine.ts';
import { FITTED_SIZE, fitMuscleDiagramCutout } from './fitMuscleDiagramCutout.ts';
import { expandBounds, findLegSplitY, findPixelBounds, findShoulderY } from './pixelScans.ts';

const isOpaque = (_red: number, _green: number, _blue: number, alpha: number) => alpha > 24;

/** A picture that is opaque where this says so. */
function paint(
  width: number,
  height: number,
  isIn: (x: number, y: number) => boolean,
  shade = () => 200,
): Pixels {
  const pixels = new Uint8Array(width * height * 4);
  // One counter walks the picture row by row: at a width of 100, place 205 is column 5 of row 2.
  for (let at = 0; at < width * height; at += 1)
    if (isIn(at % width, Math.floor(at / width))) pixels.set([shade(), shade(), shade(), 255], at * 4);
  return { pixels, width, height };
}

test('dust around a body does not count, and an empty picture shows nothing', () => {
  const { pixels } = paint(
    100,
    200,
    (x, y) => (x > 20 && x < 60 && y > 30 && y < 150) || (x === 5 && y === 5),
  );
  // Columns 21 to 59 and rows 31 to 149 are filled. The lone pixel at 5, 5 gives its row and
  // column a count of 1, and 2 are needed.
  expect(findPixelBounds(pixels, 100, 200, isOpaque)).toEqual({ x: 21, y: 31, width: 39, height: 119 });
  expect(findPixelBounds(new Uint8Array(400), 10, 10, isOpaque)).toBeNull();
  // The margins are 4 pixels aside and 1 above. The left edge stays at 0, and the right one would
  // reach 504 but stops at the picture's 502.
  expect(expandBounds({ x: 0, y: 10, width: 500, height: 100 }, 502, 400)).toEqual({
    x: 0,
    y: 9,
    width: 502,
    height: 102,
  });
});

test('shoulders and crotch are found, or taken to be where they usually are', () => {
  const body = { x: 0, y: 0, width: 100, height: 200 };
  const bottle = paint(100, 200, (x, y) => (y < 40 ? x > 40 && x < 60 : x > 10 && x < 90));
  // Rows are 19 wide above row 40 and 79 from there on, so 56.88 is wide enough. Averaged over
  // five rows, row 40 gives 55 and row 41 gives 67.
  expect(Math.abs(findShoulderY(bottle.pixels, 100, body, isOpaque) - 41)).toBeLessThanOrEqual(2);
  // The middle is filled in all rows searched, so the usual place counts: 0.6 of 200.
  expect(findLegSplitY(bottle.pixels, 100, body, isOpaque)).toBe(120);
  const block = paint(100, 200, () => true);
  // A block is equally wide everywhere and never grows into its shoulders. The search covers 57
  // rows from row 16, and 0.55 of them is 31.
  expect(findShoulderY(block.pixels, 100, body, isOpaque)).toBe(16 + 31);
  const legs = paint(100, 200, (x, y) => y < 110 || Math.abs(x - 50) > 8);
  // Columns 48 to 52 are clear from row 110 on. The fourth clear row is 113, and the answer is the
  // first of the four.
  expect(findLegSplitY(legs.pixels, 100, body, isOpaque)).toBe(110);
});

/** Light skin with dark spots. */
function drawFace(spots: readonly (readonly [x: number, y: number, radius: number])[]) {
  const face = paint(200, 240, (x, y) => Math.hypot((x - 100) / 80, (y - 120) / 110) < 1);
  // Only the three colours are overwritten, so a spot inside the face stays opaque.
  for (const [x, y, radius] of spots)
    for (let at = 0; at < 200 * 240; at += 1)
      if (Math.hypot((at % 200) - x, Math.floor(at / 200) - y) < radius)
        face.pixels.set([40, 40, 40], at * 4);
  return { ...face, topRow: 10, bottomRow: 230, expectedInterocularPx: 60 };
}

test('two dark spots beside each other are eyes, one above the other are not', () => {
  // The pair lies at rows 110 and 112, 60 columns apart. The third spot, lower on the midline,
  // must not shift the result.
  const eyes = detectMuscleDiagramEyeLine(drawFace([[70, 110, 6], [130, 112, 6], [100, 160, 5]])); // prettier-ignore
  expect(eyes?.y).toBeCloseTo(111, 0);
  expect(eyes?.centerX).toBeCloseTo(100, 0);
  expect(eyes?.interocular).toBeCloseTo(60, 0);
  expect(detectMuscleDiagramEyeLine(drawFace([[100, 100, 6], [100, 150, 6]]))).toBeNull(); // prettier-ignore
});

test('what is too little to measure is judged against a pair', () => {
  const measures = createEyeMeasures(drawFace([]));
  // Row 400 lies below the 240 rows of the picture and row -100 above them, so neither place has
  // pixels to measure.
  expect(measures.pairBelowDark({ y: 400, centerX: 100, separation: 60 })).toBe(1);
  expect(measures.midlineDarkAbove({ y: -100, centerX: 100, separation: 60 })).toBe(0);
  expect(measures.recoverFromMass([1, 2, 3], () => {})).toBe('no pixels');
  const spot = { minX: 60, maxX: 80, minY: 0, maxY: 9, area: 9, x: 70, y: 5, minLuma: 0 };
  expect(measures.betweenDarkFraction(spot, { ...spot, x: 75 })).toBe(0);
});

const outline = (
  JSON.parse(
    readFileSync(
      new URL('../../../../../mobile/components/body-map/bodies/masculine-front.json', import.meta.url),
      'utf8',
    ),
  ) as { outline: BodyOutline }
).outline;

/** Even and odd crossings, as a canvas fills a shape. */
const isInside = (shape: BodyOutline, x: number, y: number) =>
  shape.filter(([x1, y1], index) => {
    // The last point joins the first again, which closes the shape.
    const [x2, y2] = shape[(index + 1) % shape.length] ?? [x1, y1];
    // An edge counts only when its ends lie on different sides of the row. Level edges therefore
    // drop out before the division, which would be by zero for them.
    return y1 > y !== y2 > y && x < x1 + ((y - y1) / (y2 - y1)) * (x2 - x1);
  }).length %
    2 ===
  1;

test.each([
  ['broader', 1.2, 0],
  ['slimmer and to the side', 0.85, 0.08],
])('muscles lie on a body that is %s', async (_, wide, shift) => {
  // Each pixel is traced back to the outline, so the change runs in reverse here. With 0.85 and
  // 0.08, a point at 0.3 of the outline appears at 0.41 of the picture.
  const cutout = paint(532, 940, (x, y) => isInside(outline, (x / 532 - 0.5 - shift) / wide + 0.5, y / 940));
  const reference = getMuscleDiagramReferenceAnatomy('front', false);
  const fitted = await fitMuscleDiagramCutout({ cutout, referenceOutline: outline, reference });
  expect(fitted?.picture).toMatchObject(FITTED_SIZE);
  if (!fitted?.outline) throw new Error('Nothing was traced.');
  const transform = createPathTransform(fitted, getFrameLeft('front', false));
  // The chest, a thigh, an upper arm and a calf of the drawing, near their outer edges.
  for (const [x, y] of [
    [205, 290],
    [325, 290],
    [196, 560],
    [142, 330],
    [390, 330],
    [200, 740],
  ] as const) {
    const [atX = 0, atY = 0] = (transform?.(`${x} ${y}`) ?? '').split(' ').map(Number);
    // The point must lie in the drawing's own body first, or the next check would prove nothing.
    expect(isInside(outline, x / 532, y / 940)).toBe(true);
    expect(isInside(fitted.outline, atX / 532, atY / 940)).toBe(true);
  }
  const edge = (shape: BodyOutline) =>
    Math.min(...shape.filter(([, y]) => Math.abs(y - 0.4) < 0.02).map(([x]) => x));
  // Both distances run from 0.5, even for the body painted 0.08 to the side, so the fitted outline
  // has to be centred. Their ratio may miss the painted width by less than 0.05.
  const middle = Math.abs(edge(fitted.outline) - 0.5);
  expect(middle / Math.abs(edge(outline) - 0.5)).toBeCloseTo(wide, 1);
});
