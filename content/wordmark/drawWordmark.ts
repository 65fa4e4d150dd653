// Draws the name that made workouts have in the app.
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../../scripts/tools.ts';
import { openCanvasPage } from '../figures/canvasPage.ts';

const [WIDTH, HEIGHT] = [715, 284];

const LETTERS = [
  'M72 86L122 204L172 86',
  'M222 126V204',
  'M276 126V204M276 160C280 134 300 122 330 126',
  'M438 165A41 41 0 1 1 356 165A41 41 0 1 1 438 165M438 126V204',
  'M570 165A41 41 0 1 1 488 165A41 41 0 1 1 570 165M570 74V204',
];
const SPARK =
  'M634 62C638 90 646 98 674 102C646 106 638 114 634 142C630 114 622 106 594 102C622 98 630 90 634 62Z';

const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${WIDTH} ${HEIGHT}" width="${WIDTH}" height="${HEIGHT}">
  <defs><linearGradient id="ground" x2="1" y2="1"><stop stop-color="#FFC95C"/><stop offset="1" stop-color="#E09A1F"/></linearGradient></defs>
  <rect width="${WIDTH}" height="${HEIGHT}" fill="url(#ground)"/>
  <g fill="none" stroke="#1A1508" stroke-width="29" stroke-linecap="round" stroke-linejoin="round">${LETTERS.map((path) => `<path d="${path}"/>`).join('')}</g>
  <circle cx="222" cy="86" r="18" fill="#1A1508"/>
  <path d="${SPARK}" fill="#1A1508"/>
</svg>`;

const { encodePicture, close } = await openCanvasPage();
writeFileSync(join(root, 'mobile/components/brand/virad.webp'), await encodePicture(svg, WIDTH, HEIGHT));
await close();
