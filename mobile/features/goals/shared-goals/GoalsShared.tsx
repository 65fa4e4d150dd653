import { groupSharedGoalsByHeading, isSharedGoal } from '@corvanta/shared/src/goals/groupSharedGoals';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyState } from '#/components/kit/EmptyState';
import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { spacing } from '#/components/type/tokens';
import { GoalBuddiesSection } from '#/features/goals/goal-insights/GoalBuddiesSection';
import { GoalIcon } from '#/features/goals/goal-look/GoalIcon';
import { useGoalLayout } from '#/features/goals/goal-records/goalLayout';
import { useLocalGoalInstancesState } from '#/features/goals/goal-records/useGoals';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useGoalsRefreshControl } from '#/features/goals/goal-records/useGoalsRefreshControl';
import { GoalInvites } from './GoalInvites';
import { OpenGoals } from './OpenGoals';
import { useOpenGoals } from './useOpenGoals';

/** Goals kept with others: those of the person, invitations, and what is open to join. */
export function GoalsShared({ accent }: { accent: string }) {
  const { t } = useLocalization();
  const { instances, loaded } = useLocalGoalInstancesState();
  const { items } = useGoalLayout();
  const shared = useMemo(() => instances.filter(isSharedGoal), [instances]);
  const sharedIds = shared.map(({ goalInstanceId }) => goalInstanceId);
  const groups = useMemo(
    () => groupSharedGoalsByHeading(shared, items) ?? [{ key: 'all', title: null, goals: shared }],
    [items, shared],
  );
  const open = useOpenGoals();
  const refreshControl = useGoalsRefreshControl();
  return (
    <WorkspaceScroll refreshControl={refreshControl} contentStyle={styles.page}>
      <GoalInvites accent={accent} onAccepted={open.refresh} />
      {loaded && shared.length === 0 ? (
        <EmptyState
          icon="people-outline"
          title={t('Better together')}
          message={
            open.goals.length > 0
              ? t('Open one of your goals and invite a friend, or join one below.')
              : t('Open one of your goals and invite a friend.')
          }
        />
      ) : (
        groups.map(({ key, title, goals }) => (
          <MenuSection
            key={key}
            title={title ?? (groups.length > 1 ? t('Other goals') : undefined)}
            margin="mx-0"
            marginBottom="mb-0"
            dividerInset={72}
          >
            {goals.map((goal) => (
              <SharedGoalRow key={goal.goalInstanceId} goal={goal} accent={accent} />
            ))}
          </MenuSection>
        ))
      )}
      <GoalBuddiesSection goalIds={sharedIds} accent={accent} />
      <OpenGoals accent={accent} goals={open.goals} onJoined={open.refresh} onMore={open.loadMore} />
      <View style={styles.end} />
    </WorkspaceScroll>
  );
}

function SharedGoalRow({ goal, accent }: { goal: GoalInstance; accent: string }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { goalInstanceId, memberCount = 1 } = goal;
  return (
    <ListItem
      title={goal.name}
      subtitle={
        memberCount > 1 ? t('{count} people keep it', { count: memberCount }) : t('Nobody has joined yet')
      }
      leading={
        <GoalIcon
          iconKind={goal.iconKind}
          iconValue={goal.iconValue}
          accentColor={goal.accentColor ?? accent}
        />
      }
      showChevron
      onPress={() => navigation.navigate('GoalDetail', { goalInstanceId })}
    />
  );
}

const styles = StyleSheet.create({ page: { gap: spacing.xl }, end: { height: spacing.sm } });
