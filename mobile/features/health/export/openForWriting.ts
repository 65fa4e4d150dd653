import { healthPlatform } from '#/platform/health/health';
import type { HealthPermission } from '#/platform/health/healthPlatform';
import { healthAccess, isHealthConnected } from '../access/healthAccess';
import { isGranted } from '../access/healthPermissions';

type Written = (HealthPermission & { accessType: 'write' })['recordType'];

/** Tells what the app may write, or null when the person has not connected the health platform. */
export async function openForWriting(): Promise<((recordType: Written) => boolean) | null> {
  if (!isHealthConnected(healthAccess.getSnapshot())) return null;
  if (!(await healthPlatform.initialize())) return null;
  const granted = await healthPlatform.getGrantedPermissions();
  return (recordType) => isGranted(granted, { accessType: 'write', recordType } as HealthPermission);
}
