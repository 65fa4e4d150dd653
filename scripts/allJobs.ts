import { expect, test } from 'vitest';
import type { BenchJob } from './benchJob.ts';

const RUNS = 5;
const files = import.meta.glob<{ jobs: BenchJob[] }>('../{shared,mobile,server,e2e}/**/*.bench.ts');

for (const [file, load] of Object.entries(files)) {
  const { jobs } = await load();
  test.each(jobs)(`${file}: $name`, async ({ name, atMost, run }) => {
    let best = Infinity;
    for (let round = 0; round < RUNS; round++) best = Math.min(best, await run());
    process.stdout.write(`${name}: ${Number(best.toPrecision(3))} (at most ${atMost})\n`);
    expect(best, name).toBeLessThanOrEqual(atMost);
  });
}
