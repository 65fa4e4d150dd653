/** How many levels are kept, and how often a new one comes. */
export const LEVEL_RING = 12;
export const LEVEL_PUSH_MS = 80;

/** The newest level stands first, and the oldest one drops out. */
export const pushLevel = (ring: readonly number[], level: number): number[] => [level, ...ring.slice(0, -1)];
