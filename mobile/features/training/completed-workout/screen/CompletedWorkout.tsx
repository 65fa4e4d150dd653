import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { computeWorkoutSpeedKmh } from '@corvanta/shared/src/training/comparisons/comparisons';
import { doneSets } from '@corvanta/shared/src/training/workout/sets/doneSets';
import { computeTotalVolumeKg } from '@corvanta/shared/src/training/workout/sets/volume';
import { getAuthorId } from '@corvanta/shared/src/training/workout/getAuthorId';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { deriveFallbackWorkoutTitle } from '@corvanta/shared/src/training/workout/workoutTitle';
import { groupWorkoutAchievements } from '@corvanta/shared/src/training/workout-summary/achievements';
import { buildCompletedSingleExercise } from '@corvanta/shared/src/training/workout-summary/completedSingleExercise';
import { workoutStatChips } from '@corvanta/shared/src/training/workout-summary/workoutStatChips';
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, LinearTransition } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CreateVaviButton } from '#/components/aura/CreateVaviButton';
import { Section } from '#/components/rows/Section';
import { StatStripCard } from '#/components/rows/StatStripCard';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { pageColumn, spacing } from '#/components/type/tokens';
import { ReadyMuscles } from '#/features/training/muscle-recovery/ReadyMuscles';
import { showFinished } from '#/features/training/active-workout/showFinished';
import { useEffortScale } from '#/features/training/set-table/useEffortScale';
import { useShareWorkout } from '#/features/training/workout-actions/useShareWorkout';
import { TourAutoStart } from '#/features/tours/guided-tours/TourAutoStart';
import { completedWorkoutTour } from '#/features/tours/guided-tours/tourRegistry';
import { TourZone } from '#/features/tours/guided-tours/TourZone';
import { AbsentWorkout } from '#/features/training/workout-summary/AbsentWorkout';
import { RecordsCard } from '#/features/training/workout-summary/RecordsCard';
import { useDerivedMuscleUsage } from '#/features/training/workout-summary/useDerivedMuscleUsage';
import { WorkedMuscles } from '#/features/training/workout-summary/WorkedMuscles';
import { useLocalWorkout } from '#/hooks/records/useLocalWorkoutRow';
import { toDeviceLocale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { useAuth } from '#/lib/session/useAuth';
import { covered } from '#/platform/accessibility/covered';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useVoiceScreen } from '#/shell/requests/voiceScreen';
import type { CompletionTheme } from '../comparison/completionThemes';
import { PaceComparisonCarousel } from '../comparison/PaceComparisonCarousel';
import { WorkoutComparisonCarousel } from '../comparison/WorkoutComparisonCarousel';
import { completedWorkoutPlaces } from '../completedWorkoutPlaces';
import { getJustFinished } from '../openCompletedWorkout';
import { ActivityWeekStreak } from './ActivityWeekStreak';
import { CompletionBar } from './CompletionBar';
import { CompletionHero } from './CompletionHero';
import { CELEBRATION_MS } from './Confetti';
import { ExercisesDone } from './ExercisesDone';
import { NextTime } from './NextTime';
import { SingleExercise } from './SingleExercise';
import { StreakCelebration } from './StreakCelebration';
import { SummarySkeleton } from './SummarySkeleton';
import { useCompletionFacts } from './useCompletionFacts';
import { useHidingBar } from './useHidingBar';
import { useStreakCelebration } from './useStreakCelebration';

export function CompletedWorkout({ onLeave }: { onLeave: () => void }) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const { top } = useSafeAreaInsets();
  const navigation = useRootStackNavigation();
  const { workoutId } = useRootRouteParams<'CompletedWorkout'>();
  const [justFinished] = useState(() => getJustFinished(workoutId));
  const stored = useLocalWorkout(workoutId);
  const workout = stored ?? justFinished;
  const { openStudio } = completedWorkoutPlaces.use();
  const [theme, setTheme] = useState<CompletionTheme>();
  const { celebration, end } = useStreakCelebration(workoutId);
  const hasConfetti = justFinished !== null && celebration.at === 'none';
  // Nobody wants to be taught while they celebrate.
  const [hasFlown, setFlown] = useState(false);
  useEffect(() => {
    if (!hasConfetti) return undefined;
    const timer = setTimeout(() => setFlown(true), CELEBRATION_MS);
    return () => clearTimeout(timer);
  }, [hasConfetti]);
  const [barHeight, setBarHeight] = useState(0);
  useVoiceScreen({ dockBottom: barHeight });
  const bar = useHidingBar();
  const share = useShareWorkout();
  // Whoever has come past the question who may see the workout has answered it, be it by leaving.
  useEffect(() => () => void showFinished(workoutId).catch(reportUnexpected), [workoutId]);
  const shareNow = () => {
    void showFinished(workoutId).catch(reportUnexpected);
    if (workout) void share(workout);
  };
  const glow = theme?.glow ?? colors.primary;
  return (
    <View style={[styles.screen, { backgroundColor: colors.background }]}>
      <View {...covered(celebration.at === 'playing')} style={styles.screen}>
        <Animated.ScrollView
          onScroll={bar.onScroll}
          scrollEventThrottle={16}
          contentContainerStyle={{ paddingTop: top + spacing['2xl'], paddingBottom: barHeight }}
        >
          <LinearGradient
            colors={[colorWithOpacity(glow, 0.28), colorWithOpacity(glow, 0)]}
            style={styles.glow}
          />
          {workout ? (
            <Summary
              workout={workout}
              celebrates={justFinished !== null}
              hasConfetti={hasConfetti}
              onThemeChange={setTheme}
            />
          ) : (
            <AbsentWorkout workoutId={workoutId} hasAction={false}>
              <SummarySkeleton />
            </AbsentWorkout>
          )}
        </Animated.ScrollView>
        <TourAutoStart
          tour={completedWorkoutTour}
          enabled={(hasFlown || celebration.at === 'over') && justFinished !== null && workout !== null}
        />
        <CompletionBar
          next={justFinished ? 'continue' : 'done'}
          onNext={justFinished ? () => navigation.navigate('WorkoutPostDetails', { workoutId }) : onLeave}
          onShare={shareNow}
          style={bar.barStyle}
          onHeightChange={(height) => {
            bar.setBarHeight(height);
            setBarHeight(height);
          }}
        >
          {workout && openStudio && (
            <CreateVaviButton
              label={t('Zivoza Varo')}
              color={colors.text}
              surfaceColor={colors.card}
              onPress={() => openStudio(workout)}
            />
          )}
        </CompletionBar>
      </View>
      {celebration.at === 'playing' && <StreakCelebration days={celebration.days} onDone={end} />}
    </View>
  );
}

