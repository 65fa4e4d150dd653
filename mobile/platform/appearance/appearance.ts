import { Appearance } from 'react-native';

export type SystemScheme = 'light' | 'dark';

export const getSystemScheme = (): SystemScheme => toScheme(Appearance.getColorScheme());

/** Returns the function that stops listening. */
export function onSystemSchemeChange(listener: (scheme: SystemScheme) => void): () => void {
  const subscription = Appearance.addChangeListener(({ colorScheme }) => listener(toScheme(colorScheme)));
  return () => subscription.remove();
}

const toScheme = (reported: unknown): SystemScheme => (reported === 'dark' ? 'dark' : 'light');
