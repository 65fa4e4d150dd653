/** The open workout as the model reads it. What doesn't apply is left out. */
export interface GptWorkoutSnapshot {
  title: string;
  status: 'not_started' | 'in_progress' | 'paused';
  elapsedSeconds: number;
  weightUnit: 'kg' | 'lb';
  exercises: GptExercise[];
  /** The first set that is still to do. */
  next?: { exercise: number; set: number; name: string };
  /** The exercise in front, where one is shown at a time. */
  current?: { exercise: number; name: string };
  /** The set that was done last, which "that was 6" corrects. */
  lastLogged?: { exercise: number; set: number };
  restTimer?: { remainingSeconds: number };
}

export interface GptExercise {
  /** Its number in the workout, from 1. */
  index: number;
  name: string;
  /** What its sets record: "weight", "reps". */
  tracks: string[];
  distanceUnit?: string;
  group?: string;
  note?: string;
  sets: GptSet[];
}

export interface GptSet {
  n: number;
  type?: string;
  done: boolean;
  /** The plan and what was logged, as text: "60 kg × 8". */
  target?: string;
  logged?: string;
  restSeconds?: number;
}
