import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { DatabaseSync } from 'node:sqlite';
import { createInterface } from 'node:readline';
import { fileURLToPath } from 'node:url';
import { afterAll, expect, test } from 'vitest';

const KILLS = 15;
const folder = mkdtempSync(join(tmpdir(), 'killed-'));
afterAll(() => rmSync(folder, { recursive: true }));

const source = (name: string) => fileURLToPath(new URL(`testing/${name}`, import.meta.url));

/** Kills the writer after some answers, while it is writing the next change. Returns all answers that came. */
async function writeAndKill(start: number): Promise<string[]> {
  const writer = spawn(
    process.execPath,
    [
      '--disable-warning=MODULE_TYPELESS_PACKAGE_JSON',
      '--import',
      source('runSources.ts'),
      source('writeUntilKilled.ts'),
      `${start}`,
    ],
    { env: { ...process.env, CORVANTA_DATABASE_FOLDER: folder }, stdio: ['ignore', 'pipe', 'inherit'] },
  );
  const closed = once(writer, 'close');
  const safe: string[] = [];
  for await (const pair of createInterface(writer.stdout)) {
    safe.push(pair);
    if (safe.length === 3 + start) writer.kill('SIGKILL');
  }
  await closed;
  expect(writer.signalCode).toBe('SIGKILL');
  return safe;
}

test('whatever was told to be safe outlives a killed process, and no write is left half done', async () => {
  const safe: string[] = [];
  for (let start = 0; start < KILLS; start += 1) safe.push(...(await writeAndKill(start)));

  const file = new DatabaseSync(join(folder, 'corvanta.db'));
  expect(file.prepare('PRAGMA integrity_check').get()).toMatchObject({ integrity_check: 'ok' });
  const stored = new Set(
    file
      .prepare('SELECT quick_task_id AS id FROM quick_tasks')
      .all()
      .map(({ id }) => String(id)),
  );
  file.close();
  expect(safe.length).toBeGreaterThan(KILLS);
  expect(safe.filter((pair) => !stored.has(`${pair}-first`))).toEqual([]);
  const halves = [...stored].filter(
    (id) => !stored.has(id.replace(/first$|second$/, (half) => (half === 'first' ? 'second' : 'first'))),
  );
  expect(halves).toEqual([]);
}, 60_000);
