import { makeMutable } from 'react-native-reanimated';
import { LEVEL_PUSH_MS, LEVEL_RING, pushLevel } from './levelRing';

/** How loud the person was lately, the newest first. Drawn without the logic thread. */
export const ownLevels = makeMutable<number[]>(Array.from({ length: LEVEL_RING }, () => 0));

let pushedAt = 0;

export function hearLevel(level: number) {
  const now = Date.now();
  if (now - pushedAt < LEVEL_PUSH_MS) return;
  pushedAt = now;
  ownLevels.set(pushLevel(ownLevels.get(), level));
}
