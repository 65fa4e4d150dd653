import type { LiveActivityModule } from './LiveActivityModule';

/** Only iPhones have such cards. */
export const findLiveActivityModule = (): LiveActivityModule | null => null;
