import {
  isStepBack,
  shouldConfirmOptimRegeneration,
  shouldReturnOptimReviewToSetup,
} from '@corvanta/shared/src/training/optim/reviewState';
import type { OptimSplit } from '@corvanta/shared/src/training/optim/types';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { ScreenHeaderButton } from '#/components/header/ScreenHeaderButton';
import { Button } from '#/components/kit/Button';
import { WorkoutListSkeleton } from '#/components/poster/WorkoutListSkeleton';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { EntriesHolderContext } from '#/features/training/active-workout/EntriesHolder';
import { openStartedWorkout } from '#/features/training/start-workout/openStartedWorkout';
import { StartDialogs } from '#/features/training/start-workout/StartDialogs';
import { toPlannedEntries } from '#/features/training/workout-editor/createPlanHolder';
import { PlanEditor } from '#/features/training/workout-editor/PlanEditor';
import { useLatest } from '#/hooks/useLatest';
import { useUnsavedChangesGuard } from '#/hooks/useUnsavedChangesGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useWorkoutSources } from './useWorkoutSources';
import { ReviewStep } from './review/ReviewStep';
import { useWorkoutReview } from './review/useWorkoutReview';
import { StepPage } from './StepPage';
import { SetupStep } from './setup/SetupStep';
import { useDailyViradPlan } from './useDailyViradPlan';
import { useStartOptimWorkout } from './useStartOptimWorkout';

/** Makes a workout from the person's choices, and lets them change it before it starts. */
export function MakeWorkoutScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const navigation = useRootStackNavigation();
  const opensToday = useRootRouteParams<'MakeWorkout'>()?.opensToday === true;
  const [step, setStep] = useState<'setup' | 'review'>(opensToday ? 'review' : 'setup');
  const [isEditing, setEditing] = useState(false);
  const [isAsking, setAsking] = useState(false);
  const [split, setSplit] = useState<OptimSplit>('fresh');

  const sources = useWorkoutSources();
  const today = useDailyViradPlan({ enabled: opensToday });
  const maker = useWorkoutReview({ sources, split, first: today.plan, onMade: () => setStep('review') });
  const { review, entries, title } = maker;

  // Today's workout opens ready, so that its choices lead back to it and not the other way round.
  const hasWorkoutBehind = opensToday && (maker.canReturnToReview || maker.canKeepEditedReview);
  const hasStepBehind = isEditing || (step === 'review' ? !opensToday : hasWorkoutBehind);
  const goStepBack = ({ type }: { type: string }) => {
    if (!isStepBack(type)) return false;
    if (isEditing) setEditing(false);
    else setStep(shouldReturnOptimReviewToSetup(step, type) ? 'setup' : 'review');
    return true;
  };
  const { allowNextNavigation, confirmDialog } = useUnsavedChangesGuard(
    navigation,
    maker.shouldGuardNavigation,
    { goStepBack: hasStepBehind ? goStepBack : undefined },
  );
  const { startOptimWorkout, isStarting, ...dialogs } = useStartOptimWorkout({
    onStarted: () => {
      allowNextNavigation();
      openStartedWorkout(navigation);
    },
  });
  const startReviewed = () => {
    if (!review) return;
    const workout = { ...review.made.workout, workoutTitle: title, workoutData: toPlannedEntries(entries) };
    void startOptimWorkout({ ...review.made, workout });
  };

  const make = step === 'setup' ? maker.make : maker.makeAnother;
  const askToMake = () =>
    shouldConfirmOptimRegeneration(maker.userEdited, entries.length) ? setAsking(true) : make();
  // Whoever presses while there is still something to read doesn't have to press again.
  const [isAwaited, setAwaited] = useState(false);
  const answer = useLatest(askToMake);
  useEffect(() => {
    if (isAwaited && sources.at === 'ready') answer.current();
  }, [answer, isAwaited, sources.at]);
  const hasNoSources = sources.at === 'failed' || (step === 'review' && !review && today.hasFailed);
  const retry = () => {
    if (sources.at === 'failed') sources.retry();
    if (today.hasFailed) today.retry();
  };
  const failure = (hasNoSources || maker.hasFailed) && (
    <ErrorState
      message={t('We could not rebuild the workout. Try again.')}
      onRetry={hasNoSources ? retry : make}
    />
  );

  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader
        title={step === 'setup' ? t('Make a workout') : t('Your workout')}
        right={
          step === 'review' &&
          !isEditing && (
            <ScreenHeaderButton
              icon="options-outline"
              accessibilityLabel={t('Change the choices')}
              onPress={() => setStep('setup')}
            />
          )
        }
      />
      {step === 'setup' && (
        <StepPage
          footer={
            <>
              {maker.canKeepEditedReview && (
                <Button
                  variant="secondary"
                  title={t('Keep the one I changed')}
                  onPress={() => setStep('review')}
                />
              )}
              <Button
                size="lg"
                title={maker.canReturnToReview ? t('Back to the workout') : t('Make the workout')}
                loading={maker.isMaking || (isAwaited && sources.at === 'reading')}
                disabled={sources.at === 'failed'}
                onPress={
                  maker.canReturnToReview
                    ? () => setStep('review')
                    : sources.at === 'reading'
                      ? () => setAwaited(true)
                      : askToMake
                }
              />
            </>
          }
        >
          {failure}
          <SetupStep split={split} onChangeSplit={setSplit} />
        </StepPage>
      )}
      {step === 'review' && !isEditing && (
        <StepPage
          // Another workout begins at its top.
          key={review?.id}
          footer={
            <Button
              size="lg"
              icon="play"
              title={t('Start workout')}
              disabled={entries.length === 0}
              loading={isStarting}
              onPress={startReviewed}
            />
          }
        >
          {failure}
          {!review && !failure && <WorkoutListSkeleton />}
          {review && (
            <EntriesHolderContext value={review.holder}>
              <ReviewStep
                made={review.made}
                title={title}
                onRename={maker.rename}
                onEdit={() => setEditing(true)}
                isMaking={maker.isMaking}
                onAnother={askToMake}
              />
            </EntriesHolderContext>
          )}
        </StepPage>
      )}
      {step === 'review' && isEditing && review && (
        <PlanEditor
          holder={review.holder}
          done={<Button flex={1} size="lg" title={t('Done')} onPress={() => setEditing(false)} />}
        />
      )}
      <StartDialogs {...dialogs} />
      <ConfirmDialog {...confirmDialog} />
      <ConfirmDialog
        open={isAsking}
        title={t('Make another workout?')}
        description={t('It takes the place of the one that you changed.')}
        confirmText={t('Replace')}
        destructive
        onClose={() => setAsking(false)}
        onConfirm={() => {
          setAsking(false);
          make();
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
