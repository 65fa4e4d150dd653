import type { BoardTile } from '@corvanta/shared/src/games/words/WordGame';
import { BOARD_SIZE } from '@corvanta/shared/src/games/words/wordRules';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { placeBubble } from './boardGeometry';
import { BoardSquares } from './BoardSquares';
import { BoardTiles } from './BoardTiles';
import { useBoardGestures, type ZoomValues } from './useBoardZoom';

interface GameBoardProps {
  size: number;
  board: readonly BoardTile[];
  lastMove: number;
  animateMove?: number | undefined;
  isDark: boolean;
  accent: string;
  reduceMotion: boolean;
  zoom: ZoomValues;
  /** What floats beside a cell, whatever the zoom. */
  bubble?: { row: number; col: number; content: ReactNode } | undefined;
  /** What lies on the squares besides the played tiles, and moves with them. */
  children?: ReactNode;
}

/** The board, which two fingers zoom. */
export function GameBoard({ size, isDark, zoom, bubble, children, ...tiles }: GameBoardProps) {
  const { scale, tx, ty } = zoom;
  const gestures = useBoardGestures(zoom, size);
  const zoomed = useAnimatedStyle(() => ({
    transform: [{ translateX: tx.value }, { translateY: ty.value }, { scale: scale.value }],
  }));
  return (
    <View style={{ width: size, height: size }}>
      <GestureDetector gesture={gestures}>
        <View style={styles.frame}>
          <Animated.View style={[StyleSheet.absoluteFill, zoomed]}>
            <BoardSquares size={size} isDark={isDark} />
            <BoardTiles {...tiles} cell={size / BOARD_SIZE} />
            {children}
          </Animated.View>
        </View>
      </GestureDetector>
      {bubble && (
        <CellBubble row={bubble.row} col={bubble.col} size={size} zoom={zoom}>
          {bubble.content}
        </CellBubble>
      )}
    </View>
  );
}

interface CellBubbleProps {
  row: number;
  col: number;
  size: number;
  zoom: ZoomValues;
  children: ReactNode;
}

function CellBubble({ row, col, size, zoom: { scale, tx, ty }, children }: CellBubbleProps) {
  const width = useSharedValue(0);
  const height = useSharedValue(0);
  const placed = useAnimatedStyle(() => {
    const measured = { width: width.value, height: height.value };
    const view = { scale: scale.value, tx: tx.value, ty: ty.value };
    const { x, y } = placeBubble({ row, col }, measured, size, view);
    return { opacity: width.value === 0 ? 0 : 1, transform: [{ translateX: x }, { translateY: y }] };
  });
  return (
    <Animated.View
      onLayout={({ nativeEvent: { layout } }) => {
        width.set(layout.width);
        height.set(layout.height);
      }}
      style={[styles.bubble, placed]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden', borderRadius: 8 },
  bubble: { position: 'absolute', left: 0, top: 0, pointerEvents: 'none' },
});
