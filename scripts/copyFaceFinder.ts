import { cpSync, existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { compressFiles } from './compressFiles.ts';
import { root } from './tools.ts';

const LIBRARY = join(root, 'node_modules/@mediapipe/face_detection');
/** The model for faces that are near, and the program for browsers that calculate several numbers at once. */
const USED = /^face_detection(\.js|_short.*|_solution_simd.*)$/;

/** Puts what finds faces beside the app's scripts: browsers load it by its names, when the camera first opens. */
export async function copyFaceFinder(folder: string) {
  const { version } = JSON.parse(readFileSync(join(LIBRARY, 'package.json'), 'utf8')) as { version: string };
  const name = `face-detection-${version}`;
  const compressed = join(root, '.build', name); // takes seconds, and stays the same
  if (!existsSync(compressed)) {
    const unfinished = `${compressed}-${process.pid}`; // others may build at the same time
    mkdirSync(unfinished, { recursive: true });
    for (const file of readdirSync(LIBRARY)) {
      if (USED.test(file)) cpSync(join(LIBRARY, file), join(unfinished, file));
    }
    await compressFiles(unfinished);
    if (existsSync(compressed)) rmSync(unfinished, { recursive: true });
    else renameSync(unfinished, compressed);
  }
  cpSync(compressed, join(folder, '_expo/static', name), { recursive: true });
}
