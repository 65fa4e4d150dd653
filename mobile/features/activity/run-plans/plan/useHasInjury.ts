import { getUserInjuryTracking } from '@corvanta/shared/src/training/optim/injuryTracking';
import { useUserSetting } from '#/lib/session/userSettings';

/** Whether the person has saved anything that hurts. */
export const useHasInjury = () =>
  getUserInjuryTracking({ injuryTracking: useUserSetting('injuryTracking') }).enabledItems.length > 0;
