import { expect, test, vi } from 'vitest';
import { createShortcutRegistry, normalizeShortcutKey } from './shortcutRegistry';

test('one action runs for a key: the first registered, also after it was replaced', () => {
  const registry = createShortcutRegistry();
  const [old, first, second] = [vi.fn<() => void>(), vi.fn<() => void>(), vi.fn<() => void>()];
  registry.registerShortcut({ id: 'debug', key: 'x', action: old });
  registry.registerShortcut({ id: 'search', key: 'D', action: second });
  registry.registerShortcut({ id: 'debug', key: 'D', action: first, label: 'Debug menu' });

  registry.press(normalizeShortcutKey({ key: 'D' }) ?? '');
  expect([old, first, second].map((action) => action.mock.calls.length)).toEqual([0, 1, 0]);
  expect(registry.getShortcuts()).toEqual([
    { id: 'debug', key: 'D', label: 'Debug menu' },
    { id: 'search', key: 'D' },
  ]);

  registry.unregisterShortcut('debug');
  registry.press('d');
  expect(second).toHaveBeenCalledOnce();
  expect(normalizeShortcutKey({ key: 'Shift' })).toBeUndefined();
});
