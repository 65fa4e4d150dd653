import { type RefObject, useMemo, useRef } from 'react';
import type { ViewInstance } from 'react-native';
import { type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';
import { type ZoneRectangle, isOverZone } from './isOverZone';

export interface DragDeleteController {
  zoneRef: RefObject<ViewInstance | null>;
  measureZone: () => void;
  /** Whether a touch at this point of the window is over the zone. */
  isOverDeleteZone: (x: number, y: number) => boolean;
  /** Shows the zone while something that may be deleted is dragged. */
  onDragActiveChange: (isActive: boolean) => void;
  /** Tells the zone when the dragged item enters and leaves it. */
  onDeleteHoverChange: (isOver: boolean) => void;
  dragActive: SharedValue<number>;
  overDelete: SharedValue<number>;
}

/** Lets a list whose items are dragged delete the one that is dropped on its `DragDeleteZone`. */
export function useDragDeleteZone(): DragDeleteController {
  const zoneRef = useRef<ViewInstance>(null);
  const rectangle = useRef<ZoneRectangle | null>(null);
  const dragActive = useSharedValue(0);
  const overDelete = useSharedValue(0);
  return useMemo(() => {
    const measureZone = () =>
      zoneRef.current?.measureInWindow((left, top, width, height) => {
        rectangle.current = { left, top, right: left + width, bottom: top + height };
      });
    return {
      zoneRef,
      measureZone,
      isOverDeleteZone: (x, y) => isOverZone(rectangle.current, x, y),
      onDragActiveChange: (isActive) => {
        // The zone may have moved since the last drag.
        if (isActive) measureZone();
        dragActive.set(withTiming(isActive ? 1 : 0, { duration: 160 }));
      },
      onDeleteHoverChange: (isOver) => {
        overDelete.set(withTiming(isOver ? 1 : 0, { duration: 120 }));
      },
      dragActive,
      overDelete,
    };
  }, [dragActive, overDelete]);
}
