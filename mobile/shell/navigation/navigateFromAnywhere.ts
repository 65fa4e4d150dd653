import type { RootStackParams } from '#/shell/navigation/rootStackParams';
import type { RootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

let navigation: RootStackNavigation | null = null;

/**
 * The signed-in person's home lends its navigation, so that code outside the screens can open some. Returns a
 * function that takes it back.
 */
export function lendNavigation(lent: RootStackNavigation): () => void {
  navigation = lent;
  return () => {
    if (navigation === lent) navigation = null;
  };
}

/** Goes back to the main tabs, and there to Today. */
export const navigateToToday = () => navigation?.popTo('MainTabs', { screen: 'TodayTab' });

/** Opens the news of a release. Does nothing while nobody is signed in. */
export const navigateToWhatsNew = (params: RootStackParams['WhatsNew']) =>
  navigation?.navigate('WhatsNew', params);

/** Opens the screen that asks to rate the app, and tells it who asks. */
export const navigateToRateApp = (source: string) => navigation?.navigate('RateApp', { source });

/** Opens the add-food screen, or goes back to it. `requestAddFood` also tells it what for. */
export const navigateToAddFood = () => navigation?.navigate('NutritionAdd', undefined, { pop: true });
