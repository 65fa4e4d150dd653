import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle } from 'react-native-reanimated';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useLoop } from '#/hooks/useLoop';

interface ProgramScanAnimationProps {
  color: string;
  /** What is looked at. */
  children: ReactNode;
}

const SIDE = 180;
const BRACKET = 26;
const SCAN = { duration: 1600, easing: Easing.linear };

const CORNERS = {
  tl: { top: 0, left: 0, borderTopWidth: 2, borderLeftWidth: 2, borderTopLeftRadius: 8 },
  tr: { top: 0, right: 0, borderTopWidth: 2, borderRightWidth: 2, borderTopRightRadius: 8 },
  bl: { bottom: 0, left: 0, borderBottomWidth: 2, borderLeftWidth: 2, borderBottomLeftRadius: 8 },
  br: { bottom: 0, right: 0, borderBottomWidth: 2, borderRightWidth: 2, borderBottomRightRadius: 8 },
} as const;

/** Looks through the programs, line by line. */
export function ProgramScanAnimation({ color, children }: ProgramScanAnimationProps) {
  const { surface } = useThemeColors();
  const progress = useLoop(SCAN);
  const line = useAnimatedStyle(() => ({
    transform: [{ translateY: progress.value * SIDE }],
    opacity: Math.sin(progress.value * Math.PI),
  }));
  return (
    <View aria-hidden style={styles.scan}>
      <View style={[styles.disc, { backgroundColor: surface }]}>{children}</View>
      {Object.entries(CORNERS).map(([corner, place]) => (
        <View key={corner} style={[styles.bracket, place, { borderColor: color }]} />
      ))}
      <Animated.View style={[styles.line, { backgroundColor: color }, line]} />
    </View>
  );
}

const styles = StyleSheet.create({
  scan: { width: SIDE, height: SIDE, alignItems: 'center', justifyContent: 'center' },
  disc: { width: 112, height: 112, borderRadius: 56, alignItems: 'center', justifyContent: 'center' },
  bracket: { position: 'absolute', width: BRACKET, height: BRACKET, opacity: 0.75, pointerEvents: 'none' },
  line: {
    position: 'absolute',
    top: 0,
    left: 8,
    right: 8,
    height: 2,
    borderRadius: 1,
    pointerEvents: 'none',
  },
});
