import { type ReactNode, useEffect, useRef } from 'react';
import { Easing, useAnimatedProps, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { RingFrame, ringLength } from '../feedback/RingFrame';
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

  const length = ringLength(size, stroke);
  const full = bands.at(-1)?.to ?? 1;
  const animatedProps = useAnimatedProps(() => {
    const color = bandColor(bands, shown.value);
    const share = Math.min(1, Math.max(0, shown.value / full));
    // Browsers take a new colour only as a style.
    return { strokeDashoffset: length * (1 - share), stroke: color, style: { stroke: color } };
  });
  return (
    <RingFrame size={size} stroke={stroke} trackColor={border} arc={{ animatedProps }}>
      {children}
    </RingFrame>
  );
}
