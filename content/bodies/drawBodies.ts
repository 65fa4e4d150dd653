// Draws the bodies of the muscle map, and writes their sections: `node content/bodies/drawBodies.ts`
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { BODY_OUTLINES } from '../../shared/src/body/muscles/bodyOutlines.table.ts';
import { FEMININE_OUTLINES } from './feminineOutlines.table.ts';
import { groupBy } from '../../shared/src/utils/groupBy.ts';
import {
  type BodySide,
  FRAME_HEIGHT,
  FRAME_WIDTH,
  getFrameLeft,
} from '../../shared/src/body/muscles/bodyFrame.ts';
import {
  type BodyOutline,
  EYE_LINE_VERSION,
  MUSCLE_WARP_VERSION,
  OUTLINE_TRACE_VERSION,
} from '../../shared/src/body/muscles/bodyViewData.ts';
import { type Polygon, simplifyPolygon } from '../../shared/src/body/muscles/polygon.ts';
import { traceAlphaContour } from '../../shared/src/body/muscles/traceAlphaContour.ts';
import { root } from '../../scripts/tools.ts';
import { openCanvasPage } from '../figures/canvasPage.ts';
import { BODY_BORDERS } from './bodyBorders.table.ts';
import { type Assignment, BODY_SECTIONS, type Cut } from './bodySections.table.ts';
import { carveBody } from './faces.ts';
import { drawHead, HEADS } from './heads.ts';
import { type Figure, place, PLACEMENTS } from './placement.ts';
import { cutAlong, flattenPaths, toPath } from './polygons.ts';
import { sculptBody } from './sculptBody.ts';

/** Pixels for each unit, twice as many as the pictures get. */
const SCALE = 3;
/** In units: what no screen shows. */
const TOLERANCE = 0.3;
const OUTLINES = { masculine: BODY_OUTLINES, feminine: FEMININE_OUTLINES };
/** Where the neck begins that the bodies come with; above it they have a jaw or hair of their own. */
const NECK = { masculine: 168, feminine: 166 };

const { page, close } = await openCanvasPage();
const folder = join(root, 'mobile/components/body-map/bodies');
mkdirSync(folder, { recursive: true });
const drawings: string[] = [];
for (const figure of ['masculine', 'feminine'] as const) {
  drawings.push(`  ${figure}: {`);
  for (const side of ['front', 'back'] as const) {
    const { shapes, drawing } = await shapeBody(figure, side);
    drawings.push(`    ${side}: ${JSON.stringify(drawing)},`);
    if (process.argv.includes('--lines')) continue;
    const size = { width: FRAME_WIDTH * SCALE, height: FRAME_HEIGHT * SCALE };
    const left = getFrameLeft(side, figure === 'feminine');
    const pixels = sculptBody(shapes, { ...size, scale: SCALE, left });
    const name = join(folder, `${figure}-${side}`);
    writeFileSync(`${name}.webp`, await encode(pixels, size.width / 2));
    const outline = traceAlphaContour(pixels, size.width / 2, size.height / 2);
    writeFileSync(`${name}.json`, `${JSON.stringify(describeView(outline))}\n`);
  }
  drawings.push('  },');
}
writeFileSync(
  join(folder, '../bodyDrawings.table.ts'),
  [
    '// Written by content/bodies/drawBodies.ts from the outlines that shared/src/body/muscles/bodyOutlines.LICENSE.txt speaks of.',
    "import type { BodyDrawing } from './BodyDrawing';",
    '',
    "export const BODY_DRAWINGS: Record<'masculine' | 'feminine', Record<'front' | 'back', BodyDrawing>> = {",
    ...drawings,
    '};',
    '',
  ].join('\n'),
);
await close();

/** The drawn sections fit these pictures as they are. */
function describeView(outline: BodyOutline) {
  return {
    outline,
    muscleWarp: null,
    neckYMap: null,
    eyeLine: null,
    eyeLineVersion: EYE_LINE_VERSION,
    choiceId: null,
    outlineTraceVersion: OUTLINE_TRACE_VERSION,
    muscleWarpVersion: MUSCLE_WARP_VERSION,
  };
}

