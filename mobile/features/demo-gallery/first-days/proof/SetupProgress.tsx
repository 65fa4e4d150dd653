/*
 * Shows the label of the current setup step above a bar that fills while the step runs. It has no
 * timer that advances the steps: ProofWallDemo does that and passes completed, while both read the
 * same seconds from SETUP_STEPS, which keeps the bar and the steps together.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { PROOF_ACCENT, SETUP_STEPS } from './proof.table';

/** How far the plan is. Each step runs as long as it takes. */
export function SetupProgress({ completed }: { completed: number }) {
  const { borderLight } = useThemeColors();
  const reducedMotion = useReducedMotion();
  const progress = useSharedValue(0);
  const step = SETUP_STEPS[completed];
  useEffect(() => {
    const count = SETUP_STEPS.length;
    // Without motion the bar jumps to the end of the current step: 1/3 at first, and 4/3 capped to
    // 1 when all are done.
    if (reducedMotion) return progress.set(Math.min(1, (completed + 1) / count));
    if (!step) return progress.set(withTiming(1, { duration: 320 }));
    // Puts the bar at the exact start of the step before it moves. With completed at 1, it runs
    // from 1/3 to 2/3 in 1800 ms.
    progress.set(completed / count);
    const timing = { duration: 1000 * step.seconds, easing: Easing.linear };
    return progress.set(withTiming((completed + 1) / count, timing));
  }, [completed, progress, reducedMotion, step]);
  const filled = useAnimatedStyle(() => ({ width: `${100 * progress.value}%` }));
  return (
    <View style={styles.progress}>
      <LiveRegion>
        <Text variant="label">{step ? step.label : 'Your plan is ready'}</Text>
      </LiveRegion>
      <View aria-hidden style={[styles.track, { backgroundColor: borderLight }]}>
        <Animated.View style={[styles.bar, filled]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  progress: { gap: spacing.sm },
  track: { height: 6, borderRadius: 3, overflow: 'hidden' },
  bar: { height: 6, borderRadius: 3, backgroundColor: PROOF_ACCENT },
});
