import { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

/** How much later each card begins to show than the one before it. */
const STAGGER = 0.14;
const REVEAL_LENGTH = 0.5;

/** Lets the cards of a panel rise into place one after another while it is pulled open. */
export const useRevealStyle = (progress: Readonly<SharedValue<number>>, index: number, reduced: boolean) =>
  useAnimatedStyle(() => {
    if (reduced) {
      return { opacity: interpolate(progress.value, [0, 0.3], [0.4, 1], 'clamp'), transform: [] };
    }
    const begin = Math.min(index * STAGGER, 1 - REVEAL_LENGTH);
    const shown = interpolate(progress.value, [begin, begin + REVEAL_LENGTH], [0, 1], 'clamp');
    return {
      opacity: 0.35 + 0.65 * shown,
      transform: [{ translateY: (1 - shown) * 10 }, { scale: 0.95 + 0.05 * shown }],
    };
  }, [index, reduced]);
