// Draws the pets' wardrobe: `node content/revuru/drawRevuru.ts`. Look at .build/revuru/*.png after every change.
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { encodePng } from '@corvanta/shared/src/media/png';
import type { RevuruWardrobe } from '@corvanta/shared/src/games/pets/catalogue';
import { unpackCatalogue } from '@corvanta/shared/src/games/pets/catalogue';
import { FACE_STYLES } from '@corvanta/shared/src/games/pets/face';
import { FULL_W } from '@corvanta/shared/src/games/pets/geometry';
import { type RevuruLook, STARTER } from '@corvanta/shared/src/games/pets/look';
import { Pix } from '@corvanta/shared/src/games/pets/pix';
import { packHex } from '@corvanta/shared/src/games/pets/ramps';
import { renderFull } from '@corvanta/shared/src/games/pets/renderFull';
import { drawScene } from '@corvanta/shared/src/games/pets/scenes';
import { toPng } from '@corvanta/shared/src/games/pets/spriteFile';
import { pathPix } from '@corvanta/shared/src/games/pets/sprites';
import { root } from '../../scripts/tools.ts';
import { CATALOGUE } from './catalogue.ts';

const SHEETS = join(root, '.build/revuru');
const HOST = join(root, 'content/media/revuru');
const APP = join(root, 'mobile/features/games/pet');
const GROUND = packHex('#B8C4CE');

const wardrobe = unpackCatalogue(CATALOGUE);
for (const folder of [SHEETS, HOST]) mkdirSync(folder, { recursive: true });
writeFileSync(join(HOST, 'wardrobe.json'), JSON.stringify(CATALOGUE));
writeFileSync(join(APP, 'starter.png'), await toPng(pathPix(STARTER, wardrobe)));

/** Pictures side by side, three times as large. */
async function writeSheet(name: string, pictures: readonly Pix[], columns: number) {
  const width = Math.max(...pictures.map(({ w }) => w));
  const height = Math.max(...pictures.map(({ h }) => h));
  const sheet = new Pix(width * columns, height * Math.ceil(pictures.length / columns));
  sheet.data.fill(GROUND);
  pictures.forEach((picture, index) =>
    sheet.blit(picture, (index % columns) * width, Math.floor(index / columns) * height),
  );
  const { w, h, data } = sheet.scaled(3);
  const png = await encodePng({ pixels: new Uint8Array(data.buffer), width: w, height: h });
  writeFileSync(join(SHEETS, `${name}.png`), png);
}

const inOwnColors = (id: string) => ({ id, colors: [null, null] as const });
const draw = (look: Partial<RevuruLook>) => {
  const picture = renderFull({ ...STARTER, equip: {}, ...look }, wardrobe);
  return picture.crop(look.equip?.pet ? 0 : FULL_W - 96, 0, look.equip?.pet ? FULL_W : 96, picture.h);
};
const wear = (...ids: string[]): RevuruLook['equip'] =>
  Object.fromEntries(
    ids.flatMap((id) => {
      const slot = wardrobe.items.get(id)?.slot;
      return slot ? [[slot, inOwnColors(id)]] : [];
    }),
  );
const inSlot = ({ items }: RevuruWardrobe, slot: string) =>
  [...items.values()].filter((item) => item.slot === slot).map(({ id }) => id);

await writeSheet(
  'pieces',
  [...wardrobe.items.keys()].flatMap((id) => [
    draw({ equip: wear(id) }),
    draw({ equip: wear(id), view: 'stand' }),
  ]),
  12,
);
await writeSheet(
  'flavors',
  [...wardrobe.flavors.keys()].flatMap((id) => [
    draw({ flavor: inOwnColors(id) }),
    draw({ flavor: inOwnColors(id), view: 'stand' }),
  ]),
  4,
);
await writeSheet(
  'faces',
  Object.entries(FACE_STYLES).flatMap(([feature, styles]) =>
    [...styles].map((style) => draw({ face: { ...STARTER.face, [feature]: style }, view: 'stand' })),
  ),
  10,
);
/** Two pieces that want the same spot. */
const pairs = (first: string, second: string) =>
  inSlot(wardrobe, first).flatMap((a) =>
    inSlot(wardrobe, second).flatMap((b) => [
      draw({ equip: wear(a, b) }),
      draw({ equip: wear(a, b), view: 'stand' }),
    ]),
  );
await writeSheet('hats-on-hair', pairs('headwear', 'hair'), 16);
await writeSheet('bands-on-hair', pairs('headband', 'hair'), 16);
await writeSheet('faces-with-glasses', pairs('face', 'eyewear'), 10);
await writeSheet('clothes', pairs('top', 'bottom'), 16);
await writeSheet('necks-on-tops', pairs('top', 'neck'), 14);
await writeSheet('scenes', wardrobe.scenes.map(drawScene), 2);
