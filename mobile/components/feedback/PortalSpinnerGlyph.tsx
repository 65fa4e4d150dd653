/*
 * Turns two arcs, one inside the other, in opposite directions from one shared `progress`. The
 * rotation is applied to the views around the two drawings, so the arcs themselves stay as they
 * are while they turn. The reduced motion setting isn't looked at here; `LoadingSpinner` checks it
 * before it picks this glyph.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { ThemeChrome } from '../theme/themeTypes';
import { arcPath } from './arcPath';

interface PortalSpinnerGlyphProps {
  spinner: ThemeChrome['spinner'];
  size: 'small' | 'large';
}

/**
 * Linear, because easing would slow the rings down and speed them up again in every cycle.
 */
const CYCLE = { duration: 2400, easing: Easing.linear };

/** Two rings that turn against each other. */
export function PortalSpinnerGlyph({ spinner, size }: PortalSpinnerGlyphProps) {
  const { t } = useLocalization();
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.set(withRepeat(withTiming(1, CYCLE), -1));
    // The repeat has no end of its own, so it must be stopped when the glyph goes away.
    return () => cancelAnimation(progress);
  }, [progress]);
  // A quarter of the cycle puts this ring at 90 degrees, and a whole one brings it back to where
  // it began.
  const outer = useAnimatedStyle(() => ({ transform: [{ rotate: `${progress.value * 360}deg` }] }));
  const inner = useAnimatedStyle(() => ({ transform: [{ rotate: `${progress.value * -540}deg` }] }));
  // The drawings have a view box of 24 by 24, so they scale to either side, and their strokes with
  // them.
  const side = size === 'small' ? 20 : 36;
  return (
    <View
      accessible
      role="progressbar"
      accessibilityLabel={t('Loading')}
      style={{ width: side, height: side }}
    >
      <Animated.View style={[StyleSheet.absoluteFill, outer]}>
        <Svg viewBox="0 0 24 24">
          <Path
            d={arcPath(12, 10, 0, 250)}
            stroke={spinner.ringColor}
            strokeWidth={2.5}
            strokeLinecap="round"
            fill="none"
          />
        </Svg>
      </Animated.View>
      <Animated.View style={[StyleSheet.absoluteFill, inner]}>
        <Svg viewBox="0 0 24 24">
          <Path
            d={arcPath(12, 5.5, 90, 160)}
            stroke={spinner.accentColor}
            strokeWidth={2}
            strokeLinecap="round"
            fill="none"
          />
        </Svg>
      </Animated.View>
    </View>
  );
}
