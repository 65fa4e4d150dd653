import { parseRichSegments } from '@corvanta/shared/src/text/parseRichSegments';
import { useMemo } from 'react';
import { type StyleProp, Text as PlainText, type TextProps, type TextStyle } from 'react-native';
import { useThemeColors } from '../theme/useMobileTheme';
import { Text } from '../type/Text';

interface RichTextProps extends Omit<TextProps, 'style' | 'className' | 'children'> {
  /** Copy with light emphasis: "Train **hard**, rest *well*". */
  children: string;
  style?: StyleProp<TextStyle>;
  className?: string | undefined;
  fontFamily?: string | undefined;
  accentColor?: string | undefined;
  /** "markdown" leaves emphasised words in the text's own colour. */
  emphasisStyle?: 'accent' | 'markdown' | undefined;
}

export function RichText({
  children,
  style,
  fontFamily,
  accentColor,
  emphasisStyle = 'accent',
  ...props
}: RichTextProps) {
  const { primaryText } = useThemeColors();
  const segments = useMemo(() => parseRichSegments(children), [children]);
  const accent = emphasisStyle === 'accent' && { color: accentColor ?? primaryText };
  return (
    <Text {...props} style={[fontFamily !== undefined && { fontFamily }, style]}>
      {segments.map(({ text, kind }, index) => {
        if (kind === 'normal') return text;
        const emphasis = kind === 'italic' ? ITALIC : fontFamily === undefined ? BOLD : HEAVY;
        return (
          <PlainText key={`${index}-${text}`} style={[emphasis, accent]}>
            {text}
          </PlainText>
        );
      })}
    </Text>
  );
}

const ITALIC: TextStyle = { fontStyle: 'italic' };
const HEAVY: TextStyle = { fontWeight: '700' };
const BOLD: TextStyle = { ...HEAVY, fontFamily: 'Inter-Bold' };
