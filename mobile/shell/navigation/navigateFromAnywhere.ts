import type { RootStackParams } from '#/shell/navigation/rootStackParams';
import type { RootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

let navigation: RootStackNavigation | null = null;

/** For the signed-in person's home, so that code outside the screens can open some. Returns how to take it back. */
export function lendNavigation(lent: RootStackNavigation): () => void {
  navigation = lent;
  return () => {
    if (navigation === lent) navigation = null;
  };
}

/** Opens what a release brought. While nobody is signed in, nothing happens. */
export const navigateToWhatsNew = (params: RootStackParams['WhatsNew']) =>
  navigation?.navigate('WhatsNew', params);

/** Opens the screen that asks to rate the app, and tells it who asks. */
export const navigateToRateApp = (source: string) => navigation?.navigate('RateApp', { source });
