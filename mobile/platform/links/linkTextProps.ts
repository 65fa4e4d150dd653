import type { TextProps } from 'react-native';

export interface LinkTextProps extends Omit<TextProps, 'onPress' | 'role' | 'accessibilityRole'> {
  href: string;
  /** On a phone the page opens over the app, so that the person comes back to where they were reading. */
  inApp?: boolean;
}
