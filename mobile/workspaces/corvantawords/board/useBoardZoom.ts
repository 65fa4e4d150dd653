import { useMemo } from 'react';
import { usePanGesture, usePinchGesture, useSimultaneousGestures } from 'react-native-gesture-handler';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';
import { clampScale, clampTranslate } from './boardGeometry';

export interface ZoomValues {
  scale: SharedValue<number>;
  tx: SharedValue<number>;
  ty: SharedValue<number>;
  /** Below 0 while the board is free; a tile that is dragged over it holds it still. */
  marker: SharedValue<number>;
}

export function useZoomValues(): ZoomValues {
  const scale = useSharedValue(1);
  const tx = useSharedValue(0);
  const ty = useSharedValue(0);
  const marker = useSharedValue(-1);
  return useMemo(() => ({ scale, tx, ty, marker }), [marker, scale, tx, ty]);
}

/** Two fingers zoom the board, and what lay under them stays there. One finger moves a board that is zoomed in. */
export function useBoardGestures({ scale, tx, ty, marker }: ZoomValues, size: number) {
  const start = useSharedValue({ scale: 1, tx: 0, ty: 0, x: 0, y: 0 });
  const pinch = usePinchGesture({
    onActivate: ({ focalX, focalY }) => {
      'worklet';
      start.set({
        scale: scale.value,
        tx: tx.value,
        ty: ty.value,
        x: focalX - size / 2,
        y: focalY - size / 2,
      });
    },
    onUpdate: (event) => {
      'worklet';
      if (marker.value >= 0) return;
      const from = start.value;
      const next = clampScale(from.scale * event.scale);
      const ratio = next / from.scale;
      scale.set(next);
      tx.set(clampTranslate(event.focalX - size / 2 - ratio * (from.x - from.tx), next, size));
      ty.set(clampTranslate(event.focalY - size / 2 - ratio * (from.y - from.ty), next, size));
    },
  });
  const pan = usePanGesture({
    maxPointers: 1,
    minDistance: 8,
    onUpdate: ({ changeX, changeY }) => {
      'worklet';
      if (marker.value >= 0 || scale.value === 1) return;
      tx.set(clampTranslate(tx.value + changeX, scale.value, size));
      ty.set(clampTranslate(ty.value + changeY, scale.value, size));
    },
  });
  return useSimultaneousGestures(pinch, pan);
}
