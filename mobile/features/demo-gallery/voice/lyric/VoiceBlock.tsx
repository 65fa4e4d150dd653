/*
 * Renders one block of the sheet and plays its way out. Without an exit the block rests at
 * progress 0. Once an exit is set, progress runs to 1 while the block moves and fades, and then
 * its key goes to onGone so that the list can drop it.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { spacing } from '#/components/type/tokens';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import type { Block } from './useVoiceBlocks';
import { LyricLine, QuietLine } from './VoiceLines';

/** Words that were understood shrink into their receipt. Others only go. */
const EXITS = {
  condense: { duration: 420, fade: 1.3 },
  leave: { duration: 240, fade: 1 },
};

interface VoiceBlockProps {
  block: Block;
  /**
   * Dims the user's words while the app thinks about them. An exit keeps them dimmed, whatever the
   * status is by then.
   */
  handedOver: boolean;
  onGone: (key: number) => void;
}

/** One line of the sheet, and its way out. */
export function VoiceBlock({ block: { key, voice, exit }, handedOver, onGone }: VoiceBlockProps) {
  const { kind, text } = voice;
  const reducedMotion = useReducedMotion();
  const progress = useSharedValue(0);
  const isUser = kind === 'user';
  // A fade above 1 ends before the movement does. With 1.3 the opacity reaches 0 at a progress of
  // about 0.77.
  const fade = exit ? EXITS[exit].fade : 1;
  useEffect(() => {
    if (!exit) return;
    const timing = { duration: EXITS[exit].duration, easing: Easing.in(Easing.quad) };
    progress.set(
      withTiming(1, timing, (isWhole) => {
        'worklet';
        // A timing that was replaced by another ends with isWhole false and must not remove the
        // block.
        if (isWhole) scheduleOnRN(onGone, key);
      }),
    );
  }, [exit, key, onGone, progress]);
  // With reduced motion the block only fades. Otherwise the user's words sink by 12 and shrink to
  // 0.94 of their size, and the app's lines sink by 4.
  const moving = useAnimatedStyle(() => ({
    opacity: 1 - Math.min(1, progress.value * fade),
    transform: reducedMotion
      ? []
      : [
          { translateY: progress.value * (isUser ? 12 : 4) },
          { scale: 1 - (isUser ? 0.06 * progress.value : 0) },
        ],
  }));
  return (
    <Animated.View style={[styles.block, exit && styles.leaving, moving]}>
      {isUser ? (
        <LyricLine text={text} handedOver={handedOver || exit !== undefined} />
      ) : (
        <QuietLine kind={kind} text={text} settled={exit !== undefined} />
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  block: { pointerEvents: 'none', transformOrigin: 'left top' },
  // The next one has its place already.
  leaving: { position: 'absolute', top: spacing.lg, left: spacing.xl, right: spacing.xl },
});
