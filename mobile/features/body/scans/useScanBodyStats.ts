import { type Sex, sexFromGender } from '@corvanta/shared/src/food/nutrition-target/energyNeeds';
import { useMemo } from 'react';
import { useAuth } from '#/lib/session/useAuth';

/** What a scan needs to know of the body that it shows. */
export function useScanBodyStats(): { heightCm: number | null; sex: Sex | null } {
  const { gender, heightCm = null } = useAuth().authData?.userInfo.userPrivateMeta ?? {};
  return useMemo(() => ({ heightCm, sex: sexFromGender(gender) }), [gender, heightCm]);
}
