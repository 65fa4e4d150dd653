import type { ScreenRoutes } from '../screens/route';

export const coachingScreens = {
  MyCoach: {
    path: 'my-coach',
    load: async () => (await import('#/features/coaching/my-coach/MyCoachScreen')).MyCoachScreen,
  },
  CoachClientDetail: {
    path: 'coach/clients/:clientId',
    load: async () => (await import('#/features/coaching/client/ClientDetailScreen')).ClientDetailScreen,
  },
  CoachClientPreview: {
    path: 'coach/clients/:clientId/app/:tab?',
    load: async () =>
      (await import('#/features/coaching/client-preview/CoachClientPreviewScreen')).CoachClientPreviewScreen,
  },
  CoachClientWorkout: {
    path: 'coach/clients/:clientId/workouts/:workoutId',
    load: async () =>
      (await import('#/features/coaching/client-preview/train/CoachClientWorkoutScreen'))
        .CoachClientWorkoutScreen,
  },
  CoachMealPlan: {
    path: 'coach/clients/:clientId/meal-plans/:mealPlanId',
    load: async () =>
      (await import('#/features/coaching/client-preview/fuel/CoachMealPlanScreen')).CoachMealPlanScreen,
  },
  CoachProgramDays: {
    path: 'coach/clients/:clientId/programs/:programId',
    load: async () =>
      (await import('#/features/coaching/client/CoachProgramDaysScreen')).CoachProgramDaysScreen,
  },
  CoachContacts: {
    path: 'coach/contacts',
    load: async () => (await import('#/features/coaching/contacts/CoachContactsScreen')).CoachContactsScreen,
  },
  NewCoachSquad: {
    path: 'coach/new-squad',
    load: async () => (await import('#/features/coaching/squads/NewCoachSquadScreen')).NewCoachSquadScreen,
  },
  CoachInvitation: {
    path: 'coach-invitation/:slug',
    load: async () => (await import('#/features/coaching/links/CoachInvitationScreen')).CoachInvitationScreen,
  },
} satisfies ScreenRoutes;
