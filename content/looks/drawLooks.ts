// Photographs the looks of share cards, for whoever chooses one: `node content/looks/drawLooks.ts [LOOK …]`
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../../scripts/tools.ts';
import { openCanvasPage } from '../figures/canvasPage.ts';
import { LOOKS } from './looks.table.ts';

const TARGET = join(root, 'mobile/features/share-cards/looks/pictures');
const PHOTOS = join(root, 'content/media/stories');
const WIDTH = 540;
const HEIGHT = 960;

/** The app's own tests build their pages in the same way. */
const { buildKitPage } = (await import(join(root, 'mobile/components/testing/buildKitPage.ts'))) as {
  buildKitPage: (entryFile: string, name: string) => Promise<string>;
};

const wanted = process.argv.slice(2);
const folder = await buildKitPage('features/share-cards/testing/openLookSheet.ts', 'looks');
const { page, encodePicture, close } = await openCanvasPage();
await page.route('http://localhost/**', (route) => {
  const { pathname } = new URL(route.request().url());
  const name = decodeURIComponent(pathname);
  const file = name.startsWith('/photos/')
    ? join(PHOTOS, name.slice('/photos/'.length))
    : join(folder, name === '/' ? 'index.html' : name);
  return existsSync(file) ? route.fulfill({ path: file }) : route.fulfill({ status: 404 });
});
await page.setViewportSize({ width: WIDTH, height: HEIGHT });

for (const { id, card, photos = [] } of LOOKS) {
  if (wanted.length > 0 && !wanted.includes(id)) continue;
  const query = new URLSearchParams({ look: id, card, width: String(WIDTH) });
  for (const photo of photos) query.append('photo', `/photos/${photo}.webp`);
  await page.goto(`http://localhost/?${query}`);
  const sheet = page.getByTestId('sheet');
  await sheet.waitFor();
  await page.waitForLoadState('networkidle');
  const drawn = (await sheet.screenshot()).toString('base64');
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}"><image href="data:image/png;base64,${drawn}" width="${WIDTH}" height="${HEIGHT}"/></svg>`;
  writeFileSync(join(TARGET, `${id}.webp`), await encodePicture(picture, WIDTH, HEIGHT));
  console.log(`${id}: ${Math.round(readFileSync(join(TARGET, `${id}.webp`)).length / 1024)} KB`);
}
await close();
