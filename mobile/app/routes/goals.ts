import type { ScreenRoutes, TabRoutes } from '../screens/route';

export const goalsTabs = {
  TodayTab: { path: 'today', load: async () => (await import('../unbuilt/UnbuiltToday')).UnbuiltToday },
} satisfies TabRoutes;

export const goalsScreens = {
  GoalDetail: {
    path: 'g/:goalInstanceId',
    load: async () => (await import('../unbuilt/unbuiltScreens')).unbuiltScreens.GoalDetail,
  },
} satisfies ScreenRoutes;
