import type { Exercise } from './Exercise.ts';

/** Exercises that a person has gathered under a name. */
export interface ExerciseList {
  exerciseListId: string;
  exerciseListName: string;
  exerciseListItems?: ExerciseListEntry[];
}

/** Everybody has this list from the start, and keeps it. */
export const FIRST_LIST_ID = 'my-exercises';

export interface ExerciseListEntry {
  exerciseCode: string;
  displayOrder: number;
  exercise?: Exercise | null;
}
