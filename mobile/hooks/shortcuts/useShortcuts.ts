import { useEffect, useState } from 'react';
import { subscribeToHardwareKeyDown } from '#/platform/keyboard/hardwareKeys';
import { createShortcutRegistry, normalizeShortcutKey } from './shortcutRegistry';

/** A registry that answers the keys of a hardware keyboard for as long as its caller is shown. */
export function useShortcuts() {
  const [registry] = useState(createShortcutRegistry);
  useEffect(
    () =>
      subscribeToHardwareKeyDown((event) => {
        const key = normalizeShortcutKey(event);
        if (key) registry.press(key);
      }),
    [registry],
  );
  return registry;
}
