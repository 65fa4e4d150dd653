import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { beforeEach, expect, test, vi } from 'vitest';
import type * as Session from '#/lib/session/sessionState';
import type * as Health from '#/platform/health/health.node';
import { device, wipeDevice } from '#/platform/storage/device';
import type * as Cursor from './backfillCursor';
import type * as Access from './healthAccess';
import { HEALTH_CONNECT_PERMISSIONS } from './healthPermissions';

let access: typeof Access;
let cursor: typeof Cursor;
let health: typeof Health;
let session: typeof Session;

async function restartApp() {
  vi.resetModules();
  health = (await import('#/platform/health/health')) as typeof Health;
  cursor = await import('./backfillCursor');
  session = await import('#/lib/session/sessionState');
  access = await import('./healthAccess');
}
beforeEach(async () => {
  wipeDevice();
  await restartApp();
});

const shown = () => {
  const { status, message } = access.healthAccess.getSnapshot();
  return `${status}: ${inEnglish(message)}`;
};

test('access that is widened has the past read again, and access that is taken away is noticed', async () => {
  const { granted } = health.healthStore;
  await access.requestPlatformHealthPermissions();
  expect(shown()).toMatch(/^granted: .* is enabled/);

  const all = granted.splice(3);
  await access.refreshHealthPermissionSnapshotFromPlatform();
  expect(shown()).toMatch(/^partial: Some /);

  cursor.backfillCursor.set({ ada: '2026-01-02' });
  await access.refreshHealthPermissionSnapshotFromPlatform();
  expect(cursor.backfillCursor.getSnapshot()).toEqual({ ada: '2026-01-02' });
  granted.push(...all);
  await access.refreshHealthPermissionSnapshotFromPlatform();
  expect(cursor.backfillCursor.getSnapshot()).toEqual({});

  granted.length = 0;
  await access.refreshHealthPermissionSnapshotFromPlatform();
  expect(shown()).toMatch(/^denied: .* was turned off/);
});

const refreshFor = async (creatorProfileId: string | null) => {
  const authData = creatorProfileId && { userInfo: { userId: creatorProfileId, creatorProfileId } };
  session.changeSession({ authData: authData as never });
  return (await access.refreshHealthPermissionSnapshotFromPlatform()).status;
};

test('nobody is connected by what somebody else has allowed on the phone', async () => {
  await health.healthPlatform.requestPermissions(HEALTH_CONNECT_PERMISSIONS); // for an account that was deleted since
  expect(await refreshFor('ada')).toBe('unasked');
  await access.requestPlatformHealthPermissions();
  expect(await refreshFor('ada')).toBe('granted');

  health.healthStore.granted.splice(3);
  await refreshFor(null);
  expect(await refreshFor('bo')).toBe('unasked');
  expect(await refreshFor('ada')).toBe('partial');
});

test('a version that wants more asks to look again', async () => {
  const stored = { status: 'granted', message: { source: 'Enabled.' }, grantedCount: 3, requestedCount: 3 };
  device.items.set('cv-health-permissions', JSON.stringify(stored));
  await restartApp();
  expect(shown()).toMatch(/^partial: Health sync needs additional access/);
});

test.each([
  ['SDK_UNAVAILABLE', 'unavailable: Health Connect is not available on this device.'],
  [
    'SDK_UNAVAILABLE_PROVIDER_UPDATE_REQUIRED',
    'unavailable: Install or update Health Connect, then try again.',
  ],
] as const)('a phone with %s says so', async (status, message) => {
  health.healthPlatform.getSdkStatus = async () => status;
  await access.requestPlatformHealthPermissions();
  expect(shown()).toBe(message);
});
