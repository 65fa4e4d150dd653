import type { ExerciseListItem } from '@corvanta/shared/src/exercises/Exercise';

/** What was read out of a photo. */
export interface PhotoFinding {
  /** Offered as they are; the catalogue may know more of them. */
  exercises: readonly ExerciseListItem[];
  /** To look for in the catalogue. */
  names: readonly string[];
  bestMatchName: string | null;
  equipmentName: string | null;
}
