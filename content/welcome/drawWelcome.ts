// Draws what the welcome shows of the app, after its own figures, dishes and maps: `node content/welcome/drawWelcome.ts`
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { FRAME_HEIGHT, FRAME_WIDTH, getFrameLeft } from '../../shared/src/body/muscles/bodyFrame.ts';
import { root } from '../../scripts/tools.ts';
import { exercisesByCode } from '../exercises/exercisesByCode.ts';
import { openCanvasPage } from '../figures/canvasPage.ts';
import { COLOURS } from '../figures/colours.ts';
import { PIXELS } from '../figures/createFrames.ts';
import { drawExercise } from '../figures/drawExercise.ts';
import { drawNightMap } from './nightMap.ts';

const FOLDER = join(root, 'mobile/features/onboarding');
const SIZE = 1000;
const NIGHT = '#0D0B18';
const INK = '#0D0B18';
const ACCENTS = { work: '#f59e0b', move: '#22c55e', fuel: '#f43f5e' };

type Sections = Record<string, { paths: readonly string[] }>;
/** Drawn by another of these scripts, as the pictures are that are read below. */
const { BODY_DRAWINGS } = (await import(join(root, 'mobile/components/body-map/bodyDrawings.table.ts'))) as {
  BODY_DRAWINGS: Record<'masculine' | 'feminine', Record<'front' | 'back', { sections: Sections }>>;
};

const page = (content: string, size = SIZE) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${SIZE} ${SIZE}" width="${size}" height="${size}">${content}</svg>`;

const readPicture = (path: string) =>
  `data:image/webp;base64,${readFileSync(join(root, path)).toString('base64')}`;

/** Light of one colour that falls into the dark. */
const glow = (colour: string, x: number, y: number, radius: number, strength = 0.85) => {
  const id = `glow${x}-${y}-${radius}`;
  return (
    `<radialGradient id="${id}"><stop stop-color="${colour}" stop-opacity="${strength}"/>` +
    `<stop offset="0.45" stop-color="${colour}" stop-opacity="${strength * 0.42}"/>` +
    `<stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient>` +
    `<circle cx="${x}" cy="${y}" r="${radius}" fill="url(#${id})"/>`
  );
};

/** An exercise's figure on no ground, lit by the chapter's colour. */
function drawFigure(exerciseCode: string, colour: string): string {
  const exercise = exercisesByCode.get(exerciseCode);
  const drawing = exercise && drawExercise(exercise)?.closeUp;
  if (!drawing) throw new Error(`Nobody has drawn "${exerciseCode}".`);
  return drawing
    .replace(
      `width="${PIXELS}" height="${PIXELS}"`,
      `x="40" y="40" width="920" height="920" overflow="visible"`,
    )
    .replaceAll(COLOURS.ground, 'none')
    .replaceAll(COLOURS.shadow, '#00000055')
    .replaceAll(COLOURS.iron, '#D3D9E4')
    .replaceAll(COLOURS.skin, '#EEF1F7')
    .replaceAll(COLOURS.works, colour);
}

