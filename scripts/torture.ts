// Draws new runs of two devices that sync through every kind of trouble: `--minutes 10`, or `--seed N` to repeat one.
import { parseArgs } from 'node:util';
import { run } from './tools.ts';

const { values } = parseArgs({
  options: { minutes: { type: 'string', default: '10' }, seed: { type: 'string' } },
});
const env: Record<string, string> = values.seed
  ? { TORTURE_SEED: values.seed }
  : { TORTURE_MINUTES: values.minutes };

try {
  await run('vitest', ['run', '--project', 'unit', 'mobile/db/sync/convergence.test.ts'], {
    env,
    quiet: false,
  });
} catch {
  process.exitCode = 1;
}
