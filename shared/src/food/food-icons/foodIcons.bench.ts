import type { BenchJob } from '../../../../scripts/benchJob.ts';
import { composeFoodIcon } from './composeFoodIcon.ts';

function timeOfNewNames(): number {
  const started = performance.now();
  for (let count = 0; count < 200; count += 1) composeFoodIcon(`Qorvex ${count} zanderfilet mit reiss`);
  return performance.now() - started;
}

export const jobs: BenchJob[] = [
  { name: 'icons of 200 new foods, in ms', atMost: 200, run: () => Promise.resolve(timeOfNewNames()) },
];
