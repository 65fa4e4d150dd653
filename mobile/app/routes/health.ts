import type { ScreenRoutes } from '../screens/route';

export const healthScreens = {
  HealthPermissions: {
    path: 'health-data',
    load: async () =>
      (await import('#/features/health/access/HealthPermissionsScreen')).HealthPermissionsScreen,
  },
  HealthTrends: {
    path: 'recovery',
    load: async () => (await import('#/features/health/wearable/HealthTrendsScreen')).HealthTrendsScreen,
  },
  Garmin: {
    path: 'garmin',
    load: async () => (await import('#/features/health/garmin/GarminScreen')).GarminScreen,
  },
} satisfies ScreenRoutes;
