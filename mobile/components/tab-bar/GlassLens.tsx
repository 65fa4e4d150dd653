import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { TAB_BAR_ROW_SIDE_PADDING } from './tabBarMetrics';

export interface LensColors {
  background: string;
  border: string;
  shadowColor?: string | undefined;
}

interface GlassLensProps {
  /** Where the lens stands, in slots: 0 for the first one. */
  tabMotion: SharedValue<number>;
  slotWidth: number;
  lensWidth: number;
  radius: number;
  skew?: string | undefined;
  lens: LensColors;
  reducedMotion: boolean;
}

const STRETCH_POINTS = 16;

/** Nothing at a slot's middle, 1 halfway between two slots. */
function stretchAt(position: number): number {
  'worklet';
  return Math.abs(Math.sin(Math.PI * position));
}

/** The light that slides behind the active tab and stretches on its way. */
export function GlassLens({
  tabMotion,
  slotWidth,
  lensWidth,
  radius,
  skew = '0deg',
  lens,
  reducedMotion,
}: GlassLensProps) {
  const motion = useAnimatedStyle(() => {
    const position = tabMotion.value;
    const stretch = reducedMotion ? 0 : stretchAt(position);
    return {
      transform: [
        { translateX: TAB_BAR_ROW_SIDE_PADDING + position * slotWidth + (slotWidth - lensWidth) / 2 },
        { scaleX: 1 + (STRETCH_POINTS / lensWidth) * stretch },
        { scaleY: 1 - 0.06 * stretch },
        { skewX: skew },
      ],
    };
  }, [slotWidth, lensWidth, reducedMotion, skew]);
  return (
    <Animated.View
      style={[
        styles.lens,
        {
          width: lensWidth,
          borderRadius: radius,
          backgroundColor: lens.background,
          borderColor: lens.border,
        },
        lens.shadowColor !== undefined && { boxShadow: `0 1px 4px ${lens.shadowColor}` },
        motion,
      ]}
    />
  );
}

const styles = StyleSheet.create({
  lens: { position: 'absolute', left: 0, top: 6, bottom: 6, borderWidth: 1, pointerEvents: 'none' },
});
