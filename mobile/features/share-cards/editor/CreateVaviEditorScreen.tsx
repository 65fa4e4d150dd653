import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeaderBackButton } from '#/components/header/ScreenHeaderButton';
import { useStatusBarText } from '#/components/header/useStatusBarText';
import { EmptyState } from '#/components/kit/EmptyState';
import { FixedDarkTheme } from '#/components/theme/FixedDarkTheme';
import { useRailBeside } from '#/components/two-pane/duoContexts';
import { spacing } from '#/components/type/tokens';
import { useActivity } from '#/features/activity/activity-post/useActivity';
import { CorvantaTourProvider } from '#/features/tours/guided-tours/CorvantaTourProvider';
import { createVaviTour } from '#/features/tours/guided-tours/tourRegistry';
import { getJustFinished } from '#/features/training/completed-workout/openCompletedWorkout';
import { useLocalWorkoutRow } from '#/hooks/records/useLocalWorkoutRow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { STUDIO_THEME } from '../chrome/studioTheme';
import { CreateVaviEditor } from './CreateVaviEditor';
import type { CardSubject } from './subject/CardSubject';
import { useStudioFonts } from './subject/useStudioFonts';

/** "Zivoza Varo": makes a picture worth showing of a workout or an activity. */
export function CreateVaviEditorScreen() {
  const { workoutId = '', fitnessActivityId, activity } = useRootRouteParams<'CreateVavi'>() ?? {};
  const isReady = useStudioFonts();
  useStatusBarText('light');
  return (
    <FixedDarkTheme colors={STUDIO_THEME}>
      <View style={styles.screen}>
        <GroundBehindRail />
        {isReady && (
          <CorvantaTourProvider tour={createVaviTour}>
            {/* An address can't hold a record. */}
            {typeof activity === 'object' ? (
              <ActivityCard activity={activity} />
            ) : fitnessActivityId ? (
              <KnownActivityCard id={fitnessActivityId} />
            ) : (
              <WorkoutCard id={workoutId} />
            )}
          </CorvantaTourProvider>
        )}
      </View>
    </FixedDarkTheme>
  );
}

/** On wide windows the rail's room lies beside every screen, and shows the theme's ground. */
function GroundBehindRail() {
  const rail = useRailBeside()?.rail;
  return rail && <View style={[styles.ground, { width: rail.width, [rail.side]: -rail.width }]} />;
}

function WorkoutCard({ id }: { id: string }) {
  const { t } = useLocalization();
  const { workout: stored, isAwaited } = useLocalWorkoutRow(id);
  const workout: Workout | null = stored ?? getJustFinished(id);
  const subject = useMemo(
    // A plan has nothing to show yet.
    (): CardSubject | null => (workout?.workoutLogEndedAt ? { kind: 'workout', workout } : null),
    [workout],
  );
  if (subject) return <CreateVaviEditor subject={subject} />;
  if (isAwaited && !workout) return null;
  return (
    <Missing>
      <EmptyState
        icon="barbell-outline"
        title={t('This workout is not here')}
        message={t('Cards are made of your own finished workouts and activities.')}
      />
    </Missing>
  );
}

function KnownActivityCard({ id }: { id: string }) {
  const { t } = useLocalization();
  const { activity, isOwner, isMissing, hasFailed, retry } = useActivity(id);
  if (activity && isOwner) return <ActivityCard activity={activity} />;
  if (hasFailed)
    return (
      <Missing>
        <ErrorState
          variant="full"
          title={t('This activity could not be loaded')}
          message={t('Check your connection and try again.')}
          onRetry={retry}
        />
      </Missing>
    );
  if (!activity && !isMissing) return null;
  return (
    <Missing>
      <EmptyState
        icon="footsteps-outline"
        title={t('This activity is not there')}
        message={t('Cards are made of your own finished workouts and activities.')}
      />
    </Missing>
  );
}

function ActivityCard({ activity }: { activity: FitnessActivity }) {
  const subject = useMemo((): CardSubject => ({ kind: 'activity', activity }), [activity]);
  return <CreateVaviEditor subject={subject} />;
}

function Missing({ children }: { children: React.ReactNode }) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={styles.missing}>
      {children}
      <View style={[styles.back, { top: top + spacing.sm }]}>
        <ScreenHeaderBackButton />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: STUDIO_THEME.background },
  ground: { position: 'absolute', top: 0, bottom: 0, backgroundColor: STUDIO_THEME.background },
  missing: { flex: 1, justifyContent: 'center' },
  back: { position: 'absolute', left: spacing.sm },
});
