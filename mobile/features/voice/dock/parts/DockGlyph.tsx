import { isNutritionSurface, type VoiceSurface } from '@corvanta/shared/src/voice/app-state/LiveSnapshot';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useFrameCallback,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { barHalfHeight, COLS, type GlyphWeights } from '../call/glyphMotion';
import { useConversation } from '../Conversation';
import type { DockStatus } from '../dockState';

export const BAR_WIDTH = 176;
export const BAR_HEIGHT = 26;

const SIZE = { scale: 0.6, maxAmp: BAR_HEIGHT / 2 };
const PITCH = 6;
const MOST_THINGS = 5;
const GOLD = ['#FFD666', '#F0AC00'] as const;
const BERRY = ['#FB7185', '#BE123C'] as const;

interface DockGlyphProps {
  status: DockStatus;
  surface: VoiceSurface;
  /** What was logged in this conversation: a plate or a berry each. */
  logged: number;
}

/** A barbell that gets a plate for each thing logged; at the table a twig with berries. */
export function DockGlyph({ status, surface, logged }: DockGlyphProps) {
  const { text } = useThemeColors();
  const isFood = isNutritionSurface(surface);
  const queued = useExternalStore(useConversation().waitingFoods);
  const count = Math.min(MOST_THINGS, isFood && queued > 0 ? queued : logged);
  const weights = useWeights(status);
  const seconds = useSeconds();
  const things = Array.from({ length: count }, (_, place) => place);
  const side = (
    <View style={styles.side}>
      {things.map((place) => (
        <LinearGradient
          key={place}
          colors={isFood ? BERRY : GOLD}
          style={isFood ? styles.berry : [styles.plate, { height: BAR_HEIGHT - 3 * place }]}
        />
      ))}
    </View>
  );
  return (
    <View aria-hidden style={styles.glyph}>
      <View style={styles.mirrored}>{side}</View>
      <View style={styles.bars}>
        {Array.from({ length: 2 * COLS - 1 }, (_, place) => (
          <Bar key={place} column={Math.abs(place - COLS + 1)} {...{ weights, seconds }} color={text} />
        ))}
      </View>
      {side}
    </View>
  );
}

interface BarProps {
  column: number;
  weights: SharedValue<GlyphWeights>;
  seconds: SharedValue<number>;
  color: string;
}

function Bar({ column, weights, seconds, color }: BarProps) {
  const { levels } = useConversation();
  const motion = useAnimatedStyle(() => ({
    height: 2 * barHalfHeight(column, seconds.value, weights.value, levels.value, SIZE),
  }));
  return <Animated.View style={[styles.bar, { backgroundColor: color }, motion]} />;
}

function useWeights(status: DockStatus) {
  const reducedMotion = useReducedMotion();
  const weights = useSharedValue<GlyphWeights>({ listening: 0, thinking: 0, error: 0 });
  useEffect(() => {
    const isListening = status === 'listening' || status === 'hearing';
    const thinking = status === 'thinking' ? 1 : status === 'connecting' ? 0.45 : 0;
    const target = {
      listening: isListening && !reducedMotion ? 1 : 0,
      thinking: reducedMotion ? 0 : thinking,
      error: status === 'error' ? 1 : 0,
    };
    weights.set(reducedMotion ? target : withTiming(target, { duration: 260 }));
  }, [reducedMotion, status, weights]);
  return weights;
}

function useSeconds() {
  const isStill = useReducedMotion();
  const seconds = useSharedValue(0);
  useFrameCallback(({ timeSinceFirstFrame }) => seconds.set(timeSinceFirstFrame / 1000), !isStill);
  return seconds;
}

const styles = StyleSheet.create({
  glyph: {
    width: BAR_WIDTH,
    height: BAR_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
  },
  bars: { flexDirection: 'row', alignItems: 'center', gap: PITCH - 3 },
  bar: { width: 3, borderRadius: 1.5 },
  side: { flexDirection: 'row', alignItems: 'center', gap: 2, width: 32 },
  mirrored: { transform: [{ scaleX: -1 }] },
  plate: { width: 4, borderRadius: 2 },
  berry: { width: 8, height: 8, borderRadius: 4 },
});
