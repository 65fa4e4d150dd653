import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { signUpAs, startApp } from '#/lib/session/testing/startApp';
import { wipeDevice } from '#/platform/storage/device.node';
import { type RunningServer, start } from '../../../../server/src/start';
import { openSyncRows } from '../../../../server/src/sync/syncRows';

let server: RunningServer;
let folder: string;
beforeEach(async () => {
  wipeDevice();
  folder = mkdtempSync(join(tmpdir(), 'corvanta-setup-'));
  vi.stubEnv('CORVANTA_DATABASE_FOLDER', folder);
  server = await start();
});
afterEach(async () => {
  await server.close();
  rmSync(folder, { recursive: true, force: true });
});

test('answers are kept until all are stored, and leave the allergies that another device knows', async () => {
  const session = await startApp(server);
  const [{ storeNutritionAnswers }, { storeDiet }, drafts, { initDatabaseSync }] = await Promise.all([
    import('./storeNutritionAnswers'),
    import('./storeDiet'),
    import('./nutritionDraft'),
    import('#/db/sync/initDatabaseSync'),
  ]);
  initDatabaseSync();
  await session.started;
  await signUpAs(session, server, 'mia');
  const userId = session.state().authData?.userInfo.userId ?? '';
  const rows = openSyncRows(server.context);
  const known = { dietaryProfileId: 'p', isActive: true, diets: ['Halal'], avoidAllergens: ['PEANUTS'] };
  rows.put(userId, 'dietary_profiles', 'p', JSON.stringify(known));

  const fresh = drafts.startNutritionDraft(null, null);
  const draft = {
    ...fresh,
    answers: { ...fresh.answers, wantsFasting: true, diet: 'vegan', avoidances: ['Soy'] },
  };
  drafts.keepNutritionOnboardingDraft(userId, draft);

  Object.assign(server.moods, { status: 503, only: '/dietary-profile' });
  const saveTarget = vi.fn<() => Promise<boolean>>(async () => true);
  await expect(storeNutritionAnswers(userId, draft, saveTarget)).rejects.toThrow();
  expect(saveTarget).not.toHaveBeenCalled();
  expect(await drafts.readNutritionOnboardingDraft(userId)).toEqual(draft);

  Object.assign(server.moods, { status: undefined });
  expect(await storeNutritionAnswers(userId, draft, async () => false)).toBe(false);
  expect(await drafts.readNutritionOnboardingDraft(userId)).toEqual(draft);
  expect(await storeNutritionAnswers(userId, draft, saveTarget)).toBe(true);
  expect(await drafts.readNutritionOnboardingDraft(userId)).toBeNull();
  expect(rows.readAll(userId, 'dietary_profiles')).toMatchObject([
    { diets: ['Vegan', 'Halal'], avoidFoods: ['Soy'], avoidAllergens: ['PEANUTS', 'SOY'] },
  ]);
  expect(rows.readAll(userId, 'nutrition_targets')).toMatchObject([
    { fastingEnabled: true, fastingEatStartMinutes: 13 * 60, fastingEatEndMinutes: 21 * 60 },
  ]);

  const [profile] = rows.readAll(userId, 'dietary_profiles');
  rows.put(userId, 'dietary_profiles', 'p', JSON.stringify({ ...profile, avoidAllergens: ['MILK', 'SOY'] }));
  await storeDiet({ diet: 'vegan', avoidances: ['Soy', 'Eggs'], customAvoidances: [] }, draft.answers);
  expect(rows.readAll(userId, 'dietary_profiles')).toMatchObject([
    { avoidAllergens: ['MILK', 'SOY', 'EGGS'] },
  ]);
});

test('whoever goes on later weighs what the scale has said since', async () => {
  const { startNutritionDraft, withPresentWeight } = await import('./nutritionDraft');
  const { setNutritionGoalProfile } = await import('#/features/food/targets/goalProfile');
  setNutritionGoalProfile({ weightToldAt: '2026-03-02T08:00:00.000Z' });
  const draft = { ...startNutritionDraft(null, null), body: { weightKg: 90, age: 40 } };
  const weighedOn = (day: string) => [{ weightKg: 85, recordedAt: `${day}T07:00:00.000Z` }];
  expect(withPresentWeight(draft, weighedOn('2026-03-01')).body).toEqual({ weightKg: 90, age: 40 });
  expect(withPresentWeight(draft, weighedOn('2026-03-09')).body).toEqual({ age: 40 });
});
