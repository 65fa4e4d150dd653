export interface WorkoutAction {
  workoutLogId: string;
  action: 'completeSet' | 'skipExercise' | 'skipRest' | 'resumeWorkout' | 'startWorkout';
  exerciseIndex: number;
  setNumber?: number | undefined;
  restEndsAtMs?: number | undefined;
  /** Names the state of the card, so that the same press counts again in the next one. */
  actionToken?: string | undefined;
  /** Finds the exercise also after it was moved. */
  entryKey?: string | undefined;
}

export const workoutLink = (workoutLogId: string) => `corvanta://active-workout/${workoutLogId.trim()}`;

/** The link behind a button of the card. The open workout does what it says, once. Null without a workout or exercise. */
export function getWorkoutActionDeepLink(wanted: WorkoutAction): string | null {
  const { workoutLogId, action, exerciseIndex, setNumber, restEndsAtMs, actionToken, entryKey } = wanted;
  if (!workoutLogId.trim() || exerciseIndex < 0) return null;
  const state = actionToken ?? restEndsAtMs ?? setNumber ?? 'all';
  const query = new URLSearchParams({
    liveActivityAction: action,
    exerciseIndex: String(exerciseIndex),
    actionId: [action, exerciseIndex, state].join(':'),
    ...(setNumber !== undefined && { setNumber: String(setNumber) }),
    ...(restEndsAtMs !== undefined && { restEndsAtMs: String(restEndsAtMs) }),
    ...(entryKey && { entryKey }),
  });
  return `${workoutLink(workoutLogId)}?${query}`;
}
