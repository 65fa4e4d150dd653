import { getEnergyUnitLabel } from '@corvanta/shared/src/units/energyUnit';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { useMemo } from 'react';
import { useAuth } from '#/lib/session/useAuth';

export interface NutritionIdentity {
  /** What the server calls the signed-in person in the paths of their food. */
  creatorProfileId: 'me';
  /** Null while nobody is signed in. */
  userId: string | null;
  measurementSystem: MeasurementSystem;
}

/** Who logs food, and in which units. The same object until one of them changes. */
export function useNutritionIdentity(): NutritionIdentity {
  const { authData, measurementSystem } = useAuth();
  const userId = authData?.userInfo.userId ?? null;
  return useMemo(() => ({ creatorProfileId: 'me', userId, measurementSystem }), [userId, measurementSystem]);
}

/** "kcal" or "Cal". */
export const useEnergyUnit = (): string => getEnergyUnitLabel(useAuth().measurementSystem);
