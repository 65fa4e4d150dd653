// Draws the photo and the document among the sample plans. `node content/plans/drawPlans.ts`
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../../scripts/tools.ts';
import { openCanvasPage } from '../figures/canvasPage.ts';

const FOLDER = join(root, 'content/plans');
const WIDTH = 900;
const HEIGHT = 1200;
const LINE = 84;

const readLines = (name: string) =>
  readFileSync(join(FOLDER, `${name}.txt`), 'utf8')
    .trim()
    .split('\n');
const handwriting = readFileSync(join(root, 'mobile/components/journal/fonts/Caveat.ttf'), 'base64');

/** A whiteboard, photographed from slightly below. */
function drawWhiteboard(lines: readonly string[]): string {
  const written = lines
    .map((line, index) => {
      const isHeading = /^[A-Z ]+$/.test(line);
      const place = `x="${isHeading ? 90 : 130}" y="${150 + index * LINE}"`;
      return `<text ${place} fill="${isHeading ? '#B3261E' : '#1F3A93'}" transform="rotate(${(index % 3) - 1})">${line}</text>`;
    })
    .join('');
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${WIDTH} ${HEIGHT}" width="${WIDTH}" height="${HEIGHT}">` +
    `<style>@font-face{font-family:pen;src:url(data:font/ttf;base64,${handwriting})}text{font:700 72px pen}</style>` +
    `<linearGradient id="light" x2="1" y2="1"><stop stop-color="#FDFDFB"/><stop offset="1" stop-color="#D5D8DC"/></linearGradient>` +
    `<rect width="${WIDTH}" height="${HEIGHT}" fill="#8C8F94"/>` +
    `<rect x="30" y="30" width="${WIDTH - 60}" height="${HEIGHT - 60}" rx="12" fill="url(#light)"/>${written}</svg>`
  );
}

const { page, encodePicture, close } = await openCanvasPage();
writeFileSync(
  join(FOLDER, 'whiteboard.webp'),
  await encodePicture(drawWhiteboard(readLines('whiteboard')), WIDTH, HEIGHT),
);
const [title = '', ...lines] = readLines('coach-sheet');
await page.setContent(
  `<body style="font:16px/1.6 sans-serif;margin:48px"><h1>${title}</h1>${lines.map((line) => `<div>${line || '&nbsp;'}</div>`).join('')}`,
);
writeFileSync(join(FOLDER, 'coach-sheet.pdf'), await page.pdf({ format: 'A4' }));
await close();
