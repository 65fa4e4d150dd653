import type { ScreenRoutes } from '../screens/route';

export const activityScreens = {
  RecordActivity: {
    path: 'record',
    load: async () =>
      (await import('#/features/activity/run-recorder/RecordActivityScreen')).RecordActivityScreen,
  },
  StartActivitySession: {
    path: 'record/session/:activityId',
    load: async () =>
      (await import('#/features/activity/session-recorders/StudioSessionRecorderScreen'))
        .StudioSessionRecorderScreen,
  },
  StartDanceSession: {
    path: 'record/dance',
    load: async () =>
      (await import('#/features/activity/session-recorders/DanceRecorderScreen')).DanceRecorderScreen,
  },
  StartSwimSession: {
    path: 'record/swim',
    load: async () =>
      (await import('#/features/activity/session-recorders/SwimSessionRecorderScreen'))
        .SwimSessionRecorderScreen,
  },
  DovAroru: {
    path: 'run-plan',
    isForGuests: true,
    load: async () => (await import('#/features/activity/run-plans/DovAroruScreen')).DovAroruScreen,
  },
  SessionHub: {
    path: 'sessions',
    load: async () => (await import('#/features/activity/session-hub/SessionHubScreen')).SessionHubScreen,
  },
  ActivityPost: {
    path: 'a/:fitnessActivityId',
    load: async () =>
      (await import('#/features/activity/activity-post/ActivityPostScreen')).ActivityPostScreen,
  },
  ActivityReplay: {
    path: 'replay/:fitnessActivityId',
    load: async () => (await import('#/features/activity/replay/ActivityReplayScreen')).ActivityReplayScreen,
  },
  CreateVavi: {
    path: 'share-card',
    load: async () =>
      (await import('#/features/share-cards/editor/CreateVaviEditorScreen')).CreateVaviEditorScreen,
  },
  Routes: {
    path: 'routes',
    load: async () => (await import('#/features/activity/routes/RoutesScreen')).RoutesScreen,
  },
  RouteDetail: {
    path: 'r/:routeId',
    load: async () => (await import('#/features/activity/routes/RouteDetailScreen')).RouteDetailScreen,
  },
  SegmentDetail: {
    path: 'segments/:segmentId',
    load: async () => (await import('#/features/activity/segments/SegmentDetailScreen')).SegmentDetailScreen,
  },
  RouteBuilder: {
    path: 'draw-route',
    load: async () => (await import('#/features/activity/routes/RouteBuilderScreen')).RouteBuilderScreen,
  },
  PrivacyZones: {
    path: 'privacy-zones',
    load: async () =>
      (await import('#/features/activity/privacy-zones/PrivacyZonesScreen')).PrivacyZonesScreen,
  },
} satisfies ScreenRoutes;
