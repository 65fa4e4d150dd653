import {
  type StyleProp,
  StyleSheet,
  Text as PlainText,
  type TextProps as PlainTextProps,
  type TextStyle,
} from 'react-native';
import type { ThemeColors, ThemeFont } from '../theme/themeTypes';
import { useMobileTheme } from '../theme/useMobileTheme';
import { spaceWords } from './spaceWords';
import { themeColor } from './themeColor';
import { type FontRole, themeFontStyle } from './themeFontStyle';
import { type TypographyVariant, typography } from './tokens';
import { utilityStyle } from './utilityStyle';

export interface TextProps extends Omit<PlainTextProps, 'className'> {
  variant?: TypographyVariant | undefined;
  /** A colour of the theme by name, or any colour. */
  color?: keyof ThemeColors | (string & {}) | undefined;
  align?: TextStyle['textAlign'];
  className?: string | undefined;
  style?: StyleProp<TextStyle>;
}

/** Text of the type scale in the theme's colours and, where it is a heading or a label, in the theme's own font. */
export function Text({
  variant = 'body',
  color = 'text',
  align,
  className,
  style,
  children,
  ...props
}: TextProps) {
  const { colors, themeFont } = useMobileTheme();
  const textStyle = [
    typography[variant],
    decorated(variant, themeFont),
    { color: themeColor(color, colors) },
    align && { textAlign: align },
    utilityStyle(className),
    style,
  ];
  return (
    <PlainText
      {...((props.role ?? (isHeading(variant) && 'heading')) === 'heading' && headingOf(variant))}
      {...props}
      style={textStyle}
    >
      {themeFont ? spaceWords(children, StyleSheet.flatten(textStyle)?.fontFamily) : children}
    </PlainText>
  );
}

const ROLES: Partial<Record<TypographyVariant, FontRole>> = {
  barTitle: 'heading',
  label: 'label',
  labelSmall: 'label',
  button: 'button',
};

const isHeading = (variant: TypographyVariant) => /^h\d$/.test(variant);

/** Browsers also tell how deep a heading stands: under the screen's title, however large its letters are. */
const headingOf = (variant: string): object => ({ role: 'heading', 'aria-level': variant === 'h1' ? 1 : 2 });

function decorated(variant: TypographyVariant, font: ThemeFont | undefined) {
  if (!font) return undefined;
  const baseSize = typography[variant].fontSize ?? 14;
  const role = ROLES[variant] ?? (isHeading(variant) ? 'heading' : undefined);
  return role && themeFontStyle(font, role, baseSize);
}
