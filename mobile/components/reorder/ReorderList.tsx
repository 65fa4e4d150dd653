import { type ReactNode, useRef } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import Animated, { FadeIn, FadeOut, useAnimatedStyle, withDelay, withTiming } from 'react-native-reanimated';
import { unanchored } from '#/platform/touch/unanchored';
import { MovingCells } from './MovingCells';
import { ReorderRowContext } from './ReorderHandle';
import { type ReorderOptions, useRowDrag } from './useRowDrag';

export interface ReorderListProps extends ReorderOptions {
  axis?: 'x' | 'y' | undefined;
  /** Draws a row. People drag it by the `ReorderHandle` in it. Memoize what it draws. */
  renderRow: (key: string, isDragged: boolean) => ReactNode;
  gap?: number | undefined;
}

const FADE_MS = 120;

/**
 * Rows of any height, or the cells of a strip, that can be dragged into another order. While one is, copies stand in
 * for all of them: the rows themselves take their new places in one draw, unseen.
 */
export function ReorderList({ axis = 'y', keys, renderRow, gap = 0, ...options }: ReorderListProps) {
  const cells = useRef<ViewInstance>(null);
  const sizes = useRef(new Map<string, number>());
  const { controls, copies, lift } = useRowDrag({
    axis,
    keys,
    cells,
    sizeOf: (key) => (sizes.current.get(key) ?? 0) + gap,
    ...options,
  });
  const isCovered = copies !== null;
  // The rows stay until the copies have faded in, because the copies' pictures may have to load.
  const rowsStyle = useAnimatedStyle(() => ({
    opacity: isCovered ? withDelay(FADE_MS, withTiming(0, { duration: FADE_MS })) : 1,
  }));
  return (
    <View ref={cells} collapsable={false} style={unanchored}>
      <Animated.View style={[{ flexDirection: axis === 'x' ? 'row' : 'column', gap }, rowsStyle]}>
        {keys.map((key) => (
          <View
            key={key}
            onLayout={({ nativeEvent: { layout } }) =>
              sizes.current.set(key, axis === 'x' ? layout.width : layout.height)
            }
          >
            <ReorderRowContext value={{ entryKey: key, controls }}>{renderRow(key, false)}</ReorderRowContext>
          </View>
        ))}
      </Animated.View>
      {copies && (
        <Animated.View
          aria-hidden
          entering={FadeIn.duration(FADE_MS)}
          exiting={FadeOut.duration(FADE_MS)}
          style={[StyleSheet.absoluteFill, styles.copies]}
        >
          <MovingCells {...copies} {...{ controls, lift }} renderCell={renderRow} />
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ copies: { pointerEvents: 'none' } });
