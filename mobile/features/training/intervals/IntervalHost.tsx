import { formatTimerDisplay } from '@corvanta/shared/src/units/formatTimerDisplay';
import { useEffect } from 'react';
import { WayBackPill } from '#/components/pill/WayBackPill';
import { trainAlong } from '#/features/training/set-table/trainAlong';
import { intervalTimer } from '#/features/training/workout-views/intervalTimer';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useIntervalSession, useRunningInterval } from './screen/useIntervalSession';
import { type IntervalWorkoutSession, presentedSession } from './session/intervalSessions';
import {
  makeRoom,
  prepareVoice,
  startFollowAlong,
  startGroupSession,
  startIntervals,
} from './startIntervals';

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
      makeRoom,
      prepareVoice,
    });
    return () => {
      takeBackVideo();
      takeBackTimer();
    };
  }, [navigation]);
  // Nor over a video that is trained along.
  return session && presentedId === null ? <WayBack session={session} /> : null;
}

function WayBack({ session }: { session: IntervalWorkoutSession }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { state, remainingSeconds } = useIntervalSession(session);
  const { sessionId } = session;
  return (
    <WayBackPill
      icon={state.isRunning ? 'timer' : 'pause'}
      text={state.isComplete ? t('Done') : formatTimerDisplay(remainingSeconds)}
      accessibilityLabel={t('Back to the interval timer')}
      onPress={() => navigation.navigate('IntervalWorkout', { sessionId })}
    />
  );
}
