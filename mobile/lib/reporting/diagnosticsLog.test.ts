import { NetworkError } from '@corvanta/shared/src/api/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type * as UncaughtErrors from '#/platform/uncaught-errors/uncaughtErrors';
import { device, wipeDevice } from '#/platform/storage/device';
import type * as DiagnosticsLog from './diagnosticsLog';

type Entry = { level: string; tag: string; message: string; data?: string };

let log: typeof DiagnosticsLog;
let errors: typeof UncaughtErrors;
/** The entries that the server has received, and how it answers the next upload. */
let uploaded: Entry[];
let receive: () => Promise<void>;

const messages = () => uploaded.map(({ message }) => message);
const warn = console.warn;

async function restartApp() {
  vi.resetModules();
  log = await import('./diagnosticsLog');
  errors = await import('#/platform/uncaught-errors/uncaughtErrors');
  const { setClient } = await import('@corvanta/shared/src/api/client');
  setClient(async ({ data }) => {
    await receive();
    uploaded.push(...(data as { entries: Entry[] }).entries);
    return { data: {} };
  });
  log.initDiagnosticsLog();
}

beforeEach(async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  console.warn = () => {};
  wipeDevice();
  uploaded = [];
  receive = () => Promise.resolve();
  await restartApp();
});
afterEach(() => {
  log.setDiagnosticsLogEnabled(false);
  console.warn = warn;
  vi.useRealTimers();
});

test('nothing is kept until the person agrees, and nothing after they no longer do', async () => {
  log.logDiagnosticsEvent('sync', 'before');
  console.warn('before');
  log.setDiagnosticsLogEnabled(true);
  log.logDiagnosticsEvent('sync', 'during', { rows: 3, accessToken: 'abc' });
  console.warn('Refused:', new Error('no right'), { status: 403, headers: { authorization: 'abc' } });
  log.setDiagnosticsLogEnabled(false);
  console.warn('after');
  await vi.waitFor(() => expect(uploaded).not.toEqual([]));

  expect(uploaded).toEqual([
    expect.objectContaining({ level: 'info', message: 'Diagnostics logging enabled' }),
    expect.objectContaining({ tag: 'sync', message: 'during', data: '{"rows":3}' }),
    expect.objectContaining({ level: 'warn', message: 'Refused: Error: no right {"status":403}' }),
    expect.objectContaining({ level: 'info', message: 'Diagnostics logging disabled' }),
  ]);
});

test('an upload removes what it has sent, also when the buffer overflowed meanwhile', async () => {
  log.setDiagnosticsLogEnabled(true);
  let answer = () => {};
  receive = () => new Promise((done) => (answer = done));
  const flushed = log.flushDiagnosticsLog();
  for (let line = 0; line < 1000; line += 1) log.logDiagnosticsEvent('test', `line ${line}`);
  receive = () => Promise.resolve();
  answer();
  await flushed;
  for (let batch = 0; batch < 5; batch += 1) await log.flushDiagnosticsLog();

  const lines = Array.from({ length: 1000 }, (_, line) => `line ${line}`);
  expect(messages()).toEqual(['Diagnostics logging enabled', ...lines]);
});

test('what could not be sent is sent after a restart, before anything newer', async () => {
  log.setDiagnosticsLogEnabled(true);
  receive = () => Promise.reject(new NetworkError('away'));
  await log.flushDiagnosticsLog();
  await vi.waitFor(() => expect(device.items.get('cv-diagnostics-enabled')).toBe('true'));

  await restartApp();
  log.logDiagnosticsEvent('test', 'newer');
  await vi.waitFor(() => expect(device.plain.size).toBe(0));
  receive = () => Promise.resolve();
  await log.flushDiagnosticsLog();
  expect(messages()).toEqual(['Diagnostics logging enabled', 'newer']);
});

test("another person's sign-in ends the log and leaves nothing of it", async () => {
  const { announceUserChange } = await import('#/lib/session/userChange');
  log.setDiagnosticsLogEnabled(true);
  receive = () => Promise.reject(new NetworkError('away'));
  await log.flushDiagnosticsLog();
  await announceUserChange({ userId: 'bob', previousUserId: 'ada' });
  console.warn('of the next person');
  receive = () => Promise.resolve();
  await log.flushDiagnosticsLog();
  expect([uploaded, device.plain.size, log.diagnosticsLogEnabled.getSnapshot()]).toEqual([[], 0, false]);
});

test('a fatal error is on the device before the app dies', async () => {
  log.setDiagnosticsLogEnabled(true);
  receive = () => new Promise(() => {});
  errors.throwUncaught(new TypeError('no such pane'), true);
  await vi.waitFor(() => expect([...device.plain.values()].join()).toContain('TypeError: no such pane'));
  expect(JSON.parse([...device.plain.values()].join()).at(-1)).toMatchObject({
    level: 'fatal',
    tag: 'global-error',
  });
});
