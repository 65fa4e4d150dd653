import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useWheelMotion } from './useWheelMotion';
import { type DrawnWheelRow, WHEEL_ROW_HEIGHT as ROW } from './wheelTypes';

interface UIThreadWheelProps {
  rows: readonly DrawnWheelRow[];
  selectedIndex: number;
  height: number;
  onSelect: (index: number) => void;
  renderRow: (row: DrawnWheelRow, isMiddle: boolean) => ReactNode;
}

const PERSPECTIVE = 800;
/** Rows drawn beyond the edges, for fast turns before the next drawing. */
const SPARE_ROWS = 5;

/** A wheel of any length that draws the rows in sight alone. */
export function UIThreadWheel({ rows, selectedIndex, height, onSelect, renderRow }: UIThreadWheelProps) {
  const { offset, middle, gesture } = useWheelMotion({
    count: rows.length,
    selectedIndex,
    height,
    onSelect,
  });
  const reach = Math.ceil(height / ROW / 2) + SPARE_ROWS;
  const slots = 2 * reach + 1;
  const first = Math.max(0, middle - reach);
  return (
    <GestureDetector gesture={gesture} touchAction="none">
      <View style={[styles.wheel, { height }]}>
        {rows.slice(first, middle + reach + 1).map((row, at) => (
          // Rows that leave at one end come back at the other, which is cheaper than mounting new ones.
          <TurningRow key={(first + at) % slots} index={first + at} {...{ offset, height }}>
            {renderRow(row, first + at === selectedIndex)}
          </TurningRow>
        ))}
      </View>
    </GestureDetector>
  );
}

interface TurningRowProps {
  index: number;
  offset: SharedValue<number>;
  height: number;
  children: ReactNode;
}

const TurningRow = memo(function TurningRow({ index, offset, height, children }: TurningRowProps) {
  const turn = useAnimatedStyle(() => {
    const y = index * ROW - offset.value;
    const away = Math.min(1, Math.abs(y) / (height / 2));
    return {
      opacity: interpolate(away, [0, 0.5, 1], [1, 0.5, 0]),
      transform: [
        { perspective: PERSPECTIVE },
        { translateY: y * (1 - 0.12 * away) },
        { rotateX: `${Math.sign(y) * away * -62}deg` },
        { scale: 1 - 0.12 * away },
      ],
    };
  }, [index, height]);
  return <Animated.View style={[styles.row, { top: (height - ROW) / 2 }, turn]}>{children}</Animated.View>;
});

const styles = StyleSheet.create({
  wheel: { overflow: 'hidden' },
  row: { position: 'absolute', left: 0, right: 0, height: ROW },
});
