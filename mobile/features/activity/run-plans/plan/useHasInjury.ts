import { getUserInjuryTracking } from '@corvanta/shared/src/optim/injuryTracking';
import { useUserSetting } from '#/lib/session/userSettings';

/** Whether the person has saved anything that hurts. */
export const useHasInjury = () =>
  getUserInjuryTracking({ injuryTracking: useUserSetting('injuryTracking') }).enabledItems.length > 0;
