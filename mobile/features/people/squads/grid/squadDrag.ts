import { dropTargetIndex, type TileBox } from '@corvanta/shared/src/people/squads/squadTiles';
import { useMemo } from 'react';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';

/** The one tile that is dragged, read and written on the UI thread. */
export interface SquadDragState {
  /** Empty while none is. */
  key: SharedValue<string>;
  /** Where the tile lay when the drag began. */
  startX: SharedValue<number>;
  startY: SharedValue<number>;
  /** Where in it the finger is. */
  touchX: SharedValue<number>;
  touchY: SharedValue<number>;
  /** How far the finger has come. */
  tx: SharedValue<number>;
  ty: SharedValue<number>;
  /** How far the page was scrolled when the drag began, and is now. */
  scroll0: SharedValue<number>;
  scroll: SharedValue<number>;
  index: SharedValue<number>;
  proposed: SharedValue<number>;
  /** All tiles as they lay when the drag began. */
  boxes: SharedValue<readonly TileBox[]>;
  height: SharedValue<number>;
  /** Above and below these, in the window, the page moves on. */
  viewTop: SharedValue<number>;
  viewBottom: SharedValue<number>;
  autoDir: SharedValue<number>;
}

export function useSquadDragState(scroll: SharedValue<number>): SquadDragState {
  const key = useSharedValue('');
  const startX = useSharedValue(0);
  const startY = useSharedValue(0);
  const touchX = useSharedValue(0);
  const touchY = useSharedValue(0);
  const tx = useSharedValue(0);
  const ty = useSharedValue(0);
  const scroll0 = useSharedValue(0);
  const index = useSharedValue(0);
  const proposed = useSharedValue(0);
  const boxes = useSharedValue<readonly TileBox[]>([]);
  const height = useSharedValue(0);
  const viewTop = useSharedValue(0);
  const viewBottom = useSharedValue(0);
  const autoDir = useSharedValue(0);
  return useMemo(
    () => ({
      key,
      startX,
      startY,
      touchX,
      touchY,
      tx,
      ty,
      scroll0,
      scroll,
      index,
      proposed,
      boxes,
      height,
      viewTop,
      viewBottom,
      autoDir,
    }),
    // Shared values stay the same for as long as their component lives.
    [
      autoDir,
      boxes,
      height,
      index,
      key,
      proposed,
      scroll,
      scroll0,
      startX,
      startY,
      touchX,
      touchY,
      tx,
      ty,
      viewBottom,
      viewTop,
    ],
  );
}

/** The place under the finger, when it is another than before. -1 otherwise. */
export function proposeDrop(drag: SquadDragState): number {
  'worklet';
  const { startX, startY, touchX, touchY, tx, ty, scroll, scroll0, boxes, index, height, proposed } = drag;
  const x = startX.value + touchX.value + tx.value;
  const y = startY.value + touchY.value + ty.value + scroll.value - scroll0.value;
  const target = dropTargetIndex(boxes.value, index.value, x, y, height.value);
  if (target < 0 || target === proposed.value) return -1;
  proposed.set(target);
  return target;
}
