import { resolveMaxHeartRate } from '@corvanta/shared/src/health/resolveMaxHeartRate';
import { useState } from 'react';
import { useAuth } from '#/lib/session/useAuth';

/** The highest heart rate to expect of the signed-in person, or null while their age isn't known. */
export function useMaxHeartRate(): { bpm: number } | null {
  const { age = null, birthDate = null } = useAuth().authData?.userInfo.userPrivateMeta ?? {};
  const [now] = useState(Date.now);
  return resolveMaxHeartRate({ ageYears: age, birthDate }, now);
}
