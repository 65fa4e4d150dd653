import { useCallback, useState } from 'react';
import { useLatest } from '#/hooks/useLatest';

/**
 * Keeps a surface on show after its session, until it says that its closing motion has ended. Whoever starts again
 * meanwhile gets the same one back.
 */
export function useLingering(isActive: boolean) {
  const [isShown, setShown] = useState(isActive);
  if (isActive && !isShown) setShown(true);
  const latest = useLatest(isActive);
  const onGone = useCallback(() => {
    if (!latest.current) setShown(false);
  }, [latest]);
  return [isShown, onGone] as const;
}
