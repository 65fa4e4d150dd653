import type { OperationTable } from './operation.ts';

/** Running plans, routes, segments, privacy zones and wearables. */
export const runningOperations = {
  getAdminRunningPlanContent: { call: 'GET /admin/running-plans/content', takes: 'params' },
  upsertRunningPlanContent: { call: 'PUT /admin/running-plans/content', takes: 'data' },

  getFitnessActivityGpx: { call: 'GET /fitness-activities/{fitnessActivityId}/gpx' },
  getActivityRouteComparisons: {
    call: 'GET /fitness-activities/{fitnessActivityId}/route-comparisons',
    answer: { type: 'RouteComparison[]', from: 'activity/routes/RouteComparison' },
  },
  getActivitySegmentEfforts: {
    call: 'GET /fitness-activities/{fitnessActivityId}/segment-efforts',
    answer: { type: 'ActivitySegmentEffort[]', from: 'activity/segments/Segment' },
  },

  getRoutes: {
    call: 'GET /routes',
    takes: 'params',
    answer: { type: 'SavedRoute[]', from: 'activity/routes/SavedRoute' },
  },
  createRoute: {
    call: 'POST /routes',
    takes: 'data',
    once: true,
    answer: { type: 'RouteDetails', from: 'activity/routes/SavedRoute' },
  },
  importRouteGpx: {
    call: 'POST /routes/import-gpx',
    takes: 'data',
    once: true,
    answer: { type: 'RouteDetails', from: 'activity/routes/SavedRoute' },
  },
  getRoute: {
    call: 'GET /routes/{routeId}',
    answer: { type: 'RouteDetails', from: 'activity/routes/SavedRoute' },
  },
  updateRoute: {
    call: 'PATCH /routes/{routeId}',
    takes: 'data',
    answer: { type: 'RouteDetails', from: 'activity/routes/SavedRoute' },
  },
  getRouteGpx: { call: 'GET /routes/{routeId}/gpx' },

  getRunningPlanContent: {
    call: 'GET /running-plans/content',
    takes: 'params',
    answer: { type: 'RunPlanContentItem[]', from: 'activity/run-plans/RunPlanContentItem' },
  },

  getCurrentRunningVoicePack: { call: 'GET /running-voice-packs/current', takes: 'params' },

  getSegments: {
    call: 'GET /segments',
    takes: 'params',
    answer: { type: 'Segment[]', from: 'activity/segments/Segment' },
  },
  createSegment: {
    call: 'POST /segments',
    takes: 'data',
    once: true,
    answer: { type: 'Segment', from: 'activity/segments/Segment' },
  },
  previewSegment: {
    call: 'POST /segments/preview',
    takes: 'data',
    answer: { type: 'SegmentPreview', from: 'activity/segments/Segment' },
  },
  getSegmentById: {
    call: 'GET /segments/{segmentId}',
    answer: { type: 'Segment', from: 'activity/segments/Segment' },
  },
  deleteSegment: { call: 'DELETE /segments/{segmentId}', once: true },
  getSegmentLeaderboard: {
    call: 'GET /segments/{segmentId}/leaderboard',
    takes: 'params',
    answer: { type: 'SegmentStanding[]', from: 'activity/segments/Segment' },
  },

  getPrivacyZones: {
    call: 'GET /user/privacy-zones',
    answer: { type: 'PrivacyZone[]', from: 'activity/routes/PrivacyZone' },
  },
  createPrivacyZone: {
    call: 'POST /user/privacy-zones',
    takes: 'data',
    once: true,
    answer: { type: 'PrivacyZone', from: 'activity/routes/PrivacyZone' },
  },
  deletePrivacyZone: { call: 'DELETE /user/privacy-zones/{privacyZoneId}' },

  getMyRunningPlans: {
    call: 'GET /user/running-plans',
    answer: { type: 'ServerRunPlan[]', from: 'activity/run-plans/ServerRunPlan' },
  },
  createMyRunningPlan: {
    call: 'POST /user/running-plans',
    takes: 'data',
    answer: { type: 'ServerRunPlan', from: 'activity/run-plans/ServerRunPlan' },
  },
  getMyRunningPlan: {
    call: 'GET /user/running-plans/{userRunningPlanId}',
    answer: { type: 'ServerRunPlan', from: 'activity/run-plans/ServerRunPlan' },
  },
  updateMyRunningPlan: {
    call: 'PATCH /user/running-plans/{userRunningPlanId}',
    takes: 'data',
    once: true,
    answer: { type: 'ServerRunPlan', from: 'activity/run-plans/ServerRunPlan' },
  },
  upsertMyRunningPlanSession: {
    call: 'PUT /user/running-plans/{userRunningPlanId}/sessions/{sessionId}',
    takes: 'data',
    answer: { type: 'ServerRunPlan', from: 'activity/run-plans/ServerRunPlan' },
  },

  getGarminStatus: {
    call: 'GET /user/wearables/garmin',
    answer: { type: 'GarminStatus', from: 'health/GarminStatus' },
  },
  connectWearable: {
    call: 'POST /user/wearables/connections',
    takes: 'data',
    answer: { type: 'WearableConnection', from: 'health/GarminStatus' },
  },
  disconnectWearable: { call: 'DELETE /user/wearables/connections/{providerId}' },
  getGarminAiConsent: {
    call: 'GET /user/wearables/garmin/ai-consent',
    answer: { type: 'GarminAiConsent', from: 'health/GarminStatus' },
  },
  setGarminAiConsent: {
    call: 'PUT /user/wearables/garmin/ai-consent',
    takes: 'data',
    answer: { type: 'GarminAiConsent', from: 'health/GarminStatus' },
  },
  sendRouteToGarmin: {
    call: 'POST /user/wearables/garmin/courses',
    takes: 'data',
    answer: { type: 'GarminSendResult', from: 'health/GarminSend' },
  },
  deleteGarminData: {
    call: 'DELETE /user/wearables/garmin/data',
    answer: { type: 'GarminDeletion', from: 'health/GarminStatus' },
  },
  removeGarminPush: { call: 'DELETE /user/wearables/garmin/pushes/{garminPushId}', once: true },
  sendRunSessionToGarmin: {
    call: 'POST /user/wearables/garmin/run-sessions',
    takes: 'data',
    answer: { type: 'GarminSendResult', from: 'health/GarminSend' },
  },
  sendWorkoutToGarmin: {
    call: 'POST /user/wearables/garmin/workouts',
    takes: 'data',
    answer: { type: 'GarminSendResult', from: 'health/GarminSend' },
  },
  sendWorkoutsToGarmin: {
    call: 'POST /user/wearables/garmin/workouts/batch',
    takes: 'data',
    answer: { type: 'GarminSendBatch', from: 'health/GarminSend' },
  },
  getWearableHealthDaily: {
    call: 'GET /user/wearables/health/daily',
    takes: 'params',
    answer: { type: 'WearableHealthResponse', from: 'health/WearableHealth' },
  },
  getWearablesProviders: { call: 'GET /user/wearables/providers', takes: 'params' },
  syncWearablesActivities: { call: 'POST /user/wearables/sync-activities' },
} satisfies OperationTable;
