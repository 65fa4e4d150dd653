/*
 * Draws five thin bars that follow the shared levels of the session. Each bar reads its own sample
 * in an animated style, so the meter moves without a new render.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useVoiceControls } from '../stage/useVoiceDemo';

const SAMPLES = [0, 1, 2, 3, 4];
const LEAST = 3;
const GREATEST = 18;

/** The last half second, the newest at the left. */
export function LevelMeter() {
  const { levels } = useVoiceControls();
  return (
    <View aria-hidden style={styles.meter}>
      {SAMPLES.map((sample) => (
        <LevelBar key={sample} sample={sample} levels={levels} />
      ))}
    </View>
  );
}

function LevelBar({ sample, levels }: { sample: number; levels: SharedValue<number[]> }) {
  const { text } = useThemeColors();
  const growing = useAnimatedStyle(() => {
    // A missing sample counts as 0 and the rest are held between 0 and 1, so a bar never leaves
    // its range. A level of 0.4 gives 3 + 0.4 * 15 = 9.
    const level = Math.min(1, Math.max(0, levels.value[sample] ?? 0));
    return { height: LEAST + level * (GREATEST - LEAST) };
  });
  return <Animated.View style={[styles.bar, { backgroundColor: text }, growing]} />;
}

const styles = StyleSheet.create({
  meter: { height: GREATEST, flexDirection: 'row', alignItems: 'center', gap: 3 },
  bar: { width: 3, borderRadius: 1.5 },
});
