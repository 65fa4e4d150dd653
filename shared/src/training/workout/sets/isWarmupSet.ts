import type { ExerciseSet } from '../../measurements/WorkoutDataEntry.ts';

export const isWarmupSet = ({ setType }: ExerciseSet) => setType?.toLowerCase() === 'warmup';
