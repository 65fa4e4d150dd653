/** What the lock screen shows of training: one flat record, which the phone limits to 4 KB. */
export interface WorkoutActivityState {
  /** The workout, or the timer that runs without one. */
  activityId: string;
  phase: 'ready' | 'active' | 'rest' | 'paused' | 'done';
  workoutTitle: string | null;
  /** What is done now, or after the rest. */
  currentExerciseName: string | null;
  nextExerciseName: string | null;
  followingExerciseName: string | null;
  /** "Set 2 of 4". */
  nextSetLabel: string | null;
  /** "60 kg × 8 reps". */
  nextSetSummary: string | null;
  /** What the clock counts, such as a rest, or why it stands still. */
  restLabel: string | null;
  currentExerciseSets: { setNumber: number; isCompleted: boolean }[];
  completedSets: number;
  totalSets: number;
  /** The clock counts down to this moment … */
  endsAtMs: number | null;
  /** … or up from this one. Without both it stands. */
  startedAtMs: number | null;
  /** What it shows while it stands. */
  clockSeconds: number;
  colors: { background: string; text: string; muted: string; button: string; onButton: string };
  currentExerciseThumbnailFileUrl: string | null;
  brandIconFileUrl: string | null;
  /** What a press on the card opens. */
  deepLinkUrl: string;
  /** Its buttons, the likeliest first. */
  actions: { label: string; url: string }[];
}