/** Two bodies from behind and in front, with the muscles that a day of training lights. */
function drawBodies(): string {
  const lit = {
    back: ['trap', 'lat', 'delt', 'triceps', 'erector', 'rhomb', 'infra', 'teres'],
    front: ['pector', 'delt', 'biceps', 'abs', 'abdom', 'oblique', 'quad', 'rectus'],
  };
  const draw = (
    figure: 'masculine' | 'feminine',
    side: 'front' | 'back',
    x: number,
    y: number,
    width: number,
  ) => {
    const { sections } = BODY_DRAWINGS[figure][side];
    const left = getFrameLeft(side, figure === 'feminine');
    const paths = Object.entries(sections)
      .filter(([name]) => lit[side].some((part) => name.includes(part)))
      .flatMap(([, section]) => section.paths)
      .map(
        (path) =>
          `<path d="${path}" fill="${ACCENTS.work}" style="mix-blend-mode:color-burn" opacity="0.85"/><path d="${path}" fill="#ff8a1f" style="mix-blend-mode:overlay" opacity="0.9"/>`,
      )
      .join('');
    const id = `${figure}-${side}`;
    return (
      `<svg x="${x}" y="${y}" width="${width}" height="${(width * FRAME_HEIGHT) / FRAME_WIDTH}" viewBox="${left} 0 ${FRAME_WIDTH} ${FRAME_HEIGHT}" style="isolation:isolate">` +
      `<defs><filter id="${id}"><feColorMatrix values="0.42 0 0 0 0.05  0 0.4 0 0 0.04  0 0 0.46 0 0.09  0 0 0 1 0"/></filter></defs>` +
      `<image x="${left}" width="${FRAME_WIDTH}" height="${FRAME_HEIGHT}" href="${readPicture(`mobile/components/body-map/bodies/${figure}-${side}.webp`)}" filter="url(#${id})"/>` +
      `${paths}</svg>`
    );
  };
  return page(
    `<rect width="${SIZE}" height="${SIZE}" fill="${NIGHT}"/>${glow(ACCENTS.work, 330, 360, 620, 0.7)}${glow('#e0457b', 860, 700, 520, 0.45)}` +
      draw('feminine', 'front', 330, 20, 980) +
      draw('masculine', 'back', -330, -60, 1130),
  );
}

/** Plates on a dark table, seen from above. */
function drawTable(): string {
  const plates: [name: string, x: number, y: number, size: number, turn: number][] = [
    ['grainBowl-clean-ceramic', 60, 250, 560, -8],
    ['curry-charcoal-stoneware', 560, -90, 500, 12],
    ['salad-terracotta-rim', 600, 480, 470, -14],
    ['pancakes-clean-ceramic', -170, -130, 440, 20],
    ['soup-charcoal-stoneware', 130, 800, 430, 6],
  ];
  const boards = Array.from({ length: 6 }, (_, index) => {
    const y = index * 170;
    return `<rect y="${y}" width="${SIZE}" height="166" fill="${index % 2 ? '#2a1a22' : '#251720'}"/><rect y="${y + 166}" width="${SIZE}" height="4" fill="#160d14"/>`;
  }).join('');
  return page(
    `<defs><filter id="soft" x="-20%" y="-20%" width="140%" height="140%"><feGaussianBlur stdDeviation="16"/></filter></defs>` +
      `${boards}${glow(ACCENTS.fuel, 380, 420, 760, 0.5)}` +
      plates
        .map(([name, x, y, size, turn]) => {
          const middle = `${x + size / 2} ${y + size / 2}`;
          return (
            `<ellipse cx="${x + size / 2 + 10}" cy="${y + size / 2 + 26}" rx="${size * 0.47}" ry="${size * 0.47}" fill="#000" opacity="0.55" filter="url(#soft)"/>` +
            `<image x="${x}" y="${y}" width="${size}" height="${size}" transform="rotate(${turn} ${middle})" href="${readPicture(`content/media/dishes/${name}.webp`)}"/>`
          );
        })
        .join(''),
  );
}

