import { createExternalStore } from '#/lib/stores/createExternalStore';
import { hasSeenAnySuperNavIntro } from './superNavIntro';
import { navigationWelcomeTour } from './tourRegistry';

/** The tab bar is explained once people know that there is more than one. */
export async function shouldShowNavigationWelcome(): Promise<boolean> {
  const [hasSeen, hasSeenIntro] = await Promise.all([
    navigationWelcomeTour.hasSeen(),
    hasSeenAnySuperNavIntro(),
  ]);
  return !hasSeen && hasSeenIntro;
}

/** Counts how often somebody wanted to look at it. */
export const navigationWelcomePreviews = createExternalStore({ initialValue: 0 });
export const requestNavigationWelcomePreview = () =>
  void navigationWelcomePreviews.update((count) => count + 1);
