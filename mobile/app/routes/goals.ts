import type { ScreenRoutes } from '../screens/route';

export const goalsScreens = {
  GoalDetail: {
    path: 'g/:goalInstanceId',
    load: async () => (await import('#/features/goals/goal-detail/GoalDetailScreen')).GoalDetailScreen,
  },
  GoalEditor: {
    load: async () => (await import('#/features/goals/goal-editor/GoalEditorScreen')).GoalEditorScreen,
  },
  GoalAdd: {
    load: async () => (await import('#/features/goals/goal-editor/GoalAddScreen')).GoalAddScreen,
  },
} satisfies ScreenRoutes;
