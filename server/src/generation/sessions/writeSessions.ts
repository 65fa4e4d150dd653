// Learns from the sessions that coaches wrote what people mean and who gets which, for the server to read.
import { globSync, readFileSync } from 'node:fs';
import { writeLearned } from '../../understanding/writeLearned.ts';

const SESSIONS = 'server/src/generation/sessions/written/*.txt';
const SOURCES = [
  SESSIONS,
  'server/src/generation/sessions/*.ts',
  'server/src/generation/words/*.ts',
  'server/src/understanding/*',
  'content/exercises/**/*.ts',
];

const readAll = async () => {
  const { readSessions } = await import('./readSessions.ts');
  return globSync(SESSIONS)
    .toSorted()
    .flatMap((file) => readSessions(readFileSync(file, 'utf8')));
};

// Whoever is to be compared with others must be understood first.
await writeLearned('understanding', SOURCES, async () => {
  const { learnUnderstanding } = await import('./learnUnderstanding.ts');
  return learnUnderstanding(await readAll());
});
await writeLearned('sessions', SOURCES, async () => {
  const { learnSessions } = await import('./learnSessions.ts');
  return learnSessions(await readAll());
});
