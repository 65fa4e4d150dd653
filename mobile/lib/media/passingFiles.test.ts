import { openDeviceFolder } from '#/platform/files/deviceFolder';
import { expect, test, vi } from 'vitest';
import { notePassingFile, removeLeftFiles, removeOnceRead } from './passingFiles';

test('what was kept for a moment goes once it was read, or at the next start', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  const folder = await openDeviceFolder('cards');
  for (const name of ['saved.png', 'left.png']) {
    await notePassingFile('cards', name);
    await folder.write(name, name);
  }
  await folder.write('own.png', 'not for a moment');
  const listFound = () => ['saved.png', 'left.png', 'own.png'].filter((name) => folder.find(name));

  removeOnceRead('cards', 'saved.png');
  expect(listFound()).toHaveLength(3); // a browser may still read it
  await vi.advanceTimersByTimeAsync(60_000);
  await vi.waitFor(() => expect(listFound()).toEqual(['left.png', 'own.png']));

  removeLeftFiles();
  await vi.waitFor(() => expect(vi.getTimerCount()).toBe(1));
  expect(listFound()).toHaveLength(2);
  await vi.advanceTimersByTimeAsync(60_000);
  await vi.waitFor(() => expect(listFound()).toEqual(['own.png']));
  vi.useRealTimers();
});
