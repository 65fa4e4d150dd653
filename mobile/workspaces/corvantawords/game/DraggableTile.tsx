import type { ReactNode } from 'react';
import {
  GestureDetector,
  type PanGestureActiveEvent,
  useExclusiveGestures,
  usePanGesture,
  useTapGesture,
} from 'react-native-gesture-handler';
import Animated, { type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { type BoardGeometry, screenToCell } from '../board/boardGeometry';
import type { ZoomValues } from '../board/useBoardZoom';

/** A dragged tile floats this far above the finger, so that it can be seen. */
export const DRAG_LIFT = 46;

export interface DragSource {
  kind: 'rack' | 'draft';
  id: string;
}

export interface DragValues {
  isDragging: SharedValue<number>;
  x: SharedValue<number>;
  y: SharedValue<number>;
  /** -1 while no cell is hovered. */
  hoverRow: SharedValue<number>;
  hoverCol: SharedValue<number>;
}

export interface DragHandlers {
  onDragStart: (source: DragSource) => void;
  onHoverCell: () => void;
  onDragEnd: (source: DragSource, x: number, y: number, success: boolean) => void;
  onTileTap: (source: DragSource) => void;
}

interface DraggableTileProps extends DragSource, DragHandlers {
  drag: DragValues;
  geometry: SharedValue<BoardGeometry>;
  zoom: ZoomValues;
  label: string;
  isSelected: boolean;
  children: ReactNode;
}

/** A tile that is dragged onto the board, or tapped. */
export function DraggableTile({
  kind,
  id,
  drag,
  geometry,
  zoom,
  label,
  isSelected,
  children,
  onDragStart,
  onHoverCell,
  onDragEnd,
  onTileTap,
}: DraggableTileProps) {
  const { isDragging, x, y, hoverRow, hoverCol } = drag;
  const source = { kind, id };
  const settings = {
    touchAction: 'none', // a browser would scroll the page in place of the tile
    minDistance: 4,
    onActivate: ({ absoluteX, absoluteY }: PanGestureActiveEvent) => {
      'worklet';
      isDragging.set(1);
      zoom.marker.set(1);
      x.set(absoluteX);
      y.set(absoluteY);
      scheduleOnRN(onDragStart, source);
    },
    onUpdate: ({ absoluteX, absoluteY }: PanGestureActiveEvent) => {
      'worklet';
      x.set(absoluteX);
      y.set(absoluteY);
      const view = { scale: zoom.scale.value, tx: zoom.tx.value, ty: zoom.ty.value };
      const cell = screenToCell(absoluteX, absoluteY - DRAG_LIFT, geometry.value, view);
      const row = cell ? cell.row : -1;
      const col = cell ? cell.col : -1;
      if (row === hoverRow.value && col === hoverCol.value) return;
      hoverRow.set(row);
      hoverCol.set(col);
      if (row >= 0) scheduleOnRN(onHoverCell);
    },
    onDeactivate: ({ absoluteX, absoluteY, canceled }: PanGestureActiveEvent & { canceled: boolean }) => {
      'worklet';
      scheduleOnRN(onDragEnd, source, absoluteX, absoluteY - DRAG_LIFT, !canceled);
    },
    onFinalize: () => {
      'worklet';
      isDragging.set(0);
      zoom.marker.set(-1);
      hoverRow.set(-1);
      hoverCol.set(-1);
    },
  };
  const pan = usePanGesture(settings);
  const tap = useTapGesture({
    onDeactivate: ({ canceled }) => {
      'worklet';
      if (!canceled) scheduleOnRN(onTileTap, source);
    },
  });
  const gesture = useExclusiveGestures(pan, tap);
  return (
    <GestureDetector gesture={gesture}>
      <Animated.View
        accessible
        accessibilityRole="button"
        accessibilityLabel={label}
        accessibilityState={{ selected: isSelected }}
        accessibilityActions={[{ name: 'activate' }]}
        onAccessibilityAction={() => onTileTap(source)}
      >
        {children}
      </Animated.View>
    </GestureDetector>
  );
}
