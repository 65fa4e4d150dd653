import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useConversation } from '../Conversation';

/** The middle bar shows the newest level, the outer ones what was before. */
const TAPS = [5, 2, 0, 2, 5];
const HEIGHT = 28;

/** How loud it is. With `still` the bars rest, as they do for people who want less motion. */
export function LevelBars({ still }: { still: boolean }) {
  const reducedMotion = useReducedMotion();
  return (
    <View aria-hidden style={styles.bars}>
      {TAPS.map((tap, place) => (
        <LevelBar key={place} tap={tap} still={still || reducedMotion} />
      ))}
    </View>
  );
}

function LevelBar({ tap, still }: { tap: number; still: boolean }) {
  const { text } = useThemeColors();
  const { levels } = useConversation();
  const motion = useAnimatedStyle(() => {
    const level = still ? 0.4 : (levels.value[tap] ?? 0);
    return { transform: [{ scaleY: withTiming(0.22 + 0.78 * level, { duration: 70 }) }] };
  }, [still, tap]);
  return <Animated.View style={[styles.bar, { backgroundColor: text }, motion]} />;
}

const styles = StyleSheet.create({
  bars: { flexDirection: 'row', alignItems: 'center', gap: 5, height: HEIGHT },
  bar: { width: 5, height: HEIGHT, borderRadius: 2.5 },
});
