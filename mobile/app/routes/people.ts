import type { ScreenRoutes } from '../screens/route';

export const peopleScreens = {
  CreatorProfile: {
    path: 'creator/:creatorProfileId',
    load: async () => (await import('../unbuilt/unbuiltScreens')).unbuiltScreens.CreatorProfile,
  },
} satisfies ScreenRoutes;
