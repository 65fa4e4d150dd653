import { afterEach, expect, test, vi } from 'vitest';
import { compareAppVersions, doesAppRequireUpdate } from './appVersions';
import { getMinimumAppVersion } from './healthAnswer';
import { onExerciseCacheMetadata, refreshHealth } from './healthCheck';
import { requiredUpdate } from './requiredUpdate';

test.each([
  ['1.9.0', '1.10.0', -1],
  ['2.0', '2.0.0', 0],
  ['1.2.3-beta.4', '1.2.3', 1],
  ['1.2.3+45', ' 1.2.4 ', -1],
  ['1.0', 'ver2.0', 1],
  ['2a.1', '2.1', 0],
  ['Unknown', '9', 0],
  ['1', '', 0],
])('%s against %s: %i', (a, b, expected) => {
  expect(compareAppVersions(a, b)).toBe(expected);
  expect(doesAppRequireUpdate(a, b)).toBe(expected === -1);
});

test('the plain name of a field wins over the capital one', () => {
  expect(getMinimumAppVersion({ MinimumAppVersion: '2' })).toBe('2');
  expect(getMinimumAppVersion({ MinimumAppVersion: '2', minimumAppVersion: '3' })).toBe('3');
  expect(getMinimumAppVersion({ minimumAppVersion: null })).toBeUndefined();
});

/** The health request uses plain `fetch`, so the tests replace that. */
const answerWith = (...answers: Response[]) => {
  const ask = vi.fn<typeof fetch>(() => Promise.resolve(answers.shift() ?? Response.error()));
  vi.stubGlobal('fetch', ask);
  return ask;
};
afterEach(() => vi.unstubAllGlobals());

test('one answer serves overlapping refreshes, and neither failures nor the same answer change anything', async () => {
  vi.spyOn(console, 'info').mockReturnValue();
  const seen: unknown[] = [];
  const stop = onExerciseCacheMetadata((metadata) => void seen.push(metadata));
  const ask = answerWith(
    Response.json({ minimumAppVersion: '99.0', exerciseCache: { cacheVersion: 7 } }),
    new Response('busy', { status: 503 }),
    new Response('<html>'),
    Response.json({ minimumAppVersion: '99.0' }),
    Response.json({ exerciseCache: { cacheVersion: 8 } }),
  );

  await Promise.all([refreshHealth(), refreshHealth()]);
  expect(ask).toHaveBeenCalledOnce();
  const needed = requiredUpdate.getSnapshot();
  expect(needed).toMatchObject({ minimumVersion: '99.0', updateUrl: expect.stringMatching(/\/download\b/) });

  for (let again = 0; again < 3; again += 1) await refreshHealth();
  expect(requiredUpdate.getSnapshot()).toBe(needed);
  expect(seen).toEqual([]);

  await refreshHealth();
  expect(requiredUpdate.getSnapshot()).toBeNull();
  expect(seen).toEqual([{ cacheVersion: 8 }]);
  stop();
});
