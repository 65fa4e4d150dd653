import { useEffect } from 'react';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';
import { addReading, becameShake, STILL } from './shake';

export interface Acceleration {
  x: number;
  y: number;
  z: number;
}

const MOUSE_LEAN = 0.7;

/** A computer has nothing that leans, so there the mouse does it: at the window's edges the lean is greatest. */
export function useLean(): Readonly<SharedValue<number>> {
  const lean = useSharedValue(0);
  useEffect(() => {
    const followPhone = ({ gamma }: DeviceOrientationEvent) => {
      if (gamma !== null) lean.value = (gamma * Math.PI) / 180;
    };
    const followMouse = ({ pointerType, clientX }: PointerEvent) => {
      if (pointerType === 'mouse') lean.value = ((2 * clientX) / innerWidth - 1) * MOUSE_LEAN;
    };
    addEventListener('deviceorientation', followPhone);
    addEventListener('pointermove', followMouse);
    return () => {
      removeEventListener('deviceorientation', followPhone);
      removeEventListener('pointermove', followMouse);
    };
  }, [lean]);
  return lean;
}

export function useAcceleration(): Readonly<SharedValue<Acceleration>> {
  const acceleration = useSharedValue<Acceleration>({ x: 0, y: 0, z: 0 });
  useEffect(
    () =>
      onAcceleration((next) => {
        acceleration.value = next;
      }),
    [acceleration],
  );
  return acceleration;
}

export function useShake(onShake: () => void) {
  useEffect(() => {
    let swings = STILL;
    return onAcceleration(({ x, y, z }) => {
      const next = addReading(swings, Math.hypot(x, y, z), Date.now());
      if (becameShake(swings, next)) onShake();
      swings = next;
    });
  }, [onShake]);
}

function onAcceleration(listener: (acceleration: Acceleration) => void): () => void {
  const listen = ({ acceleration }: DeviceMotionEvent) =>
    listener({ x: acceleration?.x ?? 0, y: acceleration?.y ?? 0, z: acceleration?.z ?? 0 });
  addEventListener('devicemotion', listen);
  return () => removeEventListener('devicemotion', listen);
}
