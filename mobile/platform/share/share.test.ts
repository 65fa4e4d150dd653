import { afterEach, expect, test, vi } from 'vitest';
import { shareFile } from './share';

const offerDownload = vi.hoisted(() => vi.fn<() => void>());
vi.mock('../files/offerDownload', () => ({ offerDownload }));

afterEach(() => {
  vi.unstubAllGlobals();
  offerDownload.mockClear();
});

const film = { uri: 'data:video/mp4;base64,AAAA', name: 'replay.mp4', type: 'video/mp4' };

test.each([
  ['was used', undefined, 'sheet'],
  ['was closed', 'AbortError', 'sheet'],
  ['was refused, since the touch lies too far back', 'NotAllowedError', 'download'],
])('a file whose share sheet %s is not lost', async (_case, failure, outcome) => {
  vi.stubGlobal('navigator', {
    canShare: () => true,
    share: async () => {
      if (failure) throw new DOMException('', failure);
    },
  });
  expect(await shareFile(film, 'Save video')).toBe(outcome);
  expect(offerDownload).toHaveBeenCalledTimes(outcome === 'download' ? 1 : 0);
});
