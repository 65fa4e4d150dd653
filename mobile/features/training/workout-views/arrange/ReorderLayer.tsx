import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn, useAnimatedStyle, useDerivedValue, withSpring } from 'react-native-reanimated';
import type { ReorderMotion } from './useReorderDrag';

interface ReorderLayerProps {
  axis: 'x' | 'y';
  keys: readonly string[];
  pitch: number;
  draggedKey: string;
  motion: ReorderMotion;
  backgroundColor: string;
  renderCell: (key: string, isDragged: boolean) => ReactNode;
}

const MAKE_ROOM = { mass: 1, damping: 26, stiffness: 320, overshootClamping: true };

/** The cells while one of them is dragged. The others make room for it. */
export function ReorderLayer({ keys, draggedKey, renderCell, backgroundColor, ...cell }: ReorderLayerProps) {
  return (
    <Animated.View
      entering={FadeIn.duration(120)}
      style={[StyleSheet.absoluteFill, styles.layer, { backgroundColor }]}
    >
      {keys.map((key, index) => (
        <Cell key={key} index={index} isDragged={key === draggedKey} {...cell}>
          {renderCell(key, key === draggedKey)}
        </Cell>
      ))}
    </Animated.View>
  );
}

interface CellProps extends Pick<ReorderLayerProps, 'axis' | 'pitch' | 'motion'> {
  index: number;
  isDragged: boolean;
  children: ReactNode;
}

function Cell({ axis, pitch, motion, index, isDragged, children }: CellProps) {
  const { finger, origin, from, target } = motion;
  const place = useDerivedValue(() => {
    const isPassed = index > from.value ? index <= target.value : index >= target.value;
    const step = index > from.value ? -1 : 1;
    return withSpring(isPassed ? index + step : index, MAKE_ROOM);
  });
  const position = useAnimatedStyle(() => {
    const start = isDragged ? finger.value - pitch / 2 : origin.value + place.value * pitch;
    return { transform: axis === 'x' ? [{ translateX: start }] : [{ translateY: start }] };
  });
  return (
    <Animated.View
      style={[
        axis === 'x' ? { ...styles.column, width: pitch } : { ...styles.row, height: pitch },
        isDragged && styles.dragged,
        position,
      ]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { overflow: 'hidden', zIndex: 1 },
  row: { position: 'absolute', left: 0, right: 0, top: 0 },
  column: { position: 'absolute', top: 0, bottom: 0, left: 0 },
  dragged: { zIndex: 1 },
});
