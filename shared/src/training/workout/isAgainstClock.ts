import { findMeasurement } from '../measurements/measurementValue.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';

const SCORED = /(?<!\p{L})(?:amrap|rft|for\s+time|(?:por|a)\s+tiempo|contra\s+(?:el\s+)?reloj)/iu;
const PACED = /(?<!\p{L})(?:e\d?mom|(?:every|cada)\s+(?:\d|min))/iu;

/** "21-15-9 for time", an AMRAP and an EMOM. */
export const isAgainstClock = ({ exerciseGroupName }: WorkoutDataEntry): boolean =>
  SCORED.test(exerciseGroupName ?? '') || PACED.test(exerciseGroupName ?? '');

/** What the clock scores is the same each time. The squats of an EMOM get heavier, as others do. */
export const isSameEachTime = (entry: WorkoutDataEntry): boolean =>
  SCORED.test(entry.exerciseGroupName ?? '') ||
  (isAgainstClock(entry) && !entry.exerciseData?.some((set) => findMeasurement(set, 'WEIGHT')));
