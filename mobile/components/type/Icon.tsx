import glyphs from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Ionicons.json';
import { type StyleProp, Text, type TextStyle } from 'react-native';
import { ICON_FAMILY, useIconsReady } from '../theme/appFonts';
import type { ThemeColors } from '../theme/themeTypes';
import { useThemeColors } from '../theme/useMobileTheme';
import { themeColor } from './themeColor';

export type IconName = keyof typeof glyphs;

interface IconProps {
  name: IconName;
  size?: number | undefined;
  /** A colour of the theme by name, or any colour. */
  color?: keyof ThemeColors | (string & {}) | undefined;
  style?: StyleProp<TextStyle>;
}

/** A glyph of the app's icon font. Screen readers skip it: what it stands beside or inside has the name. */
export function Icon({ name, size = 22, color = 'text', style }: IconProps) {
  const colors = useThemeColors();
  const isReady = useIconsReady();
  return (
    <Text
      aria-hidden
      allowFontScaling={false}
      selectable={false}
      style={[{ fontSize: size, color: themeColor(color, colors) }, style, ICON_FONT]}
    >
      {isReady && String.fromCodePoint(glyphs[name])}
    </Text>
  );
}

const ICON_FONT = { fontFamily: ICON_FAMILY, fontWeight: 'normal', fontStyle: 'normal' } as const;
