import { useEffect } from 'react';
import { normalizeDigitKey } from '#/hooks/shortcuts/shortcutRegistry';
import { useLatest } from '#/hooks/useLatest';
import { subscribeToHardwareKeyDown } from '#/platform/keyboard/hardwareKeys';
import { DEBUG_MENU_CODE, DEBUG_MENU_CODE_TIMEOUT_MS } from '#/lib/flags/debugMenuCode';
import { createDigitSequenceMatcher } from './digitSequence';

/** Tells each time the code was typed on real keys. A digit that anything else takes doesn't count. */
export function useSecretDebugCode(onMatch: () => void) {
  const latest = useLatest(onMatch);
  useEffect(() => {
    if (!DEBUG_MENU_CODE) return undefined;
    const matcher = createDigitSequenceMatcher({
      code: DEBUG_MENU_CODE,
      timeoutMs: DEBUG_MENU_CODE_TIMEOUT_MS,
      onMatch: () => latest.current(),
    });
    const stop = subscribeToHardwareKeyDown(
      (event) => {
        const digit = normalizeDigitKey(event);
        if (digit) matcher.pushDigit(digit);
      },
      { isLast: true },
    );
    return () => {
      stop();
      matcher.reset();
    };
  }, [latest]);
}
