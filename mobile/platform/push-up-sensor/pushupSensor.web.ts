import type { TrackingTechniqueId } from '@corvanta/shared/src/games/pushups/trackingTechniques';
import { simulatedPace } from './simulatedPushups';

/** Pages without a secure address get no camera. */
export const isPushupSensorAvailable = () => 'mediaDevices' in navigator || simulatedPace() !== null;

export const pushupLabTechniques = (): TrackingTechniqueId[] => ['box', 'ipd'];
