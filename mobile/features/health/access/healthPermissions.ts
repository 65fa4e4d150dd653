import type { HealthPermission } from '#/platform/health/healthPlatform';

const READ = [
  'Steps',
  'ActiveCaloriesBurned',
  'Distance',
  'Hydration',
  'ExerciseSession',
  'HeartRate',
  'Nutrition',
] as const;
const WRITTEN = ['ExerciseSession', 'Distance', 'ActiveCaloriesBurned', 'Nutrition'] as const;

/** What the app asks the phone's health platform for. */
export const HEALTH_CONNECT_PERMISSIONS: HealthPermission[] = [
  ...READ.map((recordType) => ({ accessType: 'read' as const, recordType })),
  ...WRITTEN.map((recordType) => ({ accessType: 'write' as const, recordType })),
  { accessType: 'write', recordType: 'ExerciseRoute' },
];

export const isGranted = (
  granted: readonly HealthPermission[],
  { accessType, recordType }: HealthPermission,
): boolean => granted.some((one) => one.accessType === accessType && one.recordType === recordType);
