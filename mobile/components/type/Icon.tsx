import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import type { ThemeColors } from '../theme/themeTypes';
import { useThemeColors } from '../theme/useMobileTheme';
import { themeColor } from './themeColor';

export type IconName = ComponentProps<typeof Ionicons>['name'];

interface IconProps {
  name: IconName;
  size?: number | undefined;
  /** A colour of the theme by name, or any colour. */
  color?: keyof ThemeColors | (string & {}) | undefined;
  style?: StyleProp<TextStyle>;
}

/** A glyph of the app's icon set. Screen readers skip it: what it stands beside or inside has the name. */
export function Icon({ name, size = 22, color = 'text', style }: IconProps) {
  const colors = useThemeColors();
  return (
    <Ionicons
      name={name}
      size={size}
      color={themeColor(color, colors)}
      style={style}
      aria-hidden
      allowFontScaling={false}
    />
  );
}
