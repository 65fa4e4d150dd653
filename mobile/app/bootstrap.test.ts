import { expect, test, vi } from 'vitest';
import { createBootstrap } from './bootstrap';

test('attempts share one load until one succeeds; after that there is nothing to do', async () => {
  const load = vi.fn<() => Promise<string>>().mockRejectedValueOnce('no storage').mockResolvedValue('theme');
  const bootstrap = createBootstrap(load);

  await Promise.all([bootstrap.attempt(), bootstrap.attempt()]);
  expect(load).toHaveBeenCalledTimes(1);
  expect(bootstrap.getSnapshot()).toEqual({ at: 'failed', error: new Error('no storage') });

  const retry = bootstrap.attempt();
  expect(bootstrap.getSnapshot()).toEqual({ at: 'starting' });
  await retry;
  expect(bootstrap.getSnapshot()).toEqual({ at: 'running', loaded: 'theme' });

  expect(bootstrap.attempt()).toBeUndefined();
  expect(load).toHaveBeenCalledTimes(2);
});
