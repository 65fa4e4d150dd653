import type { Workout } from '../workout/Workout.ts';

/** What the server is asked for. What doesn't apply is left out. */
export interface GenerationRequest {
  prompt: string;
  /** The workout to be changed. */
  sourceWorkoutId?: string;
  workoutType?: string;
  muscleGroupCodes?: readonly string[];
  images?: readonly GenerationAttachment[];
}

/** A photo or a document of a workout. */
export interface GenerationAttachment {
  base64: string;
  contentType: string;
}

/** Some words open something hidden, and make no workout. */
export type GenerationAnswer = GeneratedWorkout | { easterEgg: string };

export interface GeneratedWorkout {
  workout: Workout;
  workoutId: string;
  outputSummary: string | null;
}
