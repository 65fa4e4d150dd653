import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useMobileTheme } from '../theme/useMobileTheme';
import { GlassBackdrop } from './GlassBackdrop';
import { useGlassPalette } from './useGlassPalette';

/** The glass band behind a header, which appears as content scrolls under it. `progress` runs from 0 to 1. */
export function GlassRevealBackdrop({ progress }: { progress: Readonly<SharedValue<number>> }) {
  const { colors, isDark } = useMobileTheme();
  const palette = useGlassPalette();
  // A band scaled to nothing costs no drawing while it is hidden.
  const reveal = useAnimatedStyle(() => ({
    opacity: progress.value,
    transform: [{ scaleY: progress.value > 0.01 ? 1 : 0 }],
  }));
  const hairline = isDark ? palette.border : colorWithOpacity(colors.text, 0.08);
  return (
    <Animated.View aria-hidden style={[StyleSheet.absoluteFill, styles.band, reveal]}>
      <GlassBackdrop palette={palette} />
      {/* Strong colours would shine through as smudges. */}
      <View
        style={[StyleSheet.absoluteFill, { backgroundColor: colorWithOpacity(colors.background, 0.8) }]}
      />
      <View style={[styles.hairline, { backgroundColor: hairline }]} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  band: { pointerEvents: 'none' },
  hairline: { position: 'absolute', left: 0, right: 0, bottom: 0, height: StyleSheet.hairlineWidth },
});
