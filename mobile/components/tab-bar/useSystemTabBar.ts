import { usePerfDebugFlag } from '#/lib/flags/perfDebugFlags';

/** The app's glyphs can't be drawn in Android's tab bar, and browsers have none. */
export const isSystemTabBarSupported = () => false;

/** Whether the main tabs stand on the platform's own bar. */
export function useSystemTabBar(): boolean {
  const [isWanted] = usePerfDebugFlag('systemTabBar');
  const [isInkCapsule] = usePerfDebugFlag('inkCapsuleTabBar');
  return isWanted && !isInkCapsule && isSystemTabBarSupported();
}
