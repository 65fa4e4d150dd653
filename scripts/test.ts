// Everything that CI runs: checks, unit tests, both builds, Android's generated project, and the running app in a browser.
import { mkdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { buildApp, generateAndroidProject } from './build.ts';
import { root, run } from './tools.ts';

type Report = { numPassedTests: number; numFailedTests: number; numPendingTests: number };

const total = { passed: 0, failed: 0, skipped: 0 };

async function step(name: string, work: () => Promise<unknown>) {
  const started = performance.now();
  console.log(`\n— ${name}`);
  await work();
  console.log(`  ${name}: ${((performance.now() - started) / 1000).toFixed(0)} s`);
}

async function runTests(project: 'unit' | 'app', env: Record<string, string> = {}) {
  const file = join(root, `.build/${project}-tests.json`);
  const reporters = ['--reporter=default', '--reporter=json', `--outputFile.json=${file}`];
  try {
    await run('vitest', ['run', '--project', project, ...reporters], { env, quiet: false });
  } finally {
    const report = JSON.parse(readFileSync(file, 'utf8')) as Report;
    total.passed += report.numPassedTests;
    total.failed += report.numFailedTests;
    total.skipped += report.numPendingTests;
  }
}

mkdirSync(join(root, '.build'), { recursive: true });
try {
  await step('Checks', () => run('node', ['scripts/check.ts'], { quiet: false }));
  await step('Unit tests', () => runTests('unit'));
  await step("Android's project", generateAndroidProject);
  await step("Android's bundle", () => buildApp('android'));
  await step('What the device provides', async () => {
    await buildApp('android', 'device-android', 'e2e/device-app');
    await buildApp('web', 'device-app', 'e2e/device-app');
  });
  await step('Whole-app tests', async () => runTests('app', { PAGE: await buildApp('web', 'web-test') }));
} catch (error) {
  console.error(`\n${(error as Error).message}`);
  process.exitCode = 1;
}
console.log(`\n${total.passed} passed, ${total.failed} failed, ${total.skipped} skipped`);
