import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { sectionAt } from '#/hooks/sectionAt';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { usePageOfSection } from '../../page-kit/usePageScroll';
import { DAY_TITLES, SKIES } from './day.table';

/** Where in the window the part of the day is read that gives its sky. */
const READING_LINE = 0.45;

/** The sky over the part of the day that is being read. */
export function SkyBackdrop() {
  const { height } = useWindowDimensions();
  const { scrollY, viewportHeight, contentHeight, tops } = usePageOfSection();
  const reducedMotion = useReducedMotion();
  const colorIndex = useSharedValue(0);
  useAnimatedReaction(
    () => {
      // The page ends before its last part gets up to the line.
      const isAtEnd = scrollY.value > 0 && scrollY.value >= contentHeight.value - viewportHeight.value - 1;
      if (isAtEnd) return DAY_TITLES.length - 1;
      const read = sectionAt(tops.value, scrollY.value + READING_LINE * viewportHeight.value);
      return Math.max(0, DAY_TITLES.indexOf(read));
    },
    (active, before) => {
      if (active === before) return;
      colorIndex.set(reducedMotion ? active : withTiming(active, { duration: 600 }));
    },
  );
  return (
    <View aria-hidden style={styles.sky}>
      {DAY_TITLES.map((title, index) => (
        <SkyWash key={title} index={index} colorIndex={colorIndex} height={height} />
      ))}
    </View>
  );
}

interface SkyWashProps {
  index: number;
  /** Which sky is shown, in parts of the day. */
  colorIndex: SharedValue<number>;
  height: number;
}

function SkyWash({ index, colorIndex, height }: SkyWashProps) {
  const { isDark } = useMobileTheme();
  const shown = useAnimatedStyle(() => ({ opacity: Math.max(0, 1 - Math.abs(colorIndex.value - index)) }));
  const sky = SKIES[index];
  return (
    sky && (
      <Animated.View style={[styles.wash, { height }, shown]}>
        <LinearGradient colors={isDark ? sky.dark : sky.light} style={StyleSheet.absoluteFill} />
      </Animated.View>
    )
  );
}

const styles = StyleSheet.create({
  sky: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  wash: { position: 'absolute', top: 0, left: 0, right: 0 },
});
