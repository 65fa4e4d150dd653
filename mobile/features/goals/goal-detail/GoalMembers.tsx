import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import type { GoalMemberSummary } from '@corvanta/shared/src/goals/GoalMember';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { Bone } from '#/components/kit/Bone';
import { Button } from '#/components/kit/Button';
import { StatsSection } from '#/components/stats/StatsSection';
import { spacing } from '#/components/type/tokens';
import { useGetGoalInstanceMembers } from '#/lib/api/hooks/useGetGoalInstanceMembers.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { GoalMemberDayGrid } from '../goal-insights/GoalMemberDayGrid';
import { GoalCompareView } from './GoalCompareView';

const PAGE = 20;

/** Everybody who keeps a goal: who is ahead, and on which days. */
export function GoalMembers({ goal, accent }: { goal: GoalInstance; accent: string }) {
  const { t } = useLocalization();
  const [count, setCount] = useState(PAGE);
  const { data, error, mutate } = useGetGoalInstanceMembers(
    goal.goalInstanceId,
    { pageSize: count },
    { query: { keepPreviousData: true } },
  );
  if (error && !data) {
    return (
      <ErrorState
        title={t('The others can’t be loaded')}
        message={t('Check your connection and try again.')}
        onRetry={() => void mutate()}
      />
    );
  }
  if (!data) return <Bone height={160} />;
  const members: readonly GoalMemberSummary[] = data.data;
  return (
    <>
      <StatsSection title={t('Side by side')}>
        <GoalCompareView goal={goal} accent={accent} members={members} />
        {data.pagination?.hasNext && (
          <Button variant="secondary" title={t('Show more')} onPress={() => setCount(count + PAGE)} />
        )}
      </StatsSection>
      <StatsSection title={t('The last two weeks')}>
        <View style={styles.grid}>
          <GoalMemberDayGrid goal={goal} accent={accent} members={members} />
        </View>
      </StatsSection>
    </>
  );
}

const styles = StyleSheet.create({ grid: { gap: spacing.md } });
