import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Text } from '#/components/type/Text';
import { useLatest } from '#/hooks/useLatest';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { MAP_CHROME } from './mapChrome';

const STEPS = [
  { count: 3, impact: 'light' },
  { count: 2, impact: 'medium' },
  { count: 1, impact: 'heavy' },
] as const;
const STEP_MS = 900;
const GO_MS = 600;

/** Counts down to the start of a recording. */
export function CountdownOverlay({ accent, onDone }: { accent: string; onDone: () => void }) {
  const { t } = useLocalization();
  const [place, setPlace] = useState(0);
  const latest = useLatest(onDone);
  const step = STEPS[place];
  useEffect(() => {
    if (step) haptics.impact(step.impact);
    else haptics.success();
    const timer = step
      ? setTimeout(() => setPlace(place + 1), STEP_MS)
      : setTimeout(() => latest.current(), GO_MS);
    return () => clearTimeout(timer);
  }, [latest, place, step]);
  return (
    <LiveRegion accessibilityLiveRegion="assertive" style={[StyleSheet.absoluteFill, styles.overlay]}>
      <Count key={place} label={step ? String(step.count) : t('GO')} accent={accent} isLast={!step} />
    </LiveRegion>
  );
}

interface CountProps {
  label: string;
  accent: string;
  isLast: boolean;
}

/** Pops in with a ring that runs outwards. */
function Count({ label, accent, isLast }: CountProps) {
  const reducedMotion = useReducedMotion();
  const progress = useSharedValue(reducedMotion ? 0.5 : 0);
  useEffect(() => {
    if (reducedMotion) return;
    progress.set(withTiming(isLast ? 0.6 : 1, { duration: isLast ? GO_MS : STEP_MS, easing: Easing.linear }));
  }, [isLast, progress, reducedMotion]);
  const popped = useAnimatedStyle(() => {
    const arrived = Math.min(1, progress.value / 0.25);
    const leaving = Math.max(0, (progress.value - 0.75) / 0.25);
    return {
      opacity: arrived * (1 - leaving),
      transform: [{ scale: 1.35 - 0.35 * arrived - 0.1 * leaving }],
    };
  });
  const ring = useAnimatedStyle(() => ({
    opacity: reducedMotion ? 0 : 0.8 * (1 - progress.value),
    transform: [{ scale: 0.6 + progress.value * 1.2 }],
  }));
  return (
    <>
      <Animated.View style={[styles.ring, { borderColor: accent }, ring]} />
      <Animated.View style={popped}>
        <Text variant="numberLarge" color={isLast ? accent : MAP_CHROME.ink} style={styles.count}>
          {label}
        </Text>
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({
  overlay: { alignItems: 'center', justifyContent: 'center', backgroundColor: MAP_CHROME.glass },
  ring: { position: 'absolute', width: 240, height: 240, borderRadius: 120, borderWidth: 4 },
  count: { fontSize: 132, lineHeight: 148 },
});
