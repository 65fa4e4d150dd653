import { useMemo } from 'react';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';

/** What changes with every frame while a sticker is moved. React hears of it when the fingers have gone. */
export interface CanvasMotion {
  /** The sticker that two fingers turn and scale. */
  activeId: SharedValue<string | null>;
  scale: SharedValue<number>;
  rotation: SharedValue<number>;
  /** The lines that the dragged sticker has met, or -1. */
  guideX: SharedValue<number>;
  guideY: SharedValue<number>;
}

export function useCanvasMotion(): CanvasMotion {
  const activeId = useSharedValue<string | null>(null);
  const scale = useSharedValue(1);
  const rotation = useSharedValue(0);
  const guideX = useSharedValue(-1);
  const guideY = useSharedValue(-1);
  return useMemo(
    () => ({ activeId, scale, rotation, guideX, guideY }),
    [activeId, guideX, guideY, rotation, scale],
  );
}
