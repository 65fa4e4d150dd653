import { createHealthStore } from './createHealthStore';
import type { HealthPlatform } from './healthPlatform';

/** For tests: what the platform holds and the person allows. Replace a function of `healthPlatform` to let it fail. */
export const healthStore = createHealthStore();

export const hasHealthPlatform = true;

export const healthPlatform: HealthPlatform = healthStore.platform;
