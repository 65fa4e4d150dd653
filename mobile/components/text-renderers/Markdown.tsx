import { memo, useMemo, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { BlockFlow } from '../rich-text/TipTapBlock';
import { useThemeColors } from '../theme/useMobileTheme';
import { parseMarkdown } from './parseMarkdown';

interface MarkdownProps {
  children: string;
  color?: string | undefined;
  linkColor?: string | undefined;
  fontSize?: number | undefined;
  lineHeight?: number | undefined;
  style?: StyleProp<ViewStyle>;
}

/** A markdown text, drawn as the app draws its documents. Links open like a document's. */
export const Markdown = memo(function Markdown({
  children,
  color,
  linkColor,
  fontSize = 16,
  lineHeight = 23,
  style,
}: MarkdownProps) {
  const themeColors = useThemeColors();
  const document = useMemo(() => parseMarkdown(children), [children]);
  const [maxWidth, setMaxWidth] = useState(0);
  const colors = useMemo(() => {
    const ink = color ?? themeColors.text;
    return {
      ...themeColors,
      text: ink,
      textSecondary: ink,
      ...(linkColor && { primary: linkColor, primaryText: linkColor }),
    };
  }, [color, linkColor, themeColors]);
  return (
    <View style={style} onLayout={({ nativeEvent }) => setMaxWidth(nativeEvent.layout.width)}>
      <BlockFlow
        node={document}
        keyPrefix="block"
        colors={colors}
        textStyle={{ fontSize, lineHeight }}
        onImagePress={undefined}
        maxWidth={maxWidth}
      />
    </View>
  );
});
