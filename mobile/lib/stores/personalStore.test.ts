import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';
import { beforeEach, expect, test, vi } from 'vitest';
import { device, wipeDevice } from '#/platform/storage/device.node';
import { keyValueStore } from '#/platform/storage/keyValueStore';

beforeEach(wipeDevice);

/** The app as it starts anew, with a list that belongs to whoever uses it. */
async function open() {
  vi.resetModules();
  const [{ createPersonalStore }, { personalJson }, { announceUserChange }, { keepLastPerson }] =
    await Promise.all([
      import('./createPersonalStore'),
      import('./personalJson'),
      import('../session/userChange'),
      import('../session/userCache'),
    ]);
  const runs = createPersonalStore<string[]>(
    [],
    personalJson('runs', (stored) => (Array.isArray(stored) ? stored.map(String) : [])),
  );
  return {
    runs,
    add: (run: string) => runs.update((all) => [run, ...all]),
    signIn: async (userId: string, previousUserId: string | null) => {
      await announceUserChange({ userId, previousUserId });
      await keepLastPerson(userId);
    },
  };
}

test('what somebody keeps is put aside for the next person, and there again when they return', async () => {
  const first = await open();
  await first.signIn('ada', null);
  await first.add('ada runs');
  await first.signIn('bob', 'ada');
  expect(first.runs.getSnapshot()).toEqual([]);
  void first.add('bob runs');
  await first.signIn('ada', 'bob');
  expect(first.runs.getSnapshot()).toEqual(['ada runs']);

  const second = await open();
  await second.signIn('bob', 'ada');
  expect(second.runs.getSnapshot()).toEqual(['bob runs']);
});

test('somebody who signs in while the app is still loading finds what is theirs', async () => {
  const first = await open();
  await first.signIn('ada', null);
  await first.add('Monday');
  device.items.clear();
  const second = await open();
  await second.runs.whenRead();
  void second.add('Tuesday').catch(() => {});
  const { keepLastPerson } = await import('../session/userCache');
  const { changeSession } = await import('../session/sessionState');
  await keepLastPerson('ada');
  changeSession({ authData: { accessToken: '', userInfo: { userId: 'ada' } as UserInfo } });
  await second.runs.whenRead();
  expect(second.runs.getSnapshot()).toEqual(['Tuesday', 'Monday']);
});

test('a change made before the stored value is read joins it', async () => {
  const first = await open();
  await first.signIn('ada', null);
  await first.add('Monday');
  const second = await open();
  const isKept = second.add('Tuesday');
  expect(second.runs.getSnapshot()).toEqual(['Tuesday']);
  await isKept;
  expect(second.runs.getSnapshot()).toEqual(['Tuesday', 'Monday']);
  expect(device.plain.get('runs.ada')).toBe('["Tuesday","Monday"]');
});

test('a refusal of the device reaches whoever waits, and another try keeps everything', async () => {
  const { runs, add, signIn } = await open();
  await signIn('ada', null);
  const { keyValueStore: store } = await import('#/platform/storage/keyValueStore');
  const set = vi.spyOn(store, 'set').mockRejectedValueOnce(new Error('The disk is full.'));
  await expect(add('Monday')).rejects.toThrow('full');
  set.mockRestore();
  await runs.whenKept();
  expect(device.plain.get('runs.ada')).toBe('["Monday"]');
});

test('what does not read is set aside before anything takes its place', async () => {
  await keyValueStore.set('runs.ada', '["Mon');
  const { add, signIn } = await open();
  await signIn('ada', null);
  await add('Tuesday');
  expect(device.plain.get('runs.ada')).toBe('["Tuesday"]');
  expect(device.plain.get('runs.ada.unreadable')).toBe('["Mon');
});
