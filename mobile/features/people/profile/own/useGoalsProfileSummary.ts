import { computeAchievementStats, evaluateAchievements } from '@corvanta/shared/src/goals/goalAchievements';
import { summarizeGoal } from '@corvanta/shared/src/goals/goalMath';
import { useMemo } from 'react';
import { useDueGoals } from '#/features/goals/goal-records/useDueGoals';
import { useToday } from '#/hooks/useToday';

/** How the person's own goals stand today. Undefined until they have been read. */
export function useGoalsProfileSummary() {
  const today = useToday();
  const goals = useDueGoals(today, today);
  return useMemo(() => {
    if (!goals) return undefined;
    const { all, entriesOf } = goals;
    const summaries = all.map((goal) => summarizeGoal(goal, entriesOf(goal.goalInstanceId), today));
    const entries = all.flatMap(({ goalInstanceId }) => entriesOf(goalInstanceId));
    const badges = evaluateAchievements(computeAchievementStats(all, entries, today));
    return {
      activeGoals: all.length,
      bestStreak: Math.max(0, ...summaries.map(({ streak }) => streak)),
      completedToday: summaries.filter(({ complete }) => complete).length,
      totalToday: all.length,
      badgesEarned: badges.earnedTotal,
      badgesTotal: badges.total,
    };
  }, [goals, today]);
}