interface SummaryProps {
  workout: Workout;
  celebrates: boolean;
  hasConfetti: boolean;
  onThemeChange: (theme: CompletionTheme) => void;
}

function Summary({ workout, celebrates, hasConfetti, onThemeChange }: SummaryProps) {
  const { t, language } = useLocalization();
  const { measurementSystem } = useAuth();
  const [effortScale] = useEffortScale();
  const { xp, nextTimes, week, weekStreak, dayStreak } = useCompletionFacts(workout);
  const done = doneSets(workout.workoutData);
  const muscles = useDerivedMuscleUsage(done, true);
  const records = groupWorkoutAchievements(workout.workoutAchievements, workout.workoutData);
  // When nothing was ticked, the planned sets are shown.
  const counted = done.length > 0 ? done : workout.workoutData;
  const single = buildCompletedSingleExercise(counted, measurementSystem, effortScale);
  const chips = workoutStatChips(workout, measurementSystem, xp);
  const volume = chips.find(({ key }) => key === 'volume');
  const speedKmh = volume ? 0 : computeWorkoutSpeedKmh(done);
  return (
    <View style={styles.sections}>
      <View style={styles.column}>
        <CompletionHero
          title={workout.workoutTitle?.trim() || deriveFallbackWorkoutTitle(done, t)}
          line={formatMoment(workout.workoutLogEndedAt, toDeviceLocale(language))}
          xp={xp}
          hasRecords={records.length > 0}
          celebrates={celebrates}
          hasConfetti={hasConfetti}
        />
      </View>
      {chips.length > 0 && (
        <View style={styles.column}>
          <TourZone
            stepKey="figures"
            name={t('What it came to')}
            description={t('Only sets that you ticked count. Scroll on for your records and your muscles.')}
          >
            <StatStripCard
              layout="grid"
              maxPerRow={chips.length === 4 ? 2 : 3}
              items={chips.map((chip) => ({ ...chip, label: t(chip.label) }))}
            />
          </TourZone>
        </View>
      )}
      {records.length > 0 && (
        <Part title={t('New records')}>
          <RecordsCard groups={records} />
        </Part>
      )}
      {volume && (
        <Animated.View layout={LinearTransition}>
          <WorkoutComparisonCarousel
            massKg={computeTotalVolumeKg(done)}
            massText={`${volume.value} ${volume.unit}`}
            onThemeChange={onThemeChange}
          />
        </Animated.View>
      )}
      {speedKmh > 0 && <PaceComparisonCarousel speedKmh={speedKmh} onThemeChange={onThemeChange} />}
      {single ? (
        <Part title={t('Your sets')}>
          <SingleExercise view={single} />
        </Part>
      ) : (
        done.length > 0 && (
          <Part title={t('What you did')}>
            <ExercisesDone done={done} />
          </Part>
        )
      )}
      {nextTimes.length > 0 && (
        <Part title={t('Next time')}>
          <NextTime items={nextTimes} />
        </Part>
      )}
      {muscles.length > 0 && (
        <Part title={t('What it trained')}>
          <WorkedMuscles muscles={muscles} subjectCreatorProfileId={getAuthorId(workout)} />
          <ReadyMuscles />
        </Part>
      )}
      {week.length > 0 && (
        <Part title={t('Your week')}>
          <ActivityWeekStreak count={weekStreak} dayCount={dayStreak} week={week} />
        </Part>
      )}
    </View>
  );
}

const formatMoment = (instant: string | null | undefined, locale: string) =>
  instant
    ? new Date(instant).toLocaleString(locale, {
        weekday: 'long',
        day: 'numeric',
        month: 'long',
        hour: 'numeric',
        minute: '2-digit',
      })
    : '';

/** A titled part of the summary. What the sync brings late pushes the others gently down. */
const Part = ({ title, children }: { title: string; children: ReactNode }) => (
  <Animated.View entering={FadeIn} layout={LinearTransition} style={styles.part}>
    <Section title={title}>{children}</Section>
  </Animated.View>
);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  glow: { position: 'absolute', top: 0, left: 0, right: 0, height: 420, pointerEvents: 'none' },
  sections: { gap: spacing.xl },
  column: pageColumn,
  part: pageColumn,
});
