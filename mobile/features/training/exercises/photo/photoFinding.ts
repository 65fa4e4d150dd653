import type { ExerciseListItem } from '@corvanta/shared/src/training/exercises/Exercise';

/** What was read out of a photo. */
export interface PhotoFinding {
  /** The suggested exercises. The catalogue may know more about them. */
  exercises: readonly ExerciseListItem[];
  /** To look for in the catalogue. */
  names: readonly string[];
  bestMatchName: string | null;
  equipmentName: string | null;
}
