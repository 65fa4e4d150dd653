import type { OperationTable } from './operation.ts';

/** Exercises, equipment, muscles and strength standards. */
export const exercisesOperations = {
  getAdminExerciseAudioStatuses: { call: 'GET /admin/exercise-audio', takes: 'params' },
  getAdminExerciseAudioSummary: { call: 'GET /admin/exercise-audio/summary' },

  sendChallengeInvites: { call: 'POST /challenge-invites', takes: 'data' },

  getEquipments: {
    call: 'GET /equipment',
    takes: 'params',
    answer: { type: 'Equipment[]', from: 'training/equipment/equipment.table' },
  },
  getEquipment: { call: 'GET /equipment/{equipmentCode}', takes: 'params' },

  getEquipmentGroups: {
    call: 'GET /equipment-groups',
    takes: 'params',
    answer: { type: 'EquipmentGroup[]', from: 'training/equipment/equipmentGroups.table' },
  },
  getEquipmentGroup: { call: 'GET /equipment-groups/{equipmentGroupCode}', takes: 'params' },

  getCreatorExerciseLists: {
    call: 'GET /exercise-lists',
    answer: { type: 'ExerciseList[]', from: 'training/exercises/ExerciseList' },
  },
  createCreatorExerciseList: {
    call: 'POST /exercise-lists',
    takes: 'data',
    once: true,
    answer: { type: 'ExerciseList', from: 'training/exercises/ExerciseList' },
  },
  getCreatorExerciseList: {
    call: 'GET /exercise-lists/{listId}',
    answer: { type: 'ExerciseList', from: 'training/exercises/ExerciseList' },
  },
  deleteCreatorExerciseList: { call: 'DELETE /exercise-lists/{listId}' },
  addCreatorExerciseListItem: { call: 'POST /exercise-lists/{listId}/items', takes: 'data', once: true },
  removeCreatorExerciseListItem: { call: 'DELETE /exercise-lists/{listId}/items/{exerciseCode}' },

  getExerciseSequences: { call: 'GET /exercise-sequences', takes: 'params' },

  getExerciseTags: {
    call: 'GET /exercise-tags',
    takes: 'params',
    answer: { type: 'ExerciseTag[]', from: 'training/exercises/exerciseTags.table' },
  },
  getExerciseTag: { call: 'GET /exercise-tags/{exerciseTagCode}' },

  getExerciseTypes: {
    call: 'GET /exercise-types',
    answer: { type: 'ExerciseType[]', from: 'training/exercises/exerciseTypes.table' },
  },
  updateExerciseType: { call: 'PUT /exercise-types/{exerciseTypeCode}', takes: 'data' },

  getExercises: {
    call: 'GET /exercises',
    takes: 'params',
    answer: { type: 'Exercise[]', from: 'training/exercises/Exercise' },
  },
  createExercise: {
    call: 'POST /exercises',
    takes: 'data',
    once: true,
    answer: { type: 'Exercise', from: 'training/exercises/Exercise' },
  },
  analyzeExerciseFrames: { call: 'POST /exercises/analyze-frames', takes: 'form' },
  analyzeExerciseVideo: { call: 'POST /exercises/analyze-video', takes: 'data' },
  getFavoritedExerciseCodes: { call: 'GET /exercises/favorited-codes' },
  getExerciseLibraryStats: { call: 'GET /exercises/library-stats' },
  getPublicExerciseCatalog: { call: 'GET /exercises/public-catalog' },
  getExercise: {
    call: 'GET /exercises/{exerciseCode}',
    takes: 'params',
    answer: { type: 'Exercise', from: 'training/exercises/Exercise' },
  },
  addExerciseFavorite: { call: 'PUT /exercises/{exerciseCode}/favorite' },
  removeExerciseFavorite: { call: 'DELETE /exercises/{exerciseCode}/favorite' },
  getExerciseHistoryByCreator: {
    call: 'GET /exercises/{exerciseCode}/history/{creatorProfileId}',
    takes: 'params',
  },
  getExerciseInstructions: { call: 'GET /exercises/{exerciseCode}/instructions', takes: 'params' },
  getDefaultExerciseInstruction: { call: 'GET /exercises/{exerciseCode}/instructions/{localeCode}' },
  getExerciseInstruction: {
    call: 'GET /exercises/{exerciseCode}/instructions/{localeCode}/{creatorProfileId}',
  },
  updateExerciseInstruction: {
    call: 'PUT /exercises/{exerciseCode}/instructions/{localeCode}/{creatorProfileId}',
    takes: 'data',
  },
  deleteExerciseInstruction: {
    call: 'DELETE /exercises/{exerciseCode}/instructions/{localeCode}/{creatorProfileId}',
  },
  getPublicExercise: { call: 'GET /exercises/{exerciseCode}/public' },
  getRelatedExercises: {
    call: 'GET /exercises/{exerciseCode}/related',
    takes: 'params',
    answer: { type: 'Exercise[]', from: 'training/exercises/Exercise' },
  },
  getExerciseVideos: {
    call: 'GET /exercises/{exerciseCode}/videos',
    answer: { type: 'ExerciseMedia[]', from: 'training/exercises/Exercise' },
  },
  addExerciseVideosByCreator: {
    call: 'POST /exercises/{exerciseCode}/videos/{creatorProfileId}',
    takes: 'data',
  },
  updateExerciseVideo: {
    call: 'PUT /exercises/{exerciseCode}/videos/{creatorProfileId}/{exerciseVideoId}',
    takes: 'data',
  },
  deleteExerciseVideoFromCreator: {
    call: 'DELETE /exercises/{exerciseCode}/videos/{creatorProfileId}/{exerciseVideoId}',
  },

  getMuscleGroups: {
    call: 'GET /muscle-groups',
    takes: 'params',
    answer: { type: 'MuscleGroup[]', from: 'body/muscles/muscleGroups.table' },
  },

  getMuscles: {
    call: 'GET /muscles',
    takes: 'params',
    answer: { type: 'Muscle[]', from: 'body/muscles/muscles.table' },
  },
  getMuscleTranslations: { call: 'GET /muscles/{muscleCode}' },

  getPushupBattleLeaderboard: {
    call: 'GET /pushup-battles/leaderboard',
    takes: 'params',
    answer: { type: 'PushupStanding[]', from: 'people/PushupStanding' },
  },

  getStrengthCatalog: { call: 'GET /strength-standards/catalog', takes: 'params' },
  getExerciseCommunityStats: { call: 'GET /strength-standards/exercises/{exerciseCode}', takes: 'params' },
} satisfies OperationTable;
