import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  FadeInDown,
  FadeOutDown,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { raisedShadow } from '#/components/kit/raisedShadow';
import { layerTouches } from '#/components/press/layerTouches';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useTabBarFloatOffset } from '#/components/tab-bar/useTabBarClearance';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { KEYBOARD_SLIDE } from '#/features/training/amount-keyboard/keyboardSlide';
import { useOptionalCorvantaKeyboard } from '#/features/training/amount-keyboard/useCorvantaKeyboard';
import { useIsLowWindow } from '#/features/training/amount-keyboard/useIsLowWindow';
import { useNextSetLine } from '#/features/training/workout-views/nextSet';
import { RestTimerCountdown } from '#/features/training/workout-views/RestTimerCountdown';
import { useIsJustNew } from '#/hooks/useIsJustNew';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { type Rest, restStore } from '#/features/training/active-workout/activeWorkoutStore';
import { endRest, extendRest } from '#/features/training/active-workout/workoutActions';

const STEP_SECONDS = 15;

/** The running rest, within the thumb's reach and above whatever covers the bottom. */
export function RestBar() {
  const rest = useExternalStore(restStore);
  const floatOffset = useTabBarFloatOffset(20);
  const keyboardHeight = useOptionalCorvantaKeyboard()?.keyboardHeight ?? 0;
  // It would cover the field that is typed into. Out of sight, it still tells when the rest is over.
  const isInTheWay = useIsLowWindow() && keyboardHeight > 0;
  const lifted = useLift(keyboardHeight > 0 ? keyboardHeight + 10 - floatOffset : 0);
  // It comes to stand where the set was logged.
  const isJustNew = useIsJustNew(rest?.startedAtMs ?? null);
  return (
    <View
      style={[
        styles.place,
        isJustNew ? layerTouches.swallowed : layerTouches.contentOnly,
        { bottom: floatOffset },
      ]}
    >
      <Animated.View style={lifted}>
        {rest && (
          <Animated.View
            entering={FadeInDown.duration(180)}
            exiting={FadeOutDown.duration(140)}
            style={isInTheWay && styles.hidden}
          >
            <RunningRest rest={rest} />
          </Animated.View>
        )}
      </Animated.View>
    </View>
  );
}

/** Rides on the keyboard. */
function useLift(height: number) {
  const reducedMotion = useReducedMotion();
  const y = useSharedValue(-height);
  useEffect(() => {
    y.set(withTiming(-height, reducedMotion ? { duration: 0 } : KEYBOARD_SLIDE));
  }, [height, reducedMotion, y]);
  return useAnimatedStyle(() => ({ transform: [{ translateY: y.value }] }));
}

function RunningRest({ rest }: { rest: Rest }) {
  const { t } = useLocalization();
  const { colors, isDark } = useMobileTheme();
  const next = useNextSetLine(rest.entryKey);
  return (
    <View style={[styles.bar, { backgroundColor: colors.text }, raisedShadow(colors.shadow, isDark)]}>
      <StepButton label={t('15 seconds less')} text="−15" onPress={() => extendRest(-STEP_SECONDS)} />
      <View style={styles.time}>
        <Text variant="tabLabel" color={colors.background} style={styles.label}>
          {t('Rest')}
        </Text>
        <RestTimerCountdown
          endsAtMs={rest.endsAtMs}
          label={t('Rest is over · {next}', { next })}
          onFinished={endRest}
          color={colors.background}
        />
      </View>
      <StepButton label={t('15 seconds more')} text="+15" onPress={() => extendRest(STEP_SECONDS)} />
      <PressableOpacity
        accessibilityRole="button"
        accessibilityLabel={t('Skip the rest')}
        haptic="light"
        onPress={endRest}
        style={[styles.skip, { backgroundColor: colors.background }]}
      >
        <Text variant="label">{t('Skip')}</Text>
      </PressableOpacity>
    </View>
  );
}

const StepButton = ({ label, text, onPress }: { label: string; text: string; onPress: () => void }) => {
  const { colors } = useMobileTheme();
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      haptic="selection"
      onPress={onPress}
      style={styles.step}
    >
      <Text variant="label" color={colors.background}>
        {text}
      </Text>
    </PressableOpacity>
  );
};

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 16, right: 16, alignItems: 'center' },
  hidden: { display: 'none' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 60,
    borderRadius: 30,
    padding: spacing.sm,
    gap: spacing.xs,
  },
  time: { alignItems: 'center', minWidth: 76 },
  label: { opacity: 0.7 },
  step: { width: 52, height: 46, alignItems: 'center', justifyContent: 'center' },
  skip: {
    height: 46,
    borderRadius: 23,
    paddingHorizontal: spacing.lg,
    justifyContent: 'center',
    marginLeft: spacing.xs,
  },
});
