import {
  SensorType,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedSensor,
  useDerivedValue,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { addReading, becameShake, STILL } from './shake';

export interface Acceleration {
  x: number;
  y: number;
  z: number;
}

// A sensor runs while the component that uses it is mounted.

/** How far the phone leans to a side, in radians: to the left is negative. */
export function useLean(): Readonly<SharedValue<number>> {
  const { sensor } = useAnimatedSensor(SensorType.GRAVITY);
  return useDerivedValue(() => Math.atan2(sensor.value.x, Math.hypot(sensor.value.y, sensor.value.z)));
}

/** How the phone is moved, without gravity, in metres a second each second. */
export function useAcceleration(): Readonly<SharedValue<Acceleration>> {
  const { sensor } = useAnimatedSensor(SensorType.ACCELEROMETER);
  return useDerivedValue(() => ({ x: sensor.value.x, y: sensor.value.y, z: sensor.value.z }));
}

/** Calls once for each shake of the phone. */
export function useShake(onShake: () => void) {
  const acceleration = useAcceleration();
  const swings = useSharedValue(STILL);
  useAnimatedReaction(
    () => acceleration.value,
    ({ x, y, z }) => {
      const next = addReading(swings.value, Math.hypot(x, y, z), Date.now());
      if (becameShake(swings.value, next)) scheduleOnRN(onShake);
      swings.value = next;
    },
  );
}
