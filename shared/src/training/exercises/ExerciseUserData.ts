import type { PersonalBestData } from './personalBests.ts';

/** What the server keeps of a person and an exercise. */
export interface ExerciseUserData {
  exerciseCode: string;
  isFavorited?: boolean;
  /** ISO 8601 texts. */
  lastCompletedAt?: string | null;
  lastViewedAt?: string | null;
  personalBestData?: PersonalBestData | null;
}
