import { useEffect } from 'react';
import { useSharedValue, withSpring } from 'react-native-reanimated';
import type { GlassTabItem } from './glassTabItem';

const TRAVEL = { damping: 26, stiffness: 280, mass: 0.9 };

/** The active tab's position in slots, on its way from the last one. */
export function useTabMotion(items: readonly GlassTabItem[], activeKey: string, reducedMotion: boolean) {
  const activeIndex = Math.max(
    0,
    items.findIndex(({ key }) => key === activeKey),
  );
  const tabMotion = useSharedValue(activeIndex);
  useEffect(() => {
    tabMotion.set(reducedMotion ? activeIndex : withSpring(activeIndex, TRAVEL));
  }, [activeIndex, reducedMotion, tabMotion]);
  return tabMotion;
}
