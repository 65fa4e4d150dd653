import { useCallback, useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLatest } from '#/hooks/useLatest';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';

const STEPS = ['3', '2', '1', 'GO'] as const;
const STEP_MS = 800;
const GO_MS = 650;

/** Counts down to the start. A tap anywhere skips the rest. */
export function CountdownOverlay({ accent, onDone }: { accent: string; onDone: () => void }) {
  const { t } = useLocalization();
  const [step, setStep] = useState(0);
  const latest = useLatest(onDone);
  const isDone = useRef(false);
  const finish = useCallback(() => {
    if (isDone.current) return;
    isDone.current = true;
    latest.current();
  }, [latest]);
  const isLast = step === STEPS.length - 1;
  useEffect(() => {
    if (isLast) haptics.heavy();
    else haptics.medium();
    const timer = isLast ? setTimeout(finish, GO_MS) : setTimeout(() => setStep(step + 1), STEP_MS);
    return () => clearTimeout(timer);
  }, [finish, isLast, step]);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('Skip countdown')}
      onPress={() => {
        haptics.heavy();
        finish();
      }}
      style={styles.overlay}
    >
      <GrowingText key={step} text={isLast ? t('GO') : (STEPS[step] ?? '')} color={accent} />
      <Text variant="bodySmall" color="textTertiary">
        {t('Tap to skip')}
      </Text>
    </Pressable>
  );
}

function GrowingText({ text, color }: { text: string; color: string }) {
  const reducedMotion = useReducedMotion();
  const scale = useSharedValue(reducedMotion ? 1 : 0.5);
  const opacity = useSharedValue(reducedMotion ? 1 : 0);
  useEffect(() => {
    scale.set(withSpring(1, { mass: 1, damping: 10, stiffness: 180 }));
    opacity.set(withTiming(1, { duration: 160 }));
  }, [opacity, scale]);
  const grown = useAnimatedStyle(() => ({
    opacity: opacity.value,
    transform: [{ scale: scale.value }],
  }));
  return (
    <Animated.View style={grown}>
      <Text variant="numberLarge" color={color} style={styles.count}>
        {text}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  overlay: { alignItems: 'center', alignSelf: 'stretch', gap: spacing.lg, padding: spacing['2xl'] },
  count: { fontSize: 120, lineHeight: 136 },
});
