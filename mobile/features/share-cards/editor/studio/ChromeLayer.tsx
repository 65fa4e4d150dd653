import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';

interface ChromeLayerProps {
  /** It lies along one edge: in browsers, a layer over the whole screen would take the canvas's touches. */
  edge: 'top' | 'bottom';
  visible: boolean;
  children: ReactNode;
}

/** The studio's tools, which go out of the way of a sticker that is being moved. */
export function ChromeLayer({ edge, visible, children }: ChromeLayerProps) {
  const style = useAnimatedStyle(
    () => ({ opacity: withTiming(visible ? 1 : 0, { duration: visible ? 180 : 110 }) }),
    [visible],
  );
  return (
    <Animated.View style={[styles.layer, styles[edge], !visible && styles.hidden, style]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', left: 0, right: 0 },
  top: { top: 0 },
  bottom: { bottom: 0 },
  hidden: { pointerEvents: 'none' },
});
