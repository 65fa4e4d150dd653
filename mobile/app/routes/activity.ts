import type { ScreenRoutes } from '../screens/route';

export const activityScreens = {
  RecordActivity: {
    path: 'record',
    load: async () =>
      (await import('#/features/activity/launcher/RecordActivityScreen')).RecordActivityScreen,
  },
  ActivityPost: {
    path: 'a/:fitnessActivityId',
    load: async () => (await import('../unbuilt/unbuiltScreens')).unbuiltScreens.ActivityPost,
  },
  Routes: {
    path: 'routes',
    load: async () => (await import('../unbuilt/unbuiltScreens')).unbuiltScreens.Routes,
  },
} satisfies ScreenRoutes;
