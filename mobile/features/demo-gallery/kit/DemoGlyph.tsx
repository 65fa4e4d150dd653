/*
 * Centres one glyph in a square box that screen readers skip. It clones the element to set its
 * colour, so callers need no theme hook of their own.
 */
import { cloneElement, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';

interface DemoGlyphProps {
  size?: number;
  /** One glyph with a `color`, which the theme's text colour replaces. */
  children: ReactElement<{ color?: string | undefined }>;
}

/**
 * `size` sets only the box: a 28-point icon in a box of 32 stays 28.
 */
export function DemoGlyph({ size = 48, children }: DemoGlyphProps) {
  const { text } = useThemeColors();
  return (
    <View aria-hidden style={[styles.box, { width: size, height: size }]}>
      {cloneElement(children, { color: text })}
    </View>
  );
}

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } });
