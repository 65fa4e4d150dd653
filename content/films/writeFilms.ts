// Puts the exercises' loops together as videos to train along with: `node content/films/writeFilms.ts [NAME …]`.
// Writes them and their cues into content/media/films. It needs ffmpeg.
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { VideoCue } from '@corvanta/shared/src/training/video-cues/VideoCue';
import { root } from '../../scripts/tools.ts';
import { PALETTES } from '../covers/covers.table.ts';
import { families } from '../exercises/families.ts';
import { openCanvasPage } from '../figures/canvasPage.ts';
import { createFilm } from './createFilm.ts';
import { FILMS } from './films.table.ts';

const FOLDER = join(root, 'content/media/films');
const READY_SECONDS = 5;

const names = new Map(
  families.flatMap((family) => Object.entries(family).map(([code, { name }]) => [code, name])),
);
const nameOf = (code: string) => names.get(code) ?? code;

const wanted = process.argv.slice(2);
const canvas = await openCanvasPage();
mkdirSync(FOLDER, { recursive: true });
for (const [film, { palette, workSeconds, restSeconds, moves }] of Object.entries(FILMS)) {
  if (wanted.length > 0 && !wanted.includes(film)) continue;
  const cues: VideoCue[] = [];
  const { addPart: addMove, write } = createFilm(canvas, PALETTES[palette]);
  const addPart = (code: string, seconds: number, line: string) => addMove(code, seconds, line, nameOf(code));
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
  write(join(FOLDER, `${film}.mp4`));
  writeFileSync(join(FOLDER, `${film}.json`), `${JSON.stringify(cues, null, 2)}\n`);
  console.log(film);
}
await canvas.close();
