// Draws what new people choose from: `node content/onboarding/drawPictures.ts`.
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../../scripts/tools.ts';
import { openCanvasPage } from '../figures/canvasPage.ts';
import { type Mascot, SQUARE_SCENES, WIDE_SCENES } from './scenes.table.ts';

const APP = join(root, 'mobile/features/onboarding/pictures');
const MASCOTS: Mascot[] = ['ziv', 'pinky'];
const SIZES = [
  { scenes: SQUARE_SCENES, box: [120, 120], pixels: [400, 400] },
  { scenes: WIDE_SCENES, box: [240, 120], pixels: [840, 420] },
] as const;

const { encodePicture, close } = await openCanvasPage();
for (const mascot of MASCOTS) {
  mkdirSync(join(APP, mascot), { recursive: true });
  for (const { scenes, box, pixels } of SIZES) {
    for (const [name, draw] of Object.entries(scenes)) {
      const [width, height] = pixels;
      const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${box.join(' ')}" width="${width}" height="${height}">${draw(mascot)}</svg>`;
      writeFileSync(join(APP, mascot, `${name}.webp`), await encodePicture(svg, width, height));
    }
  }
}
await close();
