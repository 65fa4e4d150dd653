import { formatTimerDisplay } from '@corvanta/shared/src/units/formatTimerDisplay';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { trainAlong } from '#/features/training/set-table/trainAlong';
import { intervalTimer } from '#/features/training/workout-views/intervalTimer';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { onBackgroundTick } from '#/platform/audio/backgroundAudio';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useIntervalSession, useRunningInterval } from './screen/useIntervalSession';
import { type IntervalWorkoutSession, presentedSession } from './session/intervalSessions';
import { endIntervalSession, startFollowAlong, startGroupSession, startIntervals } from './startIntervals';

let hasStarted = false;

/** Keeps timed training going, and shows the way back to it from every other screen. */
export function IntervalHost() {
  const navigation = useRootStackNavigation();
  const session = useRunningInterval();
  const presentedId = useExternalStore(presentedSession);
  useEffect(() => {
    if (!hasStarted) startIntervals();
    hasStarted = true;
    const takeBackVideo = trainAlong.fill({
      open: (title, source) =>
        navigation.navigate('IntervalWorkout', { sessionId: startFollowAlong(title, source) }),
    });
    const takeBackTimer = intervalTimer.fill({
      open: (group, state) =>
        navigation.navigate('IntervalWorkout', { sessionId: startGroupSession(group, state) }),
      endSession: endIntervalSession,
      subscribeBackgroundTicks: onBackgroundTick,
    });
    return () => {
      takeBackVideo();
      takeBackTimer();
    };
  }, [navigation]);
  return session && session.sessionId !== presentedId ? <WayBack session={session} /> : null;
}

function WayBack({ session }: { session: IntervalWorkoutSession }) {
  const { t } = useLocalization();
  const { text, textInverse } = useThemeColors();
  const { top } = useSafeAreaInsets();
  const navigation = useRootStackNavigation();
  const { state, remainingSeconds } = useIntervalSession(session);
  const { sessionId } = session;
  return (
    <View style={[styles.place, { top: top + spacing.xs }]}>
      <PressableScale
        accessibilityLabel={t('Back to the interval timer')}
        onPress={() => navigation.navigate('IntervalWorkout', { sessionId })}
        style={[styles.pill, { backgroundColor: text }]}
      >
        <Icon name={state.isRunning ? 'timer' : 'pause'} size={16} color={textInverse} />
        <Text variant="label" color={textInverse}>
          {state.isComplete ? t('Done') : formatTimerDisplay(remainingSeconds)}
        </Text>
      </PressableScale>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'box-none' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 32,
    paddingHorizontal: spacing.sm,
    borderRadius: 16,
    // The open workout's header leaves a gap here.
    marginRight: spacing.sm,
  },
});