/** Hills behind hills, and somebody who rides home over them. */
function drawHills(): string {
  const hill = (y: number, height: number, waves: number, shift: number, colour: string) => {
    const points = Array.from({ length: 41 }, (_, index) => {
      const x = index * 25;
      const rise = Math.sin(x / waves + shift) + 0.45 * Math.sin(x / (waves * 0.41) + shift * 2);
      return `L${x} ${(y - rise * height).toFixed(1)}`;
    });
    return `<path d="M0 ${SIZE}${points.join('')}L${SIZE} ${SIZE}Z" fill="${colour}"/>`;
  };
  return page(
    `<linearGradient id="sky" x2="0" y2="1"><stop stop-color="#0b1b2b"/><stop offset="0.5" stop-color="#155e4b"/><stop offset="0.72" stop-color="#f7c948"/></linearGradient>` +
      `<rect width="${SIZE}" height="${SIZE}" fill="url(#sky)"/>${glow('#ffe08a', 690, 520, 420, 0.95)}<circle cx="690" cy="520" r="74" fill="#fff3c4"/>` +
      hill(600, 60, 190, 0.4, '#1f7a5c') +
      hill(690, 52, 150, 2.2, '#145c46') +
      hill(790, 36, 220, 4.1, '#0c3f33') +
      `<svg x="150" y="230" width="620" height="620" viewBox="0 0 ${SIZE} ${SIZE}" overflow="visible">${drawFigure('CYCLING', ACCENTS.move)}</svg>` +
      `<path d="M0 ${SIZE}V846Q300 812 560 832T${SIZE} 816V${SIZE}Z" fill="#08241f"/>`,
  );
}

const { encodePicture, close } = await openCanvasPage();
/** Steps that lead up to a flag. */
const drawSummit = () =>
  [0, 1, 2, 3]
    .map((step) => {
      const height = 170 + step * 130;
      return `<rect x="${120 + step * 196}" y="${900 - height}" width="172" height="${height + 60}" rx="30" fill="#fff" opacity="${0.5 + step * 0.16}"/>`;
    })
    .join('') +
  `<path d="M794 340V60" stroke="${INK}" stroke-width="26" stroke-linecap="round"/>` +
  `<path d="M794 66Q690 20 600 92T470 110V250Q540 300 640 236T794 220Z" fill="#FBBF24" stroke="${INK}" stroke-width="20" stroke-linejoin="round"/>`;

/** For the greeting, on bricks in the chapters' colours. */
const greeting: Record<string, () => string> = {
  work: () => page(drawFigure('BARBELL.SQUAT', INK)),
  move: () => page(drawFigure('RUNNING', INK)),
  fuel: () =>
    page(
      `<image x="40" y="40" width="920" height="920" href="${readPicture('content/media/dishes/salad-clean-ceramic.webp')}"/>`,
    ),
  reach: () => page(drawSummit()),
};
/** For the cards of somebody whose plan has nothing on it yet. */
const samples: Record<string, () => string> = {
  lift: () => page(drawFigure('BARBELL.DEADLIFT', ACCENTS.work)),
  bowl: () =>
    page(
      `<image x="40" y="40" width="920" height="920" href="${readPicture('content/media/dishes/grainBowl-terracotta-rim.webp')}"/>`,
    ),
};
const chapters: Record<string, () => string> = {
  'work-bodies': drawBodies,
  'work-squat': () => page(drawFigure('BARBELL.SQUAT', ACCENTS.work)),
  'work-lift': () => page(drawFigure('BARBELL.DEADLIFT', '#ff7aa2')),
  'move-map': () => page(drawNightMap(SIZE, ACCENTS.move)),
  'move-run': () => page(drawFigure('RUNNING', ACCENTS.move)),
  'move-hills': drawHills,
  'fuel-table': drawTable,
  'fuel-bowl': () =>
    page(
      `<image x="60" y="60" width="880" height="880" href="${readPicture('content/media/dishes/grainBowl-clean-ceramic.webp')}"/>`,
    ),
};

const [wanted] = process.argv.slice(2);
async function write(folder: string, pictures: Record<string, () => string>, size: number) {
  mkdirSync(join(FOLDER, folder), { recursive: true });
  for (const [name, draw] of Object.entries(pictures)) {
    if (wanted && wanted !== name) continue;
    writeFileSync(join(FOLDER, folder, `${name}.webp`), await encodePicture(draw(), size));
  }
}
await write('welcome/intro/pictures', greeting, 320);
await write('welcome/chapters/pictures', chapters, SIZE);
await write('account-design/pictures', samples, 240);
await close();
