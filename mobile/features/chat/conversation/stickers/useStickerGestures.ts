import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { useMemo } from 'react';
import { usePinchGesture, useRotationGesture } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { limitScale, type StickerManipulation } from './StickerManipulation';

/** Two fingers on the conversation scale and turn the sticker that has been picked up. */
export function useStickerGestures() {
  const activeId = useSharedValue<string | null>(null);
  const scale = useSharedValue(1);
  const rotation = useSharedValue(0);
  const start = useSharedValue({ scale: 1, rotation: 0 });
  const handled = useMemo(() => createListeners<[stickerId: string]>(), []);
  const { tell } = handled;
  const onDeactivate = () => {
    'worklet';
    const stickerId = activeId.get();
    if (stickerId !== null) scheduleOnRN(tell, stickerId);
  };
  const pinch = usePinchGesture({
    onDeactivate,
    onActivate: () => start.set({ ...start.get(), scale: scale.get() }),
    onUpdate: (event) => {
      if (activeId.get() !== null) scale.set(limitScale(start.get().scale * event.scale));
    },
  });
  const turn = useRotationGesture({
    onDeactivate,
    onActivate: () => start.set({ ...start.get(), rotation: rotation.get() }),
    onUpdate: (event) => {
      if (activeId.get() !== null) rotation.set(start.get().rotation + event.rotation);
    },
  });
  const manipulation = useMemo<StickerManipulation>(
    () => ({ activeId, scale, rotation, handled }),
    [activeId, handled, rotation, scale],
  );
  return { pinch, turn, manipulation };
}
