import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedProps,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useThemeColors } from '../theme/useMobileTheme';
import { bandColor, type ColorBand } from './bandColor';

interface GradientRingProps {
  size: number;
  stroke?: number | undefined;
  /** Fills the ring at the end of the last band. */
  value: number;
  bands: readonly ColorBand[];
  /** How it comes onto the screen; "late" gives other things time to arrive first. */
  entrance?: 'none' | 'soon' | 'late' | undefined;
  children?: ReactNode;
}

const AnimatedCircle = Animated.createAnimatedComponent(Circle);
const easing = Easing.out(Easing.cubic);
const ENTRANCES = { soon: { delay: 120, duration: 900 }, late: { delay: 350, duration: 800 } };
const CHANGE_MS = 700;

/** A ring whose colour tells how good its value is, also while it fills. */
export function GradientRing({
  size,
  stroke = 10,
  value,
  bands,
  entrance = 'soon',
  children,
}: GradientRingProps) {
  const { border } = useThemeColors();
  const reducedMotion = useReducedMotion();
  const isStill = reducedMotion || entrance === 'none';
  const shown = useSharedValue(isStill ? value : 0);
  const hasEntered = useRef(isStill);
  useEffect(() => {
    const opening = hasEntered.current || entrance === 'none' ? null : ENTRANCES[entrance];
    hasEntered.current = true;
    if (reducedMotion) shown.set(value);
    else if (opening)
      shown.set(withDelay(opening.delay, withTiming(value, { duration: opening.duration, easing })));
    else shown.set(withTiming(value, { duration: CHANGE_MS, easing }));
  }, [entrance, reducedMotion, shown, value]);

  const radius = (size - stroke) / 2;
  const length = 2 * Math.PI * radius;
  const full = bands.at(-1)?.to ?? 1;
  const circle = { cx: size / 2, cy: size / 2, r: radius, strokeWidth: stroke, fill: 'none' };
  const arc = useAnimatedProps(() => {
    const stroke = bandColor(bands, shown.value);
    const share = Math.min(1, Math.max(0, shown.value / full));
    // Browsers take a new colour only as a style.
    return { strokeDashoffset: length * (1 - share), stroke, style: { stroke } };
  });
  return (
    <View style={[styles.ring, { width: size, height: size }]}>
      <View aria-hidden style={StyleSheet.absoluteFill}>
        <Svg width={size} height={size}>
          <Circle {...circle} stroke={border} />
          <AnimatedCircle
            {...circle}
            strokeLinecap="round"
            strokeDasharray={[length, length]}
            transform={`rotate(-90 ${size / 2} ${size / 2})`}
            animatedProps={arc}
          />
        </Svg>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ ring: { alignItems: 'center', justifyContent: 'center' } });
