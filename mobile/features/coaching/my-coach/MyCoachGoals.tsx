import { clientGoalLine } from '@corvanta/shared/src/coaching/goals/clientGoalLines';
import { fromClientGoal } from '@corvanta/shared/src/coaching/goals/clientGoalRecord';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { Section } from '#/components/rows/Section';
import { useLocalGoalInstances } from '#/features/goals/goal-records/useGoals';
import { useTrackedGoal } from '#/features/goals/goal-records/useTrackedDays';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { CoachingGoalRow } from '../client-goals/CoachingGoalRow';

/** What the coach wants the client to keep to. The goals stand among their own as well. */
export function MyCoachGoals() {
  const { t } = useLocalization();
  const today = useToday();
  const goals = useLocalGoalInstances().filter(
    ({ isCoachAssigned, endDate }) => isCoachAssigned && (!endDate || endDate >= today),
  );
  if (goals.length === 0) return null;
  return (
    <Section title={t('Your goals')}>
      {goals.map((goal) => (
        <MyCoachGoal key={goal.goalInstanceId} goal={goal} today={today} />
      ))}
    </Section>
  );
}

function MyCoachGoal({ goal, today }: { goal: GoalInstance; today: string }) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const navigation = useRootStackNavigation();
  const entries = useTrackedGoal(goal) ?? [];
  const known = fromClientGoal(goal, entries, today);
  return (
    <CoachingGoalRow
      goal={known}
      line={clientGoalLine(known, measurementSystem, t)}
      onPress={() => navigation.navigate('GoalDetail', { goalInstanceId: goal.goalInstanceId })}
    />
  );
}
