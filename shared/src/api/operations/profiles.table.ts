import type { OperationTable } from './operation.ts';

/** Creator profiles, and the body and activity records beneath them. */
export const profilesOperations = {
  generateCreatorMuscleDiagramBodyImages: {
    call: 'POST /admin/creator-profiles/{creatorProfileId}/muscle-diagram/body-images/generate',
    takes: 'data',
  },
  getCreatorMuscleDiagramGenerationStatus: {
    call: 'GET /admin/creator-profiles/{creatorProfileId}/muscle-diagram/body-images/generate/status',
  },
  getCreatorMuscleDiagramPersonalization: {
    call: 'GET /admin/creator-profiles/{creatorProfileId}/muscle-diagram/personalization',
  },
  clearCreatorMuscleDiagramPersonalization: {
    call: 'DELETE /admin/creator-profiles/{creatorProfileId}/muscle-diagram/personalization',
  },
  saveCreatorMuscleDiagramPersonalizationView: {
    call: 'PUT /admin/creator-profiles/{creatorProfileId}/muscle-diagram/personalization/{view}',
    takes: 'data',
  },
  importReviewedCreatorRecipe: {
    call: 'POST /admin/creator-profiles/{creatorProfileId}/nutrition/recipes/import',
    takes: 'data',
  },

  getCreatorProfiles: {
    call: 'GET /creator-profiles',
    takes: 'params',
    answer: { type: 'PublicProfile[]', from: 'account/PublicProfile' },
  },
  reportCreatorProfile: { call: 'POST /creator-profiles/{creatorProfileId}/report', takes: 'data' },
  claimCreatorProfile: {
    call: 'POST /creator-profiles/claim',
    takes: 'data',
    answer: { type: 'ProfileClaim', from: 'account/PublicProfile' },
  },
  getCreatorProfileClaimPreview: {
    call: 'GET /creator-profiles/claim/{code}',
    answer: { type: 'ClaimPreview', from: 'account/PublicProfile' },
  },
  getCreatorProfileContentPage: {
    call: 'GET /creator-profiles/links/{linkId}/content',
    answer: { type: 'ProfileContentPage', from: 'people/profile/CreatorProfileLink' },
  },
  getCreatorProfile: {
    call: 'GET /creator-profiles/{creatorProfileId}',
    takes: 'params',
    answer: { type: 'PublicProfile', from: 'account/PublicProfile' },
  },
  updateCreatorProfile: {
    call: 'PATCH /creator-profiles/{creatorProfileId}',
    takes: 'data',
    answer: { type: 'OwnCreatorProfile', from: 'account/UserInfo' },
  },

  getCreatorProfileDashboardStats: {
    call: 'GET /creator-profiles/{creatorProfileId}/analytics/dashboard',
    answer: { type: 'TrainingOverview | null', from: 'people/BuddyStanding' },
  },
  getCreatorProfilePrograms: {
    call: 'GET /creator-profiles/{creatorProfileId}/programs',
    answer: { type: 'WorkoutProgram[]', from: 'training/programs/WorkoutProgram' },
  },
  getCreatorProfileWorkouts: {
    call: 'GET /creator-profiles/{creatorProfileId}/workouts',
    answer: { type: 'Workout[]', from: 'training/workout/Workout' },
  },
  getCreatorProfileExerciseComparison: {
    call: 'GET /creator-profiles/{creatorProfileId}/analytics/exercise-comparison',
  },
  getCreatorProfileHeatmap: {
    call: 'GET /creator-profiles/{creatorProfileId}/analytics/heatmap',
    takes: 'params',
  },
  getCreatorProfileRecoveryAnalytics: { call: 'GET /creator-profiles/{creatorProfileId}/analytics/recovery' },

  getCreatorProfileBodyScans: {
    call: 'GET /creator-profiles/{creatorProfileId}/body-scans',
    answer: { type: 'BodyScanList', from: 'body/BodyScan' },
  },
  getCreatorProfileBodyScan: { call: 'GET /creator-profiles/{creatorProfileId}/body-scans/{bodyScanId}' },

  getCreatorProfileClaimCode: { call: 'GET /creator-profiles/{creatorProfileId}/claim-code' },
  generateCreatorProfileClaimCode: { call: 'POST /creator-profiles/{creatorProfileId}/claim-code' },

  getCreatorProfileDailyActivities: {
    call: 'GET /creator-profiles/{creatorProfileId}/daily-activities',
    takes: 'params',
  },
  upsertCreatorProfileDailyActivity: {
    call: 'PUT /creator-profiles/{creatorProfileId}/daily-activities/{activityDate}',
    takes: 'data',
  },

  findCreatorProfileBanner: { call: 'POST /creator-profiles/{creatorProfileId}/find-banner' },

  getCreatorProfileFitnessActivities: {
    call: 'GET /creator-profiles/{creatorProfileId}/fitness-activities',
    takes: 'params',
    answer: { type: 'FitnessActivity[]', from: 'activity/FitnessActivity' },
  },
  upsertCreatorProfileFitnessActivity: {
    call: 'POST /creator-profiles/{creatorProfileId}/fitness-activities',
    takes: 'data',
  },
  importCreatorProfileFitnessActivities: {
    call: 'POST /creator-profiles/{creatorProfileId}/fitness-activities/import',
    takes: 'data',
  },
  getCreatorProfileFitnessActivityWeeklyTotals: {
    call: 'GET /creator-profiles/{creatorProfileId}/fitness-activities/weekly-totals',
    takes: 'params',
  },
  updateCreatorProfileFitnessActivity: {
    call: 'PATCH /creator-profiles/{creatorProfileId}/fitness-activities/{fitnessActivityId}',
    takes: 'data',
    answer: { type: 'FitnessActivity', from: 'activity/FitnessActivity' },
  },
  deleteCreatorProfileFitnessActivity: {
    call: 'DELETE /creator-profiles/{creatorProfileId}/fitness-activities/by-external-id/{externalId}',
  },
  setFitnessActivityFeedVisibility: {
    call: 'PUT /creator-profiles/{creatorProfileId}/fitness-activities/{fitnessActivityId}/feed-visibility',
    takes: 'data',
    answer: { type: 'FitnessActivity', from: 'activity/FitnessActivity' },
  },

  getCreatorProfileDailyGains: {
    call: 'GET /creator-profiles/{creatorProfileId}/gains/daily',
    takes: 'params',
  },

  generateCreatorProfileBio: { call: 'POST /creator-profiles/{creatorProfileId}/generate-bio' },

  getCreatorProfileLab: {
    call: 'GET /creator-profiles/{creatorProfileId}/lab',
    answer: { type: 'UserLab', from: 'account/UserLab' },
  },

  getCreatorProfileLinks: {
    call: 'GET /creator-profiles/{creatorProfileId}/links',
    answer: { type: 'CreatorProfileLink[]', from: 'people/profile/CreatorProfileLink' },
  },
  updateCreatorProfileLinks: {
    call: 'PUT /creator-profiles/{creatorProfileId}/links',
    takes: 'data',
    answer: { type: 'CreatorProfileLink[]', from: 'people/profile/CreatorProfileLink' },
  },
  registerCreatorProfileLinkClick: { call: 'POST /creator-profiles/{creatorProfileId}/links/{linkId}/click' },

  getCreatorProfileWeightLog: {
    call: 'GET /creator-profiles/{creatorProfileId}/weight-log',
    answer: { type: 'WeightLogEntry[]', from: 'health/WeightLogEntry' },
  },
  addCreatorProfileWeightLog: {
    call: 'POST /creator-profiles/{creatorProfileId}/weight-log',
    takes: 'data',
    answer: { type: 'WeightLogEntry', from: 'health/WeightLogEntry' },
  },

  getFitnessActivityById: {
    call: 'GET /fitness-activities/{fitnessActivityId}',
    answer: { type: 'FitnessActivity', from: 'activity/FitnessActivity' },
  },

  createPoopLog: {
    call: 'POST /poop-logs',
    takes: 'data',
    answer: { type: 'PoopLog', from: 'drops/PoopLog' },
  },
  updatePoopLog: {
    call: 'PATCH /poop-logs/{poopLogId}',
    takes: 'data',
    answer: { type: 'PoopLog', from: 'drops/PoopLog' },
  },
  deletePoopLog: { call: 'DELETE /poop-logs/{poopLogId}' },
  importPoopLogs: {
    call: 'POST /poop-logs/import',
    takes: 'form',
    answer: { type: 'PoopImportResult', from: 'drops/PoopLog' },
  },
  getPoopCloseFriends: {
    call: 'GET /poop-logs/close-friends',
    answer: { type: 'PoopCloseFriends', from: 'drops/PoopLog' },
  },
  setPoopCloseFriends: { call: 'PUT /poop-logs/close-friends', takes: 'data' },
  getPoopLogFeed: {
    call: 'GET /poop-logs/feed',
    takes: 'params',
    answer: { type: 'PoopLog[]', from: 'drops/PoopLog' },
  },
  addPoopLogReaction: { call: 'POST /poop-logs/{poopLogId}/reaction' },
  removePoopLogReaction: { call: 'DELETE /poop-logs/{poopLogId}/reaction' },
} satisfies OperationTable;
