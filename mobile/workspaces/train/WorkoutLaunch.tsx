import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { memo, useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { TileGrid } from '#/components/lists/TileGrid';
import { WorkoutListSkeleton } from '#/components/poster/WorkoutListSkeleton';
import { WorkoutPosterCard } from '#/components/poster/WorkoutPosterCard';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { useDuoPaneSplit } from '#/components/two-pane/DuoScene';
import { spacing } from '#/components/type/tokens';
import { useAwaitsFirstSync } from '#/db/sync/useAwaitsFirstSync';
import { useIsDeviceFilling } from '#/features/goals/goal-records/useIsDeviceFilling';
import { DiscoverPicksColumn } from '#/features/training/discover/DiscoverPicksColumn';
import { DiscoverPullPanel } from '#/features/training/discover/DiscoverPullPanel';
import { TodaysWorkoutCard } from '#/features/training/made-workout/TodaysWorkoutCard';
import { CorvantaTourProvider } from '#/features/tours/guided-tours/CorvantaTourProvider';
import { workoutLaunchTour } from '#/features/tours/guided-tours/tourRegistry';
import { StartDialogs } from '#/features/training/start-workout/StartDialogs';
import { useStartWorkoutFromTemplate } from '#/features/training/start-workout/useStartWorkoutFromTemplate';
import { RecentWorkouts } from '#/features/training/workout-history/RecentWorkouts';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { DrawnLater } from '#/components/lazy/DrawnLater';
import { DescribeWorkoutCard } from '#/features/training/workout-generator/DescribeWorkoutCard';
import { useHasTrained, useHasTrainedByNow } from '#/features/training/workout-history/useHasTrained';
import { useLatest } from '#/hooks/useLatest';
import { useLocalWorkouts } from '#/hooks/records/useLocalWorkouts';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { DetailHost } from '#/shell/workspace-shell/DetailHost';
import { NextProgramDays } from './NextProgramDays';
import { TrainChrome } from './TrainChrome';
import { FirstOfferZone } from './FirstOfferZone';
import { useCoachedOrder } from './useCoachedOrder';
import { useEmptyWorkoutStart } from './useEmptyWorkoutStart';

const TrainTogetherCard = createLazyPart(
  async () => (await import('#/features/training/partner-session/TrainTogetherCard')).TrainTogetherCard,
  () => <View style={styles.together} />,
);

// As the same elements they aren't drawn again by a press that starts a workout, which has to show at once.
const OFFERS = (
  <>
    <NextProgramDays />
    <TodaysWorkoutCard />
    <DescribeWorkoutCard />
  </>
);
/** Whoever has never trained needs no empty page, but a workout and a button. */
const FIRST_OFFER = (
  <FirstOfferZone>
    <TodaysWorkoutCard isMain />
  </FirstOfferZone>
);
const MORE_OFFERS = (
  <>
    <NextProgramDays />
    <DescribeWorkoutCard />
  </>
);
/** For whoever begins with what a coach has planned. */
const LED_OFFER = <NextProgramDays />;
const BESIDE_LED_OFFER = (
  <>
    <TodaysWorkoutCard />
    <DescribeWorkoutCard />
  </>
);
const DISCOVER = <DiscoverPullPanel />;

/** Where a workout begins: with nothing, or with one that is planned already. */
export function WorkoutLaunch() {
  const { t } = useLocalization();
  const { isLed, hasCoach } = useCoachedOrder();
  // People with a coach are offered no other plans.
  const hasDiscover = !hasCoach;
  const room = useDuoPaneSplit();
  const split = hasDiscover ? room : undefined;
  const { items: templates, isLoading } = useLocalWorkouts({ includeLogs: false });
  const isOnItsWay = useAwaitsFirstSync() || isLoading;
  const { startWorkoutFromTemplate, isStarting, ...dialogs } = useStartWorkoutFromTemplate();
  const [chosenId, setChosenId] = useState<string>();
  const startEmpty = useEmptyWorkoutStart();
  const isFilling = useIsDeviceFilling();
  // On a new device, years of training may still be on their way.
  const isUnknown = !useHasTrainedByNow() && isFilling;
  const isBusy = useLatest(isStarting);
  const startFrom = useCallback(
    (workout: Workout) => {
      if (isBusy.current) return;
      setChosenId(workout.workoutId);
      void startWorkoutFromTemplate(workout);
    },
    [isBusy, startWorkoutFromTemplate],
  );
  const startingId = isStarting ? chosenId : undefined;
  return (
    <CorvantaTourProvider tour={workoutLaunchTour}>
      <TrainChrome>
        <View style={split ? { width: split.first, flex: 1 } : styles.fill}>
          <WorkspaceScroll contentStyle={styles.content}>
            <Offers
              key={String(isUnknown)}
              isUnknown={isUnknown}
              isLed={isLed}
              isStarting={isStarting}
              startEmpty={startEmpty}
            />
            {hasDiscover && !split && DISCOVER}
            <DrawnLater>
              <TrainTogetherCard />
            </DrawnLater>
            <RecentWorkouts startingId={startingId} onRepeat={startFrom} />
            {(templates.length > 0 || isOnItsWay) && <SectionTitle title={t('Start from a template')} />}
            {templates.length === 0 && isOnItsWay && <WorkoutListSkeleton />}
            <TileGrid leastWidth={300}>
              {templates.map(({ workout }) => (
                <TemplateCard
                  key={workout.workoutId}
                  workout={workout}
                  isStarting={workout.workoutId === startingId}
                  onStart={startFrom}
                />
              ))}
            </TileGrid>
          </WorkspaceScroll>
        </View>
        {split && <DetailHost render={() => <DiscoverPicksColumn />} />}
        <StartDialogs {...dialogs} />
      </TrainChrome>
    </CorvantaTourProvider>
  );
}

interface OffersProps {
  /** Whether the person has trained before. */
  isUnknown: boolean;
  isLed: boolean;
  isStarting: boolean;
  startEmpty: () => void;
}

/** An empty workout, and around it what fits somebody who begins, or who has trained. */
function Offers({ isUnknown, isLed, isStarting, startEmpty }: OffersProps) {
  const { t } = useLocalization();
  const hasTrained = useHasTrained();
  return (
    <>
      {isUnknown ? <WorkoutListSkeleton /> : !hasTrained && (isLed ? LED_OFFER : FIRST_OFFER)}
      <Button
        size="lg"
        icon="add"
        variant={hasTrained ? 'primary' : 'secondary'}
        title={t('Start an empty workout')}
        disabled={isStarting}
        onPress={startEmpty}
      />
      {!isUnknown && (hasTrained ? OFFERS : isLed ? BESIDE_LED_OFFER : MORE_OFFERS)}
    </>
  );
}

interface TemplateCardProps {
  workout: Workout;
  isStarting: boolean;
  onStart: (workout: Workout) => void;
}

const TemplateCard = memo(function TemplateCard({ workout, isStarting, onStart }: TemplateCardProps) {
  const { t } = useLocalization();
  return (
    <WorkoutPosterCard
      variant="list"
      title={workout.workoutTitle || t('Untitled Workout')}
      image={workout.workoutBackgroundImage}
      workoutData={workout.workoutData}
      isStarting={isStarting}
      onStartPress={() => onStart(workout)}
    />
  );
});

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { gap: spacing.md },
  /** The room of what comes there. */
  together: { height: 52 },
});
