import type { TextProps } from 'react-native';

export interface LinkTextProps extends Omit<TextProps, 'onPress' | 'role' | 'accessibilityRole'> {
  href: string;
}
