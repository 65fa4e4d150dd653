import { StyleSheet } from 'react-native';
import Animated, { FadeIn, useAnimatedStyle } from 'react-native-reanimated';
import { MovingCells, type MovingCellsProps } from './MovingCells';

interface ReorderLayerProps extends Omit<MovingCellsProps, 'lift'> {
  cellSize: number;
  /** Hides what the cells stand for. */
  backgroundColor: string;
}

/** Equal cells that stand in for a list or strip, whatever the size of its items, while one of them is dragged. */
export function ReorderLayer({ backgroundColor, ...cells }: ReorderLayerProps) {
  const { axis, motion } = cells.controls;
  const scrolled = useAnimatedStyle(() => ({
    transform: axis === 'x' ? [{ translateX: motion.origin.value }] : [{ translateY: motion.origin.value }],
  }));
  return (
    <Animated.View
      entering={FadeIn.duration(120)}
      style={[StyleSheet.absoluteFill, styles.layer, { backgroundColor }]}
    >
      <Animated.View style={[StyleSheet.absoluteFill, scrolled]}>
        <MovingCells {...cells} />
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ layer: { overflow: 'hidden', zIndex: 1 } });
