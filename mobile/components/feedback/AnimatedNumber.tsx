import { memo, useEffect, useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { Easing, useAnimatedReaction, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { Text, type TextProps } from '../type/Text';
import { formatTweenedNumber } from './formatTweenedNumber';

interface AnimatedNumberProps extends Pick<TextProps, 'variant' | 'color'> {
  value: number;
  duration?: number | undefined;
  delay?: number | undefined;
  /** False shows the first value at once and only moves from one value to the next. */
  countUpOnMount?: boolean | undefined;
  decimals?: number | undefined;
  /** An empty text turns grouping off. */
  thousandsSeparator?: string | undefined;
  className?: string | undefined;
  style?: StyleProp<TextStyle>;
  accessibilityLabel?: string | undefined;
}

/** A number that counts to its value. */
export const AnimatedNumber = memo(function AnimatedNumber({
  value,
  duration = 600,
  delay = 0,
  countUpOnMount = true,
  decimals = 0,
  thousandsSeparator = ',',
  accessibilityLabel,
  ...textProps
}: AnimatedNumberProps) {
  const reducedMotion = useReducedMotion();
  const tween = useSharedValue(countUpOnMount ? 0 : value);
  const [text, setText] = useState(() =>
    formatTweenedNumber(countUpOnMount ? 0 : value, decimals, thousandsSeparator),
  );

  useEffect(() => {
    const motion = { duration, easing: Easing.out(Easing.cubic) };
    tween.set(reducedMotion ? value : withDelay(delay, withTiming(value, motion)));
  }, [delay, duration, reducedMotion, tween, value]);

  useAnimatedReaction(
    () => formatTweenedNumber(tween.value, decimals, thousandsSeparator),
    (next, previous) => {
      if (next !== previous) scheduleOnRN(setText, next);
    },
  );

  return (
    <Text
      {...textProps}
      // Screen readers hear where the number goes, not what it passes on the way.
      accessibilityLabel={accessibilityLabel ?? formatTweenedNumber(value, decimals, thousandsSeparator)}
    >
      {text}
    </Text>
  );
});
