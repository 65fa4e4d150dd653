import type { OperationTable } from './operation.ts';

/** Workouts, their logs, programs, and what Discover shows. */
export const workoutsOperations = {
  getAdminDiscoverContentEmbeddings: { call: 'GET /admin/discover/embeddings/content', takes: 'params' },
  getAdminDiscoverSimilarContent: { call: 'GET /admin/discover/embeddings/content/similar', takes: 'params' },
  getAdminDiscoverEmbeddingsSummary: { call: 'GET /admin/discover/embeddings/summary' },
  getAdminDiscoverUserEmbeddings: { call: 'GET /admin/discover/embeddings/users', takes: 'params' },
  getAdminDiscoverSections: { call: 'GET /admin/discover/sections' },
  previewAdminDiscoverSection: {
    call: 'POST /admin/discover/sections/{discoverSectionId}/preview',
    takes: 'data',
  },

  getDiscoverFeed: {
    call: 'GET /discover',
    answer: { type: 'DiscoverFeed', from: 'training/discover/DiscoverFeed' },
  },
  searchDiscover: {
    call: 'GET /discover/search',
    takes: 'params',
    answer: { type: 'DiscoverSearchResults', from: 'training/discover/searchResults' },
  },
  getOnboardingProgramRecommendations: {
    call: 'POST /discover/program-recommendations',
    takes: 'data',
    answer: { type: 'DiscoverSection[]', from: 'training/discover/DiscoverFeed' },
  },
  getDiscoverSection: {
    call: 'GET /discover/sections/{discoverSectionId}',
    takes: 'params',
    answer: { type: 'DiscoverSection', from: 'training/discover/DiscoverFeed' },
  },

  /** Long lists of names that seldom change, such as another app's names for its exercises. */
  getJsonList: {
    call: 'GET /json/{listName}',
    answer: { type: 'JsonList', from: 'training/workout-import/JsonList' },
  },

  /** Tells what a pasted or attached plan is. */
  classifyImportContent: {
    call: 'POST /imports/classify',
    takes: 'data',
    answer: { type: 'ImportClassification', from: 'training/program-import/CanonicalProgram' },
  },
  createProgramImport: {
    call: 'POST /imports/programs',
    takes: 'data',
    answer: { type: 'ProgramImportResult', from: 'training/program-import/CanonicalProgram' },
  },
  createWorkoutImport: {
    call: 'POST /imports/workouts',
    takes: 'data',
    answer: { type: 'Workout', from: 'training/workout/Workout' },
  },

  getWorkoutBackgrounds: { call: 'GET /static/workout-card-backgrounds/' },

  sync: { call: 'POST /sync', takes: 'data' },

  getWorkoutLogs: { call: 'GET /workout-logs', takes: 'params' },
  newWorkoutFromTemplate: {
    call: 'POST /workout-logs/from-workout/{workoutId}',
    takes: 'params',
    once: true,
    answer: { type: 'Workout', from: 'training/workout/Workout' },
  },
  importWorkoutLogs: {
    call: 'POST /workout-logs/import',
    takes: 'data',
    answer: { type: 'WorkoutImportResult', from: 'training/workout-import/FinalWorkoutImport' },
  },
  /** With the `version` that its person saw, a log that another device has finished since stays. */
  deleteWorkoutLog: { call: 'DELETE /workout-logs/{workoutLogId}', takes: 'params', once: true },
  clapWorkoutLog: {
    call: 'POST /workout-logs/{workoutLogId}/clap',
    takes: 'data',
    answer: { type: 'Claps', from: 'reactions/Claps' },
  },
  clearWorkoutLog: { call: 'GET /workout-logs/{workoutLogId}/clear', changesData: true },

  getWorkoutPrograms: {
    call: 'GET /workout-programs',
    takes: 'params',
    answer: { type: 'WorkoutProgram[]', from: 'training/programs/WorkoutProgram' },
  },
  /** A finished import, or nothing but a title, becomes a draft of the caller's own. */
  createWorkoutProgram: {
    call: 'POST /workout-programs',
    takes: 'data',
    once: true,
    answer: { type: 'WorkoutProgram', from: 'training/programs/WorkoutProgram' },
  },
  getWorkoutProgramByDayId: {
    call: 'GET /workout-programs/day/{dayId}',
    takes: 'params',
    answer: { type: 'WorkoutProgram', from: 'training/programs/WorkoutProgram' },
  },
  getWorkoutProgramByIdentifier: {
    call: 'GET /workout-programs/identifier/{identifier}',
    takes: 'params',
    answer: { type: 'WorkoutProgram', from: 'training/programs/WorkoutProgram' },
  },
  getWorkoutProgramById: {
    call: 'GET /workout-programs/{programId}',
    takes: 'params',
    answer: { type: 'WorkoutProgram', from: 'training/programs/WorkoutProgram' },
  },
  updateWorkoutProgram: {
    call: 'PUT /workout-programs/{programId}',
    takes: 'data',
    answer: { type: 'WorkoutProgram', from: 'training/programs/WorkoutProgram' },
  },
  /** Whoever follows it keeps their copy. */
  deleteWorkoutProgram: { call: 'DELETE /workout-programs/{programId}' },
  abandonProgram: { call: 'POST /workout-programs/{programId}/abandon' },
  reloadProgramThumbnails: { call: 'POST /workout-programs/{programId}/reload-thumbnails' },
  getProgramResources: {
    call: 'GET /workout-programs/{programId}/resources',
    answer: { type: 'ProgramResource[]', from: 'training/programs/ProgramResource' },
  },
  startProgram: {
    call: 'POST /workout-programs/{programId}/start',
    answer: { type: 'ProgramProgress', from: 'training/programs/ProgramProgress' },
  },
  getWorkoutProgramWeeks: {
    call: 'GET /workout-programs/{programId}/weeks',
    answer: { type: 'ProgramWeek[]', from: 'training/programs/WorkoutProgram' },
  },

  /** Makes a workout from words and pictures, or changes one of the person's own. */
  generateWorkout: {
    call: 'POST /workouts/generate',
    takes: 'data',
    once: true,
    answer: { type: 'GenerationAnswer', from: 'training/generation/GeneratedWorkout' },
  },
  submitWorkoutUrlImport: {
    call: 'POST /workouts/import',
    takes: ['data', 'params'],
    answer: { type: 'WorkoutUrlImportEntry', from: 'training/workout-import/WorkoutUrlImportEntry' },
  },
  getWorkoutUrlImport: {
    call: 'GET /workouts/import/{workoutImportEntryId}',
    answer: { type: 'WorkoutUrlImportEntry', from: 'training/workout-import/WorkoutUrlImportEntry' },
  },
  getWorkoutByIdentifier: {
    call: 'GET /workouts/{identifier}',
    answer: { type: 'Workout', from: 'training/workout/Workout' },
  },
  bookmarkWorkout: { call: 'POST /workouts/{workoutId}/bookmark' },
  getWorkoutPreview: { call: 'GET /workouts/{workoutId}/preview' },
  reloadWorkoutThumbnails: { call: 'POST /workouts/{workoutId}/reload-thumbnails' },
} satisfies OperationTable;
