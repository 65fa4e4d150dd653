/*
 * Plays a short coloured sweep when isComplete turns from false to true while the component is
 * mounted. The effect spots the change, shows the view and starts the animation, whose end hides
 * the view again.
 */
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useReducedMotion } from '#/hooks/useReducedMotion';

interface CompletionSweepProps {
  isComplete: boolean;
  /** The card's, 0 until it is known. */
  width: number;
  accent: string;
}

const LIGHT = { duration: 600, easing: Easing.out(Easing.quad) };

/** A light that runs across a card when its goal is reached, and only then. */
export function CompletionSweep({ isComplete, width, accent }: CompletionSweepProps) {
  const reducedMotion = useReducedMotion();
  const [isShown, setShown] = useState(false);
  const progress = useSharedValue(1);
  // Starting from the first value keeps a card that is already complete on mount from sweeping.
  const was = useRef(isComplete);
  useEffect(() => {
    const isReached = isComplete && !was.current;
    // Stored before the early return, so a goal reached without a width or under reduced motion is
    // used up and does not sweep later.
    was.current = isComplete;
    if (!isReached || reducedMotion || width === 0) return;
    setShown(true);
    progress.set(0);
    progress.set(
      withTiming(1, LIGHT, (finished) => {
        'worklet';
        // A restart cancels the running animation with finished false, so the old callback cannot
        // hide the new sweep.
        if (finished) scheduleOnRN(setShown, false);
      }),
    );
  }, [isComplete, progress, reducedMotion, width]);
  // At a width of 300 the light moves from -150 to 150 while it fades from full to nothing.
  const style = useAnimatedStyle(() => ({
    opacity: 1 - progress.value,
    transform: [{ translateX: (progress.value - 0.5) * width }],
  }));
  if (!isShown) return null;
  return (
    <Animated.View
      aria-hidden
      style={[
        StyleSheet.absoluteFill,
        styles.light,
        { backgroundColor: colorWithOpacity(accent, 0.5) },
        style,
      ]}
    />
  );
}

const styles = StyleSheet.create({ light: { pointerEvents: 'none' } });
