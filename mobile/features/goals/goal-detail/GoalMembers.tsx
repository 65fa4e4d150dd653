import { getCreatorProfileFollowing } from '@corvanta/shared/src/api/client/getCreatorProfileFollowing.generated';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import type { GoalMemberSummary } from '@corvanta/shared/src/goals/GoalMember';
import { summarizeGoal, valuesByDay } from '@corvanta/shared/src/goals/goalMath';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { Bone } from '#/components/kit/Bone';
import { Button } from '#/components/kit/Button';
import { StatsSection } from '#/components/stats/StatsSection';
import { spacing } from '#/components/type/tokens';
import { useLatest } from '#/hooks/useLatest';
import { useToday } from '#/hooks/useToday';
import { getCreatorProfileFollowingQueryKey } from '#/lib/api/hooks/useGetCreatorProfileFollowing.generated';
import { useGetGoalInstanceMembers } from '#/lib/api/hooks/useGetGoalInstanceMembers.generated';
import { usePages } from '#/lib/api/usePages';
import { useLocalization } from '#/lib/localization/useLocalization';
import { type BuddyFilter, BuddyFilterSegment } from '../goal-insights/BuddyFilterSegment';
import { GoalMemberDayGrid } from '../goal-insights/GoalMemberDayGrid';
import { useGoalsIdentity } from '../goal-records/useGoalsIdentity';
import { useTrackedGoal } from '../goal-records/useTrackedDays';
import { GoalCompareView } from './GoalCompareView';

const PAGE = 20;
const FOLLOWED_PAGE = 100;

/** Everybody who keeps a goal: who is ahead, and on which days. */
export function GoalMembers({ goal, accent }: { goal: GoalInstance; accent: string }) {
  const { t } = useLocalization();
  const [count, setCount] = useState(PAGE);
  const [filter, setFilter] = useState<BuddyFilter>('all');
  const { creatorProfileId } = useGoalsIdentity();
  const own = useOwnProgress(goal);
  const followed = useAllFollowed(filter === 'following' ? creatorProfileId : null);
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
  const everybody = data.data.map((member) =>
    member.creatorProfileId === creatorProfileId ? { ...member, ...own } : member,
  );
  const close = new Set([creatorProfileId, ...followed.map((one) => one.creatorProfileId)]);
  const members =
    filter === 'all' ? everybody : everybody.filter((member) => close.has(member.creatorProfileId ?? ''));
  return (
    <>
      <StatsSection title={t('Side by side')}>
        {everybody.length > 2 && <BuddyFilterSegment value={filter} onChange={setFilter} />}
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

/** How the person stands by this device's records. The server hears of them a little later. */
function useOwnProgress(goal: GoalInstance): Partial<GoalMemberSummary> {
  const today = useToday();
  const entries = useTrackedGoal(goal);
  if (!entries) return {};
  const { periodValue, streak } = summarizeGoal(goal, entries, today);
  return {
    currentPeriodValue: periodValue,
    currentStreak: streak,
    recentDays: Array.from(valuesByDay(entries), ([date, value]) => ({ date, value })),
  };
}

/** Everybody whom somebody follows, page after page. */
function useAllFollowed(creatorProfileId: string | null) {
  const { pages, loadMore } = usePages(
    (page) =>
      creatorProfileId
        ? getCreatorProfileFollowingQueryKey(creatorProfileId, { page, pageSize: FOLLOWED_PAGE })
        : null,
    ([, params]) => getCreatorProfileFollowing(creatorProfileId ?? '', params),
  );
  const { data } = pages;
  const latest = useLatest(loadMore);
  useEffect(() => {
    if (data) latest.current();
  }, [data, latest]);
  return data?.flatMap((page) => page.data) ?? [];
}

const styles = StyleSheet.create({ grid: { gap: spacing.md } });
