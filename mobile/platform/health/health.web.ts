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

export const healthPlatform: HealthPlatform = findSimulatedHealth() ?? none;
