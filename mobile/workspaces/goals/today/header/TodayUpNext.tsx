import { pickNextProgram } from '@corvanta/shared/src/today/nextProgram';
import type { ProgramProgress } from '@corvanta/shared/src/programs/ProgramProgress';
import { DestinationCard } from '#/components/kit/DestinationCard';
import { WorkoutCardBones } from '#/components/poster/WorkoutCardBones';
import { WorkoutPosterCard } from '#/components/poster/WorkoutPosterCard';
import { TodaysRunCard } from '#/features/activity/run-plans/TodaysRunCard';
import { useTodaysRun } from '#/features/activity/run-plans/useTodaysRun';
import { useActiveWorkout, useWorkoutPresence } from '#/features/training/active-workout/useActiveWorkout';
import { useDailyViradPlan } from '#/features/training/made-workout/useDailyViradPlan';
import { useStartOptimWorkout } from '#/features/training/made-workout/useStartOptimWorkout';
import { useLocalProgramProgress } from '#/features/training/programs/useProgram';
import { findProgramDay } from '#/features/training/start-workout/findProgramDay';
import { openStartedWorkout } from '#/features/training/start-workout/openStartedWorkout';
import { StartDialogs } from '#/features/training/start-workout/StartDialogs';
import { useStartWorkoutFromTemplate } from '#/features/training/start-workout/useStartWorkoutFromTemplate';
import { useLocalization } from '#/lib/localization/useLocalization';
import { setTrainSection } from '#/shell/navigation/trainSection';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

/** The one thing to train next: the open workout, today's run, the program's next workout, or the one made for today. */
export function TodayUpNext() {
  const presence = useWorkoutPresence();
  const { progress, isLoading } = useLocalProgramProgress();
  const next = pickNextProgram(progress);
  const run = useTodaysRun();
  if (presence === 'open') return <OpenWorkout />;
  if (run) return <TodaysRunCard run={run} />;
  if (isLoading || presence === 'unknown') return <WorkoutCardBones lines={2} />;
  return next ? <NextInProgram progress={next} /> : <MadeForToday />;
}

function OpenWorkout() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const title = useActiveWorkout((workout) => workout?.workoutTitle?.trim());
  return (
    <DestinationCard
      layout="row"
      icon="barbell"
      title={title ? t('Go on with {workout}', { workout: title }) : t('Go on with your workout')}
      onPress={() => {
        setTrainSection('workout');
        navigation.navigate('MainTabs', { screen: 'WorkoutTab' });
      }}
    />
  );
}

function NextInProgram({ progress }: { progress: ProgramProgress }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { startWorkoutFromTemplate, isStarting, showAlert, ...dialogs } = useStartWorkoutFromTemplate({
    onStarted: () => openStartedWorkout(navigation),
  });
  const { nextWorkout: next, workoutProgramId: programId } = progress;
  const start = async () => {
    const day = await findProgramDay(progress);
    if (day?.workoutId) await startWorkoutFromTemplate(day);
    else
      showAlert({ title: t('This workout is not on your device yet'), description: t('Please try again.') });
  };
  return (
    <>
      <WorkoutPosterCard
        variant="list"
        title={next?.workoutTitle?.trim() || t('Next workout')}
        description={t('Next in your program')}
        workoutData={next?.workoutData}
        isStarting={isStarting}
        onPress={() => navigation.navigate('ProgramDetail', { programId })}
        onStartPress={() => void start()}
      />
      <StartDialogs {...dialogs} />
    </>
  );
}

function MadeForToday() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { plan, hasFailed } = useDailyViradPlan({ enabled: true });
  const { startOptimWorkout, isStarting, ...dialogs } = useStartOptimWorkout({
    onStarted: () => openStartedWorkout(navigation),
  });
  if (!plan && !hasFailed) return <WorkoutCardBones lines={2} />;
  if (!plan?.workout.workoutData?.length) {
    return (
      <DestinationCard
        layout="row"
        icon="barbell"
        title={t('Start a workout')}
        onPress={() => navigation.navigate('MainTabs', { screen: 'WorkoutTab' })}
      />
    );
  }
  return (
    <>
      <WorkoutPosterCard
        variant="list"
        title={plan.workout.workoutTitle ?? t('Today’s workout')}
        description={t('Made for today · about {minutes} minutes', { minutes: plan.minutes })}
        workoutData={plan.workout.workoutData}
        isStarting={isStarting}
        onPress={() => navigation.navigate('MakeWorkout', { opensToday: true })}
        onStartPress={() => void startOptimWorkout(plan)}
      />
      <StartDialogs {...dialogs} />
    </>
  );
}
