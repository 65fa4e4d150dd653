import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import type { FeedOverlayRow } from '@corvanta/shared/src/people/feedOverlay';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { useMemo } from 'react';
import { useOnReturn } from '#/hooks/useOnReturn';
import { useGetCreatorGoalInstances } from '#/lib/api/hooks/useGetCreatorGoalInstances.generated';
import { useGetCreatorProfileDashboardStats } from '#/lib/api/hooks/useGetCreatorProfileDashboardStats.generated';
import { useGetCreatorProfilePrograms } from '#/lib/api/hooks/useGetCreatorProfilePrograms.generated';
import { useGetCreatorProfileRecipes } from '#/lib/api/hooks/useGetCreatorProfileRecipes.generated';
import { useGetCreatorProfileWorkouts } from '#/lib/api/hooks/useGetCreatorProfileWorkouts.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { CreatorProfileTab } from './profileTabs';

export type ProfileRow =
  | { kind: 'sectionHeader'; key: string; title: string }
  | { kind: 'feed'; key: string; row: FeedOverlayRow }
  | { kind: 'program'; key: string; program: WorkoutProgram }
  | { kind: 'workout'; key: string; workout: Workout }
  | { kind: 'recipe'; key: string; recipe: Recipe }
  | { kind: 'goal'; key: string; goal: GoalInstance };

/** What somebody has written, cooks and tracks, as far as the person may see it. */
export function useProfileContent(creatorProfileId: string) {
  const options = { shouldFetch: creatorProfileId !== '' };
  const programs = useGetCreatorProfilePrograms(creatorProfileId, options);
  const workouts = useGetCreatorProfileWorkouts(creatorProfileId, options);
  const recipes = useGetCreatorProfileRecipes(creatorProfileId, options);
  const goals = useGetCreatorGoalInstances(creatorProfileId, options);
  useOnReturn(goals.mutate); // from where one was joined
  const overview = useGetCreatorProfileDashboardStats(creatorProfileId, options);
  return {
    programs: programs.data?.data ?? [],
    workouts: workouts.data?.data ?? [],
    recipes: recipes.data?.data ?? [],
    goals: goals.data?.data ?? [],
    refreshGoals: () => void goals.mutate(),
    overview: overview.data?.data,
    /** Everything has been read, or can't be: the page no longer changes by itself. */
    isSettled: [programs, workouts, recipes, goals, overview].every(({ data, error }) => data || error),
  };
}

type Content = ReturnType<typeof useProfileContent>;

export function useProfileRows(
  tab: CreatorProfileTab,
  { programs, workouts, recipes, goals }: Content,
  feed: readonly { key: string; row: FeedOverlayRow }[],
): ProfileRow[] {
  const { t } = useLocalization();
  return useMemo((): ProfileRow[] => {
    const toHeader = (title: string): ProfileRow => ({ kind: 'sectionHeader', key: title, title });
    switch (tab) {
      case 'activity':
        return feed.map(({ key, row }) => ({ kind: 'feed', key, row }));
      case 'library':
        return [
          ...(programs.length > 0 ? [toHeader(t('Programs'))] : []),
          ...programs.map((program): ProfileRow => ({
            kind: 'program',
            key: program.workoutProgramId ?? '',
            program,
          })),
          ...(workouts.length > 0 ? [toHeader(t('Workouts'))] : []),
          ...workouts.map((workout): ProfileRow => ({
            kind: 'workout',
            key: workout.workoutId ?? '',
            workout,
          })),
        ];
      case 'recipes':
        return recipes.map((recipe) => ({ kind: 'recipe', key: recipe.recipeId ?? '', recipe }));
      case 'goals':
        return goals.map((goal) => ({ kind: 'goal', key: goal.goalInstanceId, goal }));
    }
  }, [feed, goals, programs, recipes, t, tab, workouts]);
}
