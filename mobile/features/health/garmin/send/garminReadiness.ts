import type { GarminStatus } from '@corvanta/shared/src/health/GarminStatus';

type GarminReadiness =
  | { state: 'loading' | 'hidden' | 'reconnect' }
  | { state: 'ready'; needsNotice: boolean }
  /** To be turned on at the watch's own service. */
  | { state: 'turnOnSetting'; setting: 'Workouts' | 'Courses' };

/** Whether something can be sent to the person's watch, and what is in the way. */
export function garminReadiness(
  status: GarminStatus | undefined,
  target: 'workouts' | 'courses',
  isLoading = false,
): GarminReadiness {
  if (!status) return { state: isLoading ? 'loading' : 'hidden' };
  if (!status.connected) return { state: status.connectionStatus ? 'reconnect' : 'hidden' };
  if (status.features[target]) return { state: 'ready', needsNotice: !status.transferConsentAt };
  return { state: 'turnOnSetting', setting: target === 'courses' ? 'Courses' : 'Workouts' };
}
