import { expect, test, vi } from 'vitest';
import { enterAppPhase } from '#/platform/app-state/appState';
import { swrInitFocus, swrIsVisible } from './swrMobileConfig';

test('coming back to the app is one focus; being there already is none', () => {
  const focus = vi.fn<() => void>();
  const stop = swrInitFocus(focus);
  enterAppPhase('active');
  enterAppPhase('inactive');
  enterAppPhase('background');
  expect(swrIsVisible()).toBe(false);
  expect(focus).not.toHaveBeenCalled();

  enterAppPhase('active');
  enterAppPhase('active');
  expect(swrIsVisible()).toBe(true);
  expect(focus).toHaveBeenCalledOnce();
  stop();
});
