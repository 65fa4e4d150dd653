import type { TrackingTechniqueId } from '@corvanta/shared/src/games/pushups/trackingTechniques';

/** The phone lists its cameras only after a while. One without a camera at the front says so when it is opened. */
export const isPushupSensorAvailable = () => true;

/** What can be measured here. Phones of this system have no depth camera at the front. */
export const pushupLabTechniques = (): TrackingTechniqueId[] => ['box', 'ipd', 'eyeSpan', 'oval'];
