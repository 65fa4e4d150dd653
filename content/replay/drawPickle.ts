// Draws the pickle that rides along a replayed way: `node content/replay/drawPickle.ts`.
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../../scripts/tools.ts';
import { openCanvasPage } from '../figures/canvasPage.ts';

const PIXELS = 192;
const BODY = 'M61 8C82 8 92 27 90 50C88 75 72 90 53 89C35 88 29 74 34 59C38 46 35 40 36 29C38 16 48 8 61 8Z';
const WARTS = [
  [50, 20, 2.6],
  [76, 25, 3],
  [83, 42, 2.4],
  [45, 72, 2.6],
  [80, 62, 2.8],
  [57, 81, 2.4],
  [70, 75, 2.2],
  [44, 38, 2],
] as const;

const warts = WARTS.map(
  ([x, y, size]) => `<circle cx="${x}" cy="${y}" r="${size}" fill="#3F7D1E"/>
    <circle cx="${x - 0.7}" cy="${y - 0.8}" r="${size * 0.5}" fill="#B6E06A"/>`,
).join('');

const pickle = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96" width="${PIXELS}" height="${PIXELS}">
  <defs>
    <linearGradient id="skin" x1="0.1" y1="0" x2="0.9" y2="1">
      <stop stop-color="#A9DB4F"/><stop offset="0.5" stop-color="#6BB52F"/><stop offset="1" stop-color="#3C8020"/>
    </linearGradient>
    <clipPath id="body"><path d="${BODY}"/></clipPath>
  </defs>
  <g transform="translate(48 48) rotate(16) scale(0.76 1) translate(-61 -47)">
    <path d="${BODY}" fill="url(#skin)" stroke="#234F14" stroke-width="4" stroke-linejoin="round"/>
    <g clip-path="url(#body)">
      <path d="M45 10C38 24 44 36 41 52C38 70 42 84 56 90" fill="none" stroke="#D3F28A" stroke-width="5" opacity="0.55"/>
      ${warts}
    </g>
    <path d="M61 8C60 4 63 2 67 3" fill="none" stroke="#234F14" stroke-width="4" stroke-linecap="round"/>
    <g fill="#18310D"><ellipse cx="56" cy="44" rx="3.6" ry="4.8"/><ellipse cx="72" cy="45" rx="3.6" ry="4.8"/></g>
    <g fill="#fff"><circle cx="57.2" cy="42" r="1.4"/><circle cx="73.2" cy="43" r="1.4"/></g>
    <path d="M56 55C59 62 68 62 71 56" fill="none" stroke="#18310D" stroke-width="3" stroke-linecap="round"/>
    <g fill="#F58A8A" opacity="0.55"><ellipse cx="50" cy="52" rx="3.4" ry="2.2"/><ellipse cx="78" cy="53" rx="3.4" ry="2.2"/></g>
  </g>
</svg>`;

const { encodePicture, close } = await openCanvasPage();
writeFileSync(
  join(root, 'mobile/features/activity/replay/riders/pickle.webp'),
  await encodePicture(pickle, PIXELS),
);
await close();
