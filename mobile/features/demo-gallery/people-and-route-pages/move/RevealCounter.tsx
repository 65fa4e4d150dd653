import { useState } from 'react';
import { useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { AnimatedNumber } from '#/components/feedback/AnimatedNumber';
import { Text } from '#/components/type/Text';
import { useReveal } from '../../page-kit/useSectionProgress';

interface RevealCounterProps {
  value: number;
  /** In milliseconds. */
  delay?: number;
}

const BEGUN = 0.12;

/** Counts to its value when its section comes into view, and never back. */
export function RevealCounter({ value, delay = 0 }: RevealCounterProps) {
  const progress = useReveal();
  const [isRevealed, setRevealed] = useState(false);
  useAnimatedReaction(
    () => progress.value > BEGUN,
    (isIn, wasIn) => {
      if (isIn && !wasIn) scheduleOnRN(setRevealed, true);
    },
  );
  if (!isRevealed) {
    return (
      <Text variant="numberLarge" accessibilityLabel={String(value)}>
        0
      </Text>
    );
  }
  return <AnimatedNumber variant="numberLarge" value={value} duration={900} delay={delay} />;
}
