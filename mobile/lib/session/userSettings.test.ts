import { getUserInjuryTracking } from '@corvanta/shared/src/training/optim/injuryTracking';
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
  await vi.waitFor(() => expect(device.items.get('cv-setting-choices')).toContain('RIR'));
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

const injuries = (...enabledItems: string[]) => ({
  injuryTracking: { enabledItems, customItems: [] as string[] },
});
/** What the person does on their other phone, which knows what the server has. */
const changeElsewhere = async (settings: object, before: object) =>
  app.client({
    method: 'PATCH',
    url: '/user',
    data: { userPrivateMeta: settings, before: { userPrivateMeta: before } },
  });

test('what two phones add to one list and take off it is joined, also without a network', async () => {
  await app.changeUserSettings(injuries('Knee pain', 'Hip pain'));
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 15_000);
  await changeElsewhere(injuries('Hip pain', 'Wrist pain'), injuries('Knee pain', 'Hip pain'));
  server.moods.status = 503;
  await app.changeUserSettings(injuries('Knee pain', 'Hip pain', 'Calf strain'));
  delete server.moods.status;
  await app.refreshCurrentUser(); // the choice still waits, and is laid over the newer record
  expect(shown()).toEqual(['Hip pain', 'Calf strain', 'Wrist pain']);
  await vi.waitFor(async () => expect(await stored()).toEqual(['Hip pain', 'Calf strain', 'Wrist pain']));

  await changeElsewhere(injuries(), injuries('Hip pain'));
  await app.changeUserSettings(injuries(...shown(), 'Foot pain'));
  expect(shown()).toEqual(['Calf strain', 'Wrist pain', 'Foot pain']);
  vi.restoreAllMocks();
});

test.each([['lost'], ['never sent']])(
  'what was added by mistake goes though its answer was %s',
  async (how) => {
    if (how === 'lost') server.moods.dropAnswers = true;
    else server.moods.status = 503;
    await app.changeUserSettings(injuries('Knee pain'));
    await app.changeUserSettings(injuries());
    await app.changeUserSettings(injuries('Hip pain'));
    delete server.moods.dropAnswers;
    delete server.moods.status;
    await app.refreshCurrentUser();
    await vi.waitFor(async () =>
      expect(toInjuries((await askServer()).userPrivateMeta)).toEqual(['Hip pain']),
    );
    expect(shown()).toEqual(['Hip pain']);
  },
);

const toInjuries = (meta: unknown) => getUserInjuryTracking(toRecord(meta)).enabledItems;
const stored = async () => toInjuries((await askServer()).userPrivateMeta);
const shown = () => toInjuries({ injuryTracking: app.getUserSetting('injuryTracking') });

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
