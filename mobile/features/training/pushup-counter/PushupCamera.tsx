import { sensorModeFor } from '@corvanta/shared/src/games/pushups/trackingTechniques';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { keepAwake } from '#/platform/keep-awake/keepAwake';
import { PushupSensorNativeView } from '#/platform/push-up-sensor/PushupSensorNativeView';
import type { PushupTracking } from './usePushupTracking';

interface PushupCameraProps {
  tracking: PushupTracking;
  /** How much of the picture is darkened, so that what stands on it can be read. */
  shade?: number;
  children?: ReactNode;
}

/** What the camera sees, over all the room there is, with other things on it. */
export function PushupCamera({ tracking, shade = 0.45, children }: PushupCameraProps) {
  const { status, sensor } = tracking;
  const isOn = status !== 'off';
  // Nobody touches the screen meanwhile, and one that sleeps takes the camera along.
  useEffect(() => (isOn ? keepAwake('push-up-camera') : undefined), [isOn]);
  return (
    <>
      {isOn && (
        <View style={StyleSheet.absoluteFill} aria-hidden>
          <PushupSensorNativeView
            key={sensor.start}
            mode={sensorModeFor('box')}
            onFrame={sensor.takeFrame}
            onFailed={sensor.fail}
          />
          <View style={[StyleSheet.absoluteFill, { backgroundColor: `rgba(0, 0, 0, ${shade})` }]} />
        </View>
      )}
      {children}
    </>
  );
}
