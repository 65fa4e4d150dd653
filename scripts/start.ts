// Builds what is out of date and serves the app and the local server. Each PORT has its own data and build folder.
import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { buildApp } from './build.ts';
import { root, tool, toolEnv } from './tools.ts';

const port = process.env['PORT'] ?? '5000';
const page = await buildApp('web', `web-${port}`);

const server = spawn(tool('node'), [join(root, 'server/src/main.ts')], {
  cwd: root,
  env: { DATA: join(root, `.data/${port}/server.sqlite`), ...toolEnv, PORT: port, PAGE: page },
  stdio: 'inherit',
});
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => server.kill(signal));
server.on('close', (status) => process.exit(status ?? 1));
