import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { VoiceMicSeat } from '#/components/docked/VoiceMicSeat';
import { DrawnLater } from '#/components/lazy/DrawnLater';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { ThemedPillButton } from '#/components/pill/ThemedPill';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useWrapPressWithDismissKeyboard } from '#/components/amount-keyboard/useCorvantaKeyboard';
import { WorkoutLayoutButton } from '#/features/training/workout-views/WorkoutLayoutButton';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useActiveWorkout } from '#/features/training/active-workout/useActiveWorkout';
import {
  pauseWorkoutTimer,
  resumeWorkoutTimer,
  startWorkoutTimer,
} from '#/features/training/active-workout/workoutActions';
import { workoutMenuRequests } from '../workoutMenuRequests';
import { workoutPlaces } from '../workoutPlaces';
import { elapsedStore } from './elapsedStore';
import { ElapsedReadout } from './ElapsedReadout';
import { FeedbackLogoButton } from './FeedbackLogoButton';
import { HeaderIconButton } from './HeaderIconButton';
import { offerOwnStart } from './offerOwnStart';
import { WorkoutLogDropdown } from './WorkoutLogDropdown';
import { useHasRoomForMic } from './useHasRoomForMic';
import { WorkoutTimerControl } from './WorkoutTimerControl';

/** Up to this width there is no room for an hour's time otherwise. */
const NARROW = 360;
/** Below this the time needs the logo's place, too. */
const NARROWEST = 320;

/** The running time, and the way out: everything else about the log is in its menu. */
export function WorkoutHeader({ onFinish }: { onFinish: () => void }) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const { top } = useSafeAreaInsets();
  const { width: windowWidth, fontScale } = useWindowDimensions();
  // Larger letters need what a narrower screen lacks.
  const width = windowWidth / Math.min(Math.max(fontScale, 1), 1.3);
  const isNarrow = width <= NARROW;
  const { HeaderLead } = workoutPlaces.use();
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  useEffect(() => workoutMenuRequests.add(() => setIsMenuOpen(true)), []);
  const timerStartedAt = useActiveWorkout((log) => log?.workoutLogStartedAt ?? null);
  const runningSince = useActiveWorkout((log) => log?.workoutLogTimerStartedAt ?? null);
  const elapsedSeconds = useActiveWorkout((log) => log?.workoutLogDuration ?? 0);
  const isTimerRunning = runningSince !== null;
  const withKeyboardClosed = useWrapPressWithDismissKeyboard();
  const toggleTimer = () => {
    if (!timerStartedAt) startWorkoutTimer();
    else if (isTimerRunning) {
      pauseWorkoutTimer();
      offerOwnStart(t);
    } else resumeWorkoutTimer();
  };
  return (
    <View
      style={[
        styles.header,
        isNarrow && styles.tight,
        { paddingTop: top + 8, backgroundColor: colors.background },
      ]}
    >
      {HeaderLead ? <HeaderLead /> : width >= NARROWEST && <FeedbackLogoButton />}
      <HeaderIconButton
        icon={isTimerRunning ? 'pause' : 'play'}
        label={isTimerRunning ? t('Pause') : t(timerStartedAt ? 'Resume' : 'Start the timer')}
        onPress={toggleTimer}
        colors={colors}
      />
      <WorkoutTimerControl elapsedSeconds={elapsedSeconds} runningSince={runningSince} />
      <ElapsedReadout store={elapsedStore} color={isTimerRunning ? colors.text : colors.textTertiary} />
      <View style={styles.space} />
      <VoiceMicSeat priority="screen" isShown={useHasRoomForMic()} />
      <WorkoutLayoutButton />
      <ThemedPillButton
        accessibilityRole="button"
        accessibilityLabel={t('Finish')}
        haptic="selection"
        hitSlop={8}
        onPress={withKeyboardClosed(onFinish)}
        style={[styles.finish, isNarrow && styles.slim, { backgroundColor: colors.surface }]}
      >
        <Text variant="label" numberOfLines={1}>
          {t('Finish')}
        </Text>
      </ThemedPillButton>
      <IconHitboxButton
        accessibilityLabel={t('Workout menu')}
        onPress={withKeyboardClosed(() => setIsMenuOpen(true))}
        style={styles.menu}
      >
        <Icon name="ellipsis-vertical" size={24} />
      </IconHitboxButton>
      <DrawnLater>
        <WorkoutLogDropdown visible={isMenuOpen} onClose={() => setIsMenuOpen(false)} />
      </DrawnLater>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingLeft: spacing.lg,
    paddingRight: spacing.sm,
    paddingBottom: spacing.sm,
    zIndex: 1,
  },
  tight: { gap: spacing.xs, paddingLeft: spacing.md, paddingRight: spacing.xs },
  space: { flex: 1 },
  /** A longer word gives way to the time. */
  finish: { flexShrink: 1, height: 40, paddingHorizontal: spacing.lg, justifyContent: 'center' },
  slim: { paddingHorizontal: spacing.md },
  menu: { width: 36, height: 40 },
});
