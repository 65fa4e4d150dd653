// Draws the app's icon for phones from the browser's.
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../../scripts/tools.ts';
import { openCanvasPage } from '../figures/canvasPage.ts';

const svg = readFileSync(join(root, 'mobile/public/icon.svg'), 'utf8');
const ground = /<rect[^>]*\/>/;
const icons = {
  // Phones and stores round the corners themselves.
  icon: { size: 1024, drawn: svg.replace('rx="11"', '') },
  // Android cuts its own shape out of the middle two thirds.
  adaptive: { size: 1024, drawn: svg.replace(ground, '').replace('0 0 48 48', '-12 -12 72 72') },
  // In the status bar only the shape counts.
  notification: {
    size: 96,
    drawn: svg.replace(ground, '').replace('0 0 48 48', '6 6 36 36').replaceAll('#1c1c1e', '#ffffff'),
  },
};

const { encodePicture, close } = await openCanvasPage();
for (const [name, { size, drawn }] of Object.entries(icons)) {
  const picture = await encodePicture(drawn, size, size, 'image/png');
  writeFileSync(join(root, `mobile/assets/icons/${name}.png`), picture);
}
await close();
