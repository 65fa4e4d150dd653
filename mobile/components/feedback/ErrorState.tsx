/*
 * Shows an icon, optional texts and an optional retry button inside a `LiveRegion`, so that screen
 * readers announce them. Being online or not decides both the icon and how its disc moves, while
 * title and message come from the caller and don't change with it. The movement lives in two
 * shared values, one for the sideways shake and one for the breathing, which a single animated
 * style combines.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useIsOnline } from '#/lib/connectivity/useIsOnline';
import { Button } from '../kit/Button';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { LiveRegion } from './LiveRegion';
import { useThemeColors } from '../theme/useMobileTheme';
import { Icon } from '../type/Icon';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';

interface ErrorStateProps {
  /** "inline" stands among other content; "full" has a screen of its own. */
  variant?: 'inline' | 'full' | undefined;
  title?: string | undefined;
  message?: string | undefined;
  onRetry?: (() => unknown) | undefined;
}

/** Says that something could not be loaded, and offers to try again. */
export function ErrorState({ variant = 'inline', title, message, onRetry }: ErrorStateProps) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  const isOffline = !useIsOnline();
  const motion = useErrorMotion(isOffline);
  return (
    <LiveRegion style={[styles.state, variant === 'full' && styles.full]}>
      <Animated.View style={[styles.disc, { backgroundColor: surface }, motion]}>
        <Icon
          name={isOffline ? 'cloud-offline-outline' : 'alert-circle-outline'}
          color={isOffline ? 'textSecondary' : 'error'}
        />
      </Animated.View>
      {title ? (
        <Text variant={variant === 'full' ? 'h4' : 'label'} align="center">
          {title}
        </Text>
      ) : null}
      {message ? (
        <Text color="textSecondary" align="center" style={styles.message}>
          {message}
        </Text>
      ) : null}
      {onRetry && (
        <Button
          variant="secondary"
          icon="refresh"
          title={t('Try again')}
          onPress={onRetry}
          style={styles.retry}
        />
      )}
    </LiveRegion>
  );
}

/**
 * The time for one step. The shake has five of them, so it takes 450 ms in all.
 */
const SHAKE = { duration: 90, easing: Easing.inOut(Easing.quad) };
/**
 * The time for one direction. Out and back together take 2.8 seconds.
 */
const BREATH = { duration: 1400, easing: Easing.inOut(Easing.sin) };

/** A failure shakes once. Being offline may last, so it breathes. */
function useErrorMotion(isOffline: boolean) {
  const reducedMotion = useReducedMotion();
  const offset = useSharedValue(0);
  const breath = useSharedValue(0);
  useEffect(() => {
    // Both values start at 0, which the style below turns into full opacity, no shift and normal
    // size, so the disc stands still.
    if (reducedMotion) return;
    // -1 repeats without end, and `true` runs every second pass backwards, so the value glides
    // between 0 and 1 instead of jumping back. The shake ends with a step to 0, which leaves the
    // disc in its place.
    if (isOffline) breath.set(withRepeat(withTiming(1, BREATH), -1, true));
    else offset.set(withSequence(...[-5, 5, -2.5, 2.5, 0].map((step) => withTiming(step, SHAKE))));
    // Setting a plain value also stops the endless repeat. Without this the disc would go on
    // breathing after the connection is back.
    return () => breath.set(0);
  }, [breath, isOffline, offset, reducedMotion]);
  // At a breath of 1 the disc has an opacity of 0.65 and 1.05 times its size.
  return useAnimatedStyle(() => ({
    opacity: 1 - 0.35 * breath.value,
    transform: [{ translateX: offset.value }, { scale: 1 + 0.05 * breath.value }],
  }));
}

/**
 * `full` comes after `state` in the style list, so its vertical padding wins. The disc's radius is
 * half its side, which makes it a circle.
 */
const styles = StyleSheet.create({
  state: {
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.xl,
    paddingVertical: spacing.lg,
  },
  full: { flex: 1, justifyContent: 'center', paddingVertical: spacing['3xl'] },
  disc: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: spacing.sm,
  },
  message: { maxWidth: 320 },
  retry: { marginTop: spacing.md },
});
