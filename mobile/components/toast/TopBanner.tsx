import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInUp, FadeOutUp, ReduceMotion } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { spacing } from '../type/tokens';

/** Holds news over whatever the person is doing. The card inside looks as `useFloatingCardStyle` says. */
export function TopBanner({ role, children }: { role?: 'alert'; children: ReactNode }) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.host, { top: top + spacing.sm }]}>
      <Animated.View
        entering={FadeInUp.duration(220).reduceMotion(ReduceMotion.System)}
        exiting={FadeOutUp.duration(160).reduceMotion(ReduceMotion.System)}
        role={role}
        style={styles.place}
      >
        {children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  host: {
    position: 'absolute',
    left: 0,
    right: 0,
    alignItems: 'center',
    paddingHorizontal: spacing.lg,
    pointerEvents: 'box-none',
    zIndex: 1,
  },
  place: { width: '100%', maxWidth: 440 },
});
