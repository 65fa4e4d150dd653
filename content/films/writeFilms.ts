// Puts the exercises' loops together as videos to train along with: `node content/films/writeFilms.ts [NAME …]`.
// Writes them and their cues into content/media/films. It needs ffmpeg.
import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { VideoCue } from '@corvanta/shared/src/video-cues/VideoCue';
import { root } from '../../scripts/tools.ts';
import { PALETTES } from '../covers/covers.table.ts';
import { families } from '../exercises/families.ts';
import { openCanvasPage } from '../figures/canvasPage.ts';
import { FILMS } from './films.table.ts';

const LOOPS = join(root, 'content/media/exercises');
const FOLDER = join(root, 'content/media/films');
const [WIDTH, HEIGHT] = [640, 360];
const READY_SECONDS = 5;

const names = new Map(
  families.flatMap((family) => Object.entries(family).map(([code, { name }]) => [code, name])),
);
const nameOf = (code: string) => names.get(code) ?? code;

/** Each list has one subject. */
const ffmpeg = (...options: string[][]) => execFileSync('ffmpeg', ['-v', 'error', '-y', ...options.flat()]);

const wanted = process.argv.slice(2);
const { encodePicture, close } = await openCanvasPage();
mkdirSync(FOLDER, { recursive: true });
for (const [film, { palette, workSeconds, restSeconds, moves }] of Object.entries(FILMS)) {
  if (wanted.length > 0 && !wanted.includes(film)) continue;
  const parts = mkdtempSync(join(tmpdir(), 'film-'));
  const cues: VideoCue[] = [];
  const files: string[] = [];
  /** A part of the film: an exercise that moves, beside a card that says what it is. */
  const addPart = async (code: string, seconds: number, line: string) => {
    const card = join(parts, `${files.length}.jpg`);
    writeFileSync(
      card,
      await encodePicture(drawCard(nameOf(code), line, PALETTES[palette]), WIDTH, HEIGHT, 'image/jpeg'),
    );
    const file = join(parts, `${files.length}.mp4`);
    const loop = ['-stream_loop', '-1', '-i', join(LOOPS, `${code}.mp4`)];
    ffmpeg(
      ['-loop', '1', '-framerate', '25', '-i', card, ...loop],
      [
        '-filter_complex',
        '[1]scale=328:328[move];[0][move]overlay=16:16,format=yuv420p',
        '-t',
        String(seconds),
      ],
      ['-r', '25', '-c:v', 'libx264', '-profile:v', 'main', '-preset', 'medium', '-tune', 'animation'],
      ['-crf', '30', '-g', '50', file],
    );
    files.push(file);
  };
  for (const [index, [exerciseCode, instruction]] of moves.entries()) {
    if (index === 0) await addPart(exerciseCode, READY_SECONDS, 'Get ready');
    const startSeconds = cues.at(-1)?.restEndSeconds ?? READY_SECONDS;
    const endSeconds = startSeconds + workSeconds;
    cues.push({
      id: `${film}-${index + 1}`,
      startSeconds,
      endSeconds,
      restEndSeconds: endSeconds + restSeconds,
      exerciseName: nameOf(exerciseCode),
      exerciseCode,
      instruction,
    });
    await addPart(exerciseCode, workSeconds, `${index + 1} of ${moves.length}`);
    const next = moves[index + 1];
    await addPart(next?.[0] ?? exerciseCode, restSeconds, next ? 'Rest. Up next' : 'Well done');
  }
  const list = join(parts, 'list.txt');
  writeFileSync(list, files.map((file) => `file '${file}'\n`).join(''));
  ffmpeg(
    ['-f', 'concat', '-safe', '0', '-i', list, '-c', 'copy', '-movflags', '+faststart'],
    [join(FOLDER, `${film}.mp4`)],
  );
  writeFileSync(join(FOLDER, `${film}.json`), `${JSON.stringify(cues, null, 2)}\n`);
  rmSync(parts, { recursive: true });
  console.log(film);
}
await close();

function drawCard(name: string, line: string, [top, bottom]: readonly [string, string]): string {
  const words = name.split(' ');
  const text = (content: string, y: number, size: number, weight: number) =>
    `<text x="500" y="${y}" text-anchor="middle" fill="#FFFFFF" font-family="Inter, Helvetica, Arial, sans-serif" ` +
    `font-size="${size}" font-weight="${weight}">${content}</text>`;
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}">` +
    `<linearGradient id="light" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>` +
    `<rect width="${WIDTH}" height="${HEIGHT}" fill="url(#light)"/>${text(line, 120, 22, 500)}` +
    `${words.map((word, index) => text(word, 175 + index * 44, 40, 700)).join('')}</svg>`
  );
}
