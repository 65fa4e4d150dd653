// Measures every job of every `*.bench.ts` and prints a line for each; fails when a bound is missed.
import { buildApp } from './build.ts';
import { run } from './tools.ts';

const PAGE = await buildApp('web', 'web-test');
try {
  await run('vitest', ['run', '--project', 'bench', '--reporter=dot', ...process.argv.slice(2)], {
    env: { PAGE },
    quiet: false,
  });
} catch {
  process.exitCode = 1;
}
