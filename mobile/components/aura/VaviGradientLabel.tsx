/*
 * Shows a label and, once its width has been measured, an animated underline of the same width.
 * The column aligns its children to the start, so the text is not stretched to the column's width
 * and the measurement follows the words.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Text } from '../type/Text';
import { GradientUnderline } from './GradientUnderline';

interface VaviGradientLabelProps {
  label: string;
  color?: string | undefined;
  textStyle?: StyleProp<TextStyle>;
  swooshScale?: number | undefined;
}

const SWOOSH_HEIGHT = 14;

/** A label with the aura's swoosh under it, as wide as its widest line. */
export function VaviGradientLabel({
  label,
  color = '#FFFFFF',
  textStyle,
  swooshScale = 1,
}: VaviGradientLabelProps) {
  // Rounded on layout, so changes within a point, such as 100.2 to 100.4, do not render the
  // underline again.
  const [width, setWidth] = useState(0);
  return (
    <View style={styles.column}>
      <Text
        variant="button"
        color={color}
        style={[styles.label, textStyle]}
        onLayout={({ nativeEvent }) => setWidth(Math.round(nativeEvent.layout.width))}
      >
        {label}
      </Text>
      {width > 0 && <GradientUnderline width={width} height={SWOOSH_HEIGHT * swooshScale} />}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'flex-start' },
  label: { fontWeight: '700', letterSpacing: 0.3 },
});
