// Draws the faces of made-up people: of the server's accounts and of the app's demo gyms.
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { createAvatar, type StyleOptions } from '@dicebear/core';
import * as peeps from '@dicebear/open-peeps';
import { root } from '../../scripts/tools.ts';
import { openCanvasPage } from '../figures/canvasPage.ts';
import { BATTLE_FACES } from './battleFaces.table.ts';
import { FACES, type Look } from './faces.table.ts';
import { GYM_FACES } from './gymFaces.table.ts';
import { PARTNER_FACES } from './partnerFaces.table.ts';

const { encodePicture, close } = await openCanvasPage();
await drawAll(FACES, join(root, 'content/media/faces'), 320);
await drawForApp(GYM_FACES, 'mobile/features/gyms/demo/faces', 'The people of the demo gyms.');
await drawForApp(BATTLE_FACES, 'mobile/features/games/pushup-battles/demo/faces', 'The drawn opponents.');
await drawForApp(PARTNER_FACES, 'mobile/features/training/partner-session/demo/faces', 'The drawn partners.');
await close();

/** Small ones, which ship with the app, and a table of them. */
async function drawForApp(faces: Readonly<Record<string, Look>>, path: string, whose: string) {
  const folder = join(root, path);
  mkdirSync(folder, { recursive: true });
  await drawAll(faces, folder, 144);
  const names = Object.keys(faces);
  writeFileSync(
    join(folder, 'facePictures.table.ts'),
    `// Written by content/faces/drawFaces.ts.
import type { ImageSource } from 'expo-image';
${names.map((name) => `import ${name} from './${name}.webp';`).join('\n')}

/** ${whose} */
export const FACE_PICTURES = {
${names.map((name) => `  ${name},`).join('\n')}
} satisfies Record<string, ImageSource | number>;
`,
  );
}

async function drawAll(faces: Readonly<Record<string, Look>>, folder: string, pixels: number) {
  for (const [name, look] of Object.entries(faces)) {
    writeFileSync(join(folder, `${name}.webp`), await encodePicture(drawFace(look, pixels), pixels));
  }
}

function drawFace({ head, face, colours, beard, glasses }: Look, size: number) {
  const [skinColor, headContrastColor, clothingColor, backgroundColor] = colours;
  const look = {
    size,
    scale: 92,
    translateY: 4,
    head: [head],
    face: [face],
    skinColor: [skinColor],
    headContrastColor: [headContrastColor],
    clothingColor: [clothingColor],
    backgroundColor: [backgroundColor],
    facialHair: beard ? [beard] : [],
    facialHairProbability: beard ? 100 : 0,
    accessories: glasses ? [glasses] : [],
    accessoriesProbability: glasses ? 100 : 0,
    maskProbability: 0,
  } as StyleOptions<peeps.Options>;
  return createAvatar(peeps, look).toString();
}
