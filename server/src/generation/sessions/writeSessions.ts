// Learns from the sessions that coaches wrote who gets which, for the server to read.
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

await writeLearned('sessions', SOURCES, async () => {
  const { learnSessions } = await import('./learnSessions.ts');
  const { readSessions } = await import('./readSessions.ts');
  return learnSessions(
    globSync(SESSIONS)
      .toSorted()
      .flatMap((file) => readSessions(readFileSync(file, 'utf8'))),
  );
});
