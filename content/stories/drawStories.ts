// Draws what made-up people photograph of their training into content/media. `node content/stories/drawStories.ts`
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../../scripts/tools.ts';
import { exercisesByCode } from '../exercises/exercisesByCode.ts';
import { openCanvasPage } from '../figures/canvasPage.ts';
import { COLOURS } from '../figures/colours.ts';
import { PIXELS } from '../figures/createFrames.ts';
import { drawExercise } from '../figures/drawExercise.ts';
import { writeLoop } from '../figures/writeLoop.ts';
import { type Place, STORY_FILMS, STORY_PICTURES } from './stories.table.ts';

const FOLDER = join(root, 'content/media/stories');
const WIDTH = 720;
const HEIGHT = 1280;
/** Where the figure's feet are, and the ground begins behind them. */
const GROUND = 900;

const light = (id: string, top: string, bottom: string) =>
  `<linearGradient id="${id}" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>`;
const box = (x: number, y: number, width: number, height: number, fill: string, more = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${fill}" ${more}/>`;
const disc = (x: number, y: number, radius: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"/>`;

const tree = (x: number, size: number, leaf: string) =>
  box(x - size * 0.06, GROUND - size * 0.5, size * 0.12, size * 0.5, '#6B4A36') +
  disc(x, GROUND - size * 0.85, size * 0.4, leaf) +
  disc(x + size * 0.25, GROUND - size * 0.65, size * 0.28, leaf);

/** A window through which the light falls, with its bars. */
const pane = (x: number, glass: string) =>
  box(x, 170, 190, 400, glass, 'rx="10"') +
  box(x + 91, 170, 8, 400, '#00000022') +
  box(x, 360, 190, 8, '#00000022');

const PLACES: Record<Place, string> = {
  gym:
    light('wall', '#3C4A63', '#5B6D8C') +
    light('floor', '#2B3242', '#1A1F2B') +
    box(0, 0, WIDTH, GROUND, 'url(#wall)') +
    [36, 265, 494].map((x) => pane(x, '#F8D9A0')).join('') +
    box(0, 700, WIDTH, 12, '#2B3242') +
    [60, 150, 240, 480, 570, 660]
      .map((x) => disc(x, 676, 30, '#232938') + disc(x, 676, 11, '#8A97AE'))
      .join('') +
    box(0, GROUND, WIDTH, HEIGHT - GROUND, 'url(#floor)') +
    `<path d="M60 ${GROUND}L-80 ${HEIGHT}H260L230 ${GROUND}ZM500 ${GROUND}L540 ${HEIGHT}H860L680 ${GROUND}Z" fill="#F8D9A01C"/>`,
  studio:
    light('wall', '#F7EDE2', '#EBD5C0') +
    light('floor', '#C89B72', '#A77A54') +
    box(0, 0, WIDTH, GROUND, 'url(#wall)') +
    disc(560, 330, 150, '#F3B79B') +
    box(60, 200, 230, 420, '#FFFFFF', 'rx="115"') +
    box(78, 218, 194, 384, '#BFE0E6', 'rx="97"') +
    tree(660, 300, '#7FA37A') +
    box(0, GROUND, WIDTH, HEIGHT - GROUND, 'url(#floor)') +
    [1000, 1110, 1230].map((y) => box(0, y, WIDTH, 4, '#0000001A')).join(''),
  park:
    light('wall', '#5FB3E8', '#DDF3F7') +
    light('floor', '#6FBF73', '#3F8B57') +
    box(0, 0, WIDTH, GROUND, 'url(#wall)') +
    disc(570, 230, 80, '#FFE9A8') +
    `<path d="M0 760Q180 620 380 740T${WIDTH} 690V${GROUND}H0Z" fill="#9CCFA4"/>` +
    tree(90, 380, '#4E9A63') +
    tree(640, 300, '#5BAA6E') +
    box(0, GROUND, WIDTH, HEIGHT - GROUND, 'url(#floor)') +
    `<path d="M250 ${GROUND}L20 ${HEIGHT}H700L470 ${GROUND}Z" fill="#E8D3AE"/>`,
  evening:
    light('wall', '#3B2A6B', '#F2855E') +
    light('floor', '#3A2D55', '#1E1833') +
    box(0, 0, WIDTH, GROUND, 'url(#wall)') +
    disc(360, 700, 170, '#FFC97A') +
    [0, 90, 210, 300, 470, 560, 650]
      .map((x, index) => box(x, 560 + ((index * 83) % 190), 96, 400, '#2C2148'))
      .join('') +
    box(0, GROUND, WIDTH, HEIGHT - GROUND, 'url(#floor)') +
    `<path d="M300 ${GROUND}L160 ${HEIGHT}H560L420 ${GROUND}Z" fill="#FFC97A22"/>`,
};

function findDrawing(exerciseCode: string) {
  const exercise = exercisesByCode.get(exerciseCode);
  const drawing = exercise && drawExercise(exercise);
  if (!drawing) throw new Error(`Nobody has drawn "${exerciseCode}".`);
  return drawing;
}

function drawPicture(drawing: string, place: Place): string {
  const size = 700;
  const figure = drawing
    .replace(
      `width="${PIXELS}" height="${PIXELS}"`,
      `x="${(WIDTH - size) / 2}" y="${GROUND + 60 - size * 0.94}" width="${size}" height="${size}" overflow="visible"`,
    )
    .replaceAll(COLOURS.ground, 'none')
    .replaceAll(COLOURS.shadow, '#00000040');
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${WIDTH} ${HEIGHT}" width="${WIDTH}" height="${HEIGHT}">${PLACES[place]}${figure}</svg>`;
}

mkdirSync(FOLDER, { recursive: true });
const { page, encodePicture, close } = await openCanvasPage();
for (const [name, [exerciseCode, place]] of Object.entries(STORY_PICTURES)) {
  writeFileSync(
    join(FOLDER, `${name}.webp`),
    await encodePicture(drawPicture(findDrawing(exerciseCode).closeUp, place), WIDTH, HEIGHT),
  );
}
for (const [name, [exerciseCode, place]] of Object.entries(STORY_FILMS)) {
  const { frames } = findDrawing(exerciseCode);
  const film = { width: WIDTH, height: HEIGHT, times: 2 };
  await writeLoop(join(FOLDER, `${name}.mp4`), page, (part) => drawPicture(frames(part), place), film);
}
await close();
