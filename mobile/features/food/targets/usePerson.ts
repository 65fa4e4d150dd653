import { type Person, toPerson } from '@corvanta/shared/src/nutrition-target/weightAdvice';
import { useMemo } from 'react';
import { useAuth } from '#/lib/session/useAuth';
import { useKnownGoals } from './useKnownGoals';

/** The person, as advice about food and weight needs to know them. */
export function usePerson(): Person {
  const { age, heightCm } = useAuth().authData?.userInfo.userPrivateMeta ?? {};
  const weightKg = useKnownGoals()?.weighedKg;
  return useMemo(() => toPerson({ age, heightCm, weightKg }), [age, heightCm, weightKg]);
}
