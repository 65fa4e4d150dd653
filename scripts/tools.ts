import { execFileSync, spawn } from 'node:child_process';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** The path of an installed command-line tool. */
export const tool = (name: string) => join(root, 'node_modules/.bin', name);

/** Tools start with `env node`: this makes it the project's own Node, whatever the machine has. */
export const toolEnv = { ...process.env, PATH: `${join(root, 'node_modules/.bin')}:${process.env['PATH']}` };

export const git = (args: string[]) =>
  execFileSync('git', args, { cwd: root, encoding: 'utf8', maxBuffer: 64 * 1024 * 1024 }).trim();

type RunOptions = { cwd?: string; env?: Record<string, string>; quiet?: boolean };

/** Runs a tool to its end. What a quiet one prints is handed back. */
export async function capture(
  name: string,
  args: string[],
  { cwd = root, env = {}, quiet = true }: RunOptions = {},
) {
  const started = performance.now();
  const child = spawn(tool(name), args, {
    cwd,
    env: { ...toolEnv, ...env },
    stdio: ['ignore', quiet ? 'pipe' : 'inherit', quiet ? 'pipe' : 'inherit'],
  });
  let output = '';
  child.stdout?.on('data', (chunk: Buffer) => (output += chunk.toString()));
  child.stderr?.on('data', (chunk: Buffer) => (output += chunk.toString()));
  const status = await new Promise<number>((done) => child.on('close', (code) => done(code ?? 1)));
  return { status, output, seconds: (performance.now() - started) / 1000 };
}

/** As `capture`, for a tool that must succeed. What it printed is shown only when it fails. */
export async function run(name: string, args: string[], options?: RunOptions) {
  const { status, output } = await capture(name, args, options);
  if (status === 0) return;
  if (output) console.error(output);
  throw new Error(`${name} ${args[0] ?? ''} failed with status ${status}.`);
}
