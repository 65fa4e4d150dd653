import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { type RunningServer, start } from '../../../server/src/start';
import { device, wipeDevice } from '#/platform/storage/device.node';
import { signUpAs, startApp } from './testing/startApp';

let server: RunningServer;
let app: Awaited<ReturnType<typeof open>>;
let people = 0;

/** The app as it starts on this device, with what people set in it. */
async function open() {
  const session = await startApp(server);
  const settings = await import('./userSettings');
  await session.started;
  return { ...session, ...settings };
}

const askServer = async () =>
  toRecord(toRecord((await app.client({ method: 'GET', url: '/user' })).data).data);

beforeAll(async () => {
  server = await start();
  return () => server.close();
});
beforeEach(async () => {
  wipeDevice();
  app = await open();
  people += 1;
  await signUpAs(app, server, `person${people}`);
  await app.changeUserSettings({ gender: 'Female' });
});

test('settings chosen without the server hold, also after a restart, and are sent when it answers', async () => {
  server.moods.status = 503;
  const chosen = { measurementSystem: 'imperial', workoutProgression: { effortScale: 'RIR' } } as const;
  expect(await app.changeUserSettings(chosen)).toBe(true);
  await vi.waitFor(() => expect(device.secure.get('cv-setting-choices')).toContain('RIR'));
  app = await open();
  expect(app.getUserSetting('workoutProgression')).toEqual({ effortScale: 'RIR' });

  delete server.moods.status;
  await app.refreshCurrentUser();
  expect(app.getUserSetting('measurementSystem')).toBe('imperial');
  await vi.waitFor(async () =>
    expect(await askServer()).toMatchObject({
      measurementSystem: 'imperial',
      userPrivateMeta: { gender: 'Female', workoutProgression: { effortScale: 'RIR' } },
    }),
  );
});

test('only what the server refuses is put back', async () => {
  const chosen = { themeMode: 'dark', workoutProgression: { mode: 'guess' } } as const;
  expect(await app.changeUserSettings(chosen)).toBe(false);
  expect(app.getUserSetting('workoutProgression')).toBeUndefined();
  expect(app.getUserSetting('themeMode')).toBe('dark');
  expect(await askServer()).toMatchObject({ themeMode: 'dark' });
});

test('of two quick changes the later one stays', async () => {
  server.moods.delay = 50;
  await Promise.all([
    app.changeUserSettings({ themeMode: 'dark' }),
    app.changeUserSettings({ themeMode: 'light' }),
  ]);
  delete server.moods.delay;
  expect([app.getUserSetting('themeMode'), (await askServer()).themeMode]).toEqual(['light', 'light']);
});

test('a record that the server made before it took a setting does not bring the old one back', async () => {
  await app.changeUserSettings({ themeMode: 'dark' });
  await app.client({ method: 'PATCH', url: '/user', data: { themeMode: 'light' } });
  await app.refreshCurrentUser();
  expect(app.getUserSetting('themeMode')).toBe('dark');

  const inAWhile = Date.now() + 15_000;
  vi.spyOn(Date, 'now').mockReturnValue(inAWhile);
  await app.refreshCurrentUser();
  vi.restoreAllMocks();
  expect(app.getUserSetting('themeMode')).toBe('light');
});
