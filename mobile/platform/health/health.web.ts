import type { HealthPlatform } from './healthPlatform';
import { findSimulatedHealth } from './simulatedHealth';

const refuse = () => Promise.reject(new Error('Browsers have no health platform.'));

const none: HealthPlatform = {
  ownOrigin: '',
  getSdkStatus: async () => 'SDK_UNAVAILABLE',
  initialize: async () => false,
  requestPermissions: async () => [],
  getGrantedPermissions: async () => [],
  openSettings: () => {}, // nobody was ever asked
  aggregate: refuse,
  aggregateByDay: refuse,
  readRecords: refuse,
  insertRecords: refuse,
  deleteRecords: refuse,
};

const simulated = findSimulatedHealth();

export const hasHealthPlatform = simulated !== null;

export const healthPlatform: HealthPlatform = simulated ?? none;