async function shapeBody(figure: Figure, side: BodySide) {
  const parts: [string, string][] = Object.entries(OUTLINES[figure][side]);
  const [border = [], ...drawn] = (
    await flattenPaths(page, [BODY_BORDERS[figure][side], ...parts.map(([, path]) => path)], 1.5)
  ).map((lines) => lines.map((line) => place(line, PLACEMENTS[figure][side])));
  const { x: middle } = HEADS[figure][side];
  const body = border.map((line) => cutAlong(line, [1000, NECK[figure]], [0, NECK[figure]]));
  const { skull, neck, ears, hair, bun } = drawHead(figure, side);
  const sections: { section: string; polygon: Polygon }[] = [];
  const muscles: Polygon[] = [];
  parts.forEach(([part], index) => {
    const assigned = BODY_SECTIONS[figure][side][part];
    const pieces = drawn[index] ?? [];
    if (assigned) {
      muscles.push(...pieces);
      pieces.forEach((piece, place) => sections.push(...cutInto(pickFor(assigned, place), piece, middle)));
    } else if (part === 'knees' || part === 'ankles' || part === 'hands' || part === 'feet')
      muscles.push(...pieces);
  });
  const carve = carveBody(figure, side);
  const toPaths = (polygons: readonly Polygon[]) =>
    polygons.map((polygon) => toPath(simplifyPolygon(polygon, TOLERANCE)));
  const bySection = groupBy(sections, ({ section }) => section);
  return {
    drawing: {
      sections: Object.fromEntries(
        [...bySection].map(([section, found]) => [
          section,
          { paths: toPaths(found.map(({ polygon }) => polygon)) },
        ]),
      ),
      body: toPaths([...body, neck]),
      head: toPaths([...ears, skull]),
      hair: toPaths([...bun, ...hair]),
    },
    shapes: {
      silhouette: [...bun, ...ears, ...body, neck, skull, ...hair],
      muscles,
      sections: sections.map(({ polygon }) => polygon),
      hair: [...hair, ...bun],
      ...(carve && { carve }),
    },
  };
}

function pickFor(assigned: Assignment, index: number): string | Cut {
  if (typeof assigned === 'string' || 'into' in assigned) return assigned;
  const picked = assigned[index];
  if (!picked) throw new Error(`The table of sections has no piece ${index}.`);
  return picked;
}

function cutInto(cut: string | Cut, piece: Polygon, middle: number): { section: string; polygon: Polygon }[] {
  if (typeof cut === 'string') return [{ section: cut, polygon: piece }];
  const [xs, ys] = [piece.map(([x]) => x), piece.map(([, y]) => y)];
  const [left, right, top, bottom] = [Math.min(...xs), Math.max(...xs), Math.min(...ys), Math.max(...ys)];
  const isRight = (left + right) / 2 > middle;
  const toPoint = (x: number, y: number) =>
    [isRight ? left + x * (right - left) : right - x * (right - left), top + y * (bottom - top)] as const;
  let rest = piece;
  const found = cut.lines.map(([fromX, fromY, toX, toY], index) => {
    const ends = [toPoint(fromX, fromY), toPoint(toX, toY)] as const;
    const isUpright = Math.abs(toY - fromY) > Math.abs(toX - fromX);
    // A line that runs outwards has what lies above it on its left, and one that runs down what lies outside.
    const [from, to] = isRight === isUpright ? [ends[1], ends[0]] : ends;
    const part = cutAlong(rest, from, to);
    rest = cutAlong(rest, to, from);
    return { section: cut.into[index] ?? '', polygon: part };
  });
  return [...found, { section: cut.into.at(-1) ?? '', polygon: rest }].filter(
    ({ polygon }) => polygon.length > 2,
  );
}

async function encode(pixels: Uint8Array, width: number): Promise<Buffer> {
  const text = await page.evaluate(
    ({ bytes, wide }) => {
      const raw = Uint8ClampedArray.from(atob(bytes), (letter) => letter.charCodeAt(0));
      const high = raw.length / 4 / wide;
      const canvas = Object.assign(document.createElement('canvas'), { width: wide, height: high });
      canvas.getContext('2d')?.putImageData(new ImageData(raw, wide, high), 0, 0);
      return canvas.toDataURL('image/webp', 0.88).split(',')[1] ?? '';
    },
    { bytes: Buffer.from(pixels).toString('base64'), wide: width },
  );
  return Buffer.from(text, 'base64');
}
