const KG_PER_LB = 0.4536;
/** What each unit counts, and how much of the smallest one it is. A share has no size of its own. */
export const MEASURES = {
  KG: ['WEIGHT', 1],
  LB: ['WEIGHT', KG_PER_LB],
  '%': ['WEIGHT', 0],
  M: ['DISTANCE', 1],
  KM: ['DISTANCE', 1000],
  MI: ['DISTANCE', 1609.34],
  S: ['DURATION', 1],
  MIN: ['DURATION', 60],
  REPS: ['REPS', 1],
  RPE: ['RPE', 1],
  SETS: ['SETS', 1],
  REST: ['REST', 1],
} as const;
export type StepUnit = keyof typeof MEASURES;
