import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { toFontFamily } from '#/platform/fonts/toFontFamily';
import type { HeroNumberLayout } from './heroNumberLayout';

interface HeroNumberProps {
  layout: HeroNumberLayout;
  shadowColor?: string | undefined;
  style?: StyleProp<TextStyle>;
}

/** The number that a celebration is about. */
export function HeroNumber({ layout, shadowColor = 'rgba(0, 0, 0, 0.45)', style }: HeroNumberProps) {
  const { text, fontSize, lineHeight, letterSpacing } = layout;
  return (
    <Text
      numberOfLines={1}
      adjustsFontSizeToFit
      minimumFontScale={0.55}
      allowFontScaling={false}
      style={[
        styles.number,
        { fontSize, lineHeight, letterSpacing },
        // Browsers take a shadow only as a whole.
        { textShadowColor: shadowColor, textShadowOffset: { width: 0, height: 2 }, textShadowRadius: 24 },
        style,
      ]}
    >
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  number: {
    fontFamily: toFontFamily('Inter-ExtraBold'),
    fontWeight: '800',
    fontVariant: ['tabular-nums'],
    color: '#FFFFFF',
    textAlign: 'center',
    // A line that may be shortened cuts off what lies outside it, and so the light around the digits.
    padding: 40,
    margin: -40,
    maxWidth: 800,
  },
});
