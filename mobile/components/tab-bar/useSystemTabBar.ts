import { usePerfDebugFlag } from '#/lib/flags/perfDebugFlags';

/** Neither Android nor a browser has a tab bar of its own that could draw the app's glyphs. */
export const isSystemTabBarSupported = () => false;

/** Whether the main tabs stand on the platform's own bar. */
export function useSystemTabBar(): boolean {
  const [isWanted] = usePerfDebugFlag('systemTabBar');
  const [isInkCapsule] = usePerfDebugFlag('inkCapsuleTabBar');
  return isWanted && !isInkCapsule && isSystemTabBarSupported();
}
