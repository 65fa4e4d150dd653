/*
 * Checks cacheWalkingFriends against device folders for Node and a map of web files. The first
 * test covers a good picture, a broken one, a friend without one and a friend out of view. The
 * second covers a phone that has no folder for live activities.
 */
import { encodePng } from '@corvanta/shared/src/media/png';
import { beforeEach, expect, test, vi } from 'vitest';
import { openActivityFolder } from '#/platform/files/activityFolder';
import { openDeviceFolder, webFiles, wipeDeviceFolders } from '#/platform/files/deviceFolder.node';
import { cacheWalkingFriends } from './cacheWalkingFriends';

vi.mock('#/platform/files/activityFolder');
beforeEach(wipeDeviceFolders);

const friend = (id: string, steps: number, marshrevuruUrl: string | null) => ({
  id,
  steps,
  marshrevuruUrl,
  name: id,
  photoUrl: null,
});

test('those who are shown get their pets as files, each fetched once', async () => {
  vi.mocked(openActivityFolder).mockImplementation(openDeviceFolder);
  const png = await encodePng({ pixels: new Uint8Array(4), width: 1, height: 1 });
  webFiles.set('https://m.example/mia.png', png);
  webFiles.set('https://m.example/broken.png', 'no picture');
  const friends = [
    friend('mia', 900, 'https://m.example/mia.png'),
    friend('noah', 800, 'https://m.example/broken.png'),
    friend('lena', 700, null),
    friend('far', 9000, 'https://m.example/far.png'),
  ];
  // The friend at 9000 steps lies outside 0 to 2000 and must be missing from the result.
  const state = { friends, from: 0, to: 2000 };
  const files = async () =>
    (await cacheWalkingFriends(state)).friends.map((one) => [
      'spriteFileUrl' in one ? one.spriteFileUrl : '-',
    ]);
  const first = await files();
  // A broken picture gives null, while a friend without a url gets no spriteFileUrl at all, shown
  // as '-'.
  expect(first).toEqual([[expect.stringContaining('.png')], [null], ['-']]);
  // With the web emptied, the same address can only come from the folder.
  webFiles.clear();
  expect((await files())[0]).toEqual(first[0]);
});

test('phones without live activities say so', async () => {
  vi.mocked(openActivityFolder).mockResolvedValue(null);
  await expect(cacheWalkingFriends({ friends: [], from: 0, to: 1 })).rejects.toThrow('Live Activities');
});
