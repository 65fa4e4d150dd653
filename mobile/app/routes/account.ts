import type { ScreenRoutes } from '../screens/route';

export const accountScreens = {
  Profile: {
    path: 'profile',
    load: async () => (await import('#/features/people/profile/CreatorProfileScreen')).CreatorProfileScreen,
  },
  Settings: {
    path: 'settings',
    load: async () => (await import('#/features/settings/hub/SettingsScreen')).SettingsScreen,
  },
  Appearance: {
    path: 'appearance',
    load: async () => (await import('#/features/settings/appearance/AppearanceScreen')).AppearanceScreen,
  },
  WorkoutSettings: {
    path: 'workout-settings',
    load: async () =>
      (await import('#/features/settings/workouts/WorkoutSettingsScreen')).WorkoutSettingsScreen,
  },
  NotificationSettings: {
    path: 'notification-settings',
    load: async () =>
      (await import('#/features/settings/notifications/NotificationSettingsScreen'))
        .NotificationSettingsScreen,
  },
  ChatSettings: {
    path: 'chat-settings',
    load: async () =>
      (await import('#/features/settings/notifications/ChatSettingsScreen')).ChatSettingsScreen,
  },
  Widgets: {
    path: 'widgets',
    load: async () => (await import('#/features/settings/widgets/WidgetsScreen')).WidgetsScreen,
  },
  Welcome: {
    path: 'welcome',
    load: async () => (await import('#/features/onboarding/welcome/WelcomeScreen')).WelcomeScreen,
  },
  Onboarding: {
    path: 'onboarding',
    load: async () => (await import('#/features/onboarding/questions/OnboardingScreen')).OnboardingScreen,
  },
  WhatsNew: {
    load: async () => (await import('#/features/onboarding/whats-new/WhatsNewScreen')).WhatsNewScreen,
  },
  RateApp: {
    load: async () => (await import('#/features/onboarding/reviews/RateAppScreen')).RateAppScreen,
  },
} satisfies ScreenRoutes;
