import type { ExerciseMedia } from '@corvanta/shared/src/exercises/Exercise';

export const mediaOf = (_code: string): ExerciseMedia[] => [];
