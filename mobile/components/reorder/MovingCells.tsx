/*
 * Draws the cells at absolute positions and moves them through shared values, so a moving finger
 * needs no new React draw. Each cell derives its start along the axis from `motion`, and its
 * animated style turns that into a translation. The cells beside the dragged one spring to where
 * `startBeside` puts them, while the dragged one follows the finger and then settles at its
 * target.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { startAtPlace, startBeside } from './cellPlaces';
import type { ReorderControls } from './useReorderDrag';

export interface MovingCellsProps {
  keys: readonly string[];
  draggedKey: string;
  controls: ReorderControls;
  renderCell: (key: string, isDragged: boolean) => ReactNode;
  /** For cells that don't have the size of their content. */
  cellSize?: number | undefined;
  /** How far the dragged cell is lifted off the others, from 0 to 1, or has sunk into a bin, down to -1. */
  lift?: SharedValue<number> | undefined;
}

/**
 * Clamped, so that a cell stops at its new place and doesn't swing past it over its neighbour.
 */
const MAKE_ROOM = { mass: 1, damping: 26, stiffness: 320, overshootClamping: true };
export const SETTLE_MS = 180;

/** Every cell at its place while one is dragged. */
export const MovingCells = ({ keys, draggedKey, renderCell, ...cell }: MovingCellsProps) =>
  keys.map((key, index) => (
    <Cell key={key} index={index} isDragged={key === draggedKey} {...cell}>
      {renderCell(key, key === draggedKey)}
    </Cell>
  ));

interface CellProps extends Pick<MovingCellsProps, 'controls' | 'cellSize' | 'lift'> {
  index: number;
  isDragged: boolean;
  children: ReactNode;
}

function Cell({ controls, cellSize, lift, index, isDragged, children }: CellProps) {
  const { axis, motion } = controls;
  const { isDragging, finger, origin, grip, starts, from, target } = motion;
  const start = useDerivedValue(() => {
    if (!isDragged) {
      const place = { from: from.value, target: target.value };
      return withSpring(startBeside(index, place, starts.value), MAKE_ROOM);
    }
    // A cell sunk into the bin stays at the finger even after `isDragging` turns false, and
    // doesn't travel back to the row while it fades.
    const isInBin = lift !== undefined && lift.value < 0;
    // Counted from the first cell's start: with the finger at 300, a grip of 20 and an origin of
    // 50, the cell begins at 230.
    if (isDragging.value || isInBin) return finger.value - grip.value - origin.value;
    return withTiming(startAtPlace(target.value, from.value, starts.value), { duration: SETTLE_MS });
  });
  const position = useAnimatedStyle(() => {
    const height = isDragged && lift ? lift.value : 0;
    // A lift of 1 gives a scale of 1.03 at full opacity. Sinking to -0.5 gives 0.75 at half
    // opacity, and -1 gives 0.5 at none.
    return {
      opacity: 1 + Math.min(0, height),
      transform: [
        axis === 'x' ? { translateX: start.value } : { translateY: start.value },
        { scale: 1 + height * (height > 0 ? 0.03 : 0.5) },
      ],
    };
  });
  return (
    <Animated.View
      style={[
        axis === 'x' ? styles.column : styles.row,
        cellSize !== undefined && (axis === 'x' ? { width: cellSize } : { height: cellSize }),
        isDragged && styles.dragged,
        position,
      ]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { position: 'absolute', left: 0, right: 0, top: 0 },
  column: { position: 'absolute', top: 0, bottom: 0, left: 0 },
  dragged: { zIndex: 1 },
});
