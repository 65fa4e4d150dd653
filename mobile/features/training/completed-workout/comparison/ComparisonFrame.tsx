import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { getComparisonPicture } from '#/components/comparison-pictures/comparisonPictures';
import { useThemeShape } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { getCompletionTheme } from './completionThemes';

interface ComparisonFrameProps {
  img: string;
  themeIndex: number;
  /** What was done, above the picture. */
  line: string;
  /** What it compares to, below the picture. */
  value: string;
  name: string;
  /** The picture moves. */
  isActive: boolean;
}

export const COMPARISON_CARD_HEIGHT = 300;
const INK = '#ffffff';
const SWAY = { duration: 2600, easing: Easing.inOut(Easing.sin) };

/** A card that puts a figure beside something that everybody knows. */
export function ComparisonFrame({ img, themeIndex, line, value, name, isActive }: ComparisonFrameProps) {
  const { radii } = useThemeShape();
  const { ground } = getCompletionTheme(themeIndex);
  return (
    <View accessible accessibilityLabel={`${line}: ${value} ${name}`} style={styles.fill}>
      <LinearGradient colors={ground} style={[styles.card, { borderRadius: radii.xl }]}>
        <Text variant="label" color={INK} align="center" style={styles.line}>
          {line}
        </Text>
        <SwayingPicture source={getComparisonPicture(img)} isActive={isActive} />
        <View style={styles.texts}>
          <Text variant="numberLarge" color={INK} numberOfLines={1} style={styles.value}>
            {value}
          </Text>
          <Text variant="h3" color={INK} align="center" numberOfLines={1}>
            {name}
          </Text>
        </View>
      </LinearGradient>
    </View>
  );
}

function SwayingPicture({ source, isActive }: { source: number | null; isActive: boolean }) {
  const reducedMotion = useReducedMotion();
  const sway = useSharedValue(0.5);
  const moves = isActive && !reducedMotion;
  useEffect(() => {
    if (!moves) return;
    sway.set(withRepeat(withTiming(1, SWAY), -1, true));
    return () => {
      cancelAnimation(sway);
      sway.set(withTiming(0.5, { duration: 250 }));
    };
  }, [moves, sway]);
  const style = useAnimatedStyle(() => ({
    transform: [
      { translateY: interpolate(sway.value, [0, 0.5, 1], [3, -4, 3]) },
      { rotate: `${interpolate(sway.value, [0, 1], [-5, 5])}deg` },
    ],
  }));
  return (
    <Animated.View aria-hidden style={style}>
      <Image source={source} contentFit="contain" style={styles.picture} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  card: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: spacing.lg,
    paddingHorizontal: spacing.lg,
  },
  line: { opacity: 0.9 },
  picture: { width: 156, height: 156 },
  texts: { alignItems: 'center' },
  value: { fontSize: 44, lineHeight: 50 },
});
