import type { ScreenRoutes, TabRoutes } from '../screens/route';

export const peopleTabs = {
  FeedTab: {
    path: 'feed',
    alias: ['squads/id/:openSquadId', 'squads/:shareCode'],
    load: async () => (await import('../unbuilt/unbuiltScreens')).unbuiltScreens.FeedTab,
  },
} satisfies TabRoutes;

export const peopleScreens = {
  CreatorProfile: {
    path: 'creator/:creatorProfileId',
    load: async () => (await import('../unbuilt/unbuiltScreens')).unbuiltScreens.CreatorProfile,
  },
} satisfies ScreenRoutes;
