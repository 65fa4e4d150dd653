import { expect, it } from 'vitest';
import { createHapticRefresh } from './createHapticRefresh';

function feel() {
  const felt: string[] = [];
  const refresh = createHapticRefresh({
    selection: () => felt.push('selection'),
    success: () => felt.push('success'),
  });
  return { felt, refresh };
}

it('refreshes once for two quick pulls', async () => {
  const { felt, refresh } = feel();
  let runs = 0;
  await Promise.all([refresh(async () => runs++), refresh(async () => runs++)]);
  expect(runs).toBe(1);
  expect(felt).toEqual(['selection', 'success']);
});

it('passes a failure on, without success, and can start again at once', async () => {
  const { felt, refresh } = feel();
  await expect(refresh(() => Promise.reject(new Error('offline')))).rejects.toThrow('offline');
  await refresh(() => {}, false);
  expect(felt).toEqual(['selection', 'selection']);
});
