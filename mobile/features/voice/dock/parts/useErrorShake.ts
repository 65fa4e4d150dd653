import { useEffect } from 'react';
import { useShake } from '#/components/feedback/useShake';
import type { DockStatus } from '../dockState';

const STEP_MS = 55;
/** The conversation's own haptic tells the error already. */
const SHAKE = { haptic: false, ways: [-6, 6, -4, 4, 0].map((offset) => [offset, STEP_MS] as const) };

/** Shakes the view of a conversation that fails. */
export function useErrorShake(status: DockStatus) {
  const { animatedStyle, shake } = useShake(SHAKE);
  useEffect(() => {
    if (status === 'error') shake();
  }, [shake, status]);
  return animatedStyle;
}
