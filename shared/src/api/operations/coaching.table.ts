import type { OperationTable } from './operation.ts';

/** Coaching as the coach sees it. */
export const coachingOperations = {
  getCoachingClients: {
    call: 'GET /coaching/clients',
    answer: { type: 'CoachingClient[]', from: 'coaching/CoachingRecords' },
  },
  getCoachingClient: {
    call: 'GET /coaching/clients/{clientId}',
    answer: { type: 'CoachingClientDetail', from: 'coaching/CoachingRecords' },
  },
  createCoachingAssignment: {
    call: 'POST /coaching/clients/{clientId}/assignments',
    takes: 'data',
    answer: { type: 'CoachingAssignment', from: 'coaching/CoachingRecords' },
  },
  updateCoachingAssignment: {
    call: 'PUT /coaching/clients/{clientId}/assignments/{assignmentId}',
    takes: 'data',
    answer: { type: 'CoachingAssignment', from: 'coaching/CoachingRecords' },
  },
  generateCoachingPlan: {
    call: 'POST /coaching/clients/{clientId}/generate',
    takes: 'data',
    once: true,
    answer: { type: 'CoachingGeneratedPlan', from: 'coaching/plan-writing/planGeneration' },
  },
  createCoachingGoal: {
    call: 'POST /coaching/clients/{clientId}/goals',
    takes: 'data',
    answer: { type: 'CoachingGoal', from: 'coaching/goals/CoachingGoal' },
  },
  updateCoachingGoal: {
    call: 'PUT /coaching/clients/{clientId}/goals/{goalId}',
    takes: 'data',
    answer: { type: 'CoachingGoal', from: 'coaching/goals/CoachingGoal' },
  },
  archiveCoachingGoal: { call: 'PUT /coaching/clients/{clientId}/goals/{goalId}/archive', once: true },
  getCoachingClientMealPlan: {
    call: 'GET /coaching/clients/{clientId}/meal-plans/{mealPlanId}',
    answer: { type: 'MealPlanDocument', from: 'food/meal-plans/MealPlanDocument' },
  },
  getCoachingClientNotes: {
    call: 'GET /coaching/clients/{clientId}/notes',
    takes: ['params', 'headers'],
    answer: { type: 'ClientNotePage', from: 'coaching/client/ClientNote' },
  },
  createCoachingClientNote: {
    call: 'POST /coaching/clients/{clientId}/notes',
    takes: ['data', 'headers'],
    answer: { type: 'ClientNote', from: 'coaching/client/ClientNote' },
  },
  getCoachingClientNote: {
    call: 'GET /coaching/clients/{clientId}/notes/{noteId}',
    takes: 'headers',
    answer: { type: 'ClientNote', from: 'coaching/client/ClientNote' },
  },
  updateCoachingClientNote: {
    call: 'PUT /coaching/clients/{clientId}/notes/{noteId}',
    takes: ['data', 'headers'],
    answer: { type: 'ClientNote', from: 'coaching/client/ClientNote' },
  },
  archiveCoachingClientNote: {
    call: 'PUT /coaching/clients/{clientId}/notes/{noteId}/archive',
    takes: ['data', 'headers'],
    answer: { type: 'ClientNote', from: 'coaching/client/ClientNote' },
  },
  getCoachingPlanWorkout: {
    call: 'GET /coaching/clients/{clientId}/plan-workouts/{workoutId}',
    answer: { type: 'Workout', from: 'training/workout/Workout' },
  },
  updateCoachingPlanWorkout: {
    call: 'PUT /coaching/clients/{clientId}/plan-workouts/{workoutId}',
    takes: 'data',
    answer: { type: 'Workout', from: 'training/workout/Workout' },
  },
  getCoachingClientPreview: {
    call: 'GET /coaching/clients/{clientId}/preview',
    answer: { type: 'CoachingClientPreview', from: 'coaching/preview/CoachingClientPreview' },
  },
  getCoachingClientProfile: {
    call: 'GET /coaching/clients/{clientId}/profile',
    answer: { type: 'ClientProfile', from: 'coaching/client/ClientProfile' },
  },
  updateCoachingClientProfile: {
    call: 'PUT /coaching/clients/{clientId}/profile',
    takes: 'data',
    answer: { type: 'ClientProfile', from: 'coaching/client/ClientProfile' },
  },
  getCoachingProgramTimeOff: {
    call: 'GET /coaching/clients/{clientId}/programs/{programId}/time-off',
    answer: { type: 'ProgramTimeOff', from: 'training/programs/programTimeOff' },
  },
  updateCoachingProgramTimeOff: {
    call: 'PUT /coaching/clients/{clientId}/programs/{programId}/time-off',
    takes: 'data',
    once: true,
    answer: { type: 'ProgramTimeOff', from: 'training/programs/programTimeOff' },
  },
  updateCoachingClientProgram: {
    call: 'PUT /coaching/clients/{clientId}/programs/{programId}',
    takes: 'data',
    once: true,
    answer: { type: 'WorkoutProgram', from: 'training/programs/WorkoutProgram' },
  },
  getCoachingClientTargets: {
    call: 'GET /coaching/clients/{clientId}/targets',
    answer: { type: 'ClientTargets', from: 'coaching/client/ClientTargets' },
  },
  updateCoachingClientTargets: {
    call: 'PUT /coaching/clients/{clientId}/targets',
    takes: 'data',
    answer: { type: 'ClientTargets', from: 'coaching/client/ClientTargets' },
  },
  getCoachingClientWelcome: { call: 'GET /coaching/clients/{clientId}/welcome' },
  getCoachingClientWorkout: {
    call: 'GET /coaching/clients/{clientId}/workouts/{workoutId}',
    answer: { type: 'Workout', from: 'training/workout/Workout' },
  },

  getCoachingContacts: {
    call: 'GET /coaching/contacts',
    takes: 'params',
    answer: { type: 'CoachingContact[]', from: 'coaching/CoachingRecords' },
  },
  importCoachingContacts: {
    call: 'POST /coaching/contacts/import',
    takes: 'data',
    answer: { type: 'ImportedContacts', from: 'coaching/CoachingRecords' },
  },
  getCoachingContact: { call: 'GET /coaching/contacts/{contactId}' },
  updateCoachingContact: {
    call: 'PUT /coaching/contacts/{contactId}',
    takes: 'data',
    once: true,
    answer: { type: 'CoachingContact', from: 'coaching/CoachingRecords' },
  },
  deleteCoachingContact: { call: 'DELETE /coaching/contacts/{contactId}', takes: 'params', once: true },

  getCoachingDemoClients: {
    call: 'GET /coaching/demo-clients',
    answer: { type: 'CoachingDemoClient[]', from: 'coaching/CoachingRecords' },
  },
  restoreCoachingDemoClients: {
    call: 'POST /coaching/demo-clients/restore',
    takes: 'data',
    answer: { type: 'CoachingDemoClient[]', from: 'coaching/CoachingRecords' },
  },

  getCoachingFeed: {
    call: 'GET /coaching/feed',
    takes: 'params',
    answer: { type: 'CoachingFeedItem[]', from: 'coaching/CoachingRecords' },
  },

  getCoachingInvitations: {
    call: 'GET /coaching/invitations',
    answer: { type: 'CoachEmailInvitation[]', from: 'coaching/CoachingRecords' },
  },
  inviteCoachingClient: {
    call: 'POST /coaching/invitations',
    takes: 'data',
    answer: { type: 'CoachingRelationship', from: 'coaching/CoachingRecords' },
  },
  inviteCoachingClientsByEmail: {
    call: 'POST /coaching/invitations/email',
    takes: 'data',
    answer: { type: 'SentCoachInvitations', from: 'coaching/CoachingRecords' },
  },
  cancelCoachingInvitation: { call: 'DELETE /coaching/invitations/{invitationId}', once: true },
  resendCoachingInvitation: { call: 'POST /coaching/invitations/{invitationId}/resend', once: true },

  getCoachingLibrary: {
    call: 'GET /coaching/library',
    takes: 'params',
    answer: { type: 'CoachingLibraryItem[]', from: 'coaching/CoachingRecords' },
  },
  getCoachingLibrarySummary: {
    call: 'GET /coaching/library/summary',
    answer: { type: 'CoachingLibraryKindSummary[]', from: 'coaching/CoachingRecords' },
  },

  getCoachSettings: {
    call: 'GET /coaching/settings',
    answer: { type: 'CoachSettings', from: 'coaching/practice/CoachSettings' },
  },
  updateCoachSettings: {
    call: 'PUT /coaching/settings',
    takes: 'data',
    answer: { type: 'CoachSettings', from: 'coaching/practice/CoachSettings' },
  },
  removeCoachWelcomeVideo: {
    call: 'DELETE /coaching/settings/welcome-video',
    answer: { type: 'CoachSettings', from: 'coaching/practice/CoachSettings' },
  },

  getCoachSquads: {
    call: 'GET /coaching/squads',
    answer: { type: 'CoachSquad[]', from: 'coaching/CoachingRecords' },
  },
  createCoachSquad: {
    call: 'POST /coaching/squads',
    takes: 'data',
    once: true,
    answer: { type: 'CoachSquad', from: 'coaching/CoachingRecords' },
  },
} satisfies OperationTable;
