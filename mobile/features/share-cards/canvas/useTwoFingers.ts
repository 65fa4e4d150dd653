import { limitWidgetScale, snapRotation } from '@corvanta/shared/src/share-cards/widgets/widgetPlace';
import {
  GestureStateManager,
  type GestureTouchEvent,
  usePinchGesture,
  useRotationGesture,
  useSimultaneousGestures,
} from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { haptics } from '#/lib/haptics/haptics';
import type { CanvasMotion } from './useCanvasMotion';

const tick = () => haptics.selection();
const DEGREES = 180 / Math.PI;

/** Two fingers anywhere on the canvas scale and turn the chosen sticker. */
export function useTwoFingers(
  { activeId, scale, rotation }: CanvasMotion,
  onEnd: (id: string, scale: number, rotation: number) => void,
) {
  const baseScale = useSharedValue(1);
  const baseRotation = useSharedValue(0);
  const isSnapped = useSharedValue(false);

  /** Without a sticker the fingers are free for the photo below them. */
  const decide = ({ handlerTag, numberOfTouches }: GestureTouchEvent) => {
    'worklet';
    if (activeId.get() === null) GestureStateManager.fail(handlerTag);
    else if (numberOfTouches >= 2) GestureStateManager.activate(handlerTag);
  };
  const finish = () => {
    'worklet';
    const id = activeId.get();
    if (id !== null) scheduleOnRN(onEnd, id, scale.get(), rotation.get());
  };

  const pinch = usePinchGesture({
    manualActivation: true,
    onTouchesDown: decide,
    // Browsers let a gesture begin only once the second finger has come.
    onTouchesMove: decide,
    onActivate: () => {
      'worklet';
      baseScale.set(scale.get());
    },
    onUpdate: (event) => {
      'worklet';
      if (activeId.get() !== null) scale.set(limitWidgetScale(baseScale.get() * event.scale));
    },
    onDeactivate: finish,
  });
  const turn = useRotationGesture({
    manualActivation: true,
    onTouchesDown: decide,
    // Browsers let a gesture begin only once the second finger has come.
    onTouchesMove: decide,
    onActivate: () => {
      'worklet';
      baseRotation.set(rotation.get());
      isSnapped.set(false);
    },
    onUpdate: (event) => {
      'worklet';
      if (activeId.get() === null) return;
      const next = snapRotation(baseRotation.get() + event.rotation * DEGREES);
      if (next.isSnapped && !isSnapped.get()) scheduleOnRN(tick);
      isSnapped.set(next.isSnapped);
      rotation.set(next.rotation);
    },
    onDeactivate: finish,
  });
  return useSimultaneousGestures(pinch, turn);
}
