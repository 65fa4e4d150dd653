import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { serialize } from 'node:v8';
import { hashFiles } from '../../../scripts/hashFiles.ts';
import { root } from '../../../scripts/tools.ts';

const FOLDER = '.build/content';

/** Keeps what is learned from these files for the server to read, and does nothing while they are the same. */
export async function writeLearned(name: string, sources: string[], learn: () => Promise<unknown>) {
  process.chdir(root);
  const [file, mark] = [`${FOLDER}/${name}.bin`, `${FOLDER}/${name}.mark`];
  const state = hashFiles(sources);
  if (existsSync(file) && existsSync(mark) && readFileSync(mark, 'utf8') === state) return;
  mkdirSync(FOLDER, { recursive: true });
  writeFileSync(file, serialize(await learn()));
  writeFileSync(mark, state);
}
