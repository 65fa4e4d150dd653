import { ACTIVITY_GLYPHS } from '@corvanta/shared/src/activity/activityGlyphs.table';
import { getActivity, getGradientColors, type Gradient } from '@corvanta/shared/src/activity/catalogue';
import { memo, useId } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Circle, Defs, LinearGradient, Path, RadialGradient, Stop } from 'react-native-svg';
import { AppIconTile } from '../app-icon-tile/AppIconTile';

interface ActivityIconProps {
  /** The activity's id in the catalogue. */
  name: string;
  size: number;
  /** In place of the activity's own colours. */
  gradient?: Gradient | undefined;
  /** The glyph in the gradient's colours, without a tile. */
  glyphOnly?: boolean | undefined;
  /** A glow in the gradient's colours behind a glyph that stands alone. */
  glows?: boolean | undefined;
  style?: StyleProp<ViewStyle>;
}

const GLYPH_SHARE = 0.56;
const GLOWING_SHARE = 0.8;

/** The picture of an activity. Its name stands beside it, so screen readers skip it. */
export const ActivityIcon = memo(function ActivityIcon({
  name,
  size,
  gradient = getGradientColors(name),
  glyphOnly = false,
  glows = false,
  style,
}: ActivityIconProps) {
  const path = ACTIVITY_GLYPHS[(getActivity(name) ?? getActivity('other'))?.assetName ?? ''] ?? '';
  if (glyphOnly) {
    return (
      <View aria-hidden style={[styles.glyph, { width: size, height: size }, style]}>
        {glows && (
          <View style={styles.glow}>
            <Glow size={size} color={gradient[0]} />
          </View>
        )}
        <GradientGlyph path={path} size={glows ? size * GLOWING_SHARE : size} gradient={gradient} />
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

/** A drawn one: blurring the glyph itself would be done anew for every frame in which it moves. */
function Glow({ size, color }: { size: number; color: string }) {
  const id = useId();
  return (
    <Svg width={size * 1.3} height={size * 1.3} viewBox="0 0 10 10">
      <Defs>
        <RadialGradient id={id}>
          <Stop offset="0" stopColor={color} stopOpacity={0.55} />
          <Stop offset="0.5" stopColor={color} stopOpacity={0.2} />
          <Stop offset="1" stopColor={color} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Circle cx="5" cy="5" r="5" fill={`url(#${id})`} />
    </Svg>
  );
}

const styles = StyleSheet.create({
  glyph: { alignItems: 'center', justifyContent: 'center' },
  glow: { position: 'absolute' },
});
