import { createContext } from 'react';
import type Animated from 'react-native-reanimated';
import type { AnimatedRef } from 'react-native-reanimated';

/** Scrolls the page around a list while a dragged row is near the page's edge. */
export interface ReorderScroll {
  axis: 'x' | 'y';
  view: AnimatedRef<Animated.ScrollView>;
  /** How much of its ends is covered by bars. The content has as much padding there. */
  covered: { start: number; end: number };
}

export const ReorderScrollContext = createContext<ReorderScroll | null>(null);
