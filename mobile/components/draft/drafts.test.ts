import { beforeEach, expect, test, vi } from 'vitest';
import { runSignOutCleanups } from '#/lib/session/userChange';
import { keepLastPerson } from '#/lib/session/userCache';
import { device, wipeDevice } from '#/platform/storage/device.node';
import { initDrafts } from './initDrafts';

beforeEach(wipeDevice);

test('old drafts go by themselves, and all of them when somebody signs out', async () => {
  await keepLastPerson('ada');
  const draft = { id: '1', at: Date.now(), start: {}, fields: { note: 'Hello' } };
  const stored = { 'post:new': draft, 'post:old': { ...draft, at: draft.at - 61 * 86_400_000 } };
  device.plain.set('cv-drafts.ada', JSON.stringify(stored));
  vi.resetModules();
  const { drafts } = await import('./drafts');
  await drafts.whenRead();
  expect(Object.keys(drafts.getSnapshot())).toEqual(['post:new']);
  initDrafts();
  await runSignOutCleanups();
  expect(device.plain.get('cv-drafts.ada')).toBe('{}');
});
