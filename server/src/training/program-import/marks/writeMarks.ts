// Learns from marked plans what the lines and words of others say, for the server to read.
import { globSync, readFileSync } from 'node:fs';
import { writeLearned } from '../../../understanding/writeLearned.ts';

const PLANS = 'server/src/training/program-import/marks/plans/*/*.txt';
const SOURCES = [
  PLANS,
  'server/src/training/program-import/marks/{learnMarks,lineFeatures,nameWords,tags,toWords,wordFeatures}.ts',
  'server/src/understanding/learnSequence.ts',
];

await writeLearned('plan-marks', SOURCES, async () => {
  const { isNameWord } = await import('./nameWords.ts');
  const { learnMarks } = await import('./learnMarks.ts');
  const { readMarkedPlans } = await import('./readMarkedPlans.ts');
  const plans = globSync(PLANS)
    .toSorted()
    .flatMap((file) => readMarkedPlans(readFileSync(file, 'utf8')));
  return learnMarks(plans, isNameWord);
});
