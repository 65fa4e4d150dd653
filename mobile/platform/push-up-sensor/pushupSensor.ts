import type { TrackingTechniqueId } from '@corvanta/shared/src/pushups/trackingTechniques';
import { getAllCameraDevices } from 'react-native-vision-camera';

/** Whether a camera can look at whoever is above the phone. */
export function isPushupSensorAvailable(): boolean {
  try {
    return getAllCameraDevices().some(({ position }) => position === 'front');
  } catch {
    return false;
  }
}

/** What can be measured here. Phones of this system have no depth camera at the front. */
export const pushupLabTechniques = (): TrackingTechniqueId[] => ['box', 'ipd', 'eyeSpan', 'oval'];
