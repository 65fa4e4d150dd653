import { afterEach, expect, test, vi } from 'vitest';
import { answerNetworkReads } from '#/platform/network/network.node';
import { lookupSpokenFood, lookupSpokenFoodOrThrow } from './lookupSpokenFood';

afterEach(() => vi.unstubAllGlobals());

test.each([
  ['offline', () => Promise.resolve({ isConnected: false })],
  ['without internet', () => Promise.resolve({ isConnected: true, isInternetReachable: false })],
  ['when the phone does not say', () => Promise.reject(new Error('no answer'))],
])('%s nobody is asked for a food', async (_, read) => {
  answerNetworkReads(read);
  const fetch = vi.fn<typeof globalThis.fetch>();
  vi.stubGlobal('fetch', fetch);
  await expect(lookupSpokenFood({ text: 'zorbians' })).resolves.toBeUndefined();
  await expect(lookupSpokenFoodOrThrow({ text: 'zorbians' })).rejects.toThrow('Offline');
  expect(fetch).not.toHaveBeenCalled();
});
