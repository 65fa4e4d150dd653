import type { hiddenParts } from '../hiddenParts';
import type { Route, ScreenRoutes } from '../screens/route';

/** The only way to these parts. Another `import()` would cut the app's own scripts into more pieces. */
export const fetchHiddenParts = async () => (await import('../hiddenParts')).hiddenParts;

/** They have no addresses, since a link would lead past the code. A lost session is looked into while signed out. */
const hidden = (name: keyof typeof hiddenParts.screens): Route => ({
  isForGuests: true,
  load: async () => (await fetchHiddenParts()).screens[name],
});

export const hiddenScreens = {
  DebugMenu: hidden('DebugMenu'),
  ExerciseSyncDebug: hidden('ExerciseSyncDebug'),
  InboxHeaderLab: hidden('InboxHeaderLab'),
  ZivCallLab: hidden('ZivCallLab'),
  InteractionLab: hidden('InteractionLab'),
  NativeCompareLab: hidden('NativeCompareLab'),
  NativeCompareHeaderNative: hidden('NativeCompareHeaderNative'),
  NativeCompareHeaderOurs: hidden('NativeCompareHeaderOurs'),
  WorkoutPosterCardLab: hidden('WorkoutPosterCardLab'),
  OnboardingShowcase: hidden('OnboardingShowcase'),
  IntroPhysicsPlayground: hidden('IntroPhysicsPlayground'),
  ActivityIconShowcase: hidden('ActivityIconShowcase'),
  DemoGallery: hidden('DemoGallery'),
  DemoScreen: hidden('DemoScreen'),
} satisfies ScreenRoutes;
