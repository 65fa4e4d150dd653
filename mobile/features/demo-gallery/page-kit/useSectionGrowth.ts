import { useAnimatedStyle } from 'react-native-reanimated';
import { useReveal } from './useSectionProgress';

interface SectionGrowth {
  /** The bar's place among those that grow one after another. */
  index: number;
  count: number;
  axis: 'x' | 'y';
  /** How much of its room it fills in the end. */
  share?: number;
}

/** Has a bar grow as its section comes into view, from where its `transformOrigin` is. */
export function useSectionGrowth({ index, count, axis, share = 1 }: SectionGrowth) {
  const progress = useReveal();
  const start = (index / count) * 0.5;
  return useAnimatedStyle(() => {
    const grown = share * Math.min(1, Math.max(0, (progress.value - start) / 0.5));
    return { transform: [axis === 'x' ? { scaleX: grown } : { scaleY: grown }] };
  });
}
