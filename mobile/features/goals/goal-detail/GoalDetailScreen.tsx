import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { getGoalPermissions } from '@corvanta/shared/src/goals/getGoalPermissions';
import { isSharedGoal } from '@corvanta/shared/src/goals/groupSharedGoals';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { Button } from '#/components/kit/Button';
import { EmptyState } from '#/components/kit/EmptyState';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { useGoalsIdentity } from '../goal-records/useGoalsIdentity';
import { GoalHead } from './GoalHead';
import { GoalHistory } from './GoalHistory';
import { GoalMembers } from './GoalMembers';
import { GoalMenu } from './GoalMenu';
import { HiddenCountNote } from './HiddenCountNote';
import { useGoal } from './useGoal';
import { useJoinGoal } from './useJoinGoal';

/** One goal: today, its history, and everybody who keeps it. */
export function GoalDetailScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const { goalInstanceId } = useRootRouteParams<'GoalDetail'>();
  const [isMenuOpen, setMenuOpen] = useState(false);
  const found = useGoal(goalInstanceId);
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader
        title={found.goal?.name ?? t('Goal')}
        right={
          found.goal &&
          found.isOwn && (
            <IconHitboxButton
              accessibilityLabel={t('More')}
              hitSlop={0}
              onPress={() => setMenuOpen(true)}
              style={styles.action}
            >
              <Icon name="ellipsis-horizontal" />
            </IconHitboxButton>
          )
        }
      />
      {found.goal ? (
        <>
          <Content goal={found.goal} isOwn={found.isOwn} />
          <GoalMenu goal={found.goal} visible={isMenuOpen} onClose={() => setMenuOpen(false)} />
        </>
      ) : (
        <Missing {...found} />
      )}
    </View>
  );
}

function Content({ goal, isOwn }: { goal: GoalInstance; isOwn: boolean }) {
  const { t } = useLocalization();
  const { creatorProfileId } = useGoalsIdentity();
  const { join, isJoining } = useJoinGoal();
  const accent = goal.accentColor ?? getWorkspaceMeta('goals').accent;
  const { canTrack } = getGoalPermissions(goal, creatorProfileId);
  const canJoin = !canTrack && goal.allowJoin === true;
  return (
    <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
      <GoalHead goal={goal} accent={accent} canTrack={isOwn && canTrack} />
      {canJoin && <HiddenCountNote goal={goal} />}
      {canJoin && (
        <Button
          size="lg"
          icon="people"
          title={t('Keep this goal too')}
          loading={isJoining}
          onPress={() => join(goal)}
          style={styles.join}
        />
      )}
      {isOwn && <GoalHistory goal={goal} accent={accent} />}
      {isSharedGoal(goal) && <GoalMembers goal={goal} accent={accent} />}
    </ScrollView>
  );
}

interface MissingProps {
  goal: null;
  reason: 'loading' | 'gone' | 'unreachable';
  retry: () => void;
}

function Missing({ reason, retry }: MissingProps) {
  const { t } = useLocalization();
  if (reason === 'loading') return <LoadingSpinner />;
  return (
    <View style={styles.missing}>
      {reason === 'gone' ? (
        <EmptyState
          icon="trophy-outline"
          title={t('Not here anymore')}
          message={t('This goal was deleted, or its owner shows it to nobody else.')}
        />
      ) : (
        <ErrorState
          title={t('The goal can’t be loaded')}
          message={t('Check your connection and try again.')}
          onRetry={retry}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  action: { width: 44, height: 44 },
  page: { ...pageColumn, gap: spacing.xl, paddingTop: spacing.sm, paddingBottom: spacing['3xl'] },
  join: { alignSelf: 'stretch' },
  missing: { flex: 1, justifyContent: 'center' },
});
