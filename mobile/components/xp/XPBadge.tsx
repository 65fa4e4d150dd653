import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { Text } from '../type/Text';
import { XP_FOIL, XP_INK } from './xpColors';

const SIZES = {
  sm: { height: 16, fontSize: 9, paddingHorizontal: 7, borderRadius: 3 },
  md: { height: 20, fontSize: 11, paddingHorizontal: 8, borderRadius: 4 },
  lg: { height: 26, fontSize: 14, paddingHorizontal: 10, borderRadius: 5 },
};
const SWEEP_MS = 700;
const PAUSE_MS = 4600;
const BAND = 14;
const SWEEP_START = -24;
/** Further than the longest badge is wide. */
const SWEEP_END = 180;
const SHINE = ['#ffffff00', '#ffffffa6', '#ffffff00'] as const;
const LEFT = { x: 0, y: 0 };
const RIGHT = { x: 1, y: 0 };

interface XPBadgeProps {
  /** As `xpLabel` writes it. */
  text: string;
  size?: keyof typeof SIZES | undefined;
  /** Without the light, for one of many in a list. */
  still?: boolean | undefined;
}

/** Experience points on a slanted chip, over which a light sweeps now and then. */
export function XPBadge({ text, size = 'md', still = false }: XPBadgeProps) {
  const { fontSize, ...chip } = SIZES[size];
  return (
    <View style={[styles.chip, chip]}>
      <Text
        variant="tabLabel"
        color={XP_INK}
        maxFontSizeMultiplier={1}
        style={[styles.text, { fontSize, lineHeight: chip.height - 2 }]}
      >
        {text}
      </Text>
      {!still && <Shine />}
    </View>
  );
}

function Shine() {
  const reducedMotion = useReducedMotion();
  const x = useSharedValue(SWEEP_START);
  useEffect(() => {
    if (reducedMotion) return;
    const sweep = withTiming(SWEEP_END, { duration: SWEEP_MS, easing: Easing.inOut(Easing.quad) });
    const back = withDelay(PAUSE_MS, withTiming(SWEEP_START, { duration: 0 }));
    x.set(withRepeat(withSequence(sweep, back), -1));
    return () => cancelAnimation(x);
  }, [reducedMotion, x]);
  const band = useAnimatedStyle(() => ({ transform: [{ translateX: x.value }] }));
  return (
    <Animated.View aria-hidden style={[styles.band, band]}>
      <LinearGradient colors={SHINE} start={LEFT} end={RIGHT} style={StyleSheet.absoluteFill} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  chip: {
    alignSelf: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: XP_FOIL,
    transform: [{ skewX: '-10deg' }],
  },
  text: {
    fontWeight: '800',
    letterSpacing: 0.5,
    fontVariant: ['tabular-nums'],
    transform: [{ skewX: '10deg' }],
  },
  band: { position: 'absolute', top: 0, bottom: 0, left: 0, width: BAND, pointerEvents: 'none' },
});
