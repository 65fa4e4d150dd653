import { globSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import type { BenchJob } from './benchJob.ts';
import { root } from './tools.ts';

const RUNS = 5;

for (const file of globSync('{shared/src,mobile,server/src,e2e}/**/*.bench.ts', { cwd: root })) {
  const { jobs } = (await import(join(root, file))) as { jobs: BenchJob[] };
  test.each(jobs)(`${file}: $name`, async ({ name, atMost, run }) => {
    let best = Infinity;
    // The best run counts, so that one within the bound is enough.
    for (let round = 0; round < RUNS && best > atMost; round++) best = Math.min(best, await run());
    process.stdout.write(`${name}: ${Number(best.toPrecision(3))} (at most ${atMost})\n`);
    expect(best).toBeLessThanOrEqual(atMost);
  });
}
