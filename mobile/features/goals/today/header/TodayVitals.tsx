import { stepsToFlag } from '@corvanta/shared/src/goals/steps/stepsToFlag';
import { todayIso } from '@corvanta/shared/src/utils/localDay';
import { useState } from 'react';
import { Bone } from '#/components/kit/Bone';
import { DestinationCard } from '#/components/kit/DestinationCard';
import { useLocalGoalInstances } from '#/features/goals/goal-records/useGoals';
import { useGoalsIdentity } from '#/features/goals/goal-records/useGoalsIdentity';
import { useStepPathSeen } from '#/features/goals/steps-path/seenSteps';
import { StepsHistorySheet } from '#/features/goals/steps-path/StepsHistorySheet';
import { StepsPathCard } from '#/features/goals/steps-path/StepsPathCard';
import { useWalkingFriends } from '#/features/goals/steps-path/useWalkingFriends';
import { HEALTH_LOGO } from '#/features/health/access/healthLogoFor';
import { useHealthInvitation } from '#/features/health/access/useHealthInvitation';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { CardPlace } from './CardPlace';
import { TodayWorkoutsSheet } from './TodayWorkoutsSheet';
import { useDailyMetrics } from './useDailyMetrics';
import { useVitalTiles } from './useVitalTiles';
import { useWorkoutsCompletedOn } from './useWorkoutsCompletedOn';
import { VitalFigures, VitalsSkeleton, VitalTiles } from './VitalTiles';

/** What the body did on a day: the way that was walked, and the figures beside it. */
export function TodayVitals({ day: chosenDay }: { day: string }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { creatorProfileId } = useGoalsIdentity();
  const { day, metrics, ready } = useDailyMetrics(chosenDay);
  const { loaded: knowsSeen } = useStepPathSeen(creatorProfileId, day);
  const { logs } = useWorkoutsCompletedOn(chosenDay);
  const [openSheet, setOpenSheet] = useState<'workouts' | 'steps' | null>(null);
  const close = () => setOpenSheet(null);
  const isToday = day === todayIso();
  const { steps } = metrics;
  const hasSteps = typeof steps === 'number';
  const friends = useWalkingFriends(isToday && hasSteps);
  const finish = stepsToFlag(useLocalGoalInstances());
  const tiles = useVitalTiles({ day, metrics, logs, onOpenWorkouts: () => setOpenSheet('workouts') });
  const isInvited = useHealthInvitation();
  const place = { isToday, isLoading: !ready || !knowsSeen };
  return (
    <>
      <CardPlace card="steps" {...place} skeleton={<Bone height="100%" borderRadius={16} />}>
        {hasSteps ? (
          <StepsPathCard
            key={day}
            ownerId={creatorProfileId}
            day={day}
            isToday={isToday}
            steps={steps}
            finish={finish}
            friends={friends}
            figures={<VitalFigures tiles={tiles} />}
            onOpenHistory={() => setOpenSheet('steps')}
          />
        ) : (
          isToday &&
          isInvited && (
            <DestinationCard
              layout="row"
              image={HEALTH_LOGO}
              title={t('See your steps here')}
              onPress={() => navigation.navigate('HealthPermissions')}
            />
          )
        )}
      </CardPlace>
      <CardPlace card="vitals" {...place} skeleton={<VitalsSkeleton />}>
        {!hasSteps && tiles.length > 0 && <VitalTiles tiles={tiles} />}
      </CardPlace>
      <TodayWorkoutsSheet visible={openSheet === 'workouts'} workouts={logs} onClose={close} />
      <StepsHistorySheet visible={openSheet === 'steps'} onClose={close} />
    </>
  );
}
