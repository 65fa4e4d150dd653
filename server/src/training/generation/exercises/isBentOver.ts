import type { Exercise } from '@corvanta/shared/src/training/exercises/Exercise';

const LEANS =
  /\b(?:lean|bend|fold) (?:forwards?|over)\b|\bpush your hips back\b|\bhand and knee on a bench\b|\bplank\b|\bpush-up position\b/i;

/** By what it tells to do: nothing in "Two-Arm Dumbbell Row" says that the head hangs down. */
export const isBentOver = ({ exerciseName, exerciseInstructions }: Exercise) =>
  /deadlift/i.test(exerciseName) ||
  // Nobody sits down or stands up without leaning forward a little.
  (!/squat/i.test(exerciseName) && LEANS.test(exerciseInstructions?.[0]?.steps?.join(' ') ?? ''));
