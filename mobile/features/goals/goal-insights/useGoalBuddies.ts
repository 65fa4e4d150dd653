import { getGoalInstanceMembers } from '@corvanta/shared/src/api/client/getGoalInstanceMembers.generated';
import type { GoalMemberSummary } from '@corvanta/shared/src/goals/GoalMember';
import useSWR from 'swr';

/** So many shared goals are asked who keeps them, and so many people of each. */
const MOST = 20;

/** Everybody who keeps a goal together with the person, by their id, with their longest streak. */
export function useGoalBuddies(goalIds: readonly string[], ownId: string) {
  const { data } = useSWR(goalIds.length > 0 ? ['goal-buddies', ownId, ...goalIds] : null, async () => {
    const asked = goalIds.slice(0, MOST).map((id) => getGoalInstanceMembers(id, { pageSize: MOST }));
    return (await Promise.all(asked)).flatMap((answer) => answer.data ?? []);
  });
  const buddies = new Map<string, GoalMemberSummary>();
  for (const member of data ?? []) {
    const { creatorProfileId: id, currentStreak = 0 } = member;
    if (!id || id === ownId) continue;
    if (currentStreak >= (buddies.get(id)?.currentStreak ?? 0)) buddies.set(id, member);
  }
  return buddies;
}
