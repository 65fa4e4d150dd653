import { ACTIVITY_GLYPHS } from '@corvanta/shared/src/activity/activityGlyphs.table';
import { getActivity, getGradientColors, type Gradient } from '@corvanta/shared/src/activity/catalogue';
import { memo, useId } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { AppIconTile } from '../app-icon-tile/AppIconTile';

interface ActivityIconProps {
  /** The activity's id in the catalogue. */
  name: string;
  size: number;
  /** In place of the activity's own colours. */
  gradient?: Gradient | undefined;
  /** The glyph in the gradient's colours, without a tile. */
  glyphOnly?: boolean | undefined;
  style?: StyleProp<ViewStyle>;
}

const GLYPH_SHARE = 0.56;

/** The picture of an activity. Its name stands beside it, so screen readers skip it. */
export const ActivityIcon = memo(function ActivityIcon({
  name,
  size,
  gradient = getGradientColors(name),
  glyphOnly = false,
  style,
}: ActivityIconProps) {
  const path = ACTIVITY_GLYPHS[(getActivity(name) ?? getActivity('other'))?.assetName ?? ''] ?? '';
  if (glyphOnly) {
    return (
      <View aria-hidden style={[styles.glyph, { width: size, height: size }, style]}>
        <GradientGlyph path={path} size={size} gradient={gradient} />
      </View>
    );
  }
  return (
    <View aria-hidden style={style}>
      <AppIconTile gradient={gradient} size={size} flat>
        <Svg width={size * GLYPH_SHARE} height={size * GLYPH_SHARE} viewBox="0 0 24 24">
          <Path d={path} fill="#FFFFFF" />
        </Svg>
      </AppIconTile>
    </View>
  );
});

interface GradientGlyphProps {
  path: string;
  size: number;
  gradient: Gradient;
}

function GradientGlyph({ path, size, gradient: [start, end] }: GradientGlyphProps) {
  // A gradient belongs to one drawing: in browsers a shared one goes with whichever is hidden first.
  const id = useId();
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0" stopColor={start} />
          <Stop offset="1" stopColor={end} />
        </LinearGradient>
      </Defs>
      <Path d={path} fill={`url(#${id})`} />
    </Svg>
  );
}

const styles = StyleSheet.create({ glyph: { alignItems: 'center', justifyContent: 'center' } });
