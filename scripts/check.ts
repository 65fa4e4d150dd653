// Everything that needs no running program: types, lint, format, floors. `npm run check -- FOLDER` reports only that folder.
import { spawn } from 'node:child_process';
import { relative, resolve } from 'node:path';
import { root, tool, toolEnv } from './tools.ts';

type Check = { name: string; command: string; args: string[]; wholeTree?: boolean };

const folder = process.argv[2] ? relative(root, resolve(root, process.argv[2])) : '';
const within = folder || '.';

const checks: Check[] = [
  {
    name: 'types (phone)',
    command: 'tsc',
    args: ['-p', 'mobile/tsconfig.json', '--pretty', 'false'],
    wholeTree: true,
  },
  {
    name: 'types (browser)',
    command: 'tsc',
    args: ['-p', 'mobile/tsconfig.web.json', '--pretty', 'false'],
    wholeTree: true,
  },
  {
    name: 'types (node)',
    command: 'tsc',
    args: ['-p', 'tsconfig.json', '--pretty', 'false'],
    wholeTree: true,
  },
  { name: 'lint', command: 'oxlint', args: ['--deny-warnings', within] },
  { name: 'format', command: 'oxfmt', args: ['--check', within] },
  {
    name: 'floors',
    command: 'depcruise',
    args: [
      '--config',
      '.dependency-cruiser.cjs',
      '--output-type',
      'err',
      'mobile',
      'shared',
      'server',
      'content',
      'e2e',
      'scripts',
    ],
    wholeTree: true,
  },
];

/** A whole-tree tool reports every folder: keep the lines that name the wanted one. */
const linesWithin = (output: string) =>
  output
    .split('\n')
    .filter((line) => line.includes(`${folder}/`))
    .join('\n');

async function run({ name, command, args, wholeTree }: Check): Promise<boolean> {
  const started = performance.now();
  const child = spawn(tool(command), args, { cwd: root, env: toolEnv });
  let output = '';
  child.stdout.on('data', (chunk: Buffer) => (output += chunk.toString()));
  child.stderr.on('data', (chunk: Buffer) => (output += chunk.toString()));
  const code = await new Promise<number>((done) => child.on('close', (status) => done(status ?? 1)));
  const told = wholeTree && folder ? linesWithin(output) : output;
  const failed = code !== 0 && (!wholeTree || !folder || told !== '');
  const seconds = ((performance.now() - started) / 1000).toFixed(1);
  console.log(`${failed ? '✗' : '✓'} ${name} (${seconds} s)`);
  if (failed) console.log(told.trimEnd());
  return !failed;
}

const results = await Promise.all(checks.map(run));
process.exitCode = results.every(Boolean) ? 0 : 1;
