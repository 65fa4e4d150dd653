import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';

/** Where a header stands in its list. */
export interface HeaderPlace {
  top: number;
  height: number;
}

interface StickySectionHeaderProps {
  scrollY: SharedValue<number>;
  /** How far below the screen's upper edge headers stay. */
  pinAt: number;
  place: SharedValue<HeaderPlace>;
  /** The header that pushes this one away. */
  next?: SharedValue<HeaderPlace> | undefined;
  children: ReactNode;
}

/** A section's header, which stays in view while its section is read. */
export function StickySectionHeader({ scrollY, pinAt, place, next, children }: StickySectionHeaderProps) {
  const { background, borderLight } = useThemeColors();
  const pinned = useAnimatedStyle(() => {
    const { top, height } = place.value;
    const room = next ? Math.max(next.value.top - top - height, 0) : Infinity;
    return { transform: [{ translateY: Math.min(Math.max(scrollY.value + pinAt - top, 0), room) }] };
  });
  const line = useAnimatedStyle(() => ({
    opacity: interpolate(scrollY.value + pinAt - place.value.top, [2, 14], [0, 1], 'clamp'),
  }));
  return (
    <Animated.View
      onLayout={({ nativeEvent: { layout } }) => place.set({ top: layout.y, height: layout.height })}
      style={[styles.header, { backgroundColor: background }, pinned]}
    >
      {children}
      <Animated.View style={[styles.line, { backgroundColor: borderLight }, line]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  header: {
    zIndex: 10,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 52,
    width: '100%',
    maxWidth: 720,
    alignSelf: 'center',
    paddingHorizontal: spacing.lg,
  },
  line: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 1, pointerEvents: 'none' },
});
