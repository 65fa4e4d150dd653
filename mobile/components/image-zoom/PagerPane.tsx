import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

interface PagerPaneProps {
  paneIndex: number;
  /** The pane in view. */
  indexSV: SharedValue<number>;
  /** How far a finger has moved the panes. */
  pagerX: SharedValue<number>;
  widthSV: SharedValue<number>;
  children: ReactNode;
}

/** One page of a row of pages that follow the finger together. */
export function PagerPane({ paneIndex, indexSV, pagerX, widthSV, children }: PagerPaneProps) {
  const style = useAnimatedStyle(() => ({
    transform: [{ translateX: (paneIndex - indexSV.value) * widthSV.value + pagerX.value }],
  }));
  return <Animated.View style={[StyleSheet.absoluteFill, style]}>{children}</Animated.View>;
}
