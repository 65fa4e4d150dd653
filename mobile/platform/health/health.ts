import { applicationId } from 'expo-application';
import {
  aggregateGroupByPeriod,
  aggregateRecord,
  deleteRecordsByUuids,
  getGrantedPermissions,
  getSdkStatus,
  initialize,
  insertRecords,
  openHealthConnectSettings,
  readRecords,
  requestPermission,
  SdkAvailabilityStatus,
} from 'react-native-health-connect';
import type { HealthPermission, HealthPlatform, HealthRange } from './healthPlatform';

const between = (range: HealthRange) => ({ operator: 'between' as const, ...range });

/** Without it nothing older than 30 days is read. The library asks for it, and never tells whether it was granted. */
const LONG_PAST = { accessType: 'read', recordType: 'ReadHealthDataHistory' } as const;

/** Whether there can be one here at all. A phone may still lack it, or an update. */
export const hasHealthPlatform = true;

export const healthPlatform: HealthPlatform = {
  ownOrigin: applicationId ?? '',
  getSdkStatus: async () => {
    const status = await getSdkStatus();
    if (status === SdkAvailabilityStatus.SDK_AVAILABLE) return 'SDK_AVAILABLE';
    return status === SdkAvailabilityStatus.SDK_UNAVAILABLE_PROVIDER_UPDATE_REQUIRED
      ? 'SDK_UNAVAILABLE_PROVIDER_UPDATE_REQUIRED'
      : 'SDK_UNAVAILABLE';
  },
  initialize: () => initialize(),
  requestPermissions: async (wanted) =>
    (await requestPermission([...wanted, LONG_PAST])) as HealthPermission[],
  getGrantedPermissions: async () => (await getGrantedPermissions()) as HealthPermission[],
  openSettings: openHealthConnectSettings,
  aggregate: (recordType, range) => aggregateRecord({ recordType, timeRangeFilter: between(range) }),
  aggregateByDay: (recordType, range) =>
    aggregateGroupByPeriod({
      recordType,
      timeRangeFilter: between(range),
      timeRangeSlicer: { period: 'DAYS', length: 1 },
    }),
  readRecords: async (recordType, range) =>
    (await readRecords(recordType, { timeRangeFilter: between(range) })).records,
  insertRecords: async (records) => {
    await insertRecords(records);
  },
  deleteRecords: (recordType, clientRecordIds) => deleteRecordsByUuids(recordType, [], clientRecordIds),
};
