import type { Exercise } from './Exercise.ts';

/** Exercises that a person has gathered under a name. */
export interface ExerciseList {
  exerciseListId: string;
  exerciseListName: string;
  exerciseListItems?: ExerciseListEntry[];
}

export interface ExerciseListEntry {
  exerciseCode: string;
  displayOrder: number;
  exercise?: Exercise | null;
}
