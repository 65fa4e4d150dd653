import { Linking } from 'react-native';

/** Opens an address outside the app: the system's browser, mail or phone. Rejects when nothing can open it. */
export async function openLink(url: string): Promise<void> {
  await Linking.openURL(url);
}

/** The link that opened the app, or null when a person did. */
export const getOpeningLink = async (): Promise<string | null> => (await Linking.getInitialURL()) ?? null;

/** Links that arrive while the app runs. Returns the function that stops listening. */
export function onLink(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}
