import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
import { PictureCard } from '../../kit/PictureCard';
import { useOnboardingMotion } from '../../kit/onboardingMotion';

interface BodyTypeOptionProps {
  label: string;
  selected: boolean;
  /** Another one is chosen. */
  dimmed: boolean;
  onPress: () => void;
  children: ReactNode;
}

/** One of the bodies to choose from. It steps back when another one is chosen. */
export function BodyTypeOption({ label, selected, dimmed, onPress, children }: BodyTypeOptionProps) {
  const { reducedMotion } = useOnboardingMotion();
  const away = useDerivedValue(
    () => withTiming(dimmed ? 1 : 0, { duration: reducedMotion ? 0 : 240 }),
    [dimmed, reducedMotion],
  );
  const steppingBack = useAnimatedStyle(() => ({
    opacity: 1 - 0.58 * away.value,
    transform: [{ scale: 1 - 0.06 * away.value }],
  }));
  return (
    <Animated.View style={[styles.option, steppingBack]}>
      <PictureCard
        picture={children}
        label={label}
        selected={selected}
        onPress={onPress}
        style={styles.card}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ option: { flex: 1 }, card: { flexGrow: 1 } });
