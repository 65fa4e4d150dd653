import { fileURLToPath } from 'node:url';
import { join } from 'node:path';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** The path of an installed command-line tool. */
export const tool = (name: string) => join(root, 'node_modules/.bin', name);

/** Tools start with `env node`: this makes it the project's own Node, whatever the machine has. */
export const toolEnv = { ...process.env, PATH: `${join(root, 'node_modules/.bin')}:${process.env['PATH']}` };
