import type { ScreenRoutes } from '../screens/route';

export const goalsScreens = {
  GoalDetail: {
    path: 'g/:goalInstanceId',
    load: async () => (await import('../unbuilt/unbuiltScreens')).unbuiltScreens.GoalDetail,
  },
} satisfies ScreenRoutes;
