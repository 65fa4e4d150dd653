// Draws how the app shows the phones' health platforms.
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../../scripts/tools.ts';
import { openCanvasPage } from '../figures/canvasPage.ts';

const PIXELS = 96;
const HEART =
  'M48 74C27 58 18 47 18 35C18 25 26 18 34 18C40 18 45 21 48 27C51 21 56 18 62 18C70 18 78 25 78 35C78 47 69 58 48 74Z';

const LOGOS = {
  'apple-health': `<defs><linearGradient id="heart" x2="0" y2="1"><stop stop-color="#FF6B9A"/><stop offset="1" stop-color="#F23A5E"/></linearGradient></defs>
    <path d="${HEART}" fill="url(#heart)"/>`,
  'health-connect': `<g fill="none" stroke-width="11" stroke-linecap="round" stroke-linejoin="round">
    <path d="M48 70L27 49A14 14 0 0 1 48 31" stroke="#3B7DED"/>
    <path d="M48 31A14 14 0 0 1 69 49L60 58" stroke="#2FB574"/></g>`,
};

const { encodePicture, close } = await openCanvasPage();
for (const [name, drawing] of Object.entries(LOGOS)) {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96" width="${PIXELS}" height="${PIXELS}"><rect width="96" height="96" rx="22" fill="#fff"/>${drawing}</svg>`;
  writeFileSync(
    join(root, 'mobile/features/health/access', `${name}.webp`),
    await encodePicture(svg, PIXELS),
  );
}
await close();
