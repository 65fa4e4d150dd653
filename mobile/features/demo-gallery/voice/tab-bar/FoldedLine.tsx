/*
 * Lays the voice line and the stop button over a bar, to the right of its folded cap. The owner of
 * the bar passes in the fold, from 0 for open to 1 for folded, and this line only follows it.
 */
import { StyleSheet } from 'react-native';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { spacing } from '#/components/type/tokens';
import { useIsVoiceActive, useVoiceControls } from '../stage/useVoiceDemo';
import { StopButton } from './StopButton';
import { VoiceLine } from './VoiceLine';

interface FoldedLineProps {
  fold: SharedValue<number>;
  /** How much room the left cap takes. */
  cap: number;
}

/** Comes up in the room that a folded bar leaves. */
export function FoldedLine({ fold, cap }: FoldedLineProps) {
  const { stop } = useVoiceControls();
  const isActive = useIsVoiceActive();
  // Nothing shows before the fold is at 0.55. At 0.775 the line is half opaque and still 3.6
  // points right of its place.
  const shown = useAnimatedStyle(() => ({
    opacity: interpolate(fold.value, [0.55, 1], [0, 1], 'clamp'),
    transform: [{ translateX: 16 * (1 - fold.value) }],
  }));
  return (
    <Animated.View style={[styles.line, { left: cap }, shown]}>
      {isActive && (
        <>
          <VoiceLine />
          <StopButton onStop={stop} />
        </>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  line: {
    position: 'absolute',
    top: 0,
    right: spacing.md,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    pointerEvents: 'box-none',
  },
});
