// Learns from marked plans what the lines and words of others say, for the server to read.
import { existsSync, globSync, readFileSync, writeFileSync } from 'node:fs';
import { serialize } from 'node:v8';
import { hashFiles } from '../../../../scripts/hashFiles.ts';
import { root } from '../../../../scripts/tools.ts';

const PLANS = 'server/src/imports/marks/plans/*/*.txt';
const LEARNED = '.build/content/plan-marks.bin';
const MARK = '.build/content/plan-marks.mark';
const SOURCES = [
  PLANS,
  'server/src/imports/marks/*.ts',
  'server/src/understanding/learnSequence.ts',
  'content/exercises/**/*.ts',
  'shared/src/localization/spanish/exercises.table.ts',
  'shared/src/text/plain.ts',
];

/** Does nothing while there is nothing new to learn. */
async function writeMarks() {
  process.chdir(root);
  const state = hashFiles(SOURCES);
  if (existsSync(LEARNED) && existsSync(MARK) && readFileSync(MARK, 'utf8') === state) return;
  const { isNameWord } = await import('./nameWords.ts');
  const { learnMarks } = await import('./learnMarks.ts');
  const { readMarkedPlans } = await import('./readMarkedPlans.ts');
  const plans = globSync(PLANS)
    .toSorted()
    .flatMap((file) => readMarkedPlans(readFileSync(file, 'utf8')));
  writeFileSync(LEARNED, serialize(learnMarks(plans, isNameWord)));
  writeFileSync(MARK, state);
}

await writeMarks();
