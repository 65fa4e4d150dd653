// Cuts the parts of a body out of its picture that muscle groups are shown on: `node content/bodies/drawCrops.ts`
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { FRAME_HEIGHT, FRAME_WIDTH, getFrameLeft } from '../../shared/src/body/muscles/bodyFrame.ts';
import { BODY_CROPS } from '../../shared/src/body/muscles/muscleGroupDrawings.ts';
import { root } from '../../scripts/tools.ts';
import { openCanvasPage } from '../figures/canvasPage.ts';
import { place, PLACEMENTS } from './placement.ts';

const PIXELS = 216;

const { encodePicture, close } = await openCanvasPage();
const folder = join(root, 'mobile/components/thumbnails/body-parts');
mkdirSync(folder, { recursive: true });
for (const [name, [side, x, y, size]] of Object.entries(BODY_CROPS)) {
  const [[left, top], [right, bottom]] = place(
    [
      [x, y],
      [x + size, y + size],
    ],
    PLACEMENTS.masculine[side],
  ) as [readonly [number, number], readonly [number, number]];
  const body = readFileSync(join(root, `mobile/components/body-map/bodies/masculine-${side}.webp`));
  const picture = [
    `<svg xmlns="http://www.w3.org/2000/svg" width="${PIXELS}" height="${PIXELS}" preserveAspectRatio="none"`,
    ` viewBox="${left} ${top} ${right - left} ${bottom - top}">`,
    `<image x="${getFrameLeft(side, false)}" width="${FRAME_WIDTH}" height="${FRAME_HEIGHT}"`,
    ` href="data:image/webp;base64,${body.toString('base64')}"/></svg>`,
  ].join('');
  writeFileSync(join(folder, `${name}.webp`), await encodePicture(picture, PIXELS));
}
await close();
