import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';

const CLOCK =
  /(?<!\p{L})(?:amrap|e\d?mom|rft|for\s+time|(?:por|a)\s+tiempo|contra\s+(?:el\s+)?reloj|(?:every|cada)\s+(?:\d|min))/iu;

/** "21-15-9 for time", an AMRAP and an EMOM are scored by the clock, so that their sets are the same each time. */
export const isAgainstClock = ({ exerciseGroupName }: WorkoutDataEntry): boolean =>
  CLOCK.test(exerciseGroupName ?? '');
