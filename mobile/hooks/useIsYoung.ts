import { isGrowing } from '@corvanta/shared/src/food/nutrition-target/weightAdvice';
import { useUserSetting } from '#/lib/session/userSettings';

/** Whether the person is under age, as far as they have told how old they are. */
export function useIsYoung(): boolean {
  const age = useUserSetting('age') ?? null;
  return age !== null && isGrowing({ age });
}
