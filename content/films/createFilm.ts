import { execFileSync } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { root } from '../../scripts/tools.ts';
import type { openCanvasPage } from '../figures/canvasPage.ts';

const LOOPS = join(root, 'content/media/exercises');
const [WIDTH, HEIGHT] = [640, 360];

/** Each list has one subject. */
const ffmpeg = (...options: string[][]) => execFileSync('ffmpeg', ['-v', 'error', '-y', ...options.flat()]);

type Canvas = Pick<Awaited<ReturnType<typeof openCanvasPage>>, 'encodePicture'>;

/** A film of exercises that move, each beside a card with words. It needs ffmpeg. */
export function createFilm({ encodePicture }: Canvas, palette: readonly [string, string]) {
  const parts = mkdtempSync(join(tmpdir(), 'film-'));
  const files: string[] = [];
  return {
    addPart: async (code: string, seconds: number, line: string, title: string) => {
      const card = join(parts, `${files.length}.jpg`);
      writeFileSync(card, await encodePicture(drawCard(title, line, palette), WIDTH, HEIGHT, 'image/jpeg'));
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
    },
    write: (path: string) => {
      const list = join(parts, 'list.txt');
      writeFileSync(list, files.map((file) => `file '${file}'\n`).join(''));
      ffmpeg(['-f', 'concat', '-safe', '0', '-i', list, '-c', 'copy', '-movflags', '+faststart'], [path]);
      rmSync(parts, { recursive: true });
    },
  };
}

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
