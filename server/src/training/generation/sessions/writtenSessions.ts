import { globSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { readSession } from './readSession.ts';
import type { Session } from './Session.ts';

const FILES = fileURLToPath(new URL('written/*.txt', import.meta.url));
const HEAD = '\n### ';

/** All written sessions. Each is read when somebody asks for much the same. */
export interface WrittenSessions {
  /** How long their texts are, by which those who learned from them know them again. */
  size: number;
  read: (place: number) => Session;
  readAll: () => Session[];
}

export function openWritten(): WrittenSessions {
  const texts = globSync(FILES)
    .toSorted()
    .map((file) => readFileSync(file));
  const all = Buffer.concat([Buffer.from('\n'), ...texts]);
  const starts: number[] = [];
  for (let at = all.indexOf(HEAD); at >= 0; at = all.indexOf(HEAD, at + 1)) starts.push(at);
  const read = (place: number) =>
    readSession(all.toString('utf8', (starts[place] ?? 0) + HEAD.length, starts[place + 1]));
  return { size: all.length, read, readAll: () => starts.map((_, place) => read(place)) };
}
