import { useEffect } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { createHeldMaximum } from '#/lib/stores/createHeldMaximum';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useTabBarFloatOffset } from '../tab-bar/useTabBarClearance';
import { dockedRowPlace } from './dockedRowMetrics';
import { MIC_EDGE_MARGIN } from './micMetrics';
import { useScreenFocus } from './useScreenFocus';

export function useDockedRowPlace(overTabBar: boolean) {
  const { bottom } = useSafeAreaInsets();
  const tabBarOffset = useTabBarFloatOffset();
  return dockedRowPlace(overTabBar ? tabBarOffset : bottom + MIC_EDGE_MARGIN);
}

/** How far above the bottom edge a docked row would end, for content that ends above it. */
export const useDockedRowTop = (overTabBar = false) => useDockedRowPlace(overTabBar).top;

/** Each docked row and footer on the screen in view holds its top. */
const shownDockedRows = createHeldMaximum();

/** Tells what floats over every screen how far above the bottom edge the calling part ends. */
export function useHoldsDockedTop(top: number) {
  const isFocused = useScreenFocus();
  useEffect(() => (isFocused && top > 0 ? shownDockedRows.hold(top) : undefined), [isFocused, top]);
}

/** The top of the highest of them, or nothing. */
export const useShownDockedRowTop = () => useExternalStore(shownDockedRows.maximum) || undefined;
