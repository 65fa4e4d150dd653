import { createCoachingGoal } from '@corvanta/shared/src/api/client/createCoachingGoal.generated';
import {
  clientGoalProgress,
  countedGoalsLine,
  suggestCoachingGoals,
  type SuggestedCoachingGoal,
} from '@corvanta/shared/src/coaching/goals/clientGoalLines';
import type { CoachingGoal } from '@corvanta/shared/src/coaching/goals/CoachingGoal';
import { COACHING_TOASTS } from '@corvanta/shared/src/coaching/coachingCopy';
import { buildGoalRequest, emptyGoalForm } from '@corvanta/shared/src/coaching/goals/coachingGoalForm';
import { defaultGoalAccent, goalIcon } from '@corvanta/shared/src/coaching/goals/goalMetrics';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { AddButton } from '#/components/press/AddButton';
import { Section } from '#/components/rows/Section';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { GoalIcon } from '#/features/goals/goal-look/GoalIcon';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { haptics } from '#/lib/haptics/haptics';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import type { ClientCardProps } from '../data/clientPlaces';
import { useGetCoachingClientProfile } from '../data/clientReads';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { useRefreshCoaching } from '../data/useRefreshCoaching';
import { CoachingGoalRow } from './CoachingGoalRow';
import { GoalComposerSheet } from './GoalComposerSheet';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** An answer that comes after its sheet was closed leaves the next opening alone: that makes another goal. */
interface Composer {
  opening: number;
  isOpen: boolean;
  /** Without it a new one is made. */
  goal?: CoachingGoal | undefined;
}

/** The goals that a coach has set, how they go this week, and those that are worth adding. */
export function ClientGoalsSection({ clientId, detail }: ClientCardProps) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const { refreshClient } = useRefreshCoaching();
  const profile = useGetCoachingClientProfile(clientId).data?.data;
  const [composer, setComposer] = useState<Composer>({ opening: 0, isOpen: false });
  const goals = detail.goals ?? [];
  const active = goals.filter(({ isActive }) => isActive);
  const suggested = profile ? suggestCoachingGoals(profile.progress, goals, t) : [];
  const name = detail.relationship.client.displayName;
  const { opening } = composer;
  const compose = (goal?: CoachingGoal) => setComposer({ opening: opening + 1, isOpen: true, goal });
  return (
    <Section
      title={t('Goals')}
      detail={active.length > 0 ? t(countedGoalsLine(goals)) : undefined}
      action={
        <AddButton accessibilityLabel={t('Add a goal for {name}', { name })} onPress={() => compose()} />
      }
    >
      {active.map((goal) => (
        <CoachingGoalRow
          key={goal.id}
          goal={goal}
          line={clientGoalProgress(goal, measurementSystem, t)}
          onPress={() => compose(goal)}
        />
      ))}
      {suggested.map((goal) => (
        <SuggestionRow
          key={goal.metric}
          suggestion={goal}
          clientId={clientId}
          clientDay={detail.day}
          onAdded={() => refreshClient(clientId)}
        />
      ))}
      <GoalComposerSheet
        key={opening}
        visible={composer.isOpen}
        clientId={clientId}
        clientDay={detail.day}
        goal={composer.goal}
        onSaved={() => void refreshClient(clientId)}
        onClose={() => setComposer((now) => (now.opening === opening ? { ...now, isOpen: false } : now))}
      />
    </Section>
  );
}

interface SuggestionRowProps {
  suggestion: SuggestedCoachingGoal;
  clientId: string;
  clientDay: string;
  onAdded: () => Promise<unknown>;
}

/** One press takes it over. */
function SuggestionRow({ suggestion, clientId, clientDay, onAdded }: SuggestionRowProps) {
  const { t } = useLocalization();
  const { guard, isBusy } = useSubmitGuard();
  // However often it is sent, there is one.
  const goalId = useRef('');
  const { metric, cadence, target, name, fromAnswers } = suggestion;
  const add = () =>
    guard(async () => {
      goalId.current ||= createUuidV4();
      const form = { ...emptyGoalForm(clientDay), metric, cadence, target, name };
      try {
        await createCoachingGoal(clientId, { ...buildGoalRequest(form), goalId: goalId.current });
        haptics.success();
        toast.success(t(COACHING_TOASTS.goalAdded));
        await onAdded().catch(reportUnexpected);
      } catch (failure) {
        toast.error(coachingErrorMessage(failure, t('Couldn’t save the goal. Try again.')));
      }
    });
  return (
    <Card variant="outline" padding="p-3" style={styles.row}>
      <GoalIcon iconValue={goalIcon({ metric }).value} accentColor={defaultGoalAccent(metric)} />
      <View style={styles.texts}>
        <Text variant="label">{name}</Text>
        <Text variant="bodySmall" color="textTertiary">
          {fromAnswers ? t('Suggested, from their answers') : t('Suggested')}
        </Text>
      </View>
      <AddButton accessibilityLabel={t('Add “{goal}”', { goal: name })} disabled={isBusy} onPress={add} />
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
