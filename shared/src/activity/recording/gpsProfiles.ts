/** How positions are asked for, and which ones can't be true. */
export interface GpsProfile {
  accuracy: 'best' | 'high';
  distanceIntervalM: number;
  timeIntervalMs: number;
  /** Slower than this, the person stands. */
  autoPauseSpeedMps: number;
  /** Nobody is faster: such a position is an error. */
  maxSpeedMps: number;
}

const RUNNING: GpsProfile = {
  accuracy: 'best',
  distanceIntervalM: 4,
  timeIntervalMs: 1000,
  autoPauseSpeedMps: 0.6,
  maxSpeedMps: 12,
};

const CYCLING: GpsProfile = {
  accuracy: 'best',
  distanceIntervalM: 6,
  timeIntervalMs: 1000,
  autoPauseSpeedMps: 1.4,
  maxSpeedMps: 30,
};

const WALKING: GpsProfile = {
  accuracy: 'high',
  distanceIntervalM: 8,
  timeIntervalMs: 2000,
  autoPauseSpeedMps: 0.3,
  maxSpeedMps: 7,
};

/** Skiers and sailors are faster than runners. */
const FAST = new Set(['winter', 'water', 'outdoors']);

export function gpsProfileForActivityCategory(category: string): GpsProfile {
  if (category === 'cycling') return CYCLING;
  if (category === 'walking') return WALKING;
  return FAST.has(category) ? { ...RUNNING, maxSpeedMps: CYCLING.maxSpeedMps } : RUNNING;
}
