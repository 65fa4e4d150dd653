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
  CoachProgramDays: {
    path: 'coach/clients/:clientId/programs/:programId',
    load: async () =>
      (await import('#/features/coaching/client/CoachProgramDaysScreen')).CoachProgramDaysScreen,
  },
  CoachContacts: {
    path: 'coach/contacts',
    load: async () => (await import('#/features/coaching/contacts/CoachContactsScreen')).CoachContactsScreen,
  },
  CoachInvitation: {
    path: 'coach-invitation/:slug',
    load: async () => (await import('#/features/coaching/links/CoachInvitationScreen')).CoachInvitationScreen,
  },
} satisfies ScreenRoutes;
